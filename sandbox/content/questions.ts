/*
 * Turns short notations for quiz questions into complete question records. A question starts as a
 * draft, either written out as an object or read from one line of text, and cut and match derive
 * its display and its answers from a single source so that their numbers agree. toQuestion then
 * adds the question number and the defaults. questionsOfTopic builds the list of a topic at the
 * first request and keeps it in a map for later callers, while readQuestions builds a new list at
 * each call.
 */
import type { BlankTuple, ContentQuestion, QuestionAnswer, QuestionType } from '../../src/content/questions/records.ts';
import { QUESTION_TYPES } from '../../src/core/constants.ts';
import { questionLines } from './questionLines.ts';

/**
 * A question before it has a number or a topic. Both extra fields stay on the stored question, and
 * the presence of the explanation also decides explanation_available in toQuestion.
 */
type Draft = Omit<ContentQuestion, 'id' | 'topic_id' | 'topic_title'> & { explanation?: string; video?: string };

/**
 * The display text is not repeated among the variations, so whoever checks an answer has to accept
 * both. right('stomata', 'stoma') shows 'stomata' and lists only 'stoma' as a variation.
 */
const right = (answer_display: string, ...variations: string[]): Omit<QuestionAnswer, 'id'> => ({
  answer_display,
  answer_variations: variations.map((answer_text) => ({ answer_text })),
  is_correct: true,
});
const wrong = (answer_display: string): Omit<QuestionAnswer, 'id'> => ({
  answer_display,
  answer_variations: [],
  is_correct: false,
});
/**
 * Numbers count from 1 within one question, so an answer is identified only together with its
 * question. cut and match compute their answer_id values from this same order.
 */
const number = (answers: Omit<QuestionAnswer, 'id'>[]) =>
  answers.map((answer, index) => ({ ...answer, id: index + 1 }));

/** A text in which the answers stand in brackets, with a placeholder if there is one: "The [animal|cat] sat." */
function cut(text: string, rules: BlankTuple[2] = {}): Pick<ContentQuestion, 'question_display' | 'answers'> {
  // Splitting at either bracket leaves plain text at even places and blanks at odd ones: 'The
  // [animal|cat] sat.' gives 'The ', 'animal|cat' and ' sat.'. This also holds for a text that
  // begins with a blank, because its first part is then an empty string. Square brackets can have
  // no other use in the text, not even in a formula.
  const parts = text.split(/[[\]]/);
  const answers = number(parts.filter((_, index) => index % 2).map((blank) => right(...read(blank).accepted)));
  const question_display = parts.map((part, index): string | BlankTuple => {
    if (index % 2 === 0) return part;
    const { placeholder, accepted } = read(part);
    // The blank at place 1 points to answer 1 and the one at place 3 to answer 2, the numbers that
    // the same blanks received above.
    return [placeholder, accepted[0], rules, { answer_id: (index + 1) / 2 }];
  });
  return { question_display, answers };
}
/**
 * The bar ends the placeholder and slashes separate the accepted answers: 'gas|carbon dioxide/CO2'
 * gives the placeholder 'gas' with 'carbon dioxide' and 'CO2'. The first answer is the one that
 * gets displayed.
 */
function read(blank: string) {
  // Without a bar the single part is the answer, so 'water' lands in both variables. The return
  // below then empties the placeholder, which would otherwise show the answer.
  const [placeholder = '', answer = placeholder] = blank.split('|');
  const [first = '', ...others] = answer.split('/');
  return { placeholder: blank.includes('|') ? placeholder : '', accepted: [first, ...others] as const };
}

/**
 * Terms and definitions are tied by their position in the object, so a term can occur only once,
 * and one that looks like a whole number would move to the front. Three pairs return their
 * definitions in the order 12, 13, 11; a single pair stays where it is.
 */
function match(pairs: Record<string, string>): Pick<ContentQuestion, 'answers' | 'answer_variations'> {
  const answers = number(Object.keys(pairs).map((term) => right(term)));
  // Definitions count from 11 so that their numbers stay apart from those of the terms, which
  // works for up to ten pairs.
  const definitions = Object.values(pairs).map((answer_text, index) => ({
    id: index + 11,
    answer_id: index + 1,
    answer_text,
  }));
  // Each is beside the term after its own.
  return { answers, answer_variations: [...definitions.slice(1), ...definitions.slice(0, 1)] };
}

