/*
 * Draws whole questions in a real browser and checks what can be seen, typed and focused in them.
 * `Question` plays the owner: it holds the answer in state, as `QuestionContent` expects, and lets
 * a test replace any prop. Texts with blanks arrive some time after the first draw, so the tests
 * poll for a field or a result before they look at the rest.
 */
import { configureStore } from '@reduxjs/toolkit';
import { useState } from 'react';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';
import '../../../core/translation/tables.ts';
import { QUESTION_TYPES } from '../../../core/constants.ts';
import { draw } from '../../../ui/kit/base/draw.tsx';
import { playButtonReducer } from '../../../ui/media/speech/reducer.ts';
import type { BlankTuple, ContentQuestion } from '../../questions/records.ts';
import { judgeAnswer } from './checks.ts';
import { type GivenAnswer, noAnswer } from './givenAnswer.ts';
import { QuestionContent, type QuestionContentProps } from './QuestionContent.tsx';

const answers = [{ id: 1, answer_display: 'cat', is_correct: true }];
/**
 * The placeholder, the expected text, the rules and the link to the answer with id 1 above.
 * Without that link `judgeAnswer` would find no accepted texts for the blank.
 */
const blank: BlankTuple = ['animal', 'cat', {}, { answer_id: 1 }];
const sound = `<div class="audio-content" data-val='{"src":"/1.mp3"}'></div>`;
/**
 * `QuestionContent` calls `useDispatch` for every question, also for one that is not spoken, so it
 * can't be drawn without a store.
 */
const store = configureStore({ reducer: { playButtonReducer } });

type Shown = Partial<QuestionContentProps> & { question: Partial<ContentQuestion> };

/**
 * The other props are spread last, so an `answer` or `setAnswer` from a test wins over the state
 * held here. The fields of `question` replace the defaults in the same way.
 */
function Question({ question, ...props }: Shown) {
  const [answer, setAnswer] = useState<GivenAnswer>(noAnswer);
  return (
    <QuestionContent
      currentItem={{ id: 1, type: QUESTION_TYPES.THE_BLANKS, question_display: '', answers, ...question }}
      answer={answer}
      setAnswer={setAnswer}
      handleUserAnswer={() => {}}
      {...props}
    />
  );
}
const drawQuestion = (shown: Shown) =>
  draw(
    <Provider store={store}>
      <Question {...shown} />
    </Provider>,
  ).host;

/**
 * React remembers the last value set through the element's own property and ignores an input event
 * that brings no change. The setter of the prototype goes round that memory, so the event counts
 * as typing and `onChange` runs.
 */
function type(field: HTMLInputElement, text: string) {
  Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set?.call(field, text);
  field.dispatchEvent(new Event('input', { bubbles: true }));
}

test('fields stand where the parts meet, and typing leaves the text around them alone', async () => {
  // The list item opens in one part and closes in another, with a blank between them, so the parts
  // make sense only as one text. The first blank stands at 2 and the second at 4. The two spaces
  // before "sat" in the expected text come from '$6 ' and ' sat', as a field adds no text of its
  // own.
  const parts = ['<p>The $5 ', '$6 ', blank, ' sat</p><ul><li>', blank, '</li></ul>', sound];
  const host = drawQuestion({ question: { question_display: parts } });
  await expect.poll(() => host.querySelectorAll('p input, li input').length).toBe(2);
  // A "$" in one part makes no formula with one in the next.
  expect([host.querySelector('p')?.textContent, host.querySelector('.katex')]).toEqual(['The $5 $6  sat', null]);

  const before = [...host.querySelectorAll('p, li, audio, input')];
  const [field] = host.querySelectorAll('input');
  if (!field) throw new Error('There is no field');
  field.focus();
  type(field, 'ct');
  // The caret goes between "c" and "t", where the missing "a" is put in. The field has to keep its
  // value and the focus through the redraw that follows.
  field.setSelectionRange(1, 1);
  type(field, 'cat');
  expect([...host.querySelectorAll('p, li, audio, input')]).toEqual(before);
  expect([field.value, document.activeElement]).toEqual(['cat', field]);
});

test('whoever types as soon as the first field shows loses no letter', async () => {
  const host = drawQuestion({ question: { question_display: ['A ', blank, ' and a ', blank] } });
  await expect.poll(() => host.querySelector('input')).not.toBeNull();
  // This is not polled: the focus must be there as soon as the field is, or the first letters
  // would be lost.
  expect(document.activeElement).toBe(host.querySelector('input'));
});

