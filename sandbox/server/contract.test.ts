/*
 * Holds sample bodies against the contract without starting the application. The first table lists
 * calls that must pass, the second calls that must be refused together with a part of the message.
 * The constants are valid pieces that the cases spread and then bend in one place, so a change to
 * a constant touches many cases at once.
 */
import { expect, test } from 'vitest';
import { findFault } from './contract.ts';

const names = { first_name: 'Mia', last_name: 'Berg' };
/**
 * Has no birthday, which is the very thing that the sign-up case is refused for.
 */
const account = { ...names, is_teacher: false, email: 'mia@home.test', password: 'welcome' };
/**
 * Not complete by itself: each accepted case adds texts or the marks of the typo checker, and one
 * case checks that it is refused bare.
 */
const answered = { exercise_id: 1, question_id: 2, answer_id: 2, is_skipped: false };
const lessonRequest = { chapter_id: null, tutoring_lesson_id: null, test_date: null };
const slot = { starts_at: '2030-01-07T15:00:00Z', ends_at: '2030-01-07T16:00:00Z' };
/**
 * Four parts in a fixed order, as they stand between the texts of a question.
 */
const blank = ['a…', 'apple', { case_sensitive: false }, { answer_id: 3 }];

const direction = { answer_locale: 'en', question_locale: 'nl' };
/**
 * `list_id` is not named in the rule. It is here to show that words in an order may carry more
 * fields, like `answered_at` in the order below.
 */
const asked = { ...direction, word_id: 4, display_type: 'full_word', list_id: 1 };
const order = { normal: [asked], incorrect: [], answered_at: 5 };
/**
 * Leaves out `word_queue` and `marked_as_correct_answer`, because the two together decide which
 * form of the answer applies. An empty queue passes with false, but with true it is refused.
 */
const word = {
  ...direction,
  word_id: 4,
  is_answer_correct: true,
  is_exercise_finished: false,
  provided_answer: 'dog',
  round_nr: 1,
  display_type: 'full_word',
};

const answers = 'POST exercises/1/exercise_answers';
const settings = 'POST exercises/1/save_configuration';

// Passing means that `findFault` gives back undefined. Some cases mark a border: `answer_texts:
// ['']` is accepted, since the list must have an entry but that entry may be an empty text.
test.each([
  [
    'PUT users/7',
    { user: { ...names, is_teacher: false, parent_email: 'p@home.test' }, marketing_email_preference: true },
  ],
  ['PATCH lists/1', { list: { words_collection: [{ id: 'a', words: ['hond', ''], image_url: null, level: 2 }] } }],
  ['POST exercises/1/answer', { ...word, word_queue: order, marked_as_correct_answer: null }],
  // In a battle:
  ['POST exercises/1/answer', { ...word, word_queue: {}, marked_as_correct_answer: false }],
  [settings, { configuration: { ...direction, mixed: true }, word_queue: {} }],
  [answers, { exercise_answer: { ...answered, time_estimate_in_seconds: null, answer_texts: ['one'] } }],
  [answers, { exercise_answer: { exercise_id: 1, question_id: 2, is_skipped: true }, time_spent: 3 }],
  [answers, { exercise_answer: { ...answered, answer_texts: [''], no_answer_given: true } }],
  [
    answers,
    { exercise_answer: { ...answered, answer_id: null, typochecker_shown: false, typochecker_accepted: false } },
  ],
  [
    'POST exercises/1/personalized_question',
    { interests: 'cats', question: ['I eat an ', blank], answer: 'apple', question_id: 2 },
  ],
  [
    'PATCH questions/2',
    { question: { answers_attributes: [{ answer: 'Bern', is_correct: true, position: 1, case_sensitive: null }] } },
  ],
  ['POST questions/2/explanation/additional', { previous_explanations: ['Like this.'] }],
  [
    'POST tutoring/lesson_requests',
    { lesson_request: { ...lessonRequest, requested_available_lesson_slots: [{ ...slot, tutor: 3 }] } },
  ],
  ['POST tutoring/scheduled_lesson_users', { scheduled_lesson_user: { scheduled_lesson_id: 1, pelmora_user_id: '7' } }],
] as const)('%s takes %j', (call, body) => expect(send(call, body)).toBeUndefined());

// Compares with `toContain`, so a case names just the telling end of a message and not the full
// way to the field, such as `body.list.words_collection[0].words`.
test.each([
  ['POST quizzes/publish', { id: 1, type: 'user_quiz', quiz: 1 }, 'body does not take "quiz"'],
  ['POST public/user_accounts', { user_account: account, marketing_email_preference: true }, 'lacks "birthday"'],
  ['PATCH lists/1', { list: { words_collection: [{ id: 1, words: ['hond'] }] } }, '[0].words is no list of 2'],
  [
    'POST exercises',
    { list_ids: [1], selected_words: [['hond', 'dog', 'chien']], exercise_type_code: 'full_word' },
    'selected_words[0] is no list of 2',
  ],
  ['POST exercises/1/answer', { ...word, word_queue: null }, 'word_queue is no record'],
  // The run would begin anew.
  ['POST exercises/1/answer', { ...word, word_queue: {}, marked_as_correct_answer: true }, 'word_queue lacks "normal"'],
  [settings, { configuration: null, word_queue: order }, 'configuration is no record'],
  [settings, { configuration: direction, word_queue: null }, 'word_queue is no record'],
  [
    'POST exercises/1/restart',
    { id: 1, exercise_type_code: 'learn', configuration: direction, word_queue: {} },
    'lacks',
  ],
  [answers, { exercise_answer: answered }, 'exercise_answer lacks "answer_text"'],
  [answers, { exercise_answer: { ...answered, answer_texts: [] } }, 'answer_texts is empty'],
  [
    'POST tutoring/lesson_requests',
    { lesson_request: { ...lessonRequest, requested_available_lesson_slots: [] } },
    'requested_available_lesson_slots is empty',
  ],
  ['PATCH questions/2', { question: { answers_attributes: [{}] } }, 'answers_attributes[0] lacks "answer"'],
  ['PATCH questions/2', { question: { answers_attributes: [{ id: 3, answer: 'Bern', is_correct: true }] } }, 'id is 3'],
  ['POST qna/questions', { qna_question: { contents: '', subject_id: 1 } }, 'contents is empty'],
] as const)('%s refuses %j', (call, body, fault) => expect(send(call, body)).toContain(fault));

function send(call: string, body: unknown) {
  // Splits at the space between method and path, so a path in these tables cannot contain one.
  const [method = '', path = ''] = call.split(' ');
  return findFault(method, path, body);
}
