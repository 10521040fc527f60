import type { ExerciseTypeCode } from '../../../core/constants.ts';
import type { Translate } from '../../../core/translation/keys.ts';

/** The kinds of hint to choose from before practice with hints. */
export function getHintTypeOptions(t: Translate) {
  return (['puzzle', 'vowels', 'first_letter'] as const).map((value) => ({
    value,
    title: t(`exercise.hint_types.${value}.title`),
    description: t(`exercise.hint_types.${value}.desc`),
  }));
}

/** What each way to practise asks of the learner. */
export function getExerciseTypeDescriptions(t: Translate): Record<ExerciseTypeCode, string> {
  return {
    multiple_choice: t('exercise.onboarding_desc.multiple_choice'),
    in_your_mind: t('exercise.onboarding_desc.in_your_mind'),
    hints: t('exercise.onboarding_desc.hints'),
    timed: t('exercise.onboarding_desc.timed'),
    dictate: t('exercise.onboarding_desc.dictate'),
    full_word: t('exercise.onboarding_desc.full_word'),
    learn: t('exercise.onboarding_desc.learn'),
  };
}
