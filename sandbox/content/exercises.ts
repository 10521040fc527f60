/*
 * Makes exercises, takes in their answers and judges them. A new exercise gets its questions once,
 * from what the request asks for, and is kept in the state of the world; later requests find it
 * through exerciseOf, which checks the owner, and change that stored object directly. An answer
 * passes through isRight when it comes in, and the verdict is stored with it. What the client sees
 * is built afresh by describe, from the stored exercise and the item to which it belongs.
 */
import type { Context } from 'hono';
import type {
  ContentExercise,
  ContentQuestion,
  ExerciseAnswerBody,
  NewExercise,
  PastAnswer,
} from '../../src/content/questions/records.ts';
import { visit } from '../lists/store.ts';
import { broadcast } from '../server/cable.ts';
import { refuse, type SandboxApp, type SandboxEnv, userOf, type Viewer, viewerOf } from '../server/request.ts';
import { stateOf } from '../server/world.ts';
import { recordPractice } from '../streaks/practice.ts';
import { topics } from './curriculum.ts';
import { itemOf, placeOf, questionsFor } from './items.ts';
import { createPastExercises, firstPastId } from './pastExercises.ts';
import { questionsOfTopic, type StoredQuestion } from './questions.ts';
import { find, subjectRecord } from './records.ts';

/** An answer as it was sent, with the verdict of the server. */
export interface StoredAnswer extends ExerciseAnswerBody {
  id: number;
  isCorrect: boolean;
  /**
   * Zero until the client reports the time in a separate request.
   */
  seconds: number;
}
export interface StoredExercise {
  id: number;
  userId: number;
  /**
   * The request as it came, kept because a restart repeats it and placeOf reads from it where the
   * exercise belongs.
   */
  made: NewExercise['exercise'];
  /**
   * Chosen when the exercise is made; answers are judged against this list.
   */
  questions: StoredQuestion[];
  answers: StoredAnswer[];
  seconds: number;
  /** When it was made, answered or left last. */
  lastAt: number;
  /** The user needs no more practice after this test. */
  isMastered?: boolean;
}

export const exercisesOf = stateOf(createPastExercises);

const aiDelayMs = 800;

