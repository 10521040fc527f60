import { createAction } from '@reduxjs/toolkit';

/** The explanation that was asked of the AI tutor; it comes over the user's websocket. */
export const getAiExplanationSuccess = createAction(
  'GET_AI_EXPLANATION_SUCCESS',
  (requestId: string | number, aiExplanation?: string) => ({ payload: { requestId, aiExplanation } }),
);

/** The answer to a question has arrived; `streak` is there when it ended a run that counts. */
export const sendQuestionAnswerSuccess = createAction('SEND_QUESTION_ANSWER_SUCCESS', (streak?: unknown) => ({
  payload: { data: streak },
}));
export const sendQuestionAnswerError = createAction('SEND_QUESTION_ANSWER_ERROR');
