/*
 * Checks that an answer holding HTML signs is treated alike wherever it is used: when a typed text
 * is judged, in the texts given to the typo checker, and in the list of results. The table runs
 * each answer through a question with one field, a text with a blank and `AnswerResults`.
 */
import { expect, test } from 'vitest';
import { QUESTION_TYPES } from '../../../core/constants.ts';
import { draw } from '../../../ui/kit/base/draw.tsx';
import { AnswerResults } from '../answerCard/AnswerResults.tsx';
import { judgeAnswer } from './checks.ts';
import { noAnswer } from './givenAnswer.ts';

const { OPEN_ENDED, THE_BLANKS, MULTIPLE_CHOICE } = QUESTION_TYPES;
const picture = '<img src="/pictures/word-tree.svg">';

// Each row has the stored answer, a typed text that is right, and what shows. '<ul>, <li>'
// contains a known tag, but without its tags only a comma and a space remain, so it counts as
// text. '&lt;' is read as '<', yet typing it as written is right too.
test.each([
  ['<b>', '<b>', '<b>'],
  ['</b>', '</B>', '</b>'],
  ['<ul>, <li>', '<ul>, <li>', '<ul>, <li>'],
  ['<b>cat</b>', 'cat', 'cat'],
  ['<b>cat</b>', '<b>cat</b>', 'cat'],
  ['&lt;b&gt;', '<b>', '<b>'],
  ['&lt;', '&lt;', '<'],
  ['&nbsp;', '&nbsp;', '&nbsp;'],
  ['x<y', 'x<y', 'x<y'],
  ['x<y en y>z', 'x<y en y>z', 'x<y en y>z'],
  ['a<b en b>c', 'a<b en b>c', 'a<b en b>c'],
  ['List<String>', 'List<String>', 'List<String>'],
  ['<span lang="en">cat</span>', 'cat', 'cat'],
  ['<br class="">cat', 'cat', 'cat'],
  ['CO<sub>2</sub>', 'co2', 'CO2'],
  [picture, picture, picture],
  ['<script>alert(1)</script>', '<script>alert(1)</script>', '<script>alert(1)</script>'],
])('where the answer is %j, %j is right, and %j shows', async (answer_display, typed, shown) => {
  const answers = [{ id: 1, answer_display, is_correct: true }];
  // The same text is judged twice, once as `userSingleAnswer` and once at place 1, where the blank
  // stands after 'It is '.
  const judge = (text: string) => [
    judgeAnswer(
      { id: 1, type: OPEN_ENDED, question_display: 'Which?', answers },
      { ...noAnswer, userSingleAnswer: text },
    ),
    judgeAnswer(
      { id: 1, type: THE_BLANKS, question_display: ['It is ', [null, answer_display, {}, { answer_id: 1 }]], answers },
      { ...noAnswer, preparedMultipleAnswers: { 1: text } },
    ),
  ];
  expect(judge(typed).map(({ isCorrect }) => isCorrect)).toEqual([true, true]);
  expect(judge('<i>').map(({ isCorrect }) => isCorrect)).toEqual([false, false]);
  // It sets the width of a field, and the typo checker reads it.
  expect(judge(typed).flatMap(({ blanks }) => Object.values(blanks)[0]?.alternativeAnswers)).toEqual([shown, shown]);

  const { host } = draw(<AnswerResults answerData={{ id: 1, type: OPEN_ENDED, answers }} />);
  await expect.poll(() => host.textContent).toBe(shown);
  // Even the rows with a picture and a script must come out as text, with no such element made.
  expect(host.querySelector('img, script')).toBeNull();
});

test('an option can be a picture, and a tag alone is a text', async () => {
  // For options the picture stays a picture, so its text is empty. '<b>' has nothing to show as a
  // tag and is escaped, while '<p>cat</p>' has content and is drawn as HTML.
  const answers = [picture, '<b>', '<p>cat</p>'].map((answer_display, id) => ({ id, answer_display }));
  const { host } = draw(<AnswerResults answerData={{ id: 1, type: MULTIPLE_CHOICE, answers }} />);
  await expect.poll(() => host.querySelector('img')).not.toBeNull();
  expect([...host.querySelectorAll('li')].map(({ textContent }) => textContent)).toEqual(['', '<b>', 'cat']);
});
