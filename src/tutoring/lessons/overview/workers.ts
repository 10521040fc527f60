/*
 * Connects the request actions of the overview to the server. Each watcher fetches for one action
 * and puts the matching success, whose data the reducer stores, or reports the failure together
 * with the error action. The search has a longer worker than the other two because its reply may
 * have to be joined to lessons already held.
 */
import { joinPages } from '../../../core/pages.ts';
import { fetchesLatest, latest, shows } from '../../../core/workers.ts';
import type { LessonResults, LessonSummary } from '../records.ts';
import { tutoringRequest } from '../tutoringRequest.ts';
import {
  getLessonOverview,
  getLessonOverviewError,
  getLessonOverviewSuccess,
  getMyLessons,
  getMyLessonsError,
  getMyLessonsSuccess,
  getRecommendedLessons,
  getRecommendedLessonsError,
  getRecommendedLessonsSuccess,
} from './actions.ts';
import { selectLessonOverview, type WithLessonOverview } from './reducer.ts';

export const lessonOverviewWatchers = [
  // A further page of the former filters must not come under the lessons of the new ones.
  latest(
    getLessonOverview,
    async ({ queries }, { apiRequest, put, select }) => {
      const { data } = await apiRequest<LessonResults>(...tutoringRequest('public/lessons', 'GET', queries));
      // Read only after the reply has come, so the page is joined to what the store holds at that
      // moment.
      const { data: held } = select((state: WithLessonOverview) => selectLessonOverview(state));
      // Without an offset, or with 0, the reply replaces the list; with an offset of 2 it is
      // joined to the lessons held.
      put(getLessonOverviewSuccess(queries.offset ? joinPages(held, data) : data));
    },
    // When only a further page fails, the lessons stay.
    (failure, { queries }, tools) =>
      shows(queries.offset ? 'notification' : 'page-blocking', getLessonOverviewError)(failure, undefined, tools),
  ),

  fetchesLatest(
    getMyLessons,
    ({ userId }) => tutoringRequest(`users/${userId}/scheduled_lessons`),
    (lessons: LessonSummary[]) => getMyLessonsSuccess(lessons),
    shows('page-blocking', getMyLessonsError),
  ),

  fetchesLatest(
    getRecommendedLessons,
    ({ queries: userId }) => tutoringRequest(`users/${userId}/recommended_lessons`),
    (lessons: LessonSummary[]) => getRecommendedLessonsSuccess(lessons),
    shows('page-blocking', getRecommendedLessonsError),
  ),
];
