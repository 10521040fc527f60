/*
 * Serves the results of exercises through two groups of routes, one built on exerciseOf and a
 * public one built on openExercise, which also accepts the key of a shared link. Figures come from
 * testResult, which exerciseSummary extends with the pupil, the times and the breadcrumbs.
 * Questions go through answeredQuestions, which pairs each with its latest answer and leaves the
 * judging of the given texts to givenAnswers. Results are computed from the stored exercise at
 * each request.
 */
import type { Context } from 'hono';
import type { ParagraphResult, TestResult } from '../../src/content/records.ts';
import type { AnsweredQuestion, ExerciseSummary, GivenAnswer } from '../../src/content/resultTab/records.ts';
import { refuse, type SandboxApp, type SandboxEnv, type Viewer, viewerOf } from '../server/request.ts';
import { hasKeyOf, shareResult } from '../server/sharing.ts';
import { paragraphs } from './curriculum.ts';
import { exerciseOf, exercisesOf, fold, type StoredAnswer, type StoredExercise } from './exercises.ts';
import { itemOf, placeOf } from './items.ts';
import { correctnessOf, countCorrect, countOnTopic, dateOf, gradeOf, gradeText, passPercentage } from './progress.ts';
import type { StoredQuestion } from './questions.ts';
import { coverOf, subjectRecord } from './records.ts';

/**
 * Kinds of exercise with a results page of their own; pathOf sends other kinds to 'test-results'.
 */
const resultPages = { topic: 'topic-results', user_quiz: 'quiz-results', chapter: 'chapter-results' };

/** What exercises with questions came to: for their user, for teachers, and for everybody with a shared link. */
export function mountResults(app: SandboxApp) {
  app.get('/api/v3/exercises/:id/result', (c) => c.json({ exercise: testResult(exerciseOf(c), viewerOf(c)) }));
  app.get('/api/v3/exercises/:id/questions', (c) => c.json({ questions: answeredQuestions(exerciseOf(c)) }));
  // The path shared here has to equal the one that openExercise checks, which is why both come
  // from pathOf.
  app.get('/api/v3/exercises/:id/results_sharing_options', (c) => c.json(shareResult(c, pathOf(exerciseOf(c)))));

  app.get('/api/v3/public/exercises/:id/results', (c) =>
    c.json({ exercise: exerciseSummary(openExercise(c), viewerOf(c)) }),
  );
  app.get('/api/v3/public/exercises/:id/questions', (c) => {
    // Without the parameter the topic is 0, and text that is no number gives NaN. Both mean the
    // questions of all topics.
    const topicId = Number(c.req.query('topic_id') ?? 0);
    return c.json({ questions: answeredQuestions(openExercise(c), topicId) });
  });
  app.get('/api/v3/public/exercises/:id/paragraphs', (c) => {
    const test = openExercise(c);
    // The numbers are converted because the comparison below is strict. An exercise without
    // paragraphs gives an empty list, not an error.
    const tested = test.made.paragraph_ids?.map(Number) ?? [];
    const own = paragraphs.filter(({ id }) => tested.includes(id));
    return c.json({
      paragraphs: own.map(({ id, title, number, topics }): ParagraphResult => {
        // The count covers the whole test, so a topic that belongs to two paragraphs shows the
        // same figures under both.
        const toResult = (topic: (typeof topics)[number]) => {
          const { asked, correct, percentage } = countOnTopic(test, topic.id);
          return {
            id: topic.id,
            title: topic.title,
            questions_count: asked,
            correct_answers_count: correct,
            correct_answers_percentage: percentage,
          };
        };
        return { id, title, title_number: number, topics: topics.map(toResult) };
      }),
    });
  });
}

/**
 * A topic exercise with number 12 gives 'topic-results/12'. The string also identifies the
 * exercise when keys are checked, so changing its form affects shared links.
 */
function pathOf({ id, made }: StoredExercise) {
  const { type } = placeOf(made);
  return `${type in resultPages ? resultPages[type as keyof typeof resultPages] : 'test-results'}/${id}`;
}

function openExercise(c: Context<SandboxEnv>): StoredExercise {
  // The search covers the exercises of the whole world, since the visitor need not be their owner.
  // Access is decided below, after the 404 for an unknown number.
  const exercise = exercisesOf(c.get('world')).find(({ id }) => id === Number(c.req.param('id')));
  if (!exercise) refuse(404, { error: 'There is no such exercise' });
  const user = c.get('user');
  // One of three grounds is enough: being the owner, being a teacher, or holding a key for this
  // path. The key is looked at only when the first two fail.
  const isOpen = exercise.userId === user?.id || user?.is_teacher || hasKeyOf(c, pathOf(exercise));
  return isOpen ? exercise : refuse(403, { error: 'The result belongs to somebody else' });
}

