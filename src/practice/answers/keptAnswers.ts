import {
  getLocalStorageItem,
  listLocalStorageKeys,
  removeLocalStorageItem,
  setLocalStorageItem,
} from '../../core/session/storage.ts';
import { listOwnFolders } from '../../core/session/unsentAnswers.ts';
import { parseJsonSafely } from '../../core/text/json.ts';
import type { AnswerReport, WordListExercise, WordQueue } from '../records.ts';

type ExerciseId = number | string;

/**
 * An answer that the servers may lack. It lies on the device from the moment it is given, since its page may close before
 * it has left. Each has a key of its own, so that several tabs can add and remove answers at once.
 */
export interface KeptAnswer {
  key: string;
  /** In ms; no two answers of a run have the same. */
  answered_at: number;
  answer: Omit<AnswerReport, 'word_queue'>;
  /** When it was last sent, as long as nobody knows whether it has arrived. 0 once that request has ended. */
  sentAt?: number;
  /** The servers fail with this answer, and the next ones go first. */
  isSetAside?: boolean;
}

const listFolders = (exerciseId: ExerciseId) => listOwnFolders().map((folder) => `${folder}${exerciseId}/`);
const orderKeys = (exerciseId: ExerciseId) => listFolders(exerciseId).map((folder) => `${folder}order`);

export function keepAnswer(exerciseId: ExerciseId, { word_queue, ...answer }: AnswerReport): KeptAnswer {
  const others = listKeptAnswers(exerciseId);
  // A run has one last answer. After the servers have failed with it, the learner may have sent it again.
  for (const other of others)
    if (answer.is_exercise_finished && other.answer.is_exercise_finished && other.isSetAside)
      dropAnswer(exerciseId, other);
  const answered_at = Math.max(Date.now(), (others.at(-1)?.answered_at ?? 0) + 1);
  const kept = { key: `${listFolders(exerciseId)[0]}${answered_at}`, answered_at, answer };
  keepOrder(exerciseId, word_queue);
  updateAnswer(kept);
  return kept;
}

export const updateAnswer = (kept: KeptAnswer) => setLocalStorageItem(kept.key, JSON.stringify(kept));

export function dropAnswer(exerciseId: ExerciseId, { key }: KeptAnswer) {
  removeLocalStorageItem(key);
  if (!listKeptAnswers(exerciseId).length) orderKeys(exerciseId).forEach(removeLocalStorageItem);
}

/** Oldest first. */
export const listKeptAnswers = (exerciseId: ExerciseId): KeptAnswer[] =>
  listFolders(exerciseId)
    .flatMap(listLocalStorageKeys)
    .filter((key) => !orderKeys(exerciseId).includes(key))
    .flatMap((key) => parseJsonSafely<KeptAnswer>(getLocalStorageItem(key)) ?? [])
    .sort((one, other) => one.answered_at - other.answered_at);

export function listKeptRuns(): string[] {
  const runs = listOwnFolders().flatMap((folder) =>
    listLocalStorageKeys(folder).map((key) => key.slice(folder.length).split('/')[0] ?? ''),
  );
  return [...new Set(runs)];
}

/** Of two orders of a run, the one with more answers is the newer one. */
export const getNewerOrder = (one: Partial<WordQueue> = {}, other: Partial<WordQueue> = {}) =>
  (other.answer_count ?? 0) > (one.answer_count ?? 0) ? other : one;

/** The order after the newest answer that is kept. */
export const getKeptOrder = (exerciseId: ExerciseId) =>
  orderKeys(exerciseId)
    .map((key) => parseJsonSafely<WordQueue>(getLocalStorageItem(key)) ?? undefined)
    .reduce<Partial<WordQueue> | undefined>(getNewerOrder, undefined);

/** The order may be older: the run can be open in another tab, or on another device. */
export function keepOrder(exerciseId: ExerciseId, order: AnswerReport['word_queue'] | WordListExercise['word_queue']) {
  const [key = ''] = orderKeys(exerciseId);
  if (order && getNewerOrder(order, getKeptOrder(exerciseId)) === order)
    setLocalStorageItem(key, JSON.stringify(order));
}