/** Exercises of questions: about topics and chapters, quizzes and exams. */
export function mountExercises(app: SandboxApp) {
  app.post('/api/v3/stage_exercises', async (c) => {
    userOf(c);
    const { exercise } = await c.req.json<NewExercise>();
    return c.json({ exercise: describe(addExercise(viewerOf(c), exercise), viewerOf(c)) });
  });
  app.get('/api/v3/stage_exercises/:id', (c) => c.json({ exercise: describe(exerciseOf(c), viewerOf(c)) }));
  app.patch('/api/v3/stage_exercises/:id', async (c) => {
    exerciseOf(c).seconds += (await c.req.json()).time_spent;
    return c.body(null, 204);
  });
  app.post('/api/v3/stage_exercises/:id/restart', async (c) => {
    // Fields in the new request win over those of the old one: made with topic_id 2 and restarted
    // with is_short, it becomes a short exercise about topic 2. The old exercise and its answers
    // stay as they are.
    const { exercise } = await c.req.json<NewExercise>();
    const { made } = exerciseOf(c);
    return c.json({ exercise: describe(addExercise(viewerOf(c), { ...made, ...exercise }), viewerOf(c)) });
  });
  app.post('/api/v3/exercises/:id/terminated_exercises', (c) => {
    exerciseOf(c).isMastered = true;
    return c.body(null, 204);
  });

  app.post('/api/v3/exercises/:id/exercise_answers', async (c) => {
    const exercise = exerciseOf(c);
    const { exercise_answer } = await c.req.json<{ exercise_answer: ExerciseAnswerBody }>();
    const question = exercise.questions.find(({ id }) => id === exercise_answer.question_id);
    // refuse doesn't return, so below this line the question is known to exist.
    if (!question) refuse(404, { error: 'There is no such question' });
    // It may be open in two tabs: the first answer counts.
    const former = exercise.answers.find(({ question_id }) => question_id === question.id);
    // A repeated answer gets the number of the first and no streak. From this check to the push
    // there is no await, so two requests at once can't both get past it.
    if (former) return c.json({ exercise_answer: { id: former.id, streak: null } });
    // Skipping has to be tested first: a skipped question of the kind answered in one's mind holds
    // no "false", and isRight would accept it.
    const isCorrect = !exercise_answer.is_skipped && isRight(question, exercise_answer);
    // The fourth answer of exercise 12 becomes 12004. Numbers stay unique as long as an exercise
    // has fewer than 1000 answers.
    const id = exercise.id * 1000 + exercise.answers.length + 1;
    // The server's own fields come after the spread, so that fields of the same name in the
    // request can't replace them.
    exercise.answers.push({ ...exercise_answer, id, isCorrect, seconds: 0 });
    exercise.lastAt = Date.now();
    const isDone = exercise.questions.every((entry) =>
      exercise.answers.some((answer) => answer.question_id === entry.id),
    );
    // Skipped questions count as done too. Repeated answers have returned above, so an exercise
    // records practice once, with the answer that completes it.
    const streak = isDone ? recordPractice(c.get('world'), userOf(c)) : null;
    return c.json({ exercise_answer: { id, streak } });
  });
  app.patch('/api/v3/exercises/:id/exercise_answers/:answerId', async (c) => {
    const answer = exerciseOf(c).answers.find(({ id }) => id === Number(c.req.param('answerId')));
    if (!answer) refuse(404, { error: 'There is no such answer' });
    // The time replaces the former one: 5 and then 8 leaves 8.
    answer.seconds = (await c.req.json()).time_spent;
    return c.body(null, 204);
  });

  app.post('/api/v3/exercises/:id/user_answers', async (c) => {
    const { answer, expected_answer } = await c.req.json();
    // Both sides are folded, so "It is Photosynthesis!" contains the expected "photosynthesis".
    // The hint is cut from the folded word and therefore begins in lower case: "ph".
    const [typed, expected] = [fold(answer), fold(expected_answer)];
    if (typed === expected || typed.includes(expected))
      return c.json({ correct: true, explanation: `Yes, "${answer}" says it.` });
    return c.json({ hint: `Think of a word that begins with <strong>${expected.slice(0, 2)}</strong>.` });
  });
  app.post('/api/v3/exercises/:id/personalized_question', async (c) => {
    const { interests, question } = await c.req.json();
    const opening = `<p><em>Imagine it is about ${interests}.</em></p>`;
    // The question goes back in the shape in which it came: a text gets the opening in front, a
    // list gets it as an extra first entry.
    return c.json({ new_question: typeof question === 'string' ? opening + question : [opening, ...question] });
  });
  app.post('/api/v3/exercises/:id/ai_explanation', async (c) => {
    const { user_answer } = await c.req.json<{ user_answer: string[] }>();
    const world = c.get('world');
    const request_id = crypto.randomUUID();
    const ai_response = `You wrote "${user_answer.join(', ')}". Read the question once more: what does it ask for?`;
    const own = userOf(c).id;
    // The reply below leaves at once with request_id, and the explanation follows over the channel
    // with the same number, by which the two can be matched. The tokens are looked up when the
    // timer fires; a connection with an unknown token gives undefined, which never equals the
    // user's number.
    setTimeout(
      () =>
        broadcast(
          world,
          'UserChannel',
          { type: 'ai_explanation', data: { request_id, ai_response } },
          ({ x_auth_token = '' }) => world.tokens.get(x_auth_token)?.userId === own,
        ),
      aiDelayMs,
    );
    return c.json({ request_id });
  });
  app.get('/api/v3/public/questions/:id/explanation', (c) => {
    const id = Number(c.req.param('id'));
    // Relies on question numbers that begin with the topic: 1203 belongs to topic 12. If the topic
    // has no such question, the explanation comes back without its fields.
    const topic = find(topics, Math.floor(id / 100));
    const question = questionsOfTopic(topic).find((entry) => entry.id === id);
    return c.json({
      explanation: { answer_explanation: question?.explanation, answer_explanation_video: question?.video },
    });
  });
  app.post('/api/v3/questions/:id/explanation/additional', (c) =>
    c.json({ new_explanation: 'Put differently: begin with what you know, and leave out what cannot be.' }),
  );
}

/**
 * Returns the stored object itself, so what callers set on it lasts. A number that can't be read
 * becomes NaN, matches nothing and ends in the 404.
 */
export function exerciseOf(c: Context<SandboxEnv>): StoredExercise {
  const user = userOf(c);
  const exercise = exercisesOf(c.get('world')).find(({ id }) => id === Number(c.req.param('id')));
  if (!exercise) refuse(404, { error: 'There is no such exercise' });
  return exercise.userId === user.id ? exercise : refuse(403, { error: 'The exercise belongs to somebody else' });
}

