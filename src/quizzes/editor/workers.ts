import { createExerciseSuccess } from '../../content/questions/actions.ts';
import type { ContentExercise } from '../../content/questions/records.ts';
import { navigate, navigateReplace } from '../../core/addresses/navigation.ts';
import { IS_DESKTOP_VIEWPORT } from '../../core/device/platform.ts';
import { handleError, handleErrorWithMessage } from '../../core/failures/errors.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { responseOf, statusOf } from '../../core/requests/api.ts';
import { afterSaving } from '../../core/saving/afterSaving.ts';
import { savingMoved, selectSaveQueue, type WithSaving } from '../../core/saving/reducer.ts';
import { saves } from '../../core/saving/saves.ts';
import { t } from '../../core/translation/translation.ts';
import { every, latest, shows, until, type WorkerTools } from '../../core/workers.ts';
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
  manageQuizQuestion,
  manageQuizQuestionError,
  manageQuizQuestionSuccess,
  previewQuiz,
  previewQuizSuccess,
  publishQuiz,
  publishQuizError,
  publishQuizSuccess,
  selectQuizQuestion,
  setQuizUpdateTime,
  updateQuizQuestion,
  updateQuizQuestionError,
  updateQuizQuestionSuccess,
  updateQuizQuestionsList,
} from './actions.ts';
import { getQuizEditorPath } from './editorPath.ts';
import { explainOnce } from './explainOnce.ts';
import { DEBOUNCE_DELAY, nameQuestion, type SavedQuestion } from './questionSaving.ts';
import type { EditedQuiz, QuestionSummary, QuizQuestion } from './records.ts';
import { selectQuizEditor } from './reducer.ts';

type Reply = { question: QuizQuestion };

/** A connection that has died without a word would hold back everything after it. */
const saveTimeoutMs = 60_000;

/** What an editor has asked for must not arrive in the next one. */
const untilClosed = [
  afterSaving(
    latest(
      getQuizQuestionsPanel,
      async ({ params: { id, questionId } }, { apiRequest, put }) => {
        const { data } = await apiRequest<{ quiz: EditedQuiz }>('quizzes', 'GET', { type: 'user_quiz', id });
        const { questions, last_modified_at } = data.quiz;
        const first = questions.find((question) => String(question.id) === String(questionId)) ?? questions[0];
        // Beside the list there is room for a question; on narrower screens the list comes first.
        if (first && (IS_DESKTOP_VIEWPORT || questionId !== undefined)) put(getQuizQuestion(first.id));
        else put(getQuizQuestionSuccess());
        put(getQuizQuestionsPanelSuccess(data.quiz));
        put(setQuizUpdateTime(last_modified_at));
      },
      shows('page-blocking', getQuizQuestionsPanelError),
    ),
  ),

  latest(
    getQuizQuestion,
    async ({ id }, { apiRequest, put, select, take }) => {
      while (select(selectSaveQueue(nameQuestion(id))).unsaved.length) await take(savingMoved);
      const { data } = await apiRequest<Reply>(`questions/${id}`);
      put(selectQuizQuestion(data.question));
      put(getQuizQuestionSuccess());
    },
    shows('notification', getQuizQuestionError),
  ),

  every(
    createQuizQuestion,
    async ({ data: question, callback }, tools) => {
      const { apiRequest, put, select } = tools;
      const { data } = await apiRequest<Reply>('questions', 'POST', { question });
      const quiz = select(selectQuizEditor).quizQuestionsPanel;
      if (quiz) put(createQuizQuestionSuccess({ ...quiz, questions: [...quiz.questions, summarize(data.question)] }));
      callback?.(data.question.id);
      put(getQuizQuestion(data.question.id));
      put(setQuizUpdateTime(Date.now()));
      await explainOnce(question.type, tools);
    },
    shows('notification', createQuizQuestionError),
  ),

  latest(
    previewQuiz,
    async ({ quizId, questionId, streamId }, tools) => {
      await sendWhatIsTyped(tools);
      const query = { id: quizId, type: 'user_quiz', stream_id: streamId, question_id: questionId };
      const { data } = await tools.apiRequest<ContentExercise>('quizzes/preview', 'GET', query);
      // First the questions, since leaving the editor ends this run.
      tools.put(createExerciseSuccess(data));
      tools.put(previewQuizSuccess());
      navigate(`/exercise/${quizId}/preview`);
    },
    shows('notification', publishQuizError),
  ),
].map((watcher) => until(clearQuizEditor, watcher));

