/*
 * Lets owners edit the questions of their quizzes without disturbing those who play them. The
 * first request for a quiz makes an edited copy of its questions, and later requests change that
 * copy in place. Publishing writes the copy back to the quiz and throws it away, so that the next
 * request starts from what was published. Each route finds its quiz through ownQuizOf, which
 * refuses anybody but the owner, and most changes are answered through reply, which also notes the
 * time.
 */
import type { Context } from 'hono';
import type { ContentExercise } from '../../src/content/questions/records.ts';
import { QUESTION_TYPES } from '../../src/core/constants.ts';
import type { EditedQuiz, QuestionFormData, QuizQuestion } from '../../src/quizzes/editor/records.ts';
import { questionIcons } from '../content/questions.ts';
import { subjectRecord, timeFor } from '../content/records.ts';
import { refuse, type SandboxApp, type SandboxEnv, viewerOf, wordFor } from '../server/request.ts';
import { stateOf } from '../server/world.ts';
import { type EditedQuestion, isValid, toAnswers, toEdited, toParts, toPlayed } from './editedQuestions.ts';
import { ownQuizOf } from './quizzes.ts';
import type { StoredQuiz } from './store.ts';

/** The questions as their owners have them, by quiz. Others play what was published last. */
const editedOf = stateOf(() => new Map<number, EditedQuestion[]>());
/**
 * Milliseconds by quiz number. A quiz without an entry shows the time of its creation.
 */
const lastChangeOf = stateOf(() => new Map<number, number>());

/**
 * The types an owner can choose from, in this order. OPEN_ENDED and MULTIPLE_CHOICE are not
 * offered, though isValid knows them.
 */
const typeNames: [type: EditedQuestion['type'], inEnglish: string, inDutch: string][] = [
  [QUESTION_TYPES.MULTIPLE_CHOICE_MULTIPLE_ANSWERS, 'Multiple choice', 'Meerkeuze'],
  [QUESTION_TYPES.THE_BLANKS, 'Fill in the blanks', 'Vul de gaten in'],
  [QUESTION_TYPES.OPEN_MULTIPLE, 'Open question', 'Open vraag'],
  [QUESTION_TYPES.MATCHING, 'Matching', 'Koppelen'],
  [QUESTION_TYPES.IN_YOUR_MIND, 'In your mind', 'In gedachten'],
  [QUESTION_TYPES.DICTATE, 'Dictation', 'Dictee'],
  [QUESTION_TYPES.DICTATE_MULTIPLE, 'Dictation with options', 'Dictee met meerkeuze'],
];

/**
 * The numbers here are those in the stream_ids of a question.
 */
const levels = [
  { id: 1, name: 'Havo' },
  { id: 2, name: 'Vwo' },
];