// The last column is the number of fields the host sees. An ordinary blank keeps its field, though
// locked. An open question with one blank and one answer has none, and neither has a dictation, as
// `TypedAnswer` is not drawn for a host.
test.each([
  ['blanks', { question_display: ['A ', blank] }, '.fibField', 1],
  ['one open field', { type: QUESTION_TYPES.OPEN_MULTIPLE, question_display: ['A ', blank] }, '.fibField', 0],
  ['dictation', { type: QUESTION_TYPES.DICTATE, question_display: 'cat' }, '.question-section', 0],
] satisfies [string, Partial<ContentQuestion>, string, number][])(
  'the host of a battle only shows %s',
  async (_, question, drawn, count) => {
    // Without the play button the text is not spoken either, so the dictation row asks for no
    // sound.
    const host = drawQuestion({ question, isHost: true, displayPlayButton: false });
    // Waiting for `drawn` comes first, since a count of 0 would also be met by a question that has
    // not been drawn yet.
    await expect.poll(() => host.querySelector(drawn)).not.toBeNull();
    expect(host.querySelectorAll('input').length).toBe(count);
    expect(host.querySelector('input:enabled')).toBeNull();
  },
);

test('results show without a check, and nothing can be pasted', async () => {
  // The state is stored at 1, the place of the first blank among the parts. The typed text and the
  // solution stand side by side in the result, hence "dogcat". `pressCheck` is not set.
  const state = { value: 'dog', isCorrect: false, correctAnswer: 'cat', alternativeAnswers: ['cat'] };
  const question = { question_display: ['A ', blank, ' and a ', blank] };
  const host = drawQuestion({ question, displayInputResults: true, preventPaste: true, blanks: { 1: state } });
  await expect.poll(() => host.querySelector('.blank-result')?.textContent).toBe('dogcat');
  // `dispatchEvent` returns false only if a handler has prevented the event, which works only on a
  // cancelable one.
  const paste = new ClipboardEvent('paste', { bubbles: true, cancelable: true });
  expect(host.querySelector('input')?.dispatchEvent(paste)).toBe(false);
});

test('an accepted typo is corrected while the next one is decided', async () => {
  const typo = { isCorrect: false, correctAnswer: 'cat', alternativeAnswers: ['cat'], typoAnswer: 'cat' };
  // The blank at 1 has its typo accepted, so it shows 'cat' although the answer still holds 'cet'.
  // The one at 3 is still open and keeps 'cta' as it was typed.
  const blanks = {
    1: { ...typo, value: 'cet', isCorrect: true, typoCheckerAccepted: true },
    3: { ...typo, value: 'cta' },
  };
  const answer = { ...noAnswer, preparedMultipleAnswers: { 1: 'cet', 3: 'cta' } };
  const host = drawQuestion({
    question: { question_display: ['A ', blank, ' and a ', blank] },
    answer,
    blanks,
    openTypo: 3,
  });
  await expect.poll(() => [...host.querySelectorAll('input')].map(({ value }) => value)).toEqual(['cat', 'cta']);
});

// With no blank among the parts `getAnswerKind` gives 'inMind', so the parts are joined and shown
// as plain content.
test('a text that should have blanks and has none can be read', () =>
  expect(drawQuestion({ question: { question_display: ['A ', 'cat'] } }).textContent).toBe('A cat'));

test('where time was up before anything was given, only the solution shows', async () => {
  const gap: ContentQuestion = {
    id: 1,
    type: QUESTION_TYPES.THE_BLANKS,
    question_display: ['A ', blank, '.'],
    answers,
  };
  // The empty answer is judged as '' at place 1: wrong, with 'cat' as the solution. So the result
  // is 'cat' alone, with no typed text before it.
  const { blanks } = judgeAnswer(gap, noAnswer);
  const filled = drawQuestion({ question: gap, pressCheck: true, blanks });
  await expect.poll(() => filled.querySelector('.blank-result')?.textContent).toBe('cat');

  // The definitions are stored in the opposite order to the terms: Latvia has `answer_id` 2 and
  // Norway 1. After the check they must stand in the order of the terms, Norway for Oslo and
  // Latvia for Riga. No pair was made, so none is marked right or wrong.
  const pairs = {
    type: QUESTION_TYPES.MATCHING,
    answers: ['Oslo', 'Riga'].map((answer_display, index) => ({ id: index + 1, answer_display })),
    answer_variations: ['Latvia', 'Norway'].map((answer_text, index) => ({
      id: index,
      answer_id: 2 - index,
      answer_text,
    })),
  };
  const matched = drawQuestion({ question: pairs, pressCheck: true });
  const definitions = [...matched.querySelectorAll('.definition')];
  expect(definitions.map(({ textContent }) => textContent)).toEqual(['Norway', 'Latvia']);
  expect(matched.querySelector('.correct, .incorrect')).toBeNull();
});
