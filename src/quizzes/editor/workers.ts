/*
 * Answers the quiz editor's actions with requests and puts what comes back into its reducer.
 * Loading the list goes on to open a question by putting another action, and creating, copying or
 * reverting one does the same, so questions are opened along a single path. Requests that concern
 * one question are ordered by its place in the outbox, which keeps reads and saves of it from
 * overtaking each other. The watchers in `untilClosed` end with `clearQuizEditor`; the others
 * outlast the editor, so after each wait they read the state again.
 */
import { createExerciseSuccess } from '../../content/questions/actions.ts';
import type { ContentExercise } from '../../content/questions/records.ts';
import { navigate } from '../../core/addresses/navigation.ts';
import { isNarrowerThan } from '../../core/device/platform.ts';
import { handleError, handleErrorWithMessage } from '../../core/failures/errors.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { askToHandOver } from '../../core/outbox/handOver.ts';
import { afterParcels, inPlaceOfParcels, post, resends } from '../../core/outbox/outbox.ts';
import { hasParcels } from '../../core/outbox/parcels.ts';
import { settle } from '../../core/outbox/settle.ts';
import { afterSending, untilSent } from '../../core/outbox/waiting.ts';
import { responseOf, statusOf } from '../../core/requests/api.ts';
import { t } from '../../core/translation/translation.ts';
import { every, latest, shows, until } from '../../core/workers.ts';
import { hasOpenDialog, untilDialogsClose } from '../richText/dialogs/openDialogs.ts';
import {
  changeQuestionPosition,
  clearQuizEditor,
  createQuizQuestion,
  createQuizQuestionError,
  createQuizQuestionSuccess,
  getQuizQuestion,
  getQuizQuestionError,
  getQuizQuestionSuccess,
  getQuizQuestionsPanel,
  getQuizQuestionsPanelError,
  getQuizQuestionsPanelSuccess,
  lookAtQuizQuestion,
  manageQuizQuestion,
  manageQuizQuestionError,
  manageQuizQuestionSuccess,
  previewQuiz,
  previewQuizSuccess,
  publishQuiz,
  publishQuizError,
  publishQuizSuccess,
  questionUndone,
  selectQuizQuestion,
  setQuizUpdateTime,
  updateQuizQuestion,
  updateQuizQuestionsList,
} from './actions.ts';
import { findRefusal, listPublished } from './bottomBar/quizStatus.ts';
import { roomForBothWidth } from './editorPath.ts';
import { explainOnce } from './explainOnce.ts';
import {
  hasFormer,
  isSame,
  listQuestions,
  noteFormer,
  placeOfQuestion,
  questionChanges,
  replaceIn,
} from './questionChanges.ts';
import { keepHalfPairs } from './questions/halfPairs.ts';
import type { EditedQuiz, QuestionSummary, QuizQuestion } from './records.ts';
import { selectQuizEditor } from './reducer.ts';
import { showManaged } from './showManaged.ts';

type Reply = { question: QuizQuestion };

