/*
 * Translates the state of a run into plain props for the question and its options, without
 * changing the run. Texts come from the run, languages from the exercise in the store; a list
 * without known languages gives an empty array.
 */
import { getListLanguages } from '../listLanguages.ts';
import { getExerciseTypeFlags } from '../run/exerciseTypeFlags.ts';
import type { ExerciseState } from '../run/reducer.ts';
import { getAnswer, getSpeakerId, getText, type RunState } from '../run/runState.ts';
import type { AnswerOption, AskedWord } from './parts.ts';

/** The question on the screen, as its parts need it. */
export function describeQuestion(run: RunState, exercise: ExerciseState): AskedWord {
  const { currentItem, turn } = run;
  return {
    currentItem,
    turn,
    exerciseTypes: getExerciseTypeFlags(currentItem.display_type),
    question: getText(run, currentItem, currentItem.question_locale),
    answer: getAnswer(run),
    speakerId: getSpeakerId(run),
    languages: getListLanguages(currentItem.list_id, exercise.list_languages) ?? [],
  };
}

/** The options of a multiple-choice question, marked once one is picked or the answer shows. */
export function describeOptions(run: RunState): AnswerOption[] {
  const { options, picked, phase, currentItem } = run;
  const isOpen = !picked && phase !== 'unknown';
  const mark = (word_id: number): AnswerOption['mark'] => {
    if (isOpen) return 'default';
    if (word_id === picked?.option.word_id) return picked.isCorrect ? 'correct' : 'incorrect';
    return word_id === currentItem.word_id && !picked?.isCorrect ? 'correct' : undefined;
  };
  return options.map((option) => ({
    word_id: option.word_id,
    label: getText(run, option, currentItem.answer_locale),
    mark: mark(option.word_id),
  }));
}
