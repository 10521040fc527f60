/*
 * Answers the load actions of a subject's details, topics and exams with requests, and puts the
 * replies in the store through the success actions. Each watcher names the error action for a
 * failure and is bound to the cleaning of the subject's state.
 */
import { fetchesLatest, latest, shows, until } from '../../core/workers.ts';
import type { FilteredResults, Subject, SubjectExams, TopicCategory } from '../records.ts';
import { readServerFilters } from '../shared/serverFilters.ts';
import {
  changeSubjectTopicsFilters,
  cleanSubjectDetailsState,
  getSubjectDetails,
  getSubjectDetailsError,
  getSubjectDetailsSuccess,
  getSubjectExams,
  getSubjectExamsError,
  getSubjectExamsSuccess,
  getSubjectTopics,
  getSubjectTopicsError,
  getSubjectTopicsSuccess,
} from './actions.ts';

/** Late replies would show under another subject, or under other filters. */
export const subjectWatchers = [
  fetchesLatest(
    getSubjectDetails,
    ({ data: { subjectId } }) => [`public/subjects/${subjectId}`],
    ({ subject }: { subject: Subject }) => getSubjectDetailsSuccess(subject),
    shows('page-blocking', getSubjectDetailsError),
  ),

  latest(
    getSubjectTopics,
    async ({ data: { subjectId, queries } }, { apiRequest, put }) => {
      const path = `public/subjects/${subjectId}/topics`;
      // Absent queries spread to an empty object, so the request simply has no parameters.
      const { data } = await apiRequest<FilteredResults<TopicCategory>>(path, 'GET', { ...queries });
      const chosen = readServerFilters(queries, data);
      // The same `chosen` object goes into both actions. The topics tab compares the two records
      // by identity, so a copy here would make it search again.
      put(getSubjectTopicsSuccess(chosen ? { ...data, applied_filters: chosen } : data));
      if (chosen) put(changeSubjectTopicsFilters({ appliedFilters: chosen }));
    },
    shows('page-blocking', getSubjectTopicsError),
  ),

  latest(
    getSubjectExams,
    async ({ data: { subjectId, queries, callback } }, { apiRequest, put }) => {
      const { data } = await apiRequest<SubjectExams>(`public/subjects/${subjectId}/exams`, 'GET', { ...queries });
      put(getSubjectExamsSuccess(data));
      // Reached only after a reply has been stored; a failed request throws at the await before
      // it.
      callback?.();
    },
    shows('content-blocking', getSubjectExamsError),
  ),
].map((watcher) => until(cleanSubjectDetailsState, watcher));
