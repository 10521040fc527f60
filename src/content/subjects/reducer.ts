/*
 * Holds the subject of the open page and the replies, loading flags and filters of its tabs. Each
 * request raises its flag, and its success or error lowers it again; an error leaves the former
 * data in place. The filters outlast a change of tab, but cleaning the state drops them with
 * everything else.
 */
import { createReducer } from '@reduxjs/toolkit';
import type { AppliedFilters } from '../../ui/search/records.ts';
import type { FilteredResults, Subject, SubjectExams, TopicCategory } from '../records.ts';
import {
  changeSubjectTopicsFilters,
  cleanSubjectDetailsState,
  type ExamsFilters,
  getSubjectDetails,
  getSubjectDetailsError,
  getSubjectDetailsSuccess,
  getSubjectExams,
  getSubjectExamsError,
  getSubjectExamsSuccess,
  getSubjectTopics,
  getSubjectTopicsError,
  getSubjectTopicsSuccess,
  setLoadingLists,
} from './actions.ts';

/** The subject that its page shows, with what its tabs have loaded. */
interface SubjectDetailsState {
  loading: boolean;
  subjectDetails: Subject | null;
  loadingTopics: boolean;
  /** The last reply; empty until there is one. */
  subjectDetailsTopics: Partial<FilteredResults<TopicCategory>>;
  loadingExams: boolean;
  subjectExams: Partial<SubjectExams>;
  appliedFilters: AppliedFilters;
  examsFilters: ExamsFilters | null;
}
export interface WithSubjectDetails {
  subjectDetailsReducer: SubjectDetailsState;
}

/**
 * The flags begin as true so that placeholders show before the first request has been sent. Empty
 * `examsFilters` mean the user's own level, unlike null.
 */
const initialState: SubjectDetailsState = {
  loading: true,
  subjectDetails: null,
  loadingTopics: true,
  subjectDetailsTopics: {},
  loadingExams: true,
  subjectExams: {},
  appliedFilters: {},
  examsFilters: {},
};

export const subjectDetailsReducer = createReducer(initialState, (on) => {
  // The former subject stays in the state, so a reader has to compare its id with the one it
  // wants.
  on.addCase(getSubjectDetails, (state) => ({ ...state, loading: true }));
  on.addCase(getSubjectDetailsSuccess, (state, { payload: { data } }) => ({
    ...state,
    loading: false,
    subjectDetails: data,
  }));
  on.addCase(getSubjectDetailsError, (state) => ({ ...state, loading: false }));

  on.addCase(getSubjectTopics, (state) => ({ ...state, loadingTopics: true }));
  on.addCase(getSubjectTopicsSuccess, (state, { payload: { data } }) => ({
    ...state,
    loadingTopics: false,
    subjectDetailsTopics: data,
  }));
  on.addCase(getSubjectTopicsError, (state) => ({ ...state, loadingTopics: false }));

  // With a callback the flag becomes false, even if it was true, and the caller shows the loading.
  on.addCase(getSubjectExams, (state, { payload: { data } }) => ({ ...state, loadingExams: !data.callback }));
  on.addCase(getSubjectExamsSuccess, (state, { payload: { data } }) => ({
    ...state,
    loadingExams: false,
    subjectExams: data,
  }));
  on.addCase(getSubjectExamsError, (state) => ({ ...state, loadingExams: false }));

  // Raises the flags without a request; they stay up until a tab's request ends.
  on.addCase(setLoadingLists, (state) => ({ ...state, loadingTopics: true, loadingExams: true }));
  // Merges just the keys that were sent: `{ examsFilters: null }` leaves `appliedFilters` as it
  // was.
  on.addCase(changeSubjectTopicsFilters, (state, { payload: { data } }) => ({ ...state, ...data }));
  on.addCase(cleanSubjectDetailsState, () => initialState);
});

export const selectSubjectDetails = (state: WithSubjectDetails) => state.subjectDetailsReducer;
