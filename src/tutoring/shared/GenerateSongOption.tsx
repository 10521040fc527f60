import { useDispatch } from 'react-redux';
import { navigate } from '../../core/addresses/navigation.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { MenuEntry } from '../../ui/dropdowns/MenuEntry.tsx';
import { generateSongRequest, toggleStudySongModal } from '../songs/actions.ts';

interface Props {
  /** The selected pairs, in the order of the page. */
  selectedItems: readonly (readonly string[])[];
  listId: number | string;
  /** The column of the foreign language; -1 when both languages are Dutch. */
  localePosition: number;
  /** Runs what needs an account; a visitor is asked to sign up instead. */
  forMembers?: (act: () => void) => void;
}

const fewestWords = 2;
const mostWords = 10;

/** The entry of a practice menu that makes a song of the selected words. */
export function GenerateSongOption({ selectedItems, listId, localePosition, forMembers = (act) => act() }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { length: count } = selectedItems;
  const description =
    count > mostWords
      ? t('list_details.song_option.description', { context: 'exception' })
      : count < fewestWords
        ? t('list_details.song_option.description')
        : undefined;
  const generate = () => {
    if (count < fewestWords) return dispatch(toggleStudySongModal(true));
    // Of a list in one language, the second text of a pair says what the first one means.
    const column = localePosition === -1 ? 1 : localePosition;
    const words = selectedItems.slice(0, mostWords).map((pair) => pair[column] ?? '');
    dispatch(generateSongRequest({ list_id: Number(listId), words }));
    navigate('/generate-song');
  };
  return (
    <MenuEntry
      iconName="music-note"
      title={t('list_details.song_option.title')}
      label={t('general.new')}
      labelColor="blue"
      description={description}
      onClick={() => forMembers(generate)}
    />
  );
}