const picture = (name: string, text: string) =>
  `<figure class="attachment"><img src="/pictures/${name}.svg" alt="${text}"><figcaption>${text}</figcaption></figure>`;
/**
 * The attribute stands in single quotes because the JSON inside it needs the double ones.
 */
const sound = `<div class="audio-content" data-val='{"id":"s","src":"/sandbox/media/at-the-station.mp3"}'></div>`;

/**
 * The place of a draft in its list becomes part of its question number, so inserting one in the
 * middle renumbers those after it. Append new drafts if existing numbers have to stay valid.
 */
const biology: Draft[] = [
  {
    type: QUESTION_TYPES.THE_BLANKS,
    title: 'What does a leaf do with light?',
    ...cut(
      '<p>Plants make their own food. This is called [p…|photosynthesis].</p><ul><li>They take in [gas|carbon dioxide/CO2] and [water].</li><li>They give off [oxygen].</li></ul>',
    ),
    explanation:
      '<p>In <strong>photosynthesis</strong> a plant turns carbon dioxide and water into glucose. Oxygen is what remains.</p><p>$6CO_2 + 6H_2O \\rightarrow C_6H_{12}O_6 + 6O_2$</p>',
    video: '1001',
    has_personalized_feedback: true,
  },
  {
    type: QUESTION_TYPES.MULTIPLE_CHOICE_MULTIPLE_ANSWERS,
    question_display: `<p>Which <strong>two</strong> does a tree need to grow?</p>${picture('word-tree', 'An oak in summer')}`,
    answers: number([right('Light'), wrong('Salt'), right('Water'), wrong('Sugar')]),
  },
  {
    type: QUESTION_TYPES.MATCHING,
    question_display: '<p>What is each part of a flower for?</p>',
    ...match({
      Petal: 'Draws insects with its colour',
      Stamen: 'Makes the pollen',
      Pistil: 'Receives the pollen and holds the seeds to come',
      Sepal: 'Protects the bud',
    }),
    explanation: '<p>Pollen travels from the stamen of one flower to the pistil of another.</p>',
  },
  {
    type: QUESTION_TYPES.IN_YOUR_MIND,
    question_display: '<p>Explain in your own words why leaves are green.</p>',
    answers: number([
      right(
        '<p>Their cells hold <strong>chlorophyll</strong>. It takes in red and blue light, and throws back green.</p>',
      ),
    ]),
    explanation: '<p>In autumn the tree takes the chlorophyll back, and other colours show.</p>',
  },
  {
    type: QUESTION_TYPES.MULTIPLE_CHOICE,
    question_display: '<p>Where in the cell does photosynthesis take place?</p>',
    answers: number([wrong('In the nucleus'), right('In the chloroplasts'), wrong('In the cell wall')]),
  },
  {
    type: QUESTION_TYPES.OPEN_ENDED,
    question_display: '<p>What are the openings called through which a leaf breathes?</p>',
    answers: number([right('stomata', 'stoma', 'the stomata')]),
    check_backend_for_answer: true,
  },
];

/**
 * Backslashes of formulas are doubled because these are ordinary strings. The rules given to cut
 * for the table go to each of its blanks, the one with -1 included.
 */
