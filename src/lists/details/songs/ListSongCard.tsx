/*
 * Shows one song of a list as a card with a link, its duration and its cover, and gives the card a
 * single action, which deletes the song after a confirmation.
 */
import { useDispatch } from 'react-redux';
import { formatMinutesSeconds } from '../../../core/dates/durations.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Card } from '../../../ui/cards/Card.tsx';
import { useConfirmation } from '../../../ui/dialogs/confirmation/useConfirmation.ts';
import type { ListSong } from '../../records.ts';
import { deleteSong } from '../actions.ts';

/** A song as a tile that opens it. Its menu takes it off the list. */
export function ListSongCard({ song, listId }: { song: ListSong; listId: string }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const confirm = useConfirmation();
  // The dispatch is handed over as `onConfirm` and not run here, so choosing the menu entry
  // deletes nothing by itself.
  const remove = () =>
    confirm({
      title: t('list_details.study_songs.confirm_modal.title'),
      description: t('list_details.study_songs.confirm_modal.description'),
      // This does not take the card off the page: the tab draws its cards from `songs` in the
      // slice, so the card stays until that array changes.
      onConfirm: () => dispatch(deleteSong(listId, song.id)),
    });
  return (
    <Card
      classname="song-card"
      link={`/study-songs/${song.id}`}
      title={song.title}
      infoContent={formatMinutesSeconds(song.duration)}
      cardContent={
        <div className="song-cover">{song.cover_picture_url && <img src={song.cover_picture_url} alt="" />}</div>
      }
      drawerTitle={song.title}
      displayActions
      options={[
        {
          icon_name: 'icon-trash-can',
          name: t('list_details.study_songs.actions.delete'),
          handler: remove,
        },
      ]}
    />
  );
}
