import { createAction } from '@reduxjs/toolkit';
import type { Subject } from '../../../content/records.ts';
import { createDataAction } from '../../../core/createDataAction.ts';
import type { QnaAnswerBody, QnaAttachment, QnaUser } from '../../records.ts';
import type { UploadedPicture } from '../text/records.ts';

/** What is being answered or, with an `id`, the answer that is changed. */
export interface Answered {
  id?: number;
  /** Of the answer. */
  body?: string;
  /** Of the question. */
  contents?: string;
  qna_attachments?: QnaAttachment[];
  created_at?: string;
  subject?: Subject;
  user?: QnaUser;
}
interface AnswerDialog {
  open: boolean;
  questionId?: number;
  data?: Answered;
}
/** Opens the dialog in which a question is answered, or an answer changed. */
export const setAnswerModal = createDataAction<AnswerDialog>('SET_ANSWER_MODAL');

export const uploadAnswerAttachment = createAction(
  'UPLOAD_ANSWER_ATTACHMENT_REQUEST',
  (file: File, questionId: number, callback: (picture: UploadedPicture) => void) => ({
    payload: { file, questionId, callback },
  }),
);
export const uploadAnswerAttachmentSuccess = createAction('UPLOAD_ANSWER_ATTACHMENT_SUCCESS');
export const uploadAnswerAttachmentError = createAction('UPLOAD_ANSWER_ATTACHMENT_ERROR');

/** A new answer to the question, or the one with the number. */
export interface AnswerRef {
  questionId: number;
  answerId?: number;
}
interface AnswerToSend extends AnswerRef {
  data: { qna_answer: QnaAnswerBody };
}
export interface NewAnswer extends AnswerToSend {
  /** Who has asked. */
  answerUserId?: number;
  /** A tutor looks at the answer first. */
  newUser?: boolean;
}
export const createAnswer = createAction<NewAnswer>('CREATE_ANSWER_REQUEST');
export const createAnswerSuccess = createAction<AnswerRef>('CREATE_ANSWER_SUCCESS');
/** The new or changed answer could not be saved. */
export const createAnswerError = createAction<AnswerRef>('CREATE_ANSWER_ERROR');
export const updateAnswer = createAction<AnswerToSend>('UPDATE_ANSWER_REQUEST');
export const updateAnswerSuccess = createAction<AnswerRef>('UPDATE_ANSWER_SUCCESS');
/** The dialog has closed. */
export const clearAnswerState = createAction('CLEAR_ANSWER_STATE');
