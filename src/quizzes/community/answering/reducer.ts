import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import * as actions from './actions.ts';

export interface WithAnswerDialog {
  answerModalReducer: {
    open: boolean;
    questionId: number | null;
    data: actions.Answered;
    imageLoading: boolean;
    /** The answer is being saved. */
    loading: boolean;
  };
}
const closed: WithAnswerDialog['answerModalReducer'] = {
  open: false,
  questionId: null,
  data: {},
  imageLoading: false,
  loading: false,
};

/** The dialog in which a question is answered. */
export const answerModalReducer = createReducer(closed, (on) => {
  on.addCase(actions.setAnswerModal, (state, { payload: { data } }) => ({ ...state, ...data }));
  on.addCase(actions.uploadAnswerAttachment, (state) => ({ ...state, imageLoading: true }));
  on.addCase(actions.createAnswerError, (state) => ({ ...state, loading: false }));
  on.addCase(actions.clearAnswerState, () => closed);
  on.addMatcher(isAnyOf(actions.uploadAnswerAttachmentSuccess, actions.uploadAnswerAttachmentError), (state) => ({
    ...state,
    imageLoading: false,
  }));
  on.addMatcher(isAnyOf(actions.createAnswer, actions.updateAnswer), (state) => ({ ...state, loading: true }));
  // The dialog may have been closed, and opened for another answer, while this one was on its way.
  on.addMatcher(isAnyOf(actions.createAnswerSuccess, actions.updateAnswerSuccess), (state) => ({
    ...state,
    loading: false,
    open: state.open && !state.loading,
  }));
});

export const selectAnswerDialog = (state: WithAnswerDialog) => state.answerModalReducer;