/** What an editor has asked for must not arrive in the next one. */
const untilClosed = [
  afterSending(
    latest(
      getQuizQuestionsPanel,
      async ({ params: { id, questionId } }, { apiRequest, put }) => {
        const { data } = await apiRequest<{ quiz: EditedQuiz }>('quizzes', 'GET', { type: 'user_quiz', id });
        const { questions, last_modified_at } = data.quiz;
        // Both sides are compared as text, so "12" finds the question with id 12. An id that is
        // not in the list falls back to the first question, and an empty list gives undefined.
        const first = questions.find((question) => String(question.id) === String(questionId)) ?? questions[0];
        // Beside the list there is room for a question; on narrower screens the list comes first.
        if (first && (questionId !== undefined || !isNarrowerThan(roomForBothWidth))) put(getQuizQuestion(first.id));
        else put(getQuizQuestionSuccess());
        // Comes after the step above because the reducer keeps `loadingQuestion` as that step left
        // it: true while a question is being opened, false if only the list is shown. For an empty
        // list it becomes false in any case.
        put(getQuizQuestionsPanelSuccess(data.quiz));
        put(setQuizUpdateTime(last_modified_at));
      },
      shows('page-blocking', getQuizQuestionsPanelError),
    ),
  ),

  latest(
    getQuizQuestion,
    async ({ id }, tools) => {
      const { apiRequest, put } = tools;
      // Must be finished before the question is read, since the fields begin with what this reply
      // says.
      await settle(placeOfQuestion(id), tools);
      const { data } = await apiRequest<Reply>(`questions/${id}`);
      // The question goes in before the success, which raises `openings`. The other way round,
      // fields could begin anew with the question that was open before.
      put(selectQuizQuestion(data.question));
      put(getQuizQuestionSuccess());
    },
    (failure, _payload, { put }) => {
      put(handleError(failure, 'notification'));
      // Only a 404 counts as gone. After any other failure `hasQuestionFailed` becomes true, as
      // the question may still exist.
      put(getQuizQuestionError({ isGone: statusOf(failure) === 404 }));
    },
  ),

  latest(
    lookAtQuizQuestion,
    async ({ id }, tools) => {
      const place = placeOfQuestion(id);
      // What another tab is sending comes first.
      const { data } = await afterParcels(place, tools, ({ apiRequest }) => apiRequest<Reply>(`questions/${id}`));
      // While a dialog is open the fields must not begin anew. This reply would be old by the time
      // it closes, so it is dropped and the question is looked at again.
      if (tools.select(hasOpenDialog)) {
        await untilDialogsClose(tools);
        return tools.put(lookAtQuizQuestion({ id }));
      }
      // Read only now, because the user may have typed or opened another question during the
      // request.
      const { selectedQuestion, isOutdated, loadingQuestion, changingData, refusals } = tools.select(selectQuizEditor);
      const isOpen = selectedQuestion?.id === id && !loadingQuestion;
      // Three stages of a change that the reply does not know: typed but not posted, posted but
      // not delivered, and refused.
      const isBeingWritten = changingData || hasParcels(place) || id in refusals;
      // `isOutdated` renews the fields even where `isSame` finds no difference between the
      // selected question and the reply.
      if (!isOpen || isBeingWritten || (!isOutdated && isSame(selectedQuestion, data.question))) return;
      tools.put(updateQuizQuestionsList(replaceIn(listQuestions(tools.select), data.question)));
      tools.put(selectQuizQuestion(data.question));
      tools.put(getQuizQuestionSuccess());
    },
    shows('ignore'),
  ),

  every(
    createQuizQuestion,
    async ({ data: question, callback }, tools) => {
      const { apiRequest, put, select } = tools;
      const { data } = await apiRequest<Reply>('questions', 'POST', { question });
      const quiz = select(selectQuizEditor).quizQuestionsPanel;
      if (quiz) put(createQuizQuestionSuccess({ ...quiz, questions: [...quiz.questions, summarize(data.question)] }));
      put(setQuizUpdateTime(Date.now()));
      // The new question is in the list by now. Whoever is writing in another one stays there, and
      // neither the callback nor the explanation follows.
      if (isWriting()) return;
      callback?.(data.question.id);
      put(getQuizQuestion(data.question.id));
      await explainOnce(question.type, tools);
    },
    shows('notification', createQuizQuestionError),
  ),

  latest(
    previewQuiz,
    async ({ quizId, questionId, streamId }, tools) => {
      // The preview is made by the server from what it has, so the fields give up their unposted
      // changes first and these are waited for. Waiting first would miss the last words typed.
      askToHandOver();
      await untilSent(tools);
      const query = { id: quizId, type: 'user_quiz', stream_id: streamId, question_id: questionId };
      const { data } = await tools.apiRequest<ContentExercise>('quizzes/preview', 'GET', query);
      if (isWriting()) return;
      // First the questions, since leaving the editor ends this run.
      tools.put(createExerciseSuccess(data));
      tools.put(previewQuizSuccess());
      navigate(`/exercise/${quizId}/preview`);
    },
    shows('notification', publishQuizError),
  ),
].map((watcher) => until(clearQuizEditor, watcher));

/**
 * Moves, saves and publishing are not bound to `clearQuizEditor`, so leaving the editor does not
 * cut them off.
 */
