import {
  getLocalStorageItem,
  listLocalStorageKeys,
  removeLocalStorageItem,
  setLocalStorageItem,
} from '../../../core/session/storage.ts';
import { listOwnFolders } from '../../../core/session/unsentAnswers.ts';

/*
 * The answers that are on their way. The page may close meanwhile, and the server record them only after it has been
 * opened again: their questions must not be answered twice. Each has a key of its own, since there may be several tabs.
 */

type ExerciseId = number | string;

/** What has not been recorded by then has got lost. */
const maxDelayMs = 10_000;

const listFolders = (exerciseId: ExerciseId) => listOwnFolders().map((folder) => `${folder}questions/${exerciseId}/`);

/** Returns a function that forgets the answer again. */
export function noteAnswer(exerciseId: number, questionId: number) {
  const key = `${listFolders(exerciseId)[0]}${questionId}`;
  setLocalStorageItem(key, Date.now());
  return () => removeLocalStorageItem(key);
}

/** The questions whose answers may still be recorded. */
export function listAwaitedQuestions(exerciseId: ExerciseId): number[] {
  const keys = listFolders(exerciseId).flatMap(listLocalStorageKeys);
  const isLate = (key: string) => Date.now() - Number(getLocalStorageItem(key)) > maxDelayMs;
  for (const key of keys.filter(isLate)) removeLocalStorageItem(key);
  return keys.filter((key) => !isLate(key) && getLocalStorageItem(key)).map((key) => Number(key.split('/').at(-1)));
}
