import { fetchesLatest, latest, shows, until } from '../../core/workers.ts';
import type { Subject, SubjectExams } from '../records.ts';
import {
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

  fetchesLatest(
    getSubjectTopics,
    ({ data: { subjectId, queries } }) => [`public/subjects/${subjectId}/topics`, 'GET', { ...queries }],
    getSubjectTopicsSuccess,
    shows('page-blocking', getSubjectTopicsError),
  ),

  latest(
    getSubjectExams,
    async ({ data: { subjectId, queries, callback } }, { apiRequest, put }) => {
      const { data } = await apiRequest<SubjectExams>(`public/subjects/${subjectId}/exams`, 'GET', { ...queries });
      put(getSubjectExamsSuccess(data));
      callback?.();
    },
    shows('content-blocking', getSubjectExamsError),
  ),
].map((watcher) => until(cleanSubjectDetailsState, watcher));
