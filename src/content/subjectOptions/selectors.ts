import type { SubjectOption } from './records.ts';

/** They lie in the slice of the dialog with a quiz's settings. */
export interface WithSubjectOptions {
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
  ({ manageQuizModalReducer: held }: WithSubjectOptions) =>
    held.source === source ? (held.subjects ?? none) : none;
export const selectAreSubjectsLoading = (state: WithSubjectOptions) => state.manageQuizModalReducer.loading;
