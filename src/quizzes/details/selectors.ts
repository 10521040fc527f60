import type { QuizDialog } from '../actions.ts';
import type { TopicGroup } from '../records.ts';
import type { SubjectOption } from './records.ts';

export interface WithManageQuiz {
  manageQuizModalReducer: Required<QuizDialog> & {
    /** True until the subjects have loaded for the first time. */
    loading: boolean;
    subjects: SubjectOption[] | null;
    /** For whom they were loaded. */
    source?: string;
    loadingTopics: boolean;
    topics: TopicGroup[];
    /** The subject whose topics they are; none while they are not there. */
    topicsOf: number | null;
    submitLoading: boolean;
  };
}

const none: never[] = [];

/** The subjects that were loaded for `source`: each offers others. None while they are not there. */
export const selectSubjects =
  (source?: string) =>
  ({ manageQuizModalReducer: held }: WithManageQuiz) =>
    held.source === source ? (held.subjects ?? none) : none;
export const selectAreSubjectsLoading = (state: WithManageQuiz) => state.manageQuizModalReducer.loading;
export const selectQuizDialog = (state: WithManageQuiz) => state.manageQuizModalReducer;
