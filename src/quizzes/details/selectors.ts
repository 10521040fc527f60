import type { WithManageQuiz } from './reducer.ts';

const none: never[] = [];

/** The subjects that were loaded for `source`: each offers others. None while they are not there. */
export const selectSubjects =
  (source?: string) =>
  ({ manageQuizModalReducer: held }: WithManageQuiz) =>
    held.source === source ? (held.subjects ?? none) : none;
export const selectAreSubjectsLoading = (state: WithManageQuiz) => state.manageQuizModalReducer.loading;
