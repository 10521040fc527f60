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

type AnswerToSend = { qna_answer: QnaAnswerBody };
export const createAnswer = createAction<{
  data: AnswerToSend;
  questionId: number;
  /** Who has asked. */
  answerUserId?: number;
  /** A tutor looks at the answer first. */
  newUser?: boolean;
}>('CREATE_ANSWER_REQUEST');
export const createAnswerSuccess = createAction('CREATE_ANSWER_SUCCESS');
/** Neither the new nor the changed answer could be saved. */
export const createAnswerError = createAction('CREATE_ANSWER_ERROR');
export const updateAnswer = createAction<{ data: AnswerToSend; questionId: number; answerId: number }>(
  'UPDATE_ANSWER_REQUEST',
);
export const updateAnswerSuccess = createAction('UPDATE_ANSWER_SUCCESS');
/** The dialog has closed. */
export const clearAnswerState = createAction('CLEAR_ANSWER_STATE');
