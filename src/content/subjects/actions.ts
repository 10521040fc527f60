import { createAction } from '@reduxjs/toolkit';
import { createDataAction } from '../../core/createDataAction.ts';
import type { AppliedFilters } from '../../ui/search/records.ts';
import type { FilteredResults, Subject, SubjectExams, TopicCategory } from '../records.ts';
import type { FilterQuery } from '../shared/serverFilters.ts';

type Id = number | string;

export const getSubjectDetails = createDataAction<{ subjectId: Id }>('GET_SUBJECT_DETAILS');
export const getSubjectDetailsSuccess = createDataAction<Subject>('GET_SUBJECT_DETAILS_SUCCESS');
export const getSubjectDetailsError = createAction('GET_SUBJECT_DETAILS_ERROR');

export const getSubjectTopics = createDataAction<{
  subjectId: Id;
  queries?: FilterQuery;
}>('GET_SUBJECT_TOPICS');
export const getSubjectTopicsSuccess = createDataAction<FilteredResults<TopicCategory>>('GET_SUBJECT_TOPICS_SUCCESS');
export const getSubjectTopicsError = createAction('GET_SUBJECT_TOPICS_ERROR');

/** The level of the exams, and which exam of the subject. The level 0 stands for all. */
export interface ExamsFilters {
  school_track_id?: Id;
  subject_variant_id?: Id;
}
/** With a `callback`, who asks shows by itself that the exams load. */
export const getSubjectExams = createDataAction<{ subjectId: Id; queries?: ExamsFilters; callback?: () => void }>(
  'GET_SUBJECT_EXAMS',
);
export const getSubjectExamsSuccess = createDataAction<SubjectExams>('GET_SUBJECT_EXAMS_SUCCESS');
export const getSubjectExamsError = createAction('GET_SUBJECT_EXAMS_ERROR');

/** Another tab opens: it begins with its placeholders. */
export const setLoadingLists = createAction('SET_SUBJECT_DETAILS_LISTS_LOADING');
/** What is chosen stays chosen when the tab opens again. `examsFilters` is null for the exams of all levels. */
export const changeSubjectTopicsFilters = createDataAction<{
  appliedFilters?: AppliedFilters;
  examsFilters?: ExamsFilters | null;
}>('CHANGE_SUBJECT_TOPICS_FILTERS');
/** The page has closed, or shows another subject. */
export const cleanSubjectDetailsState = createAction('CLEAN_SUBJECT_DETAILS_STATE');
