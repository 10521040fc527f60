export interface WithAwaitedExplanation {
  exerciseNextReducer?: { currentRequestId?: string | number | null };
}
/** The explanation of the AI tutor that the running exercise waits for. */
export const selectAwaitedExplanation = (state: WithAwaitedExplanation) => state.exerciseNextReducer?.currentRequestId;
