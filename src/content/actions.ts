import { createAction } from '@reduxjs/toolkit';

/** The explanation that was asked of the AI tutor; it comes over the user's websocket. */
export const getAiExplanationSuccess = createAction(
  'GET_AI_EXPLANATION_SUCCESS',
  (requestId: string | number, aiExplanation?: string) => ({ payload: { requestId, aiExplanation } }),
);
