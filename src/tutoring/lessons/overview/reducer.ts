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
    /** Further lessons come below those that are there. */
    loadingMore: boolean;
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
  loadingMore: false,
  data: { total_count: 0, results: [], applied_filters: {} },
  appliedFilters: {},
};

const loaded = { loading: false, loadingMore: false };

export const lessonOverviewReducer = createReducer(initialState, (on) => {
  on.addCase(getLessonOverview, (state, { payload }) => {
    const isFurther = Boolean(payload.queries.offset);
    return { ...state, loading: !isFurther, loadingMore: isFurther };
  });
  on.addCase(getLessonOverviewSuccess, (state, { payload }) => ({ ...state, ...loaded, data: payload.data }));
  on.addCase(getLessonOverviewError, (state) => ({ ...state, ...loaded }));
  on.addCase(changeLessonOverviewFilters, (state, { payload }) => ({ ...state, ...payload.data }));
  on.addCase(getMyLessonsSuccess, (state, { payload }) => ({ ...state, myLessons: payload.data }));
  on.addCase(getRecommendedLessonsSuccess, (state, { payload }) => ({ ...state, recommendedLessons: payload.data }));
});

export const selectLessonOverview = (state: WithLessonOverview) => state.lessonOverviewReducer;
