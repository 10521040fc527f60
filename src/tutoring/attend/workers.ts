/*
 * Carries the requests of a class's page to the server: loading the class, logging events, sending
 * feedback and banning. Each watcher puts a success or an error action, and the reducer takes
 * those for the class and the ban into its state. Failures that are thrown also go to handleError
 * with 'ignore'. The class is put into the store only after the name of its subject has been asked
 * for.
 */
import type { Chapter } from '../../content/records.ts';
import { handleError } from '../../core/failures/errors.ts';
import { RequestFailure } from '../../core/requests/api.ts';
import { every, latest, type WorkerTools } from '../../core/workers.ts';
import { tutoringRequest } from '../lessons/tutoringRequest.ts';
import {
  getLesson,
  getLessonError,
  getLessonSuccess,
  manageStudentStatus,
  manageStudentStatusError,
  manageStudentStatusSuccess,
  sendFeedbackError,
  sendFeedbackRequest,
  sendFeedbackSuccess,
  sendLogsError,
  sendLogsRequest,
  sendLogsSuccess,
} from './actions.ts';
import type { ScheduledLesson } from './records.ts';

interface LessonReply {
  scheduled_lesson?: ScheduledLesson;
  error?: unknown;
}

/* The page of a class says itself what has failed: over a running class nothing else may show. */
export const lessonWatchers = [
  latest(
    getLesson,
    async ({ lessonId }, tools) => {
      const { data } = await tools.apiRequest<LessonReply>(...tutoringRequest(`scheduled_lessons/${lessonId}`));
      const { scheduled_lesson: lesson, error } = data;
      // A reply without a class may say why, and the door shows those words if they have a title
      // and a description. Without a reason a RequestFailure stands in, since the door tells a
      // failure by a truthy `error`.
      if (!lesson) return tools.put(getLessonError(error ?? new RequestFailure()));
      // Awaited before the class is put, because useVisit keeps the class of its first render and
      // would miss a subject that came later.
      const subject = await fetchSubjectName(lesson, tools);
      // An empty or missing name spreads to nothing, so no `subject` key is added.
      tools.put(getLessonSuccess({ ...lesson, ...(subject && { subject }) }));
    },
    (failure, _payload, { put }) => {
      put(handleError(failure, 'ignore'));
      put(getLessonError(failure));
    },
  ),

  every(
    sendLogsRequest,
    async ({ data }, { apiRequest, put }) => {
      await apiRequest(...tutoringRequest('scheduled_lesson_logs', 'POST', { ...data }));
      put(sendLogsSuccess());
    },
    (failure, _payload, { put }) => {
      put(sendLogsError());
      put(handleError(failure, 'ignore'));
    },
  ),

  every(
    sendFeedbackRequest,
    async ({ data, callback }, { apiRequest, put }) => {
      await apiRequest(...tutoringRequest('scheduled_lesson_feedbacks', 'POST', { ...data }));
      // useFeedback passes this only with the whole form; the first choice of stars goes without
      // it.
      callback?.();
      put(sendFeedbackSuccess());
    },
    (failure, { errorCallback }, { put }) => {
      put(handleError(failure, 'ignore'));
      put(sendFeedbackError());
      // Lets the same words be sent again: until this runs, useFeedback drops a repeat of them.
      errorCallback?.();
    },
  ),

  every(
    manageStudentStatus,
    async ({ data: { scheduled_lesson_id } }, { apiRequest, put }) => {
      const request = tutoringRequest('bans', 'POST', { scheduled_lesson_id });
      const { data: reply } = await apiRequest<{ success?: boolean; error?: unknown }>(...request);
      // A refusal can arrive as an ordinary reply, so `success` is checked as well as thrown
      // failures.
      put(reply.success ? manageStudentStatusSuccess() : manageStudentStatusError(reply.error));
    },
    (failure, _payload, { put }) => {
      put(handleError(failure, 'ignore'));
      put(manageStudentStatusError(failure));
    },
  ),
];

/** The class goes on without it. */
async function fetchSubjectName({ chapter_id, chapterIds }: ScheduledLesson, { apiRequest, put }: WorkerTools) {
  const chapterId = chapter_id ?? chapterIds?.[0];
  if (!chapterId) return;
  try {
    const { data } = await apiRequest<{ chapter: Chapter }>(`public/chapters/${chapterId}`);
    return data.chapter.subject_name;
  } catch (failure) {
    // Caught here so that the class still loads; the function then gives undefined.
    put(handleError(failure, 'ignore'));
  }
}
