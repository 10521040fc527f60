import { getLocalStorageItem, removeLocalStorageItem, setLocalStorageItem } from '../../core/session/storage.ts';
import { parseJsonSafely } from '../../core/text/json.ts';
import type { SentAnswer } from '../actions.ts';
import type { AnswerReport, WordListExercise, WordQueue } from '../records.ts';

/** Answers that could not be sent. A phone may end the application long before it is online again. */
interface KeptAnswers {
  exerciseId: string;
  /** The order after the last of them. */
  word_queue: AnswerReport['word_queue'];
  answers: Omit<AnswerReport, 'word_queue'>[];
}
/** Signing out removes it. */
const storageKey = 'unsentAnswers';

/** Stores the answers of one run, or removes them when none is left. */
export function keepAnswers(unsent: readonly SentAnswer[]) {
  const last = unsent.at(-1);
  if (!last) return removeLocalStorageItem(storageKey);
  const kept: KeptAnswers = {
    exerciseId: String(last.exerciseId),
    word_queue: last.requestData.word_queue,
    answers: unsent.map(({ requestData: { word_queue: _, ...answer } }) => answer),
  };
  setLocalStorageItem(storageKey, JSON.stringify(kept));
}

/**
 * The answers that the server's copy of the run lacks. None when they have arrived after all and only the reply got
 * lost, or when the run has been continued on another device.
 */
export function findKeptAnswers(run: WordListExercise): AnswerReport[] {
  const kept = parseJsonSafely<KeptAnswers>(getLocalStorageItem(storageKey));
  if (kept?.exerciseId !== String(run.id) || getProgress(kept.word_queue) < getProgress(run.word_queue)) return [];
  if (describeOrder(kept.word_queue) === describeOrder(run.word_queue)) return [];
  return kept.answers.map((answer) => ({ ...answer, word_queue: kept.word_queue }));
}

const getProgress = (queue: Partial<WordQueue> = {}) => queue.progress_percentage ?? 0;

/** Identifies an order, whatever other fields the server adds to it. */
const describeOrder = ({ normal = [], in_progress = [], incorrect = [] }: Partial<WordQueue> = {}) =>
  [normal, in_progress, incorrect]
    .map((items) => items.map(({ word_id, round_nr, correct }) => `${word_id}/${round_nr}/${correct ?? ''}`).join())
    .join(';');