export const quizEditorWatchers = [
  ...untilClosed,

  /** One after the other, or the places of the second would be counted in the wrong list. */
  saves(changeQuestionPosition, {
    getDocument: () => 'places of questions',
    isStep: () => true,
    async send({ data: { questionId, position } }, { apiRequest, put, select }) {
      const { data } = await apiRequest<Reply>(`questions/${questionId}`, 'PATCH', { question: { position } });
      put(updateQuizQuestionsList(replaceIn(listQuestions(select), data.question)));
    },
    fail(failure, { data: { questionId, position, oldPosition } }, { put, select }) {
      const questions = listQuestions(select);
      const moved = questions.find(({ id }) => String(id) === String(questionId));
      if (moved) {
        const others = questions.filter((question) => question !== moved);
        const isUntouched = questions[position - 1] === moved;
        if (isUntouched) put(updateQuizQuestionsList(others.toSpliced(oldPosition - 1, 0, moved)));
      }
      put(showRefusal(failure));
    },
  }),

  saves(manageQuizQuestion, {
    // A copy takes nothing away from what is still to be saved of the question.
    getDocument: ({ id, type }) => (type === 'duplicate' ? `copies of ${nameQuestion(id)}` : nameQuestion(id)),
    isStep: () => true,
    async send({ id, type, callback }, tools, former: SavedQuestion | undefined): Promise<SavedQuestion> {
      const { apiRequest, put } = tools;
      if (type === 'duplicate') await sendWhatIsTyped(tools);
      const { data } = await (type === 'remove'
        ? apiRequest<Partial<Reply> | null>(`questions/${id}`, 'DELETE')
        : apiRequest<Partial<Reply> | null>(`questions/${id}/${type}`, 'POST'));
      const question = data?.question;
      showManaged(id, type, question, tools);
      put(setQuizUpdateTime(Date.now()));
      put(createNotification({ title: t(`admin_quiz_editor.manage_confirmation_message.${type}`) }));
      callback?.(question?.id);
      put(manageQuizQuestionSuccess());
      if (type === 'revert') return { undoneAt: performance.now() };
      return type === 'remove' && !question ? { isDeleted: true } : { ...former };
    },
    fail(failure, _payload, { put }) {
      put(showRefusal(failure));
      put(manageQuizQuestionError());
    },
  }),

  saves(updateQuizQuestion, {
    getDocument: ({ id }) => nameQuestion(id),
    async send({ id, formData, openedAt }, tools, former: SavedQuestion = {}): Promise<SavedQuestion> {
      const { apiRequest, put, select, take } = tools;
      const isUndone = openedAt <= (former.undoneAt ?? -1);
      if (isUndone || former.isDeleted) {
        put(updateQuizQuestionError());
        return former;
      }
      while (select(selectQuizEditor).loadingPublish) await take(publishQuizSuccess, publishQuizError, clearQuizEditor);
      try {
        const { data } = await apiRequest<Reply>(
          `questions/${id}`,
          'PATCH',
          { question: formData },
          { outlivesPage: true, signal: AbortSignal.timeout(saveTimeoutMs) },
        );
        put(updateQuizQuestionsList(replaceIn(listQuestions(select), data.question)));
        if (select(selectQuizEditor).selectedQuestion?.id === id) put(selectQuizQuestion(data.question));
        put(updateQuizQuestionSuccess(Date.now()));
      } catch (failure) {
        // Somebody has deleted the question: nothing is left to be saved.
        if (statusOf(failure) !== 404) throw failure;
        put(handleError(failure, 'ignore'));
        put(updateQuizQuestionError());
      }
      return { ...former, formData };
    },
    fail: shows('notification', updateQuizQuestionError),
  }),

  every(
    publishQuiz,
    async ({ params: { id } }, { apiRequest, put, select }) => {
      await apiRequest('quizzes/publish', 'POST', { id, type: 'user_quiz' });
      put(createNotification({ title: t('admin_quiz_editor.publish_notification') }));
      const isOpen = select(selectQuizEditor).quizQuestionsPanel?.id === id;
      put(publishQuizSuccess());
      if (isOpen) navigate(`/quizzes/${id}`);
    },
    shows('notification', publishQuizError),
  ),
];

