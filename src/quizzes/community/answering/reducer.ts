import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import * as actions from './actions.ts';

export interface WithAnswerDialog {
  answerModalReducer: {
    open: boolean;
    questionId: number | null;
    data: actions.Answered;
    imageLoading: boolean;
    /** The answers that are on their way to the server, also when their dialog has closed since. */
    sending: Partial<Record<string, true>>;
  };
}
const closed: WithAnswerDialog['answerModalReducer'] = {
  open: false,
  questionId: null,
  data: {},
  imageLoading: false,
  sending: {},
};

/** The dialog in which a question is answered. */
export const answerModalReducer = createReducer(closed, (on) => {
  on.addCase(actions.setAnswerModal, (state, { payload: { data } }) => ({ ...state, ...data }));
  on.addCase(actions.uploadAnswerAttachment, (state) => ({ ...state, imageLoading: true }));
  on.addCase(actions.createAnswerError, (state, { payload }) => {
    delete state.sending[nameAnswer(payload)];
  });
  on.addCase(actions.clearAnswerState, ({ sending }) => ({ ...closed, sending }));
  on.addMatcher(isAnyOf(actions.uploadAnswerAttachmentSuccess, actions.uploadAnswerAttachmentError), (state) => ({
    ...state,
    imageLoading: false,
  }));
  on.addMatcher(isAnyOf(actions.createAnswer, actions.updateAnswer), (state, { payload }) => {
    state.sending[nameAnswer(payload)] = true;
  });
  on.addMatcher(isAnyOf(actions.createAnswerSuccess, actions.updateAnswerSuccess), (state, { payload }) => {
    delete state.sending[nameAnswer(payload)];
    // The dialog may have been closed since, and opened for another answer.
    if (state.questionId === payload.questionId && state.data.id === payload.answerId) state.open = false;
  });
});

/** What is written in it lies on the device under this name until the server has it. */
export const nameAnswer = ({ questionId, answerId }: actions.AnswerRef) =>
  answerId ? `answer ${answerId}` : `answer to question ${questionId}`;
export const selectAnswerDialog = (state: WithAnswerDialog) => state.answerModalReducer;
