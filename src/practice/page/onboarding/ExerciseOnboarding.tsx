/*
 * Introduces a practice mode with a picture, a text and a start button, and holds the first
 * question back until the learner starts. Practice with hints also needs a kind of hint, which the
 * dropdown puts in the store and the start action picks up from there. The other modes can start
 * at once and offer a checkbox to skip this page.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { EXERCISE_TYPE_CODES, type ExerciseTypeCode } from '../../../core/constants.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { Checkbox } from '../../../ui/kit/display/Checkbox.tsx';
import {
  couchIcon,
  createListIcon,
  floatingIcon,
  graffitiIcon,
  searchingIcon,
  shoeboxesIcon,
  typingIcon,
} from '../../../ui/pictures/illustrations.ts';
import { saveHintTypeAndStart, setHintType, setStartExercise, skipOnboarding } from '../../actions.ts';
import { getExerciseName, selectExercise, type WithExercise } from '../../run/reducer.ts';
import { useKeyPress } from '../../shared/bars/answerKeys.ts';
import { BarButton } from '../../shared/bars/BarButtons.tsx';
import { getExerciseTypeDescriptions, getHintTypeOptions } from './onboardingTexts.ts';
import './exerciseOnboarding.css';

/**
 * Typed as a full record, so a new mode does not compile until it has a picture.
 */
const illustrations: Record<ExerciseTypeCode, string> = {
  full_word: typingIcon,
  hints: searchingIcon,
  dictate: couchIcon,
  timed: graffitiIcon,
  in_your_mind: floatingIcon,
  multiple_choice: shoeboxesIcon,
  learn: createListIcon,
};

/** Explains the mode before its first question. For practice with hints the learner chooses the kind of hint here. */
export function ExerciseOnboarding() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const exercise = useSelector(selectExercise);
  const { exercise_type_code: code, hint_type, loading } = exercise;
  const isHints = code === EXERCISE_TYPE_CODES.HINTS;
  // True at once for modes without hints. With hints it turns true when the store holds a hint
  // type with a value, even one from before this page opened.
  const canStart = !isHints || Boolean(hint_type?.value);
  // The hint action takes no argument because `setHintType` has already stored the choice. Only
  // this path shows `loading` on the button.
  const start = () => dispatch(isHints ? saveHintTypeAndStart() : setStartExercise());
  // The key handler does not go through the button, so it has to repeat the check that disables
  // it. Without it, Enter would start hint practice with no hint chosen.
  useKeyPress('Enter', () => canStart && start());
  // Stands below the hooks, which React needs in the same order on each render. From here on
  // `code` is known, so it can be used as a key and passed to `HideExplanation`.
  if (!code) return null;
  return (
    <section className="exercise-onboarding">
      <img src={illustrations[code]} alt="illustration" />
      <h1>{getExerciseName(exercise)}</h1>
      <p>{getExerciseTypeDescriptions(t)[code]}</p>
      {isHints && <HintTypeField />}
      <BarButton
        // biome-ignore lint/plugin: the same word in every language
        title="Start"
        iconName="play-circle-filled"
        dataName="start-hint-exercise"
        disabled={!canStart}
        loading={isHints && loading}
        onClick={start}
      />
      {!isHints && <HideExplanation code={code} />}
    </section>
  );
}

function HintTypeField() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const hintType = useSelector((state: WithExercise) => selectExercise(state).hint_type);
  // The field shows the entry of this array whose value matches the stored type, so its title is
  // in the current language. With no match it is empty.
  const options = getHintTypeOptions(t);
  return (
    <Dropdown
      type="form"
      floatingLabel
      color="grey"
      label={t('exercise.details_onboarding_dd_title')}
      options={options}
      optionValueKey="value"
      optionTitleKey="title"
      optionDescriptionKey="description"
      value={options.find(({ value }) => value === hintType?.value)}
      onChange={(hint_type) => dispatch(setHintType({ hint_type }))}
    />
  );
}

function HideExplanation({ code }: { code: ExerciseTypeCode }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // Kept locally so that the tick shows at once, without waiting for the store. It starts unticked
  // each time the page is mounted.
  const [isHidden, setIsHidden] = useState(false);
  const toggle = (checked: boolean) => {
    setIsHidden(checked);
    dispatch(skipOnboarding({ exercise_type_code: code }));
  };
  return <Checkbox checked={isHidden} text={t('exercise.details_onboarding_hide_explanation')} onChange={toggle} />;
}