/** What owners do with the questions of their quizzes. */
export function mountQuizEditor(app: SandboxApp) {
  app.get('/api/v3/quizzes', (c) => {
    // A missing id becomes NaN, which equals no number, and so ends in a 404.
    const quiz = ownQuizOf(c, Number(c.req.query('id')));
    const record: EditedQuiz = {
      id: quiz.id,
      title: quiz.title,
      description: quiz.description,
      shared: quiz.shared,
      subject: subjectRecord(quiz.subject, viewerOf(c)),
      topic_ids: quiz.topicIds,
      all_question_types: typeNames.map(([value, inEnglish, inDutch]) => ({
        value,
        name: wordFor(viewerOf(c), inEnglish, inDutch),
        icon_name: questionIcons[value],
      })),
      streams: levels,
      last_modified_at: new Date(lastChangeOf(c.get('world')).get(quiz.id) ?? quiz.createdAt).toISOString(),
      questions: questionsOf(c, quiz).map((question, index) => describe(question, index, c, quiz)),
    };
    return c.json({ quiz: record });
  });
  app.get('/api/v3/quizzes/preview', (c) => {
    const { id, question_id, stream_id } = c.req.query();
    const quiz = ownQuizOf(c, Number(id));
    // Works on the edited copy and stores no result, so owners can try what they have not
    // published. Incomplete questions are left out, and a filter that is missing or empty lets
    // everything through.
    const questions = questionsOf(c, quiz)
      .filter((question) => question.status !== 'marked_for_deletion' && isValid(question))
      .filter((question) => !question_id || question.id === Number(question_id))
      .filter((question) => !stream_id || question.stream_ids.includes(Number(stream_id)))
      .map(toPlayed);
    const exercise: ContentExercise = {
      id: quiz.id,
      questions,
      elapsed_time_in_seconds: 0,
      time_estimate_in_seconds: timeFor(questions),
      user_quiz_title: quiz.title,
      speech_locale: quiz.subject.locale ?? undefined,
      allow_typochecker: true,
    };
    return c.json(exercise);
  });
  app.post('/api/v3/quizzes/publish', async (c) => {
    const quiz = ownQuizOf(c, (await c.req.json()).id);
    // Questions marked for deletion really disappear here, because they are not carried over.
    const kept = questionsOf(c, quiz).filter(({ status }) => status !== 'marked_for_deletion');
    quiz.questions = kept.map(toPlayed);
    // Only after the copy has been read. The next copy comes from toEdited, which makes every
    // question active and unedited again.
    editedOf(c.get('world')).delete(quiz.id);
    return c.body(null, 204);
  });

  app.post('/api/v3/questions', async (c) => {
    const { question } = await c.req.json<{ question: { type: EditedQuestion['type']; user_quiz_id: number } }>();
    const quiz = ownQuizOf(c, Number(question.user_quiz_id));
    // Without a title or text it is not valid yet, so the preview skips it until something is
    // filled in.
    return addQuestion(c, quiz, { type: question.type, title: '', text: '', answers: [], stream_ids: [1, 2] });
  });
  app.get('/api/v3/questions/:id', (c) => reply(c, placeOf(c)));
  app.patch('/api/v3/questions/:id', async (c) => {
    const place = placeOf(c);
    const { question: sent } = await c.req.json<{ question: QuestionFormData & { position?: number } }>();
    // These are the stored list and object themselves, so the assignments below are already the
    // save.
    const { questions, question } = place;
    // The inner splice runs first, so the position counts in the list without the question. Moving
    // a to position 3 in a, b, c leaves b, c and inserts at index 2, giving b, c, a.
    if (sent.position !== undefined) questions.splice(sent.position - 1, 0, ...questions.splice(place.index, 1));
    // Comparing with undefined lets an empty string through, so a title can be cleared.
    if (sent.title !== undefined) question.title = sent.title;
    if (sent.question !== undefined) question.text = sent.question;
    // An empty list removes all answers. toAnswers numbers them from 1 again, so their old ids do
    // not survive a save.
    if (sent.answers_attributes) question.answers = toAnswers(sent.answers_attributes);
    // Also one that only has another place is to be published anew.
    question.edited_after_quiz_publish ||= question.status === 'active';
    // Comes after the line above, which still has to see the active status. Only moving a question
    // leaves a draft or a deleted one as it is, while any other change turns a deleted one back
    // into a draft.
    if (sent.position === undefined || question.status === 'active') question.status = 'draft';
    // The question may have moved, so its index is looked up anew.
    return reply(c, { ...place, index: questions.indexOf(question) });
  });
  app.delete('/api/v3/questions/:id', (c) => {
    const place = placeOf(c);
    // A published question stays in the list with a mark until the next publishing, so a revert
    // can still bring it back. One that was never published has nothing to go back to and is
    // removed at once.
    if (place.quiz.questions.some(({ id }) => id === place.question.id)) {
      place.question.status = 'marked_for_deletion';
      place.question.edited_after_quiz_publish = true;
      return reply(c, place);
    }
    place.questions.splice(place.index, 1);
    return c.json({});
  });
  app.post('/api/v3/questions/:id/duplicate', (c) => {
    const { quiz, question } = placeOf(c);
    // A deep copy, so that later edits do not reach the answers of the original. addQuestion
    // replaces the number and status that come along.
    return addQuestion(c, quiz, structuredClone(question));
  });
  app.post('/api/v3/questions/:id/revert', (c) => {
    const place = placeOf(c);
    const published = place.quiz.questions.find(({ id }) => id === place.question.id);
    if (!published) refuse(422, { error: 'This question has not been published yet' });
    // The levels are kept because the published form does not hold them. The place in the list
    // stays too, as only the content is replaced.
    const question = { ...toEdited(published), stream_ids: place.question.stream_ids };
    place.questions[place.index] = question;
    return reply(c, { ...place, question });
  });
}