export const quizEditorWatchers = [
  ...untilClosed,

  every(
    changeQuestionPosition,
    async ({ data: { questionId, position } }, tools) => {
      // One after the other, or the places of the second would be counted in the wrong list.
      await afterParcels({ type: changeQuestionPosition.type, subject: 'all' }, tools, async ({ apiRequest, put }) => {
        const { data } = await apiRequest<Reply>(`questions/${questionId}`, 'PATCH', { question: { position } });
        put(updateQuizQuestionsList(replaceIn(listQuestions(tools.select), data.question)));
      });
    },
    (failure, { data: { questionId, position, oldPosition } }, { put, select }) => {
      const questions = listQuestions(select);
      const moved = questions.find(({ id }) => String(id) === String(questionId));
      if (moved) {
        const others = questions.filter((question) => question !== moved);
        // Positions count from 1. If the question is no longer where this move put it, something
        // else has changed the list since, and the order is left alone.
        const isUntouched = questions[position - 1] === moved;
        // With A B C D, moving B from 2 to 4 gave A C D B. Without B that is A C D, and inserting
        // at index 1 restores A B C D.
        if (isUntouched) put(updateQuizQuestionsList(others.toSpliced(oldPosition - 1, 0, moved)));
      }
      put(showRefusal(failure));
    },
  ),

  every(
    manageQuizQuestion,
    async ({ id, type, callback }, tools) => {
      const { put } = tools;
      // A copy takes nothing away from what is still to be saved, and shows it too.
      if (type === 'duplicate') askToHandOver();
      // Reverting and removing make waiting changes pointless, so their request takes the place of
      // those; a copy has to come after them.
      const wait = type === 'duplicate' ? afterParcels : inPlaceOfParcels;
      const { data } = await wait(placeOfQuestion(id), tools, ({ apiRequest }) =>
        type === 'remove'
          ? apiRequest<Partial<Reply> | null>(`questions/${id}`, 'DELETE')
          : apiRequest<Partial<Reply> | null>(`questions/${id}/${type}`, 'POST'),
      );
      // May be missing after a removal: `showManaged` then takes the entry out of the list,
      // whereas a returned question stays there as marked.
      const question = data?.question;
      if (type !== 'duplicate') keepHalfPairs(id, []);
      // From here until a question is opened again, `useQuestionForm` discards what it has not
      // posted for this id, so late typing does not overwrite the reverted question.
      if (type === 'revert') put(questionUndone({ id }));
      // Determined once and before `showManaged`, which may open another question or leave the
      // page and so change the answer.
      const isWaiting = tools.isHere() && !isWriting();
      showManaged({ id, type, question, isWaiting }, tools);
      put(setQuizUpdateTime(Date.now()));
      put(createNotification({ title: t(`admin_quiz_editor.manage_confirmation_message.${type}`) }));
      if (isWaiting) callback?.(question?.id);
      put(manageQuizQuestionSuccess());
    },
    (failure, _payload, { put }) => {
      put(showRefusal(failure));
      put(manageQuizQuestionError());
    },
  ),

  every(
    updateQuizQuestion,
    async ({ id, formData }, tools) => {
      const delivering = post(questionChanges, id, formData, tools);
      const { selectedQuestion } = tools.select(selectQuizEditor);
      // Noted while the save is still under way, when the store holds the question as it was
      // before. An earlier note is kept, so a second save does not replace it.
      if (selectedQuestion?.id === id && !hasFormer(id)) noteFormer(selectedQuestion);
      await delivering;
    },
    shows('notification'),
  ),
  resends(questionChanges),

  every(
    publishQuiz,
    async ({ params: { id } }, { apiRequest, put, select }) => {
      const { quizQuestionsPanel: quiz, refusals } = select(selectQuizEditor);
      const refusal = findRefusal(quiz?.questions ?? [], refusals);
      // A refused change would be missing from what is published. Its failure is thrown before
      // anything is sent and is shown like a refusal of the publishing itself.
      if (refusal) throw refusal.failure;
      await apiRequest('quizzes/publish', 'POST', { id, type: 'user_quiz' });
      put(createNotification({ title: t('admin_quiz_editor.publish_notification') }));
      // Another quiz may have been opened during the request. The loading state ends all the same,
      // but then neither the list nor the page is touched.
      const isOpen = select(selectQuizEditor).quizQuestionsPanel?.id === id;
      put(publishQuizSuccess());
      if (!isOpen) return;
      if (isWriting()) put(updateQuizQuestionsList(listPublished(listQuestions(select))));
      else navigate(`/quizzes/${id}`);
    },
    (failure, _payload, { put }) => {
      put(showRefusal(failure));
      put(publishQuizError());
    },
  ),
];

/** A late reply leads nobody away who has gone on with a question meanwhile. */
const isWriting = () => Boolean(document.activeElement?.closest('.quiz-question-editor'));

/** What the list needs of a question. */
function summarize(full: QuizQuestion): QuestionSummary {
  // Answers and `question_display` stay out of the list. `hide` is not taken over either, so a new
  // question counts as visible.
  const { edited_after_quiz_publish, icon_name, id, position, question, status, stream_ids, title, valid } = full;
  return { edited_after_quiz_publish, icon_name, id, position, question, status, stream_ids, title, valid };
}

/** The server's own words about a refusal. */
function showRefusal(failure: unknown) {
  // There may be no response at all, or an `error` that is not text; the message is then left
  // empty.
  const { error } = (responseOf(failure)?.data ?? {}) as { error?: unknown };
  return handleErrorWithMessage(failure, { code: 422, message: typeof error === 'string' ? error : '' });
}
