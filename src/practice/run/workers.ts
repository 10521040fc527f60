import { navigate, navigateReplace } from '../../core/addresses/navigation.ts';
import { fetchPiece } from '../../core/lazy.tsx';
import { every, latest, shows, until, type WorkerTools } from '../../core/workers.ts';
import {
  clearExerciseState,
  restartExercise,
  restartExerciseSuccess,
  resumeExercise,
  resumeExerciseError,
  resumeExerciseSuccess,
  saveHintTypeAndStart,
  saveHintTypeError,
  saveSettingsError,
  saveSettingsRequest,
  sendAnswerRequest,
  setStartExercise,
  skipOnboarding,
  skipOnboardingError,
  startExercise,
  startExerciseError,
} from '../actions.ts';
import { findKeptAnswers } from '../answers/keptAnswers.ts';
import { selectUnsentAnswers } from '../answers/unsentAnswers.ts';
import type { WordListExercise } from '../records.ts';
import { openResults } from './openResults.ts';
import { selectExercise } from './reducer.ts';

const getRun = ({ select }: WorkerTools) => select(selectExercise);

export const runWatchers = [
  until(
    clearExerciseState,
    latest(
      startExercise,
      async (_, tools) => {
        const { id, list_ids, selected_words, exercise_type_code } = getRun(tools);
        // The address was opened without a selection.
        if (!list_ids.length) return navigate('/');
        const selection = { id, list_ids, selected_words, exercise_type_code };
        const { data: run } = await tools.apiRequest<{ id: number }>('exercises', 'POST', selection);
        navigateReplace(`/exercise/${run.id}`);
        tools.put(resumeExercise({ id: run.id }));
      },
      shows('page-blocking', startExerciseError),
    ),
  ),
  until(
    clearExerciseState,
    latest(
      resumeExercise,
      async ({ id }, { apiRequest, put, select }) => {
        // These answers are not in the reply yet, and contain a newer order.
        const unsent = select(selectUnsentAnswers(id)).map(({ requestData }) => requestData);
        const { data: run } = await apiRequest<WordListExercise>(`exercises/${id}`);
        const kept = unsent.length ? [] : findKeptAnswers(run);
        for (const requestData of kept) put(sendAnswerRequest({ requestData, exerciseId: id, callback: openResults }));
        const newest = [...unsent, ...kept].at(-1)?.word_queue ?? run.word_queue;
        const { buildPracticeOrder } = await fetchPiece(() => import('./practiceOrder.ts'));
        put(resumeExerciseSuccess({ ...run, word_queue: buildPracticeOrder({ ...run, word_queue: newest }) }));
      },
      shows('page-blocking', resumeExerciseError),
    ),
  ),
  until(
    clearExerciseState,
    latest(
      restartExercise,
      async ({ data: { configuration, word_queue } }, tools) => {
        const { id, exercise_type_code } = getRun(tools);
        const changes = { exercise_type_code, id, configuration, word_queue };
        const { data: run } = await tools.apiRequest<WordListExercise>(`exercises/${id}/restart`, 'POST', changes);
        navigateReplace(`/exercise/${run.id}`);
        tools.put(restartExerciseSuccess(run));
      },
      shows('notification', startExerciseError),
    ),
  ),
  every(
    saveSettingsRequest,
    async ({ data: { allConfiguration: configuration, exerciseId, word_queue } }, { apiRequest }) => {
      await apiRequest(`exercises/${exerciseId}/save_configuration`, 'POST', { configuration, word_queue });
    },
    shows('notification', saveSettingsError),
  ),
  every(
    skipOnboarding,
    async ({ data }, { apiRequest }) => {
      await apiRequest('exercises/skip_onboarding', 'POST', data);
    },
    shows('notification', skipOnboardingError),
  ),
  until(
    clearExerciseState,
    every(
      saveHintTypeAndStart,
      async (_, tools) => {
        const { id, hint_type } = getRun(tools);
        await tools.apiRequest(`exercises/${id}/save_subtype`, 'PATCH', { exercise_subtype_code: hint_type?.value });
        tools.put(setStartExercise());
      },
      shows('notification', saveHintTypeError),
    ),
  ),
];
