/*
 * Builds the practice history that the sandbox starts with. Each row of a table names a user, an
 * item, an age in days, the share done and the share right. createPastExercises has questionsFor
 * pick the questions for a row, decides by arithmetic which answers are right, and has answerTo
 * write a matching body. Nothing is random in these steps, but times count back from the moment of
 * the call.
 */
import type { ExerciseAnswerBody, NewExercise } from '../../src/content/questions/records.ts';
import { classmateIds } from '../accounts/people.ts';
import type { World } from '../server/world.ts';
import { chapters, paragraphs, topics } from './curriculum.ts';
import type { StoredAnswer, StoredExercise } from './exercises.ts';
import { questionsFor } from './items.ts';
import type { StoredQuestion } from './questions.ts';

const [emma, sem] = [1, 2];
const dayMs = 86_400_000;

/**
 * A title that is not found gives topic_id undefined instead of an error, so titles must match
 * exactly.
 */
const topicNamed = (title: string) => ({ topic_id: topics.find((topic) => topic.title === title)?.id });
/**
 * Takes the first chapter with this title. Paragraphs are matched by object identity, not by
 * title.
 */
const testOn = (title: string) => {
  const chapter = chapters.find((entry) => entry.title === title);
  const tested = paragraphs.filter((paragraph) => paragraph.chapter === chapter);
  return { stage: 'diagnostic' as const, paragraph_ids: tested.map(({ id }) => id), target_grade: 7 };
};

/** New exercises are numbered from 1 on. */
export const firstPastId = 1001;

/** Who practised what, how many days ago, how much of it, and how much of that went right. */
const past: [userId: number, made: NewExercise['exercise'], daysAgo: number, done: number, right: number][] = [
  [emma, topicNamed('The present simple'), 130, 1, 1],
  [emma, topicNamed('The past simple'), 3, 1, 0.5],
  [emma, topicNamed('The present continuous'), 1, 0.5, 1],
  [emma, topicNamed('Photosynthesis'), 6, 1, 0.9],
  [emma, topicNamed('Fractions'), 9, 1, 0.7],
  [emma, testOn('At the table'), 5, 1, 0.6],
  [emma, testOn('Plants'), 2, 0.5, 0.8],
  [emma, { full_exam_id: 3, target_grade: 6 }, 15, 1, 0.8],
  [emma, { exam_practice_set_id: 1 }, 14, 0.4, 1],
  [sem, topicNamed('The past simple'), 2, 1, 0.8],
  [sem, topicNamed('Photosynthesis'), 4, 1, 0.4],
  [sem, testOn('At the table'), 4, 1, 0.9],
  [sem, { user_quiz_id: 1 }, 3, 1, 0.7],
  ...classmateIds.flatMap((userId, index): typeof past => {
    // Runs from 0.3 to 0.9 and starts again after seven classmates.
    const share = 0.3 + (index % 7) / 10;
    const made = [{ user_quiz_id: 1 }, topicNamed('The past simple'), testOn('At the table')];
    // Classmates 0, 1, 2 and 3 get three, two, one and no exercises, then it repeats. Classmate 1
    // starts at the topic: 1 day ago, then the test 9 days ago.
    return made.slice(index % 4).map((exercise, time) => [userId, exercise, index + time * 8, 1, share]);
  }),
];

export const createPastExercises = (world: World): StoredExercise[] =>
  past.map(([userId, made, daysAgo, done, right], index) => {
    const questions = questionsFor(made, { world, userId, locale: 'en-GB' });
    // Follows the place in the table, so a row put in between renumbers all rows after it.
    const id = firstPastId + index;
    // Rounds up: 0.4 of 6 questions is 2.4, so 3 are answered.
    const asked = questions.slice(0, Math.ceil(questions.length * done));
    // As 7 and 10 share no factor, ten places in a row give each remainder once, so a share of 0.7
    // makes exactly 7 of them right. For index 1 with 0.5, the remainders 3, 0, 7, 4 give right,
    // right, wrong, right.
    const answers = asked.map((question, place): StoredAnswer => {
      // Spread over the exercise, and for everybody in another way.
      const isCorrect = (place * 7 + index * 3) % 10 < right * 10;
      const answer = answerTo(question, isCorrect);
      // Exercise 1001 gets answers 1001001, 1001002 and so on, unique up to 1000 answers.
      // isCorrect is stored as decided, not worked out from the body, so answerTo has to agree
      // with it.
      return { ...answer, exercise_id: id, id: id * 1000 + place + 1, isCorrect, seconds: 12 };
    });
    return { id, userId, made, questions, answers, seconds: asked.length * 25, lastAt: Date.now() - daysAgo * dayMs };
  });

/** What somebody would send who knows the answer, or does not. */
function answerTo(question: StoredQuestion, isCorrect: boolean): Omit<ExerciseAnswerBody, 'exercise_id'> {
  const { id: question_id, type, answers, answer_variations: definitions = [], question_display } = question;
  const body = { question_id, is_skipped: false };
  const accepted = answers.filter(({ is_correct }) => is_correct).map(({ answer_display }) => answer_display);
  if (definitions.length) {
    const pairs = answers.map(({ id }, index) => {
      // The wrong case pairs by position, so it differs from the right one only where the
      // definitions stand in another order than the answers.
      const partner = isCorrect ? definitions.find(({ answer_id }) => answer_id === id) : definitions[index];
      return { answer_id: id, answer_variation_id: partner?.id ?? 0 };
    });
    return { ...body, matched_answers: pairs };
  }
  // Nothing is typed here: each answer gets the text "true" or "false" as the user's own verdict.
  if (type.endsWith('InYourMind')) return { ...body, answer_id: null, answer_texts: answers.map(() => `${isCorrect}`) };
  if (isCorrect) return { ...body, answer_texts: accepted };
  const isTyped = Array.isArray(question_display) || type === 'Question::Dictation';
  const others = answers.filter(({ is_correct }) => !is_correct).map(({ answer_display }) => answer_display);
  // A typed mistake lacks its first letter: "went" becomes "ent". A choice takes as many wrong
  // options as there are right ones, or fewer if there are not enough.
  return { ...body, answer_texts: isTyped ? accepted.map((text) => text.slice(1)) : others.slice(0, accepted.length) };
}
