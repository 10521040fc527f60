import { either, filled, flag, listOf, number, oneOf, orNull, record, recordWithMore, text, tuple } from './rules.ts';

const id = number;
const direction = { answer_locale: text, question_locale: text };
export const configuration = recordWithMore(direction);

const asked = listOf(recordWithMore({ ...direction, word_id: id, display_type: text }));
const words = listOf(recordWithMore({ id }));
/** In which order a run asks its words. */
export const order = recordWithMore({
  normal: asked,
  incorrect: asked,
  'in_progress?': asked,
  'block_words?': words,
  'need_to_practise_words?': words,
});

const givenWord = {
  ...direction,
  word_id: id,
  'correct_answer?': text,
  is_answer_correct: flag,
  is_exercise_finished: flag,
  provided_answer: text,
  round_nr: number,
  display_type: text,
  'typochecker_shown?': flag,
  'typochecker_accepted?': orNull(flag),
};
/** An answer to a word. */
export const wordAnswer = either(
  record({
    ...givenWord,
    word_queue: order,
    'original_answer?': either(text, oneOf(false)),
    'marked_as_correct_answer?': oneOf(true, null),
  }),
  // A battle keeps no order.
  record({
    ...givenWord,
    word_queue: record({}),
    marked_as_correct_answer: oneOf(false),
    'no_answer_given?': oneOf(true),
  }),
);

/** In a question, between its texts: what the empty field says, the answer, how strict it is, and where it is found. */
const blank = tuple(orNull(text), text, recordWithMore({}), recordWithMore({ answer_id: id }));
export const questionDisplay = either(text, listOf(either(text, blank)));

const question = { exercise_id: id, question_id: id, 'time_estimate_in_seconds?': orNull(number) };
const answered = { ...question, answer_id: orNull(id), is_skipped: oneOf(false) };
const typed = {
  ...answered,
  'typochecker_shown?': flag,
  'typochecker_accepted?': either(oneOf(false), listOf(orNull(flag))),
};
/** An answer to a question: none, one text, several, or pairs. */
export const questionAnswer = either(
  record({ ...question, is_skipped: oneOf(true) }),
  record({ ...typed, answer_text: filled(text), 'original_answer_text?': text }),
  record({
    ...typed,
    answer_texts: filled(listOf(text)),
    'original_answer_texts?': listOf(text),
    'no_answer_given?': oneOf(true),
  }),
  record({ ...answered, matched_answers: filled(listOf(record({ answer_id: id, answer_variation_id: id }))) }),
  // In a battle, an empty field can be checked too.
  record({
    typochecker_shown: oneOf(false),
    typochecker_accepted: oneOf(false),
    exercise_id: id,
    question_id: id,
    answer_id: oneOf(null),
    is_skipped: oneOf(false),
  }),
);

/** What the servers number anew. */
const unnumbered = { 'id?': oneOf(undefined) };
const variations = listOf(record({ answer_text: text }));
/** The answers that the owner of a quiz gives to a question: options, what is typed or matched, or only thought of. */
export const writtenAnswers = either(
  listOf(recordWithMore({ answer: text, is_correct: flag, ...unnumbered })),
  listOf(recordWithMore({ answer: orNull(text), answer_variations_attributes: variations, ...unnumbered })),
  listOf(record({ answer: text })),
);
