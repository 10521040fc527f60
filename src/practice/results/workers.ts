/*
 * Fetches a result and the exercise types, each ending in its own success or error action. A
 * failed result is shown as page-blocking, failed types as a notification. Both watchers are bound
 * to the action that also resets the slice.
 */
import type { ExerciseType } from '../../core/records.ts';
import { fetchesLatest, shows, until } from '../../core/workers.ts';
import {
  cleanExerciseTypesState,
  getExerciseTypes,
  getExerciseTypesError,
  getExerciseTypesSuccess,
  getResultDetails,
  getResultDetailsError,
  getResultDetailsSuccess,
} from './actions.ts';
import type { ExerciseResult } from './records.ts';

export const resultDetailsWatchers = [
  fetchesLatest(
    getResultDetails,
    ({ id, query }) => [`public/results/${id}`, 'GET', query],
    (result: ExerciseResult) => getResultDetailsSuccess(result),
    shows('page-blocking', getResultDetailsError),
  ),
  fetchesLatest(
    getExerciseTypes,
    () => ['exercises/types'],
    (types: ExerciseType[]) => getExerciseTypesSuccess(types),
    shows('notification', getExerciseTypesError),
  ),
].map((watcher) => until(cleanExerciseTypesState, watcher));
