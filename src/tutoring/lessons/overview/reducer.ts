import { createReducer } from '@reduxjs/toolkit';
import type { AppliedFilters } from '../../../ui/search/records.ts';
import type { LessonResults, LessonSummary } from '../records.ts';
import {
  changeLessonOverviewFilters,
  getLessonOverview,
  getLessonOverviewError,
  getLessonOverviewSuccess,
  getMyLessonsSuccess,
  getRecommendedLessonsSuccess,
} from './actions.ts';

export interface WithLessonOverview {
  /** Stays as it is when the page closes, so that it opens again with the same filters. */
  lessonOverviewReducer: {
    loading: boolean;
    /** All pages that have loaded. */
    data: LessonResults;
    appliedFilters: AppliedFilters;
    /** These two are absent until they have loaded. */
    myLessons?: LessonSummary[];
    recommendedLessons?: LessonSummary[];
  };
}
const initialState: WithLessonOverview['lessonOverviewReducer'] = {
  loading: true,
  data: { total_count: 0, results: [], applied_filters: {} },
  appliedFilters: {},
};

export const lessonOverviewReducer = createReducer(initialState, (on) => {
  on.addCase(getLessonOverview, (state, { payload }) => ({ ...state, loading: !payload.queries.offset }));
  on.addCase(getLessonOverviewSuccess, (state, { payload }) => ({ ...state, data: payload.data, loading: false }));
  on.addCase(getLessonOverviewError, (state) => ({ ...state, loading: false }));
  on.addCase(changeLessonOverviewFilters, (state, { payload }) => ({ ...state, ...payload.data }));
  on.addCase(getMyLessonsSuccess, (state, { payload }) => ({ ...state, myLessons: payload.data }));
  on.addCase(getRecommendedLessonsSuccess, (state, { payload }) => ({ ...state, recommendedLessons: payload.data }));
});

export const selectLessonOverview = (state: WithLessonOverview) => state.lessonOverviewReducer;
