/*
 * Offers the other practice modes and starts the chosen one on the words of the current run. It
 * rebuilds a selection from the exercise in the store, puts it back there as if the learner had
 * just chosen it, and then asks for a new run.
 */
import { useDispatch, useSelector } from 'react-redux';
import type { ExerciseType } from '../../../core/records.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { setSelectedWords, startExercise } from '../../actions.ts';
import { getPair } from '../../listLanguages.ts';
import { selectExercise } from '../../run/reducer.ts';
import { filterPracticeModes } from '../../shared/filterPracticeModes.ts';

/** Begins a new run on the same words, practised in another way. */
export function RestartAsMenu() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { exercise_type_code, exercise_types, list_ids, list_languages, words } = useSelector(selectExercise);
  const current = exercise_types.find(({ code }) => code === exercise_type_code);
  // Without the current mode there is nothing to show as the value, for instance while
  // `exercise_types` is still empty.
  if (!current) return null;
  // The words go out as text pairs, not ids. `getPair` follows the language order of the list, so
  // a word of a list with nl and en gives ["de boom", "tree"], and a missing text gives an empty
  // string.
  const restartAs = ({ code, name, icon_name }: ExerciseType) => {
    dispatch(
      setSelectedWords({
        list_ids: list_ids.map(Number),
        // A run that was opened by its address knows its words, not how they were chosen.
        selected_words: words.map((word) => getPair(word, list_languages)),
        exercise_type_code: code,
        exercise_type_name: name,
        exercise_type_icon_name: icon_name,
      }),
    );
    // Has to come second: it carries no data and relies on the selection dispatched just before.
    dispatch(startExercise());
  };
  return (
    <Dropdown
      className="hide-xs"
      options={filterPracticeModes(words.length, exercise_types, words)}
      optionValueKey="code"
      optionTitleKey="name"
      optionIconKey="icon_name"
      value={current}
      onChange={restartAs}
      menuPosition="right"
      menuHeight={400}
      sectionTitle={t('exercise.restart_as')}
      customHeader={
        <Button
          type="link"
          btnType="button"
          tabIndex={0}
          dataName="start-other-exercise"
          iconName={current.icon_name}
          title={current.name}
        >
          <i className="icon icon-expand-more" aria-hidden="true" />
        </Button>
      }
    />
  );
}
