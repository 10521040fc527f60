/*
 * Defines the actions through which the question dialog loads its subjects and topics, uploads
 * pictures and saves. Each of these starts with a request and ends in a success or an error
 * action. Saving has one such pair for new and changed questions alike, told apart by the number
 * they carry.
 */
import { createAction } from '@reduxjs/toolkit';
import type { Subject } from '../../../content/records.ts';
import { createDataAction } from '../../../core/createDataAction.ts';
import type { QnaQuestionBody, TopicGroup } from '../../records.ts';
import type { UploadedPicture } from '../text/records.ts';

export const getAvailableSubjects = createAction('GET_QUESTION_AVAILABLE_SUBJECTS');
export const getAvailableSubjectsSuccess = createDataAction<{ subjects: Subject[] }>(
  'GET_QUESTION_AVAILABLE_SUBJECTS_SUCCESS',
);
export const getAvailableSubjectsError = createAction('GET_QUESTION_AVAILABLE_SUBJECTS_ERROR');

/** What a question on the subject can be about. */
export const getAvailableTopics = createDataAction<{ subject_id: number }>('GET_QUESTION_AVAILABLE_TOPICS');
export const getAvailableTopicsSuccess = createDataAction<{ chapters: TopicGroup[] }>(
  'GET_QUESTION_AVAILABLE_TOPICS_SUCCESS',
);
export const getAvailableTopicsError = createAction('GET_QUESTION_AVAILABLE_TOPICS_ERROR');
export const clearAvailableTopics = createAction('CLEAR_QUESTION_AVAILABLE_TOPICS');

/**
 * The callback travels in the action, because the picture belongs in the editor that asked for it
 * and not in the store. The success action accordingly carries nothing.
 */
export const uploadQuestionAttachment = createAction(
  'UPLOAD_QUESTION_ATTACHMENT_REQUEST',
  (file: File, callback: (picture: UploadedPicture) => void) => ({ payload: { file, callback } }),
);
export const uploadQuestionAttachmentSuccess = createAction('UPLOAD_QUESTION_ATTACHMENT_SUCCESS');
export const uploadQuestionAttachmentError = createAction('UPLOAD_QUESTION_ATTACHMENT_ERROR');

/**
 * The question is wrapped in `qna_question` in both requests, new or changed.
 */
type QuestionToSend = { qna_question: QnaQuestionBody };
/** `newUser`: a tutor looks at the question first. */
export const createQuestionRequest = createAction(
  'CREATE_QUESTION_REQUEST',
  (data: QuestionToSend, newUser?: boolean) => ({ payload: { data, newUser, questionId: undefined } }),
);
/**
 * Has `questionId` in its payload just as the create request does, where it is undefined, so code
 * that handles both can read the field without checking the type.
 */
export const updateQuestionRequest = createAction(
  'UPDATE_QUESTION_REQUEST',
  (data: QuestionToSend, questionId: number) => ({ payload: { data, questionId } }),
);
/** A new question has been saved, or the one with the number, or could not be. */
export const createQuestionSuccess = createAction<number | undefined>('CREATE_QUESTION_SUCCESS');
/**
 * Carries undefined for a new question and the id for a changed one, which is also what
 * `nameQuestion` takes.
 */
export const createQuestionError = createAction<number | undefined>('CREATE_QUESTION_ERROR');
/** The dialog has closed. */
export const clearQuestionState = createAction('CLEAR_QUESTION_STATE');