function addExercise(viewer: Viewer, made: NewExercise['exercise']): StoredExercise {
  const exercises = exercisesOf(viewer.world);
  // Past exercises are numbered from firstPastId on and are left out of the count, so new ones get
  // 1, 2, 3. This holds only while no exercise is taken out of the list.
  const exercise = {
    id: exercises.filter(({ id }) => id < firstPastId).length + 1,
    userId: viewer.userId ?? 0,
    made,
    questions: questionsFor(made, viewer),
    answers: [],
    seconds: 0,
    lastAt: Date.now(),
  };
  exercises.push(exercise);
  visit(viewer.world, exercise.userId, placeOf(made));
  return exercise;
}

function describe({ id, made, questions, answers, seconds }: StoredExercise, viewer: Viewer): ContentExercise {
  const place = placeOf(made);
  // May be undefined if the place is gone or unknown; the exercise is then described without title
  // and subject.
  const item = itemOf(place.type, place.id, viewer);
  const subject = item && subjectRecord(item.subject, viewer);
  // Explanation and video are held back here and have a route of their own. The name of the title
  // field depends on the place: exam_title for both kinds of exam, otherwise for instance
  // topic_title or chapter_title.
  return {
    id,
    questions: questions.map(({ explanation: _text, video: _video, ...question }) => ({
      ...question,
      exercise_answers: answers.filter(({ question_id }) => question_id === question.id).flatMap(describeAnswer),
    })),
    elapsed_time_in_seconds: seconds,
    time_estimate_in_seconds: questions.reduce((sum, question) => sum + (question.time_estimate_in_seconds ?? 0), 0),
    [place.type.includes('exam') ? 'exam_title' : `${place.type}_title`]: item?.title,
    topic_id: made.topic_id,
    stream_id: made.stream_id,
    subject,
    speech_locale: subject?.speech_locale ?? undefined,
    allow_typochecker: true,
    has_summary: place.type === 'topic',
    can_see_ai_tutor_exercise_pages: place.type === 'topic',
    first_diagnostic_is_finished: made.stage === 'diagnostic',
  };
}

/** Of several answers in mind, each counts by itself. */
function describeAnswer({ answer_texts, answer_text, answer_id, isCorrect, is_skipped }: StoredAnswer): PastAnswer[] {
  // An answer_id of null, as opposed to a missing one, marks texts that are verdicts. The texts
  // "true" and "false" then give two past answers, one right and one wrong, although the stored
  // verdict on the whole is wrong.
  const isMarked = answer_id === null && answer_texts;
  if (isMarked) return answer_texts.map((text) => ({ answer_text: text, is_correct: text === 'true', is_skipped }));
  return [{ answer_text: answer_text ?? answer_texts?.join(', '), answer_id, is_correct: isCorrect, is_skipped }];
}

/** Unlike the client, it ignores every difference that a learner could argue about. */
export function isRight(
  { type, question_display, answers, answer_variations = [] }: ContentQuestion,
  given: ExerciseAnswerBody,
): boolean {
  // A single text is treated as a list of one, so that the checks below need only one form.
  const { matched_answers, answer_text, answer_texts = [answer_text ?? ''] } = given;
  if (matched_answers)
    return matched_answers.every(
      ({ answer_id, answer_variation_id }) =>
        answer_variations.find(({ id }) => id === answer_variation_id)?.answer_id === answer_id,
    );
  // Here the texts are the learner's own verdicts, and one "false" makes the whole answer wrong.
  if (type.endsWith('InYourMind')) return !answer_texts.includes('false');
  // A wrong option leaves an empty list instead of vanishing, because blanks find their answer by
  // its place in this array.
  const accepted = answers.map(({ is_correct, answer_display, answer_variations: variations = [] }) =>
    is_correct ? [answer_display, ...variations.map(({ answer_text: text }) => text)].map(fold) : [],
  );
  // Each blank has an answer of its own.
  const hasBlanks = typeof question_display !== 'string';
  // With accepted answers 2 and 3, the texts "3", "2" are wrong for blanks, where place counts,
  // and right otherwise. A text beyond the last blank finds no list and is wrong.
  return answer_texts.every((text, place) => (hasBlanks ? accepted[place] : accepted.flat())?.includes(fold(text)));
}

/**
 * Drops spaces and most punctuation: "The Calvin cycle!" becomes "thecalvincycle". Signs of
 * formulas stay, or x^2 and x2 would be the same.
 */
export const fold = (text: string) => text.toLowerCase().replace(/[^\p{L}\p{N}$\\^{}-]/gu, '');
