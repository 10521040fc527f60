export interface WithAwaitedExplanation {
  exerciseNextReducer?: { currentRequestId?: string | number | null };
}
/** The explanation of the AI tutor that the running exercise waits for. */
export const selectAwaitedExplanation = (state: WithAwaitedExplanation) => state.exerciseNextReducer?.currentRequestId;

interface WithSentAnswer {
  exerciseNextReducer?: { loadingAnswerRequest?: boolean };
}
/** The answer to a question is on its way to the server. */
export const selectIsSendingAnswer = (state: WithSentAnswer) =>
  Boolean(state.exerciseNextReducer?.loadingAnswerRequest);
