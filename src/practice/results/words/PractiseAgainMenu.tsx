/*
 * Draws the dropdown that starts a new exercise from a finished run. Choosing a mode puts the
 * lists, the marked words and the exercise type in the store and then navigates to the start page.
 * The number of marked words helps to decide which modes are offered, and also sets the title of
 * the button.
 */
import { useDispatch } from 'react-redux';
import { navigate } from '../../../core/addresses/navigation.ts';
import type { ExerciseType } from '../../../core/records.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { getForeignLocalePosition } from '../../../lists/shared/wordRows/wordRows.ts';
import { GenerateSongOption } from '../../../tutoring/shared/GenerateSongOption.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { setSelectedWords } from '../../actions.ts';
import { filterPracticeModes } from '../../shared/filterPracticeModes.ts';
import type { ResultDetailsState } from '../reducer.ts';

interface PractiseAgainMenuProps {
  result: ResultDetailsState;
  selectedWords: string[][];
  /** The words are grouped by this run's results. */
  isWholeRun: boolean;
}

/** The ways to practise the lists again, or what is selected of them. */
export function PractiseAgainMenu({ result, selectedWords, isWholeRun }: PractiseAgainMenuProps) {
  // The lists are absent until the result has loaded, which keeps the dropdown disabled. The song
  // option uses only the first of them.
  const { lists, exerciseTypes, words_with_performance: rows } = result;
  const { length: count } = selectedWords;
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // Only the view by this run with nothing marked counts as practising again. With two words
  // marked the title speaks of a selection, and with none marked in the alphabetical view it
  // speaks of all words.
  const isAgain = isWholeRun && count === 0;
  const practise = ({ name, code, icon_name }: ExerciseType) => {
    // Dispatched before navigating, so the choice is in the store when the next page opens. With
    // nothing marked, selected_words is an empty array. When practising again, the icon name is
    // left out altogether.
    dispatch(
      setSelectedWords({
        list_ids: lists?.map(({ id }) => id) ?? [],
        selected_words: selectedWords,
        exercise_type_name: name,
        exercise_type_code: code,
        ...(!isAgain && { exercise_type_icon_name: icon_name }),
      }),
    );
    navigate('/start-exercise');
  };
  return (
    <Dropdown
      options={filterPracticeModes(count, exerciseTypes, rows)}
      optionValueKey="code"
      optionTitleKey="name"
      optionIconKey="icon_name"
      onlyAction
      menuPosition="right"
      menuHeight="450px"
      disabled={!lists}
      drawerTitle={t('result_details_core.practiced_dd_title')}
      sectionTitle={t('result_details_core.selected_items', { count })}
      onChange={practise}
      foldoutCustomElements={
        result.can_generate_song &&
        lists?.[0] && (
          <GenerateSongOption
            selectedItems={selectedWords}
            listId={lists[0].id}
            localePosition={getForeignLocalePosition(result.locales)}
          />
        )
      }
      customHeader={
        <Button
          iconName="play-circle-filled"
          btnType="button"
          tabIndex={0}
          title={
            isAgain
              ? t('general.practice_again')
              : `${t('general.exercise')} ${t(count ? 'general.selection' : 'general.all_words')}`
          }
        />
      }
    />
  );
}
