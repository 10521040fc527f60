import { handleError } from '../../core/failures/errors.ts';
import type { Kind } from '../../core/outbox/kind.ts';
import { hasParcels, readNote, writeNote } from '../../core/outbox/parcels.ts';
import { isRefusal } from '../../core/outbox/pauses.ts';
import { statusOf } from '../../core/requests/api.ts';
import { parseJsonSafely } from '../../core/text/json.ts';
import type { WorkerTools } from '../../core/workers.ts';
import {
  clearQuizEditor,
  lookAtQuizQuestion,
  noteQuestionRefusal,
  publishQuizError,
  publishQuizSuccess,
  questionOutdated,
  selectQuizQuestion,
  sendKeptQuestion,
  updateQuizQuestionSuccess,
  updateQuizQuestionsList,
} from './actions.ts';
import { joinAnswers } from './joinAnswers.ts';
import { applyChanges } from './questions/questionText.ts';
import type {
  QuestionFormData,
  QuestionPart,
  QuestionRefusal,
  QuestionSummary,
  QuizAnswer,
  QuizQuestion,
} from './records.ts';
import { selectQuizEditor } from './reducer.ts';

type Reply = { question: QuizQuestion };

/** What is written in a question of a quiz. */
export const questionChanges: Kind<QuestionFormData, QuizQuestion | undefined> = {
  resend: sendKeptQuestion,
  // Whoever puts the phone away may not have the time to look first.
  send: ({ content }, id, tools) => save(content, id, tools, document.hidden),
  sendAtOnce: ({ content }, id, tools) => save(content, id, tools, true),
  find: ({ sentAt, content }, id, tools) =>
    sentAt && Date.now() - sentAt > awayMs ? findLater(content, id, tools) : undefined,
  accept(question, { content }, { put, select }) {
    if (!question) return;
    const { id } = question;
    put(updateQuizQuestionsList(replaceIn(listQuestions(select), question)));
    const { selectedQuestion, isOutdated, refusals } = select(selectQuizEditor);
    // What was refused before has gone along.
    const sent = { ...refusals[id]?.changes, ...content };
    put(noteQuestionRefusal({ id }));
    const isOpen = selectedQuestion?.id === id;
    const hasNews = isOpen && (isOutdated || !isSame(selectedQuestion, question, sent));
    // What is changed next is changed from what the fields show.
    const shown = hasNews ? applyChanges(selectedQuestion, sent) : question;
    if (hasParcels(placeOfQuestion(id))) noteFormer(shown);
    if (isOpen) put(selectQuizQuestion(shown));
    if (hasNews) {
      put(questionOutdated());
      put(lookAtQuizQuestion({ id }));
    }
    put(updateQuizQuestionSuccess(Date.now()));
  },
  join: (older, newer) => ({ ...older, ...newer }),
};

async function save(content: QuestionFormData, id: number | string, tools: WorkerTools, isLeaving: boolean) {
  const { apiRequest, put, select, take } = tools;
  while (select(selectQuizEditor).loadingPublish) await take(publishQuizSuccess, publishQuizError, clearQuizEditor);
  const changes = { ...select(selectQuizEditor).refusals[id]?.changes, ...content };
  const note = (refusal?: QuestionRefusal) => put(noteQuestionRefusal({ id, refusal }));
  try {
    const question = isLeaving ? changes : await joinWithTheirs(changes, id, tools);
    noteSending(id);
    const { data } = await apiRequest<Reply>(`questions/${id}`, 'PATCH', { question });
    return data.question;
  } catch (failure) {
    if (statusOf(failure) !== 404) {
      if (isRefusal(failure)) note({ changes, failure });
      throw failure;
    }
    // Somebody has deleted the question: nothing is left to be saved.
    note();
    put(handleError(failure, 'ignore'));
  }
}

