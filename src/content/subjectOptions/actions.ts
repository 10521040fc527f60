import { createAction } from '@reduxjs/toolkit';
import type { AvailableSubjects } from './records.ts';

/** Who asks decides which subjects the server offers. Without a source these are the subjects for quizzes. */
type SubjectSource = 'create_list' | 'create_group';

export const getSubjects = createAction(
  'GET_QUIZ_AVAILABLE_SUBJECTS',
  (source?: SubjectSource, params: Record<string, unknown> = {}) => ({ payload: { source, params } }),
);
export const getSubjectsSuccess = createAction(
  'GET_QUIZ_AVAILABLE_SUBJECTS_SUCCESS',
  (data: AvailableSubjects, { source }: { source?: SubjectSource }) => ({ payload: { data, source } }),
);
export const getSubjectsError = createAction('GET_QUIZ_AVAILABLE_SUBJECTS_ERROR');
