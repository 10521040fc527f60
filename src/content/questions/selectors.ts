import type { WithSentAnswers } from './answers/sentAnswers.ts';
import type { WithQuestionExercise } from './reducer.ts';

export interface WithAwaitedExplanation {
  /** Not on the first screens. */
  exerciseNextReducer?: Pick<WithQuestionExercise['exerciseNextReducer'], 'currentRequestId'>;
}
/** The explanation of the AI tutor that the running exercise waits for. */
export const selectAwaitedExplanation = (state: WithAwaitedExplanation) => state.exerciseNextReducer?.currentRequestId;

/** Answers to questions are on their way to the server. */
export const selectIsSendingAnswer = (state: WithSentAnswers) => state.sentAnswersReducer.underWay > 0;

/** The exercise that is played. */
export const selectQuestionExercise = (state: WithQuestionExercise) => state.exerciseNextReducer;
