/*
 * Background work for exercises with questions: creating and resuming them, catching up with
 * answers given elsewhere, stopping a test and storing the time spent. Each watcher ties an action
 * to a request and puts the outcome back into the store. Answers kept on the device run through
 * several of them: a reply of the server may lack them, so their questions are marked before the
 * exercise is shown, and time is stored only after waiting for what is still to be sent.
 */
import { navigate } from '../../core/addresses/navigation.ts';
import { TEST_TYPES } from '../../core/constants.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { afterParcels } from '../../core/outbox/outbox.ts';
import { untilSent, untilUserIsNamed } from '../../core/outbox/waiting.ts';
import { isApiFailure } from '../../core/requests/api.ts';
import { t } from '../../core/translation/translation.ts';
import { every, latest, shows, until, type WorkerTools } from '../../core/workers.ts';
import { getToDoTopics } from '../chapters/actions.ts';
import {
  catchUpWithAnswers,
  catchUpWithAnswersSuccess,
  clearQuestionExerciseState,
  createExercise,
  createExerciseError,
  createExerciseSuccess,
  resumeExerciseError,
  resumeExerciseRequest,
  sendKeptQuestionAnswers,
  stopTest,
  stopTestError,
  storeTime,
} from './actions.ts';
import { listKeptQuestions, markKept } from './answers/questionAnswers.ts';
import { answerWatchers } from './answers/workers.ts';
import { explanationWatchers } from './explanation/workers.ts';
import type { ContentExercise, NewExercise } from './records.ts';
import { selectQuestionExercise } from './selectors.ts';

interface ExerciseReply {
  exercise: ContentExercise;
}

/**
 * Partial on purpose: a stage without an entry, such as the default "diagnostic", falls back to
 * TEST_TYPES.DIAGNOSTIC where the address is built.
 */
const kinds: { [Stage in NonNullable<NewExercise['exercise']['stage']>]?: string } = {
  topic: TEST_TYPES.REGULAR,
  user_quiz: TEST_TYPES.QUIZ,
  full_exam: TEST_TYPES.EXAM,
  exam_practice_set: TEST_TYPES.SET,
};

/** Answers that are given meanwhile wait for the look, but not for a line that has died. */
const longestLookMs = 5000;

/** Another look follows. */
function passOver(failure: unknown) {
  // Only failures of the API are swallowed. Anything else is thrown on and still rejects the
  // Promise.all of the looks.
  if (!isApiFailure(failure)) throw failure;
}

export const questionWatchers = [
  ...answerWatchers,
  ...explanationWatchers,

  latest(
    createExercise,
    async ({ createData, restartId, isAwaited, callback }, { apiRequest, put, isHere }) => {
      const path = restartId ? `stage_exercises/${restartId}/restart` : 'stage_exercises';
      const { data } = await apiRequest<ExerciseReply>(path, 'POST', { ...createData });
      // Whoever has gone on meanwhile stays there. The exercise is offered again where it was started.
      if (!isHere() || isAwaited?.() === false) put(createExerciseError());
      else {
        // Without isAwaited the exercise counts as awaited; only an explicit false gives it up.
        // The store gets the exercise before the address changes.
        put(createExerciseSuccess(data.exercise));
        const { stage = 'diagnostic' } = createData.exercise;
        navigate(`/exercise/${data.exercise.id}/${kinds[stage] ?? TEST_TYPES.DIAGNOSTIC}`);
      }
      callback?.();
    },
    (failure, { callback }, tools) => {
      // The callback follows on failure too, so a caller that waits for it is released either way.
      shows('notification', createExerciseError)(failure, undefined, tools);
      callback?.();
    },
  ),

  until(
    clearQuestionExerciseState,
    latest(
      resumeExerciseRequest,
      async ({ id, source, exercise_type }, tools) => {
        // A preview comes from its own address, and the reply is the exercise itself, not wrapped
        // in "exercise". Kept answers play no part in it.
        if (exercise_type === TEST_TYPES.PREVIEW) {
          const quiz = { id, type: 'user_quiz' };
          const { data: preview } = await tools.apiRequest<ContentExercise>('quizzes/preview', 'GET', quiz);
          return tools.put(createExerciseSuccess(preview));
        }
        // Answers that are not in the reply yet may arrive before it does.
        const keptBefore = listKeptQuestions(id);
        const query = source ? { source } : {};
        const { data } = await tools.apiRequest<ExerciseReply>(`stage_exercises/${id}`, 'GET', query);
        await untilUserIsNamed(tools);
        // Both readings are needed. If question 7 is kept before the request and sent during it,
        // only the first has it; if question 9 is answered during the request, only the second
        // does. The set holds 7 and 9, and one found twice counts once.
        const kept = new Set([...keptBefore, ...listKeptQuestions(id)]);
        if (kept.size) tools.put(sendKeptQuestionAnswers({ subject: id }));
        const questions = markKept(data.exercise.questions, kept);
        tools.put(createExerciseSuccess({ ...data.exercise, questions }));
      },
      shows('page-blocking', resumeExerciseError),
    ),
  ),
  until(
    clearQuestionExerciseState,
    latest(
      catchUpWithAnswers,
      async ({ id }, tools) => {
        const look = async ({ apiRequest }: WorkerTools) => {
          // Made anew for each look, so the second has its full five seconds whenever the first
          // began.
          const signal = AbortSignal.timeout(longestLookMs);
          const { data } = await apiRequest<ExerciseReply>(`stage_exercises/${id}`, 'GET', {}, { signal });
          tools.put(catchUpWithAnswersSuccess(data.exercise.questions));
        };
        // Answers of other tabs may just be on their way.
        const looks = [afterParcels({ type: sendKeptQuestionAnswers.type, subject: id }, tools, look)];
        // One that the servers fail with can hold this up for long, and those before it have arrived already.
        if (listKeptQuestions(id).length) looks.push(look(tools).catch(passOver));
        // Each look puts its own result as soon as it has one. Only the immediate look has its API
        // failures passed over; a failure of the other ends up in the handler below.
        await Promise.all(looks);
      },
      shows('ignore'),
    ),
  ),

  every(
    stopTest,
    async ({ exerciseId }, { apiRequest, put, isHere }) => {
      await apiRequest(`exercises/${exerciseId}/terminated_exercises`, 'POST');
      // They would show in the next chapter.
      if (isHere()) put(getToDoTopics(exerciseId));
    },
    (failure, { callback }, tools) => {
      shows('ignore', stopTestError)(failure, undefined, tools);
      callback?.();
    },
  ),

  every(
    storeTime,
    async ({ id, time, isPageClosing }, tools) => {
      // Read before the wait, since the state may have changed by the time everything is sent.
      const { wordsToGo } = tools.select(selectQuestionExercise);
      // A closing page has no time to wait, so the request goes out at once.
      if (!isPageClosing) await untilSent(tools);
      await tools.apiRequest(`stage_exercises/${id}`, 'PATCH', { time_spent: time }, { outlivesPage: true });
      // Says that the timer has stopped only if questions were left and the page stays open.
      if (wordsToGo && !isPageClosing) tools.put(createNotification({ title: t('exercise.stop_timer_success') }));
    },
    (_failure, _payload, { put }) => put(stopTestError()),
  ),
];