type Select = WorkerTools['select'];
const listQuestions = (select: Select): QuestionSummary[] =>
  select(selectQuizEditor).quizQuestionsPanel?.questions ?? [];

const replaceIn = (questions: QuestionSummary[], changed: QuestionSummary) =>
  questions.map((question) => (question.id === changed.id ? changed : question));

/** What the list needs of a question. */
function summarize(full: QuizQuestion): QuestionSummary {
  const { edited_after_quiz_publish, icon_name, id, position, question, status, stream_ids, title, valid } = full;
  return { edited_after_quiz_publish, icon_name, id, position, question, status, stream_ids, title, valid };
}

/** The server's own words about a refusal. */
function showRefusal(failure: unknown) {
  const { error } = (responseOf(failure)?.data ?? {}) as { error?: unknown };
  return handleErrorWithMessage(failure, { code: 422, message: typeof error === 'string' ? error : '' });
}

/** Lets what was typed until now reach the server, so that a preview or a copy shows it too. */
async function sendWhatIsTyped({ select, take }: WorkerTools) {
  if (select(selectQuizEditor).changingData) await new Promise((resolve) => setTimeout(resolve, DEBOUNCE_DELAY));
  while (select(isSending)) await take(savingMoved);
}
const isSending = ({ savingReducer }: WithSaving) =>
  Object.entries(savingReducer).some(([document, { sending }]) => sending && document.startsWith(nameQuestion('')));

/** Shows what has become of the list, and the question that follows from it. */
function showManaged(
  id: number,
  type: 'duplicate' | 'revert' | 'remove',
  question: QuizQuestion | undefined,
  { put, select }: WorkerTools,
) {
  const { quizQuestionsPanel: quiz, selectedQuestion } = select(selectQuizEditor);
  if (!quiz?.questions.some((entry) => entry.id === id)) return;
  const place = quiz.questions.findIndex((entry) => entry.id === id);
  const others = quiz.questions.filter((entry) => entry.id !== id);
  const isDeleted = type === 'remove' && !question;
  const questions = isDeleted
    ? others
    : type === 'duplicate' && question
      ? [...quiz.questions, question]
      : question
        ? replaceIn(quiz.questions, question)
        : quiz.questions;
  put(createQuizQuestionSuccess({ ...quiz, questions }));

  if (type === 'duplicate') {
    if (question) put(getQuizQuestion(question.id));
  } else if (selectedQuestion?.id !== id) return;
  else if (type === 'revert') put(getQuizQuestion(id));
  else if (question) put(selectQuizQuestion(question));
  else {
    const visible = (entries: QuestionSummary[]) => entries.filter(({ hide }) => !hide);
    const next = visible(quiz.questions.slice(place + 1))[0] ?? visible(quiz.questions.slice(0, place)).at(-1);
    if (next && IS_DESKTOP_VIEWPORT) return put(getQuizQuestion(next.id));
    put(selectQuizQuestion(null));
    navigateReplace(getQuizEditorPath(quiz.id));
  }
}
