import type { WithSubjectOptions } from '../../content/subjectOptions/selectors.ts';
import type { QuizDialog } from '../actions.ts';
import type { TopicGroup } from '../records.ts';

export interface WithManageQuiz {
  manageQuizModalReducer: Required<QuizDialog> &
    WithSubjectOptions['manageQuizModalReducer'] & {
      loadingTopics: boolean;
      topics: TopicGroup[];
      /** The subject whose topics they are; none while they are not there. */
      topicsOf: number | null;
      submitLoading: boolean;
    };
}

export const selectQuizDialog = (state: WithManageQuiz) => state.manageQuizModalReducer;
