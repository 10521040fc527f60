/*
 * Does the server's side of the answer dialog: uploads pictures, and saves new and changed
 * answers. After a save the draft goes first, then the success action clears the sending flag, a
 * notification shows and the question is loaded again if it is still on the page. A failed save
 * skips all of that, so its draft remains.
 */
import { createNotification } from '../../../core/failures/toasts.ts';
import { keepDraft } from '../../../core/outbox/drafts.ts';
import { t } from '../../../core/translation/translation.ts';
import { uploadPresignedFile } from '../../../core/upload/uploadPresignedFile.ts';
import { selectUser } from '../../../core/user/selectors.ts';
import { every, type Fail, shows, until, type WorkerTools } from '../../../core/workers.ts';
import type { QnaAnswer } from '../../records.ts';
import { getQuestionDetails } from '../actions.ts';
import { selectCommunity } from '../reducer.ts';
import {
  type AnswerRef,
  clearAnswerState,
  createAnswer,
  createAnswerError,
  createAnswerSuccess,
  updateAnswer,
  updateAnswerSuccess,
  uploadAnswerAttachment,
  uploadAnswerAttachmentError,
  uploadAnswerAttachmentSuccess,
} from './actions.ts';
import { nameAnswer } from './reducer.ts';

/**
 * The error action has to name the answer, since the reducer clears the sending flag by that name.
 * The handler is therefore built anew for each failure, from the numbers in the request.
 */
const showAnswerError: Fail<AnswerRef> = (failure, { questionId, answerId }, tools) =>
  shows('notification', () => createAnswerError({ questionId, answerId }))(failure, undefined, tools);

/**
 * Only the upload is bound to `clearAnswerState`, as its picture is meant for the open editor. The
 * saves stand outside, because an answer can still be on its way when its dialog has closed.
 */
export const answeringWatchers = [
  until(
    clearAnswerState,
    every(
      uploadAnswerAttachment,
      async ({ file, questionId, callback }, tools) => {
        const { linkToFile, fileName } = await uploadPresignedFile(`qna/questions/${questionId}/answers`, file, tools);
        tools.put(uploadAnswerAttachmentSuccess());
        callback({ image: linkToFile, file_name: fileName });
      },
      shows('notification', uploadAnswerAttachmentError),
    ),
  ),

  every(
    createAnswer,
    async ({ data: body, questionId, answerUserId, newUser }, tools) => {
      const { apiRequest, put, select } = tools;
      const { data } = await apiRequest<{ qna_answer: QnaAnswer }>(`qna/questions/${questionId}/answers`, 'POST', body);
      // The name has no `answerId`, just as in the dialog that wrote the draft. This must stay
      // behind the request: dropped earlier, the text would be lost when saving fails.
      keepDraft(nameAnswer({ questionId }), undefined);
      put(createAnswerSuccess({ questionId }));
      // Moderation decides first, even for an answer to one's own question. The ids are compared
      // as strings, so 7 and "7" are the same user.
      const text =
        newUser || data.qna_answer.requires_forced_moderation
          ? 'new_user_create_answer_notification'
          : String(select(selectUser).id) === String(answerUserId)
            ? 'create_answer_for_own_question'
            : 'create_answer';
      put(createNotification({ title: t(`modals.answer_modal.${text}`) }));
      reloadQuestion(questionId, tools);
    },
    showAnswerError,
  ),
  every(
    updateAnswer,
    async ({ data, questionId, answerId }, tools) => {
      await tools.apiRequest(`qna/questions/${questionId}/answers/${answerId}`, 'PATCH', data);
      keepDraft(nameAnswer({ questionId, answerId }), undefined);
      tools.put(updateAnswerSuccess({ questionId, answerId }));
      tools.put(createNotification({ title: t('modals.answer_modal.edit_answer') }));
      reloadQuestion(questionId, tools);
    },
    showAnswerError,
  ),
];

/** Shows the answer below its question, unless the user has gone on to another page. */
function reloadQuestion(questionId: number, { put, select }: WorkerTools) {
  if (select(selectCommunity).questionDetails.id === questionId) put(getQuestionDetails({ questionId, reload: true }));
}
