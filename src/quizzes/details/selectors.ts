import type { SubjectOption } from './records.ts';

export interface WithManageQuiz {
  manageQuizModalReducer: {
    /** True until the subjects have loaded for the first time. */
    loading: boolean;
    subjects: SubjectOption[] | null;
    /** For whom they were loaded. */
    source?: string;
  };
}

const none: never[] = [];

/** The subjects that were loaded for `source`: each offers others. None while they are not there. */
export const selectSubjects =
  (source?: string) =>
  ({ manageQuizModalReducer: held }: WithManageQuiz) =>
    held.source === source ? (held.subjects ?? none) : none;
export const selectAreSubjectsLoading = (state: WithManageQuiz) => state.manageQuizModalReducer.loading;
