import type { WithQuestionExercise } from './reducer.ts';

export interface WithAwaitedExplanation {
  /** Not on the first screens. */
  exerciseNextReducer?: Pick<WithQuestionExercise['exerciseNextReducer'], 'currentRequestId'>;
}
/** The explanation of the AI tutor that the running exercise waits for. */
export const selectAwaitedExplanation = (state: WithAwaitedExplanation) => state.exerciseNextReducer?.currentRequestId;

/** The exercise that is played. */
export const selectQuestionExercise = (state: WithQuestionExercise) => state.exerciseNextReducer;
