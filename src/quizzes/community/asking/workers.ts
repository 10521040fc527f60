/*
 * Connects the actions of the question dialog to the server: loading subjects and topics,
 * uploading an attachment, and saving a new or a changed question. Each request ends in a success
 * or an error action, from which the reducer resets its loading flags or its `sending` entry.
 * Topic loads are tied to `clearAvailableTopics` and uploads to `clearQuestionState`, but the two
 * saves are tied to neither, since a question that is under way outlives its dialog. A draft is
 * dropped only once its request has succeeded.
 */
import type { Subject } from '../../../content/records.ts';
import { navigate } from '../../../core/addresses/navigation.ts';
import { createNotification } from '../../../core/failures/toasts.ts';
import { keepDraft } from '../../../core/outbox/drafts.ts';
import { askToHandOver } from '../../../core/outbox/handOver.ts';
import { t } from '../../../core/translation/translation.ts';
import { uploadPresignedFile } from '../../../core/upload/uploadPresignedFile.ts';
import { every, fetchesLatest, shows, until } from '../../../core/workers.ts';
import type { TopicGroup } from '../../records.ts';
import { getQuestionPath } from '../../shared/questions/questionPath.ts';
import { getQuestionDetails } from '../actions.ts';
import { selectCommunity } from '../reducer.ts';
import {
  clearAvailableTopics,
  clearQuestionState,
  createQuestionError,
  createQuestionRequest,
  createQuestionSuccess,
  getAvailableSubjects,
  getAvailableSubjectsError,
  getAvailableSubjectsSuccess,
  getAvailableTopics,
  getAvailableTopicsError,
  getAvailableTopicsSuccess,
  updateQuestionRequest,
  uploadQuestionAttachment,
  uploadQuestionAttachmentError,
  uploadQuestionAttachmentSuccess,
} from './actions.ts';
import { nameQuestion, selectQuestionDialog } from './reducer.ts';

/**
 * The part of the reply to a new question that is read here. Both fields go into the path of its
 * page.
 */
interface SavedQuestion {
  qna_question: { id: number; title: string };
}

/**
 * `useQuestionSubject` dispatches `clearAvailableTopics` before it asks for the topics of another
 * subject, so a late reply for the former subject has no place in `chapters`.
 */
export const askingWatchers = [
  fetchesLatest(
    getAvailableSubjects,
    () => ['subjects'],
    ({ subjects }: { subjects: Subject[] }) => getAvailableSubjectsSuccess({ subjects }),
    (...failed) => {
      // The dialog closes, and may hold a question already.
      askToHandOver();
      // The failure is passed on with all its arguments, and `getAvailableSubjectsError` then sets
      // `open` to false in the reducer.
      return shows('notification', getAvailableSubjectsError)(...failed);
    },
  ),
  until(
    clearAvailableTopics,
    fetchesLatest(
      getAvailableTopics,
      ({ data }) => [`public/subjects/${data.subject_id}/topics`],
      ({ results }: { results: TopicGroup[] }) => getAvailableTopicsSuccess({ chapters: results }),
      shows('ignore', getAvailableTopicsError),
    ),
  ),

  until(
    clearQuestionState,
    every(
      uploadQuestionAttachment,
      async ({ file, callback }, tools) => {
        // If the upload throws, neither the success action nor the callback follows, and the error
        // action ends `imageLoading` instead.
        const { linkToFile, fileName } = await uploadPresignedFile('qna/questions', file, tools);
        tools.put(uploadQuestionAttachmentSuccess());
        callback({ image: linkToFile, file_name: fileName });
      },
      shows('notification', uploadQuestionAttachmentError),
    ),
  ),

  every(
    createQuestionRequest,
    async ({ data: body, newUser }, { apiRequest, put, select }) => {
      const { data } = await apiRequest<SavedQuestion>('qna/questions', 'POST', body);
      // Read after the reply, because the dialog can be closed or opened for another question
      // while the request runs.
      const { open, question } = select(selectQuestionDialog);
      // Without an id the name is 'new question'. A failed request throws before this line, so the
      // text stays on the device.
      keepDraft(nameQuestion(), undefined);
      put(createQuestionSuccess());
      // Whoever has closed the dialog meanwhile does something else.
      if (open && !question) navigate(getQuestionPath(data.qna_question.id, data.qna_question.title));
      const text = newUser ? 'new_user_create_question_notification' : 'create_question';
      put(createNotification({ title: t(`modals.question_modal.${text}`) }));
    },
    shows('notification', () => createQuestionError()),
  ),
  every(
    updateQuestionRequest,
    async ({ data: body, questionId }, { apiRequest, put, select }) => {
      await apiRequest(`qna/questions/${questionId}`, 'PATCH', body);
      keepDraft(nameQuestion(questionId), undefined);
      // The id decides which entry is finished: for 12 the reducer removes 'question 12' from
      // `sending`, and closes the dialog only if it still holds question 12.
      put(createQuestionSuccess(questionId));
      // The user may have gone on to another page.
      if (select(selectCommunity).questionDetails.id === questionId) put(getQuestionDetails({ questionId }));
      put(createNotification({ title: t('modals.question_modal.edit_question') }));
    },
    (failure, { questionId }, tools) =>
      shows('notification', () => createQuestionError(questionId))(failure, undefined, tools),
  ),
];