const math: Draft[] = [
  {
    type: QUESTION_TYPES.OPEN_MULTIPLE,
    title: 'Solve $x^2 - 5x + 6 = 0$',
    ...cut(
      '<p>Write it as a product: $(x - 2)(x - 3) = 0$.</p><p>The smaller solution is $x =$</p>[2]<p>and the larger one is $x =$</p>[3]',
    ),
    explanation: '<p>A product is zero when one of its factors is. So $x - 2 = 0$ or $x - 3 = 0$.</p>',
  },
  {
    type: QUESTION_TYPES.MULTIPLE_CHOICE_MULTIPLE_ANSWERS,
    question_display: '<p>What is the discriminant of $ax^2 + bx + c = 0$?</p>',
    answers: number([
      wrong('$b^2 + 4ac$'),
      right('$b^2 - 4ac$'),
      wrong('$\\frac{-b}{2a}$'),
      wrong('$\\sqrt{b^2 - 4ac}$'),
    ]),
    explanation: '<p>It tells how many solutions there are: two when $b^2 - 4ac > 0$.</p>',
  },
  {
    type: QUESTION_TYPES.THE_BLANKS,
    title: 'Complete the table of $y = x^2 - 1$',
    ...cut(
      '<table><tbody><tr><th>$x$</th><td>0</td><td>1</td><td>2</td><td>3</td></tr><tr><th>$y$</th><td>[-1]</td><td>[0]</td><td>[3]</td><td>[8]</td></tr></tbody></table>',
      { punctuation_sensitive: true },
    ),
  },
  {
    type: QUESTION_TYPES.IN_YOUR_MIND,
    question_display: '<p>Solve $2x^2 - 8 = 0$ step by step.</p>',
    answers: number([
      right('<p>Add 8: $2x^2 = 8$</p>'),
      right('<p>Divide by 2: $x^2 = 4$</p>'),
      right('<p>Take the root: $x = 2$ or $x = -2$</p>'),
    ]),
  },
  {
    type: QUESTION_TYPES.OPEN_MULTIPLE,
    ...cut('<p>A ball is thrown up. After how many seconds is it back, if $h = 20t - 5t^2$?</p>[4/4 s/4 seconds]'),
    allow_personalized_question: true,
    has_personalized_feedback: true,
    explanation: '<p>It is back when $h = 0$: $5t(4 - t) = 0$.</p>',
  },
];

/**
 * For both dictation kinds question_display equals the display text of a right answer, without
 * paragraph tags. Change the two together.
 */
const english: Draft[] = [
  {
    type: QUESTION_TYPES.DICTATE,
    title: 'Type what you hear',
    question_display: 'The train to London leaves at nine',
    answers: number([right('The train to London leaves at nine', 'The train to London leaves at 9')]),
    explanation: '<p>For timetables English uses the present simple: it <em>leaves</em> at nine.</p>',
  },
  {
    type: QUESTION_TYPES.DICTATE_MULTIPLE,
    title: 'Which word do you hear?',
    question_display: 'ticket',
    answers: number([wrong('thicket'), right('ticket'), wrong('cricket')]),
  },
  {
    type: QUESTION_TYPES.THE_BLANKS,
    title: 'Listen, and fill in the past simple',
    ...cut(
      `${sound}<p>Yesterday we [go|went] to the station. The train [be|was] late, so we [have|had] a cup of tea and [read|read] the paper.</p>`,
    ),
    explanation: '<p>All four verbs are irregular.</p>',
  },
  {
    type: QUESTION_TYPES.MATCHING,
    question_display: '<p>Where would you hear this?</p>',
    ...match({
      'Mind the gap!': 'On a platform',
      'Any allergies?': 'In a restaurant',
      'Fasten your seat belts.': 'On a plane',
    }),
  },
];

/** Every kind of question, with pictures, sounds, tables and formulas. */
const richQuestions: Record<string, Draft[]> = {
  Photosynthesis: biology,
  'Quadratic equations': math,
  'Travelling by train': english,
};

