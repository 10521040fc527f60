/*
 * Carries out the requests of the lesson page: loading the lesson and its times, signing up and
 * signing out. Each worker calls the server, puts the results into the store and names the error
 * action for a failure. The two loaders are tied to clearLessonDetailsData, the action of the
 * closing page, while the two that change a registration are not. Those call the callback from
 * their action last, after the store knows the outcome.
 */
import type { TopicRow } from '../../../content/records.ts';
import { getAbsoluteUrl } from '../../../core/addresses/links.ts';
import { formatTime } from '../../../core/dates/dates.ts';
import { dayjs } from '../../../core/dates/dayjs.ts';
import { EVENT_NAMES, sendEventRequest } from '../../../core/events/events.ts';
import { reportFailure } from '../../../core/failures/errorReporting.ts';
import { createNotification } from '../../../core/failures/toasts.ts';
import { statusOf } from '../../../core/requests/api.ts';
import { every, latest, shows, until } from '../../../core/workers.ts';
import { readLessonStart } from '../../shared/lessonTimes.ts';
import type { ClassEventData, LessonSignUp, LessonSlot, TutoringLesson } from '../records.ts';
import { tutoringRequest } from '../tutoringRequest.ts';
import {
  clearLessonDetailsData,
  deleteScheduledLesson,
  deleteScheduledLessonError,
  deleteScheduledLessonSuccess,
  getLessonDetails,
  getLessonDetailsError,
  getLessonDetailsSuccess,
  getScheduledLessons,
  getScheduledLessonsError,
  getScheduledLessonsSuccess,
  setLessonSignedUp,
  signUpLiveLesson,
  signUpLiveLessonError,
  signUpLiveLessonSuccess,
} from './actions.ts';
import { selectLessonDetails, type WithLessonDetails } from './reducer.ts';

interface LessonReply {
  lesson: TutoringLesson;
  no_index?: boolean;
}
interface SignUpReply {
  success?: boolean;
  error?: { title?: string };
  scheduled_lesson?: Pick<LessonSlot, 'event_data'> & { subject?: string };
}

export const lessonDetailsWatchers = [
  until(
    clearLessonDetailsData,
    latest(
      getLessonDetails,
      async ({ lessonId }, { apiRequest, put }) => {
        const { data } = await apiRequest<LessonReply>(...tutoringRequest(`public/lessons/${lessonId}`));
        const page = { data: data.lesson, no_index: data.no_index };
        // Put before the topics are requested, so the page can show the lesson at once with a
        // skeleton for its topics.
        put(getLessonDetailsSuccess(page));
        const chapters = data.lesson.chapter_ids ?? [];
        if (chapters.length === 0) return;
        // Chapters 4 and 7 give chapter_ids=4,7, one request for all of them.
        const { data: topics } = await apiRequest<TopicRow[]>(`public/topics?chapter_ids=${chapters.join()}`);
        // The reducer replaces the whole page entry, so the lesson and no_index must be sent again
        // along with the topics.
        put(getLessonDetailsSuccess({ ...page, topics }));
      },
      shows('page-blocking', getLessonDetailsError),
    ),
  ),

  until(
    clearLessonDetailsData,
    latest(
      getScheduledLessons,
      async ({ lessonId: lesson_id }, { apiRequest, put }) => {
        const query = { scheduled_lessons: { lesson_id } };
        const request = tutoringRequest('public/scheduled_lessons', 'GET', query, { mayBeEmpty: true });
        const { data: slots } = await apiRequest<LessonSlot[] | undefined>(...request);
        // An empty reply still ends the loading, with an empty list.
        put(getScheduledLessonsSuccess(slots || []));
        // Without a list the registration stays unknown instead of being set to false, and the
        // failure is reported.
        if (slots) put(setLessonSignedUp(slots.some((slot) => slot.scheduled_lesson_user_id)));
        else reportFailure(new Error('Invalid response from scheduled_lessons endpoint'));
      },
      shows('page-blocking', getScheduledLessonsError),
    ),
  ),

  every(
    signUpLiveLesson,
    async ({ data: { requestData }, callback }, { apiRequest, put, select }) => {
      // Read before the request, because the page may close or show another lesson while it runs,
      // and the event below should name the subject of this one.
      const { data: page } = select((state: WithLessonDetails) => selectLessonDetails(state));
      const request = tutoringRequest('scheduled_lesson_users', 'POST', { ...requestData });
      const { data: reply } = await apiRequest<SignUpReply>(...request);
      // A refusal that brings its own title is shown in the server's words. Returning here skips
      // the callback, so the times are not reloaded and the user's choice stands.
      if (!reply.success && reply.error?.title) {
        put(createNotification({ title: reply.error.title, error: true, timeout: 3000 }));
        put(signUpLiveLessonError());
        return;
      }
      // Any other reply without a class is thrown, and so ends like a failed request.
      if (!reply.scheduled_lesson) throw new Error('The reply holds no class');
      const { event_data, subject } = reply.scheduled_lesson;
      // The event is left out if the reply doesn't describe the class; the sign-up counts all the
      // same.
      if (event_data)
        put(sendEventRequest(describeSignUp(event_data, requestData, page.data?.subject?.name ?? subject)));
      put(signUpLiveLessonSuccess());
      put(setLessonSignedUp(true));
      callback?.();
    },
    shows('notification', signUpLiveLessonError),
  ),

  every(
    deleteScheduledLesson,
    async ({ data: { scheduledLessonUserId, callback } }, { apiRequest, put }) => {
      try {
        await apiRequest(...tutoringRequest(`scheduled_lesson_users/${scheduledLessonUserId}`, 'DELETE'));
      } catch (failure) {
        // It was done in another tab, or by a request whose reply got lost.
        if (statusOf(failure) !== 404) throw failure;
      }
      put(deleteScheduledLessonSuccess());
      put(setLessonSignedUp(false));
      callback?.();
    },
    shows('page-blocking', deleteScheduledLessonError),
  ),
];

/**
 * Describes a sign-up for the event log. The fields of the class are spread first, so the
 * formatted start time replaces the raw one. If no start can be read, the time and the weekday are
 * left undefined. The subject comes from the page, else from the reply, else it is empty.
 */
function describeSignUp(event: ClassEventData, { scheduled_lesson_user }: LessonSignUp, subject = '') {
  const start = readLessonStart(event.lesson_date, event.lesson_start_time);
  return {
    event_name: EVENT_NAMES.LIVE_CLASS_SIGNED_UP,
    meta_data: {
      ...event,
      lesson_start_time: start && formatTime(start),
      subject,
      weekday: start && dayjs(start).format('dddd'),
      chapter_id: scheduled_lesson_user.chapter_id,
      lesson_call_page_url: getAbsoluteUrl(`/lesson/attend/${event.scheduled_lesson_id}`),
    },
  };
}
