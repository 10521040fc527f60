import { handleError } from '../../core/failures/errors.ts';
import type { Kind } from '../../core/outbox/kind.ts';
import { hasParcels, readNote, writeNote } from '../../core/outbox/parcels.ts';
import { isRefusal } from '../../core/outbox/pauses.ts';
import { statusOf } from '../../core/requests/api.ts';
import type { WorkerTools } from '../../core/workers.ts';
import {
  clearQuizEditor,
  noteQuestionRefusal,
  publishQuizError,
  publishQuizSuccess,
  questionOutdated,
  selectQuizQuestion,
  sendKeptQuestion,
  updateQuizQuestionSuccess,
  updateQuizQuestionsList,
} from './actions.ts';
import type { QuestionFormData, QuestionRefusal, QuestionSummary, QuizQuestion } from './records.ts';
import { selectQuizEditor } from './reducer.ts';

/** What is written in a question of a quiz. */
export const questionChanges: Kind<QuestionFormData, QuizQuestion | undefined> = {
  resend: sendKeptQuestion,
  async send({ content }, id, { apiRequest, put, select, take }) {
    while (select(selectQuizEditor).loadingPublish) await take(publishQuizSuccess, publishQuizError, clearQuizEditor);
    const question = { ...select(selectQuizEditor).refusals[id]?.changes, ...content };
    const note = (refusal?: QuestionRefusal) => put(noteQuestionRefusal({ id, refusal }));
    try {
      const { data } = await apiRequest<{ question: QuizQuestion }>(`questions/${id}`, 'PATCH', { question });
      note();
      return data.question;
    } catch (failure) {
      if (statusOf(failure) !== 404) {
        if (isRefusal(failure)) note({ changes: question, failure });
        throw failure;
      }
      // Somebody has deleted the question: nothing is left to be saved.
      note();
      put(handleError(failure, 'ignore'));
    }
  },
  find: ({ sentAt, content }, id, tools) =>
    sentAt && Date.now() - sentAt > awayMs ? findLater(content, id, tools) : undefined,
  accept(question, { content }, { put, select }) {
    if (!question) return;
    if (hasParcels(placeOfQuestion(question.id))) noteFormer(question);
    put(updateQuizQuestionsList(replaceIn(listQuestions(select), question)));
    const { selectedQuestion } = select(selectQuizEditor);
    if (selectedQuestion?.id === question.id) {
      if (!isSame(selectedQuestion, question, content)) put(questionOutdated());
      put(selectQuizQuestion(question));
    }
    put(updateQuizQuestionSuccess(Date.now()));
  },
  join: (older, newer) => ({ ...older, ...newer }),
};

/** After so long, its user may have gone on writing on another device. */
const awayMs = 60_000;

/** A page has closed before the reply. When a field is not as it was then, the change has arrived, or a newer one. */
async function findLater(content: QuestionFormData, id: number | string, { apiRequest }: WorkerTools) {
  const former = readNote<Description>(placeOfQuestion(id));
  const { data } = await apiRequest<{ question: QuizQuestion }>(`questions/${id}`);
  const present = describe(data.question);
  const names = Object.keys(content) as (keyof QuestionFormData)[];
  if (names.some((name) => former?.[name] !== undefined && former[name] !== present[name]))
    return { reply: data.question };
}

/** What the servers had before the changes that are kept. */
export const noteFormer = (question: QuizQuestion) => writeNote(placeOfQuestion(question.id), describe(question));

type Description = { [Name in keyof QuestionFormData]?: string };
/** What the servers have of each field, as a text that can be compared. */
const describe = ({ title, question_display, answers }: QuizQuestion): Description => ({
  title: title ?? '',
  question: JSON.stringify(question_display ?? ''),
  answers_attributes: JSON.stringify(answers ?? []),
});

/** Apart from the fields that were changed. */
export const isSame = (one: QuizQuestion, other: QuizQuestion, changes: QuestionFormData = {}) =>
  JSON.stringify({ ...describe(one), ...changes }) === JSON.stringify({ ...describe(other), ...changes });

export const placeOfQuestion = (id: number | string) => ({ type: sendKeptQuestion.type, subject: id });

export const listQuestions = (select: WorkerTools['select']): QuestionSummary[] =>
  select(selectQuizEditor).quizQuestionsPanel?.questions ?? [];

export const replaceIn = (questions: QuestionSummary[], changed: QuestionSummary) =>
  questions.map((question) => (question.id === changed.id ? changed : question));
