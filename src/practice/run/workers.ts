/*
 * Connects the actions of a practice run with the server: starting, resuming, restarting, catching
 * up and saving choices. Starting creates the run, puts its id in the address and hands over to
 * resuming, which loads the run and works out the order of its words. A restart skips that second
 * step, since its reply already holds the whole run. The orders noted along the way let later
 * steps compare what the server, the screen and the kept answers say.
 */
import { history } from '../../core/addresses/history.ts';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import { untilUserIsNamed } from '../../core/outbox/waiting.ts';
import { every, latest, shows, until, type WorkerTools } from '../../core/workers.ts';
import {
  catchUp,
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
  sendKeptAnswers,
  setStartExercise,
  skipOnboarding,
  skipOnboardingError,
  startExercise,
  startExerciseError,
} from '../actions.ts';
import {
  getKeptOrder,
  getNewerOrder,
  hasKeptAnswers,
  noteNewRun,
  noteServerOrder,
  noteShownOrder,
} from '../answers/orders.ts';
import { loadRun } from '../answers/wordAnswers.ts';
import type { WordListExercise } from '../records.ts';
import { saveToServers } from '../settings/saveToServers.ts';
import { catchUpWithServers } from './catchUp.ts';
import { buildPracticeOrder } from './practiceOrder.ts';
import { selectExercise } from './reducer.ts';
import { isOver } from './runData.ts';

const getRun = ({ select }: WorkerTools) => select(selectExercise);

/**
 * Most of the work is bound to clearExerciseState through until; saving settings and skipping the
 * onboarding are not, as they do not depend on the exercise still being open.
 */
export const runWatchers = [
  until(
    clearExerciseState,
    latest(
      startExercise,
      async (_, tools) => {
        // Read from the store when the worker runs, not from the action, so a late worker sees the
        // selection as it is by then.
        const { id, list_ids, selected_words, exercise_type_code } = getRun(tools);
        if (!list_ids.length) {
          // The address was opened without a selection, unless somebody has gone on before this worker had loaded.
          if (/\/(start-)?exercise(\/|$)/.test(history.location.pathname)) navigateReplace('/');
          return;
        }
        const selection = { id, list_ids, selected_words, exercise_type_code };
        const { data: run } = await tools.apiRequest<{ id: number }>('exercises', 'POST', selection);
        // The run is noted under its new id before the address changes and before resuming looks
        // up anything kept for that id.
        noteNewRun(run.id);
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
      async ({ id }, tools) => {
        const { put, select } = tools;
        // Answers that are not in the reply yet have left a newer order. They may arrive before the reply does.
        const keptOrder = getKeptOrder(id);
        // Kept answers can be delivered and forgotten during these two waits, which is why the
        // kept order is read once before them and once after.
        const run = await loadRun(id, tools);
        await untilUserIsNamed(tools);
        // Starts from the order in the reply and lets each kept order in turn replace it if
        // getNewerOrder prefers that one. If nothing was kept before the load but an answer came
        // in during it, the second reading brings it in.
        const word_queue = [keptOrder, getKeptOrder(id)].reduce(getNewerOrder, run.word_queue);
        const order = buildPracticeOrder({ ...run, word_queue });
        // What is noted is the order after buildPracticeOrder, the same one that goes into the
        // store, not the raw queue of the reply.
        noteShownOrder(id, order);
        put(resumeExerciseSuccess({ ...run, word_queue: order }));
        // The store is read after the success action, so isOver judges the run just loaded. A run
        // that is over asks for sending even when no answers are kept.
        if (hasKeptAnswers(id) || isOver(select(selectExercise))) put(sendKeptAnswers({ subject: id }));
      },
      shows('page-blocking', resumeExerciseError),
    ),
  ),
  until(clearExerciseState, latest(catchUp, catchUpWithServers, shows('ignore'))),
  until(
    clearExerciseState,
    latest(
      restartExercise,
      async ({ data: { configuration, word_queue } }, tools) => {
        // The old id addresses the request; everything after the reply uses run.id, which may be
        // another one.
        const { id, exercise_type_code } = getRun(tools);
        const changes = { exercise_type_code, id, configuration, word_queue };
        const { data: run } = await tools.apiRequest<WordListExercise>(`exercises/${id}/restart`, 'POST', changes);
        noteNewRun(run.id);
        // Here the server's order and the shown one are the same queue, unlike on resuming, where
        // the shown order is built first.
        noteServerOrder(run.id, run.word_queue);
        noteShownOrder(run.id, run.word_queue);
        navigateReplace(`/exercise/${run.id}`);
        tools.put(restartExerciseSuccess(run));
      },
      shows('notification', startExerciseError),
    ),
  ),
  every(saveSettingsRequest, saveToServers, shows('notification', saveSettingsError)),
  every(
    skipOnboarding,
    async ({ data }, { apiRequest }) => {
      // The reply is not used, and no action follows a success.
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
        // The exercise starts only once this request has resolved, so it does not begin with a
        // hint type the server has not taken. Without a chosen type the code is undefined.
        await tools.apiRequest(`exercises/${id}/save_subtype`, 'PATCH', { exercise_subtype_code: hint_type?.value });
        tools.put(setStartExercise());
      },
      shows('notification', saveHintTypeError),
    ),
  ),
];
