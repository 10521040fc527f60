import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { QnaAnswerBody } from '../../records.ts';
import * as actions from './actions.ts';

export interface WithAnswerDialog {
  answerModalReducer: {
    open: boolean;
    questionId: number | null;
    data: actions.Answered;
    imageLoading: boolean;
    /** What the server has not got yet, also when its dialog has closed since. */
    unsent: Partial<Record<string, QnaAnswerBody & { isSending: boolean }>>;
  };
}
const closed: WithAnswerDialog['answerModalReducer'] = {
  open: false,
  questionId: null,
  data: {},
  imageLoading: false,
  unsent: {},
};

/** The dialog in which a question is answered. */
export const answerModalReducer = createReducer(closed, (on) => {
  on.addCase(actions.setAnswerModal, (state, { payload: { data } }) => ({ ...state, ...data }));
  on.addCase(actions.uploadAnswerAttachment, (state) => ({ ...state, imageLoading: true }));
  on.addCase(actions.createAnswerError, (state, { payload }) => {
    const answer = state.unsent[nameAnswer(payload)];
    if (answer) answer.isSending = false;
  });
  on.addCase(actions.leaveAnswer, (state, { payload: { written, ...answer } }) => {
    state.unsent[nameAnswer(answer)] = written && { ...written, isSending: false };
  });
  on.addCase(actions.clearAnswerState, ({ unsent }) => ({ ...closed, unsent }));
  on.addMatcher(isAnyOf(actions.uploadAnswerAttachmentSuccess, actions.uploadAnswerAttachmentError), (state) => ({
    ...state,
    imageLoading: false,
  }));
  on.addMatcher(isAnyOf(actions.createAnswer, actions.updateAnswer), (state, { payload }) => {
    state.unsent[nameAnswer(payload)] = { ...payload.data.qna_answer, isSending: true };
  });
  on.addMatcher(isAnyOf(actions.createAnswerSuccess, actions.updateAnswerSuccess), (state, { payload }) => {
    delete state.unsent[nameAnswer(payload)];
    // The dialog may have been closed since, and opened for another answer.
    if (state.questionId === payload.questionId && state.data.id === payload.answerId) state.open = false;
  });
});

export const nameAnswer = ({ questionId, answerId }: actions.AnswerRef) => `${questionId}/${answerId ?? 'new'}`;
export const selectAnswerDialog = (state: WithAnswerDialog) => state.answerModalReducer;
