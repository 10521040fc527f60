/*
 * Plays one author through the answer editor in a browser: opening, typing, adding an alternative,
 * ticking a check and leaving. `setAnswers` is a spy, so the test compares what is drawn with the
 * records that the owner receives.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import '../../../core/translation/tables.ts';
import { KitTexts } from '../../../ui/KitTexts.tsx';
import { draw } from '../../../ui/kit/base/draw.tsx';
import type { AnswerRecord } from './openAnswer.ts';
import { QuizAnswers } from './QuizAnswers.tsx';

test('an empty field waits for the next alternative while somebody writes', async () => {
  const setAnswers = vi.fn<(id: unknown, answer: AnswerRecord) => void>();
  const answerData = { id: 4, answer: null, position: 2 };
  draw(
    <KitTexts>
      <QuizAnswers questionId="a" answerData={answerData} setAnswers={setAnswers} />
    </KitTexts>,
  );
  const fields = page.getByRole('textbox');
  await expect.poll(() => fields.length).toBe(1);
  const empty = { ...answerData, answer_variations: [], case_sensitive: false, punctuation_sensitive: false };
  expect(setAnswers.mock.calls).toEqual([['a', empty]]);

  await userEvent.click(fields);
  await userEvent.keyboard(' Paris');
  // The first typed character has brought the spare field, but with a single filled field nothing
  // can be removed.
  expect([fields.length, page.getByRole('button', { name: 'Remove' }).length]).toEqual([2, 0]);
  await page.getByLabelText('Add alternative answer').fill('Lutetia ');
  // Two filled fields make all three removable, the empty one included.
  expect([fields.length, page.getByRole('button', { name: 'Remove' }).length]).toEqual([3, 3]);
  await page.getByRole('checkbox', { name: 'Capital letters' }).click();
  expect(setAnswers.mock.lastCall?.[1]).toEqual({
    ...empty,
    answer: ' Paris',
    answer_variations: [{ answer_text: 'Lutetia ' }],
    case_sensitive: true,
  });
  // The keyboard stays with the field.
  expect(document.activeElement).toBe(fields.nth(1).element());
  expect(document.querySelector('.answer-check-summary')?.textContent).toBe('Check for capital letters  ');

  const { length } = setAnswers.mock.calls;
  // The editor judges leaving by `mousedown`, so this event is enough. The spare field goes after
  // a short delay, hence the poll. It was never in the record, so the reported JSON stays equal
  // and no further call comes.
  document.body.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }));
  await expect.poll(() => fields.length).toBe(2);
  expect(setAnswers.mock.calls.length).toBe(length);
});
