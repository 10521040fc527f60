/*
 * Ties the actions around a single quiz to their requests, to what follows a reply and to the way
 * a failure is shown. Reads give a path and a function that turns the reply into the success
 * action. Writes call `apiRequest` themselves and then put their actions in order, so nothing
 * after the request runs if it throws. Topics are passed on with the subject they were asked for,
 * which lets the form tell whether they fit the chosen one.
 */
import { leaveForGood, navigate } from '../../core/addresses/navigation.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { afterSending } from '../../core/outbox/waiting.ts';
import { RequestFailure } from '../../core/requests/api.ts';
import { getUserSuggestedSubjectsSuccess, type SuggestedSubjects } from '../../core/shared/actions.ts';
import { t } from '../../core/translation/translation.ts';
import { every, fetchesLatest, shows, showsToast } from '../../core/workers.ts';
import { renewMadeLists } from '../../lists/shared/renewMadeLists.ts';
import type { TopicGroup, UserQuiz } from '../records.ts';
import {
  deleteQuiz,
  deleteQuizError,
  deleteQuizSuccess,
  duplicateQuiz,
  duplicateQuizError,
  duplicateQuizSuccess,
  getQuizDetails,
  getQuizDetailsError,
  getQuizDetailsSuccess,
  getTopics,
  getTopicsError,
  getTopicsSuccess,
  manageQuiz,
  manageQuizError,
  manageQuizSuccess,
} from './actions.ts';
import { selectQuizDialog } from './selectors.ts';

export const quizDetailsWatchers = [
  afterSending(
    fetchesLatest(
      getQuizDetails,
      ({ data: { id } }) => [`public/user_quizzes/${id}`],
      ({ user_quiz, no_index }: { user_quiz?: UserQuiz; no_index?: boolean }) => {
        // Spreading an undefined quiz would not fail but give an object with nothing except
        // `no_index`, so a reply without a quiz is turned into a failure here.
        if (!user_quiz) throw new RequestFailure();
        return getQuizDetailsSuccess({ ...user_quiz, no_index });
      },
      shows('page-blocking', getQuizDetailsError),
    ),
  ),

  every(
    duplicateQuiz,
    async ({ data: { id } }, tools) => {
      const { apiRequest, put, isHere } = tools;
      const path = `user_quizzes/${id}/duplicate`;
      const { data } = await apiRequest<{ user_quiz: { id: number } }>(path, 'POST', { quiz_id: id });
      put(duplicateQuizSuccess());
      // Asked after the reply, since the user may have moved on while the copy was made. Then the
      // page is left alone and the lists are renewed instead.
      if (isHere()) navigate(`/edit-quiz/${data.user_quiz.id}`);
      else renewMadeLists(tools);
    },
    shows('notification', duplicateQuizError),
  ),

  every(
    deleteQuiz,
    async ({ data: { id } }, { apiRequest, put }) => {
      await apiRequest(`user_quizzes/${id}`, 'DELETE', { quiz_id: id });
      put(deleteQuizSuccess());
      // Both addresses belong to the quiz that has just been deleted.
      leaveForGood([`/quizzes/${id}`, `/edit-quiz/${id}`], '/');
      put(createNotification({ title: t('recent_lists.remove_confirm_notification_quiz') }));
    },
    // Another page may be open by now.
    showsToast(deleteQuizError),
  ),

  fetchesLatest(
    getTopics,
    ({ subjectId }) => [`public/subjects/${subjectId}/topics`],
    ({ results }: { results: TopicGroup[] }, { subjectId }) => getTopicsSuccess(results, subjectId),
    shows('ignore', getTopicsError),
  ),

  every(
    manageQuiz,
    async ({ formData, editId, callback }, { apiRequest, put, select }) => {
      // With `editId` 7 this is a PATCH to `user_quizzes/7`, without one a POST to `user_quizzes`.
      const { data } = await apiRequest<{ user_quiz: UserQuiz; suggested_subjects?: SuggestedSubjects }>(
        editId ? `user_quizzes/${editId}` : 'user_quizzes',
        editId ? 'PATCH' : 'POST',
        { user_quiz: formData },
      );
      // Read after the request, to learn whether the dialog was still waiting when the reply came,
      // and before the success action, which may change that state.
      const { open, submitLoading } = select(selectQuizDialog);
      put(manageQuizSuccess());
      const text = editId ? 'edit_notification' : 'create_notification';
      put(createNotification({ title: t(`modals.manage_quiz_modal.${text}`) }));
      // A callback gets the quiz even if the dialog has been closed, and takes the place of the
      // navigation.
      if (callback) callback(data.user_quiz);
      // Whoever has closed the dialog meanwhile does something else.
      else if (open && submitLoading) navigate(`/edit-quiz/${data.user_quiz.id}`);
      if (data.suggested_subjects) put(getUserSuggestedSubjectsSuccess(data.suggested_subjects));
    },
    showsToast(manageQuizError),
  ),
];