function testResult(exercise: StoredExercise, viewer: Viewer): TestResult {
  const { made, questions, answers, seconds } = exercise;
  const { type, id } = placeOf(made);
  // The item can be missing; its subject, book and title are then undefined while the figures
  // remain.
  const item = itemOf(type, id, viewer);
  const percentage = correctnessOf(exercise);
  // An exercise without a target of its own is measured against the grade for the pass percentage.
  const target_grade = made.target_grade ?? gradeOf(passPercentage);
  // Incorrect answers are counted from the stored answers, not from the questions: with 10
  // questions, 7 stored answers and 5 correct, it is 2. The last two keys take their names from
  // the kind, such as topic_id and topic_title.
  return {
    correct_answers_count: countCorrect(exercise),
    incorrect_answers_count: answers.length - countCorrect(exercise),
    questions_total_count: questions.length,
    correct_answers_percentage: percentage,
    localized_grade: gradeText(percentage, viewer),
    target_grade,
    target_grade_reached: gradeOf(percentage) >= target_grade,
    elapsed_time_in_seconds: seconds,
    subject: item && subjectRecord(item.subject, viewer),
    stream_id: made.stream_id ?? undefined,
    book_id: item?.book?.id,
    [`${type}_id`]: id,
    [`${type}_title`]: item?.title,
  };
}

function exerciseSummary(exercise: StoredExercise, viewer: Viewer): ExerciseSummary {
  const { type, id } = placeOf(exercise.made);
  const item = itemOf(type, id, viewer);
  const pupil = viewer.world.accounts.find((account) => account.id === exercise.userId);
  // The start is not read from the exercise but counted back from the last activity in
  // milliseconds: 90 seconds of work puts it 90,000 earlier. coverOf gives null without a cover,
  // which becomes undefined here.
  return {
    ...testResult(exercise, viewer),
    student: { first_name: pupil?.first_name, is_own_profile: exercise.userId === viewer.userId },
    created_at: dateOf(exercise.lastAt - exercise.seconds * 1000),
    finished_at: dateOf(exercise.lastAt),
    book: item?.book && { cover_picture_url: coverOf(item.book.method) ?? undefined },
    breadcrumbs: item?.crumbs,
  };
}

/** The latest answer to each question, of one topic or of all. */
function answeredQuestions({ questions, answers }: StoredExercise, topicId = 0): AnsweredQuestion[] {
  // A later entry replaces an earlier one for the same question, so the answers must be stored in
  // the order in which they were given.
  const latest = new Map(answers.map((answer) => [answer.question_id, answer]));
  return questions
    .filter(({ topic_id }) => !topicId || topic_id === topicId)
    .map((question) => answeredQuestion(question, latest.get(question.id)));
}

/** A question as results show it. Without an answer it counts as skipped. */
export function answeredQuestion(question: StoredQuestion, answer: StoredAnswer | undefined): AnsweredQuestion {
  const { id, type, title, topic_title, question_display, answers, answer_variations: definitions } = question;
  // A missing answer and one marked as skipped are treated alike, and neither gets given_answers.
  const skipped = !answer || answer.is_skipped;
  return {
    id,
    type,
    title: title ?? undefined,
    topic_title: topic_title ?? undefined,
    question: Array.isArray(question_display)
      ? question_display.map((part) => (typeof part === 'string' ? part : '[ANSWER]')).join('')
      : question_display,
    speech_locale: type.includes('Dictation') ? 'en-GB' : undefined,
    skipped,
    contains_explanation: question.explanation_available,
    answers: answers.map((entry) => {
      // In a matching question each term is shown with its own definition as the only variation,
      // which is the right pairing. Answers without a partner pass through unchanged.
      const partner = definitions?.find(({ answer_id }) => answer_id === entry.id);
      return partner ? { ...entry, answer_variations: [{ answer_text: partner.answer_text }] } : entry;
    }),
    given_answers: skipped ? undefined : givenAnswers(question, answer),
  };
}

function givenAnswers({ type, answers, answer_variations = [] }: StoredQuestion, given: StoredAnswer): GivenAnswer[] {
  // Matching gives one result for each term, in the order of the terms. A term that was left
  // unpaired has no text and counts as wrong.
  if (given.matched_answers)
    return answers.map(({ id }) => {
      const pair = given.matched_answers?.find(({ answer_id }) => answer_id === id);
      // The chosen definition knows the term it belongs to: number 12 from match has answer_id 2,
      // so it is right beside term 2 only.
      const chosen = answer_variations.find((definition) => definition.id === pair?.answer_variation_id);
      return { answer_text: chosen?.answer_text, is_correct: chosen?.answer_id === id };
    });
  // A single text is handled as a list of one, and an answer with no text at all as one empty
  // text.
  const texts = given.answer_texts ?? [given.answer_text ?? ''];
  // Here the texts are not compared with the answers: the text 'true' counts as correct and
  // anything else as wrong.
  if (type.endsWith('InYourMind')) return texts.map((text) => ({ answer_text: text, is_correct: text === 'true' }));
  const accepted = answers.filter(({ is_correct }) => is_correct);
  // Typed texts are judged by position, the second text against the second right answer only.
  // Chosen options may match any right answer, whatever their order.
  const isTyped = /FillIn|OpenQuestion/.test(type);
  return texts.map((answer_text, index) => {
    // The slice gives an empty list when there are more texts than answers, so a surplus text is
    // simply wrong.
    const possible = isTyped ? accepted.slice(index, index + 1) : accepted;
    const right = possible.flatMap(({ answer_display, answer_variations: others = [] }) => [
      answer_display,
      ...others.map((other) => other.answer_text),
    ]);
    // Both sides go through fold, so that they are compared in the same form.
    return { answer_text, is_correct: right.some((text) => fold(text) === fold(answer_text)) };
  });
}
