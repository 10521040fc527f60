/*
 * Defines the messages between the overview components, their workers and the reducer. A component
 * dispatches a request, a worker fetches and answers with the matching success or error, and the
 * reducer stores the data. Changed filters go straight to the reducer and fetch nothing by
 * themselves.
 */
import { createAction } from '@reduxjs/toolkit';
import { createDataAction } from '../../../core/createDataAction.ts';
import type { AppliedFilters } from '../../../ui/search/records.ts';
import type { LessonQuery, LessonResults, LessonSummary } from '../records.ts';

/** With an `offset`, the page that follows what is there. */
export const getLessonOverview = createAction('GET_LESSON_OVERVIEW_REQUEST', (queries: LessonQuery = {}) => ({
  payload: { queries },
}));
/**
 * Carries the whole list to show, because the reducer replaces its data with it; further pages are
 * joined before this is dispatched.
 */
export const getLessonOverviewSuccess = createDataAction<LessonResults>('GET_LESSON_OVERVIEW_SUCCESS');
export const getLessonOverviewError = createAction('GET_LESSON_OVERVIEW_ERROR');
export const changeLessonOverviewFilters = createDataAction<{ appliedFilters: AppliedFilters }>(
  'CHANGE_LESSON_OVERVIEW_FILTERS',
);

/** The lessons that the user has registered for. */
export const getMyLessons = createAction('GET_MY_SCHEDULED_LESSONS_REQUEST', (userId: number) => ({
  payload: { userId },
}));
export const getMyLessonsSuccess = createDataAction<LessonSummary[]>('GET_MY_SCHEDULED_LESSONS_SUCCESS');
export const getMyLessonsError = createAction('GET_MY_SCHEDULED_LESSONS_ERROR');

/** Lessons about the user's books. */
export const getRecommendedLessons = createAction('GET_RECOMMENDED_LESSONS_REQUEST', (userId: number) => ({
  payload: { queries: userId },
}));
/**
 * An empty list counts as loaded and ends the waiting of the page.
 */
export const getRecommendedLessonsSuccess = createDataAction<LessonSummary[]>('GET_RECOMMENDED_LESSONS_SUCCESS');
export const getRecommendedLessonsError = createAction('GET_RECOMMENDED_LESSONS_ERROR');