/**
 * The list is the stored one and not a copy. The index holds only until the list is changed.
 */
interface Place {
  quiz: StoredQuiz;
  questions: EditedQuestion[];
  question: EditedQuestion;
  index: number;
}

function questionsOf(c: Context<SandboxEnv>, quiz: StoredQuiz): EditedQuestion[] {
  const all = editedOf(c.get('world'));
  // After the first call the same array comes back until publishing, which is what makes changes
  // in place last. Reading alone creates the copy too.
  const questions = all.get(quiz.id) ?? quiz.questions.map(toEdited);
  all.set(quiz.id, questions);
  return questions;
}

/** The number of a question begins with that of its quiz. */
function placeOf(c: Context<SandboxEnv>): Place {
  const questionId = Number(c.req.param('id'));
  // Question 70003 gives quiz 7. This leaves 9999 numbers for each quiz; one more would point to
  // the next quiz.
  const quiz = ownQuizOf(c, Math.floor(questionId / 10_000));
  const questions = questionsOf(c, quiz);
  // When nothing is found the index is -1, which no array element has, so the next line refuses.
  const index = questions.findIndex(({ id }) => id === questionId);
  const question = questions[index] ?? refuse(404, { error: 'There is no such question' });
  return { quiz, questions, question, index };
}

/** The newest question of each quiz. Its number is not given again when it is removed. */
const newestQuestions = stateOf(() => new Map<number, number>());

function addQuestion(
  c: Context<SandboxEnv>,
  quiz: StoredQuiz,
  content: Pick<EditedQuestion, 'type' | 'title' | 'text' | 'answers' | 'stream_ids'>,
) {
  const questions = questionsOf(c, quiz);
  // Both lists count, as the edited and the published questions can differ.
  const used = [...questions, ...quiz.questions].map(({ id }) => id);
  const newest = newestQuestions(c.get('world'));
  // An empty quiz 7 starts at 70001. If 70006 was the newest and has been removed, the map still
  // holds it and the next one is 70007.
  const id = Math.max(quiz.id * 10_000, newest.get(quiz.id) ?? 0, ...used) + 1;
  newest.set(quiz.id, id);
  const question: EditedQuestion = { ...content, id, status: 'draft', edited_after_quiz_publish: false };
  // push returns the new length, so one less is the index of the question just added.
  return reply(c, { quiz, questions, question, index: questions.push(question) - 1 });
}

function reply(c: Context<SandboxEnv>, { quiz, question, index }: Place) {
  // Only reading leaves the time of the last change alone.
  if (c.req.method !== 'GET') lastChangeOf(c.get('world')).set(quiz.id, Date.now());
  return c.json({ question: describe(question, index, c, quiz) });
}

const entities = { nbsp: ' ', amp: '&', lt: '<', gt: '>' };

function describe(question: EditedQuestion, index: number, c: Context<SandboxEnv>, quiz: StoredQuiz): QuizQuestion {
  const { text, answers, ...rest } = question;
  // Tags go before the entities are decoded, so an escaped &lt;b&gt; stays readable as <b> and is
  // not taken for a tag. White space is joined last, when the removed tags have left their gaps,
  // and the result is cut at 120 characters.
  return {
    ...rest,
    question: text
      .replaceAll('[ANSWER]', '___')
      .replace(/<[^>]*>/g, ' ')
      .replace(/&(nbsp|amp|lt|gt);/g, (_entity, name: keyof typeof entities) => entities[name])
      .replace(/\s+/g, ' ')
      .trim()
      .slice(0, 120),
    icon_name: questionIcons[question.type],
    valid: isValid(question),
    position: index + 1,
    question_display: toParts(question) ?? text,
    // The servers give more than an editor needs.
    answers: answers.map((answer, place) => ({ ...answer, position: place + 1 })),
    speech_locale: subjectRecord(quiz.subject, viewerOf(c)).speech_locale,
  };
}