/** Reads a line of `questionLines`. */
function toDraft(line: string): Draft {
  // The sign is optional, and the question runs to the first ' | ', since its group takes as
  // little as it can. '= Which is even? | *2 | 3' gives '=', 'Which is even?' and '*2 | 3'.
  const [, sign = '', question = '', , options = ''] = /^([?=~>]?) ?(.*?)( \| (.*))?$/.exec(line) ?? [];
  const question_display = `<p>${question}</p>`;
  const parts = options.split(' | ');
  switch (sign) {
    // The options are not split here, so a model answer may itself contain ' | '.
    case '?':
      return { type: QUESTION_TYPES.IN_YOUR_MIND, question_display, answers: number([right(`<p>${options}</p>`)]) };
    // A star marks a right option and is removed from its text: '*2 | 3' gives a right '2' and a
    // wrong '3'.
    case '=': {
      const answers = parts.map((option) => (option.startsWith('*') ? right(option.slice(1)) : wrong(option)));
      return { type: QUESTION_TYPES.MULTIPLE_CHOICE_MULTIPLE_ANSWERS, question_display, answers: number(answers) };
    }
    // Each pair reads 'term = definition'. If a term is given twice, its last definition wins.
    case '~': {
      const pairs = Object.fromEntries(parts.map((pair) => pair.split(' = ')));
      return { type: QUESTION_TYPES.MATCHING, question_display, ...match(pairs) };
    }
    // The sentence is both question and answer, so it stays free of the paragraph tags that
    // question_display has.
    case '>':
      return { type: QUESTION_TYPES.DICTATE, question_display: question, answers: number([right(question)]) };
    default:
      // The whole line is cut rather than the question, so a ' | ' inside it is not lost.
      return { type: QUESTION_TYPES.THE_BLANKS, ...cut(`<p>${line}</p>`) };
  }
}

export interface StoredQuestion extends ContentQuestion {
  explanation?: string;
  video?: string;
}

/**
 * The Record type makes the type check fail when a question type has no icon.
 */
export const questionIcons: Record<QuestionType, string> = {
  [QUESTION_TYPES.THE_BLANKS]: 'icon-fill',
  [QUESTION_TYPES.OPEN_MULTIPLE]: 'icon-questions',
  [QUESTION_TYPES.OPEN_ENDED]: 'icon-question',
  [QUESTION_TYPES.MULTIPLE_CHOICE]: 'icon-list-alt',
  [QUESTION_TYPES.MULTIPLE_CHOICE_MULTIPLE_ANSWERS]: 'icon-list-alt',
  [QUESTION_TYPES.MATCHING]: 'icon-swap-horiz',
  [QUESTION_TYPES.IN_YOUR_MIND]: 'icon-cloud',
  [QUESTION_TYPES.DICTATE]: 'icon-hearing',
  [QUESTION_TYPES.DICTATE_MULTIPLE]: 'icon-hearing-multiple',
};

/** The question with dots for its blanks. */
export const questionText = ({ question_display }: StoredQuestion) =>
  [question_display]
    .flat()
    .map((part) => (typeof part === 'string' ? part : '…'))
    .join('');

/**
 * Filled by questionsOfTopic and never emptied. Callers get the same array and objects each time,
 * so a change made to one would show up for the others.
 */
const topicQuestions = new Map<number, StoredQuestion[]>();

/** The questions of a topic. Their numbers begin with that of the topic. */
export function questionsOfTopic({ id, title }: { id: number; title: string }): StoredQuestion[] {
  let questions = topicQuestions.get(id);
  if (!questions) {
    // Drafts written out under the title go before lines. A title found in neither place gives an
    // empty list, which is stored too.
    const drafts = richQuestions[title] ?? readDrafts(questionLines[title]);
    // The second question of topic 12 gets number 1202. Numbers of two topics stay apart as long
    // as a topic has no more than a hundred questions.
    questions = drafts.map((draft, index) => ({
      ...toQuestion(draft, id * 100 + index + 1),
      topic_id: id,
      topic_title: title,
    }));
    topicQuestions.set(id, questions);
  }
  return questions;
}

/** Questions in the notation of `questionLines`. */
export const readQuestions = (lines: string): StoredQuestion[] =>
  readDrafts(lines).map((draft, index) => toQuestion(draft, index + 1));

/**
 * The default turns a missing entry into no questions, and empty lines are dropped. As a const it
 * exists only once the module has loaded, so the functions above must not be called before that.
 */
const readDrafts = (lines = '') => lines.trim().split('\n').filter(Boolean).map(toDraft);

/**
 * The order of the fields matters: a draft may replace the 30 seconds, but not the number or
 * explanation_available. An empty explanation still counts as available.
 */
const toQuestion = (draft: Draft, id: number): StoredQuestion => ({
  time_estimate_in_seconds: 30,
  ...draft,
  id,
  explanation_available: draft.explanation !== undefined,
});