/** Other answers may have been changed on another device meanwhile. */
async function joinWithTheirs(
  changes: QuestionFormData,
  id: number | string,
  { apiRequest, put, select }: WorkerTools,
) {
  const { answers_attributes: own } = changes;
  const { answers_attributes: former, isSent } = readNote<Note>(placeOfQuestion(id)) ?? {};
  if (!own || !former || isSent) return changes;
  const { data } = await apiRequest<Reply>(`questions/${id}`);
  const { answers = [], question_display } = data.question;
  // Blanks belong to the text that is sent with them.
  if (JSON.stringify(answers) === former || Array.isArray(question_display)) return changes;
  const joined = joinAnswers(JSON.parse(former), own, answers);
  const isOpen = select(selectQuizEditor).selectedQuestion?.id === data.question.id;
  if (isOpen && JSON.stringify(joined) !== JSON.stringify(own)) put(questionOutdated());
  return { ...changes, answers_attributes: joined };
}

/** Without a reply nobody knows whether it has arrived. Then what differs on the servers may well be from here. */
function noteSending(id: number | string) {
  const note = readNote<Note>(placeOfQuestion(id));
  if (note) writeNote(placeOfQuestion(id), { ...note, isSent: true });
}

/** After so long, its user may have gone on writing on another device. */
const awayMs = 60_000;

/** A page has closed before the reply. When a field is not as it was then, the change has arrived, or a newer one. */
async function findLater(content: QuestionFormData, id: number | string, { apiRequest }: WorkerTools) {
  const former = readNote<Note>(placeOfQuestion(id));
  const { data } = await apiRequest<Reply>(`questions/${id}`);
  const present = describe(data.question);
  const names = Object.keys(content) as (keyof QuestionFormData)[];
  if (names.some((name) => former?.[name] !== undefined && !isSameText(former[name], present[name])))
    return { reply: data.question };
}

/** What the servers had before the changes that are kept. */
export const noteFormer = (question: QuizQuestion) => writeNote(placeOfQuestion(question.id), describe(question));
export const hasFormer = (id: number) => readNote(placeOfQuestion(id)) !== undefined;

type Description = { [Name in keyof QuestionFormData]?: string };
type Note = Description & { isSent?: boolean };
/** What the servers have of each field, as a text that can be compared. */
const describe = ({ title, question_display, answers }: QuizQuestion): Description => ({
  title: title ?? '',
  question: JSON.stringify(question_display ?? ''),
  answers_attributes: JSON.stringify(answers ?? []),
});

/** Apart from the fields that were changed. */
export function isSame(one: QuizQuestion, other: QuizQuestion, changes: QuestionFormData = {}) {
  const names = Object.keys(describe(one)) as (keyof QuestionFormData)[];
  return names.every((name) => name in changes || isSameText(describe(one)[name], describe(other)[name]));
}

const isSameText = (one?: string, other?: string) => listWritten(one) === listWritten(other);

/** Without what publishing changes: the numbers of the answers, and the order of their fields. */
function listWritten(text?: string) {
  const answers = parseJsonSafely<Partial<QuizAnswer & QuestionPart>[]>(text);
  if (!Array.isArray(answers)) return text;
  const written = answers.map(({ question_part, answer, hint, is_correct = true, answer_variations = [], ...rules }) =>
    [question_part, answer, hint, is_correct, rules.case_sensitive, rules.punctuation_sensitive]
      .concat(answer_variations.map(({ answer_text }) => answer_text))
      .map((value) => value || null),
  );
  return JSON.stringify(written);
}

export const placeOfQuestion = (id: number | string) => ({ type: sendKeptQuestion.type, subject: id });

export const listQuestions = (select: WorkerTools['select']): QuestionSummary[] =>
  select(selectQuizEditor).quizQuestionsPanel?.questions ?? [];

export const replaceIn = (questions: QuestionSummary[], changed: QuestionSummary) =>
  questions.map((question) => (question.id === changed.id ? changed : question));
