import {
  askFirst,
  getCurrent,
  getWordQueue,
  handleQuestionAnswered,
  isExerciseFinished,
  isSameQuestion,
} from '../engine/practiceEngine.ts';
import type { AnswerReport, WordListExercise, WordQueue } from '../records.ts';
import { createEngine } from '../run/runData.ts';

export type GivenAnswer = Omit<AnswerReport, 'word_queue'>;
type Played = Pick<AnswerReport, 'is_exercise_finished'> & { word_queue: Partial<WordQueue> };

/**
 * Plays an answer into the order that somebody has left elsewhere. Undefined when its question was answered there: one
 * answer counts.
 */
export function playAnswer(run: WordListExercise, answer: GivenAnswer, givenAt: number): Played | undefined {
  const { word_queue = {}, exercise_type_code } = run;
  if (word_queue.history?.includes(givenAt)) return { word_queue, is_exercise_finished: answer.is_exercise_finished };
  const engine = askFirst(createEngine(run), (item) => isSameQuestion(item, answer));
  const asked = getCurrent(engine);
  if (!asked) return;
  if (isSameQuestion(asked, answer)) {
    const answered = handleQuestionAnswered(engine, answer.is_answer_correct, Math.random);
    return { word_queue: getWordQueue(answered), is_exercise_finished: isExerciseFinished(answered) };
  }
  // Only there a word has many answers.
  if (exercise_type_code === 'learn') return { word_queue, is_exercise_finished: false };
}
