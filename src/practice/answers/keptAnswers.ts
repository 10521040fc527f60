import { getLocalStorageItem, removeLocalStorageItem, setLocalStorageItem } from '../../core/session/storage.ts';
import { parseJsonSafely } from '../../core/text/json.ts';
import type { SentAnswer } from '../actions.ts';
import type { AnswerReport, WordListExercise, WordQueue } from '../records.ts';

/** Answers that have met no server. A phone may end the application long before there is a line again. */
interface KeptAnswers {
  exerciseId: string;
  /** After the last of them. */
  word_queue: AnswerReport['word_queue'];
  answers: Omit<AnswerReport, 'word_queue'>[];
}
/** Signing out removes it. */
const storageKey = 'unsentAnswers';

/** Keeps the answers of one run, or with none left forgets them. */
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
 * The answers that the run still misses. They may have arrived after all, with a reply that met a page already gone; or
 * the run has gone on elsewhere in the meantime.
 */
export function findKeptAnswers(run: WordListExercise): AnswerReport[] {
  const kept = parseJsonSafely<KeptAnswers>(getLocalStorageItem(storageKey));
  if (kept?.exerciseId !== String(run.id) || getProgress(kept.word_queue) < getProgress(run.word_queue)) return [];
  if (describeOrder(kept.word_queue) === describeOrder(run.word_queue)) return [];
  return kept.answers.map((answer) => ({ ...answer, word_queue: kept.word_queue }));
}

const getProgress = (queue: Partial<WordQueue> = {}) => queue.progress_percentage ?? 0;

/** Tells one order from another, however the servers keep its fields. */
const describeOrder = ({ normal = [], in_progress = [], incorrect = [] }: Partial<WordQueue> = {}) =>
  [normal, in_progress, incorrect]
    .map((items) => items.map(({ word_id, round_nr, correct }) => `${word_id}/${round_nr}/${correct ?? ''}`).join())
    .join(';');
