/*
 * Checks buildBlanksHtml with a table of cases, each laid over the same default question. The HTML
 * is shortened to a compact notation before the comparison, so that an expected value reads as a
 * sentence.
 */
import { expect, test } from 'vitest';
import { QUESTION_TYPES } from '../../../core/constants.ts';
import type { AnsweredQuestion } from '../../resultTab/records.ts';
import { buildBlanksHtml } from './buildBlanksHtml.ts';

/**
 * Replaces each answer span by the first letter of its look and its content: a correct "is"
 * becomes "(c is)", with w for wrong and p for placeholder. Entities stay as they are, so the
 * escaping remains visible.
 */
const toText = (html: string) =>
  html.replace(/<span class="answer (\w)\w*">(.*?)<\/span>/g, (_tag, look, text) => `(${look} ${text})`);
/**
 * The second answer looks like a tag on purpose: it has to come out escaped. The ids are the
 * indexes 0 and 1.
 */
const answers = ['is', '<b>'].map((answer_display, id) => ({ id, answer_display }));

// Each row holds a title, the fields that differ from the default question, the display options
// and the expected notation.
test.each<[string, Partial<AnsweredQuestion>, Parameters<typeof buildBlanksHtml>[1], string]>([
  [
    'a wrong answer stands before the right one, and what was typed is no markup',
    {
      given_answers: [
        { answer_text: 'i', is_correct: false },
        { answer_text: '<b>', is_correct: true },
      ],
    },
    { withResult: true },
    'It (w i)(c is) a (c &lt;b&gt;).',
  ],
  [
    'an empty answer is left out',
    { given_answers: [{ answer_text: '' }] },
    { withResult: true },
    'It (c is) a (c &lt;b&gt;).',
  ],
  ['a skipped text has fields', {}, { withResult: false }, 'It (p answer) a (p answer).'],
  ['uncovered, it is there again', {}, { withResult: true, skipped: true }, 'It (c is) a (c &lt;b&gt;).'],
  [
    'unless it has one part only',
    { question: 'Name two: [ANSWER][ANSWER]' },
    { withResult: true, skipped: true },
    '(c is)(c &lt;b&gt;)',
  ],
  ['without a place the first answer comes last', { question: 'Why? ' }, { withResult: true }, 'Why? (c is)'],
  ['more answers than places', { question: '[ANSWER] here' }, { withResult: true }, '(c is) here'],
  [
    'an open question with one answer has no field',
    { type: QUESTION_TYPES.OPEN_MULTIPLE, answers: answers.slice(0, 1), question: 'Why? [ANSWER]' },
    { withResult: false },
    'Why? ',
  ],
])('%s', (_title, question, shown, text) => {
  // The row's fields are spread last, so they replace the defaults. The default text has two
  // places, one for each answer.
  const data = { id: 1, type: QUESTION_TYPES.THE_BLANKS, question: 'It [ANSWER] a [ANSWER].', answers, ...question };
  // The translator returns "answer" for any key, which is why a placeholder reads "(p answer)".
  expect(toText(buildBlanksHtml(data, shown, () => 'answer'))).toBe(text);
});
