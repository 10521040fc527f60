import { handleError } from '../../core/failures/errors.ts';
import type { Kind } from '../../core/outbox/kind.ts';
import { hasParcels, readNote, writeNote } from '../../core/outbox/parcels.ts';
import { statusOf } from '../../core/requests/api.ts';
import type { WorkerTools } from '../../core/workers.ts';
import {
  clearQuizEditor,
  publishQuizError,
  publishQuizSuccess,
  selectQuizQuestion,
  sendKeptQuestion,
  updateQuizQuestionSuccess,
  updateQuizQuestionsList,
} from './actions.ts';
import type { QuestionFormData, QuestionSummary, QuizQuestion } from './records.ts';
import { selectQuizEditor } from './reducer.ts';

/** What is written in a question of a quiz. */
export const questionChanges: Kind<QuestionFormData, QuizQuestion | undefined> = {
  resend: sendKeptQuestion,
  async send({ content: question }, id, { apiRequest, put, select, take }) {
    while (select(selectQuizEditor).loadingPublish) await take(publishQuizSuccess, publishQuizError, clearQuizEditor);
    try {
      const { data } = await apiRequest<{ question: QuizQuestion }>(`questions/${id}`, 'PATCH', { question });
      return data.question;
    } catch (failure) {
      // Somebody has deleted the question: nothing is left to be saved.
      if (statusOf(failure) !== 404) throw failure;
      put(handleError(failure, 'ignore'));
    }
  },
  find: ({ sentAt }, id, tools) => (sentAt && Date.now() - sentAt > awayMs ? findLater(id, tools) : undefined),
  accept(question, _parcel, { put, select }) {
    if (!question) return;
    if (hasParcels(placeOfQuestion(question.id))) noteFormer(question);
    put(updateQuizQuestionsList(replaceIn(listQuestions(select), question)));
    if (select(selectQuizEditor).selectedQuestion?.id === question.id) put(selectQuizQuestion(question));
    put(updateQuizQuestionSuccess(Date.now()));
  },
  join: (older, newer) => ({ ...older, ...newer }),
};

/** After so long, its user may have gone on writing on another device. */
const awayMs = 60_000;

/** A page has closed before the reply. When the question is not as it was then, the change has arrived, or a newer one. */
async function findLater(id: number | string, { apiRequest }: WorkerTools) {
  const former = readNote<string>(placeOfQuestion(id));
  const { data } = await apiRequest<{ question: QuizQuestion }>(`questions/${id}`);
  if (former !== undefined && former !== describe(data.question)) return { reply: data.question };
}

/** What the servers had before the changes that are kept. */
export const noteFormer = (question: QuizQuestion) => writeNote(placeOfQuestion(question.id), describe(question));

const describe = ({ title, question_display, answers }: QuizQuestion) =>
  JSON.stringify([title, question_display, answers]);

export const placeOfQuestion = (id: number | string) => ({ type: sendKeptQuestion.type, subject: id });

export const listQuestions = (select: WorkerTools['select']): QuestionSummary[] =>
  select(selectQuizEditor).quizQuestionsPanel?.questions ?? [];

export const replaceIn = (questions: QuestionSummary[], changed: QuestionSummary) =>
  questions.map((question) => (question.id === changed.id ? changed : question));
