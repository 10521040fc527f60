/*
 * Goes on with one exercise in two places, on two devices or in two tabs, and checks that no
 * question is counted twice. A second tab shares the browser's storage with the first page, while
 * a device meets it only through the servers. `turn` makes a page believe that it was put away or
 * is looked at again; in the tests that use it, the other place works on in between, and the
 * return is when the page has to catch up. The final counts come from the servers.
 */
import type { Page } from 'playwright/test';
import { test } from './practiceWorld.ts';
import { button, expect } from './world.ts';

/** Of the list "Food and drink". */
const words = [
  ['het ontbijt', 'breakfast'],
  ['de lunch', 'lunch'],
  ['de boterham', 'sandwich'],
  ['de aardappel', 'potato'],
  ['de bloemkool', 'cauliflower'],
  ['de zalm', 'salmon'],
  ['de kaas', 'cheese'],
  ['de peer', 'pear'],
  ['de lepel', 'spoon'],
];

const field = (page: Page) => page.getByRole('textbox');
const readQuestion = (page: Page) => page.locator('.exercise-title .word-text, .exercise-title').first().innerText();

/** Answers whatever is asked. */
async function answer(page: Page, count: number) {
  for (let given = 0; given < count; given++) {
    await expect(field(page)).not.toHaveAttribute('aria-readonly');
    const asked = await readQuestion(page);
    // The question is matched by the text it contains; an unknown one finds no pair and is
    // answered with an empty text.
    const [, text = ''] = words.find(([question]) => asked.includes(question ?? '')) ?? [];
    await field(page).fill(text);
    await field(page).press('Enter');
    // The verdict itself is gone after a second, which a busy machine may miss.
    await expect(page.locator('.exercise-title', { hasText: asked })).toHaveCount(0);
  }
}

/** Pages in Playwright never hear by themselves that they are looked at. */
const turn = (page: Page, state: 'hidden' | 'visible') =>
  page.evaluate((visibilityState) => {
    const values = { visibilityState, hidden: visibilityState === 'hidden' };
    // Own properties of `document` hide the built-in ones. They are configurable because a later
    // `turn` to `visible` defines them again. The event comes last, so that its listeners read the
    // new values.
    for (const [name, value] of Object.entries(values))
      Object.defineProperty(document, name, { value, configurable: true });
    document.dispatchEvent(new Event('visibilitychange', { bubbles: true }));
  }, state);

for (const place of ['on another device', 'in another tab'])
  test.describe(`whoever goes on ${place}`, () => {
    test('loses no answer, and is asked nothing twice', async ({ page, practice, context, sandbox }) => {
      // The simulated clock has to be there before the page is opened, so that the page's timers
      // run on it.
      await page.clock.install();
      await practice.open('full_word', {}, [2], words);
      await answer(page, 2);
      await turn(page, 'hidden');
      const other = place === 'in another tab' ? await context.newPage() : await sandbox.openDevice('emma');
      await other.goto(page.url());
      await answer(other, 5);
      await expect.poll(async () => (await practice.reports()).length).toBe(7);
      // Stops the page's clock a minute later. From here its timers run only as far as `runFor`
      // moves them: eight letters with 900 ms after each, 7.2 seconds in all.
      await page.clock.pauseAt(Date.now() + 60_000);
      await turn(page, 'visible');
      // 2 answers here and 5 there make 7, so the eighth word comes next.
      await expect(page.getByText('de peer')).toBeVisible();
      // Still meant for the question before.
      for (const letter of 'sandwich') {
        await page.keyboard.press(letter);
        await page.clock.runFor(900);
      }
      await expect(field(page)).toHaveValue('');
      await page.clock.resume();
      await answer(page, 2);
      await expect(page).toHaveURL(/exercise-results/);
      const { answers, resultIds } = await practice.read();
      // Nine words, nine answers, one result: a lost answer would lower the first number, a
      // repeated one would raise the second above it.
      expect([new Set(answers.map(({ wordId }) => wordId)).size, answers.length, resultIds.length]).toEqual([9, 9, 1]);
    });

    test('finds the result of what was finished there', async ({ page, practice, context, sandbox }) => {
      await practice.open('full_word', {}, [2], words);
      await answer(page, 2);
      await turn(page, 'hidden');
      const other = place === 'in another tab' ? await context.newPage() : await sandbox.openDevice('emma');
      await other.goto(page.url());
      // These 7 complete the nine words, so the result is made over there and this page has only
      // to find it.
      await answer(other, 7);
      await expect(other).toHaveURL(/exercise-results/);
      await turn(page, 'visible');
      await expect(page).toHaveURL(other.url());
      expect((await practice.read()).resultIds).toHaveLength(1);
    });
  });

test('an answer given without a line counts once, also when somebody has gone on elsewhere by the time it is sent', async ({
  page,
  practice,
  context,
  sandbox,
}) => {
  await practice.open('full_word', {}, [2], words);
  await answer(page, 2);
  await expect.poll(async () => (await practice.reports()).length).toBe(2);
  await context.setOffline(true);
  await answer(page, 1);
  const other = await sandbox.openDevice('emma');
  await other.goto(page.url());
  // The other device has not heard of the third word's answer and gives it too, going on to the
  // sixth. When the line is back, the late answer must not count again, and `de kaas`, the
  // seventh, is next.
  await answer(other, 4);
  await expect.poll(async () => (await practice.reports()).length).toBe(6);
  await context.setOffline(false);
  await expect(page.getByText('de kaas')).toBeVisible();
  await answer(page, 3);
  await expect(page).toHaveURL(/exercise-results/);
  const { answers, resultIds } = await practice.read();
  expect([new Set(answers.map(({ wordId }) => wordId)).size, answers.length, resultIds.length]).toEqual([9, 9, 1]);
});

test('questions that were answered on another device are not asked again', async ({ page, questions, sandbox }) => {
  await questions.open(3);
  const fields = (place: Page) => place.locator('.question-section').getByRole('textbox');
  await expect(fields(page)).toHaveCount(1);
  await turn(page, 'hidden');
  const other = await sandbox.openDevice('emma');
  await other.goto(page.url());
  await fields(other).fill('The train to London leaves at nine');
  await fields(other).press('Enter');
  await expect.poll(async () => (await questions.answers()).length).toBe(1);
  await turn(page, 'visible');
  await button(page, 'ticket').click();
  await button(page, 'Next').click();
  await expect(fields(page)).toHaveCount(4);
  await expect.poll(questions.countRecorded).toEqual([1, 1, 0, 0]);
});

test('questions that were answered in another tab are not asked again while its latest answer cannot be sent', async ({
  page,
  questions,
  context,
}) => {
  await questions.open(3);
  const fields = (place: Page) => place.locator('.question-section').getByRole('textbox');
  await expect(fields(page)).toHaveCount(1);
  await turn(page, 'hidden');
  const other = await context.newPage();
  await other.goto(page.url());
  await fields(other).fill('The train to London leaves at nine');
  await fields(other).press('Enter');
  await expect.poll(questions.countRecorded).toEqual([1, 0, 0, 0]);
  // Blocks the answers of the second tab only. The first page can then learn of the `ticket`
  // answer from the browser they share, not from the servers, and has to go on to the question
  // with four fields.
  await other.route('**/exercise_answers', (route) => route.fulfill({ status: 503 }));
  await button(other, 'Next').click();
  await button(other, 'ticket').click();
  await turn(page, 'visible');
  await expect(fields(page)).toHaveCount(4);
  await other.unrouteAll();
  await expect.poll(questions.countRecorded).toEqual([1, 1, 0, 0]);
});

test('a question that is answered on two devices counts once, although neither was ever put away', async ({
  page,
  questions,
  sandbox,
}) => {
  await page.clock.install();
  await questions.open(3);
  // Looked up anew at each use, so the same locator finds one field in the first question and four
  // in the third.
  const field = page.locator('.question-section').getByRole('textbox');
  await field.fill('The train to London leaves at nine');
  await field.press('Enter');
  await button(page, 'Next').click();
  await expect(button(page, 'ticket')).toBeVisible();
  await expect.poll(async () => (await questions.answers()).length).toBe(1);
  const other = await sandbox.openDevice('emma');
  await other.goto(page.url());
  await button(other, 'ticket').click();
  await expect.poll(async () => (await questions.answers()).length).toBe(2);
  await page.clock.fastForward(15_000);
  // The last part but one of the address is the id of the exercise. Loading it again takes at
  // least half a second now, so the answer and the press on `Next` can fall into that time.
  await sandbox.set('faults', { path: `stage_exercises/${page.url().split('/').at(-2)}`, method: 'GET', delayMs: 500 });
  await button(page, 'ticket').click();
  await button(page, 'Next').click();
  await expect(field).toHaveCount(4);
  for (const blank of await field.all()) await blank.fill('leaf');
  await field.last().press('Enter');
  await expect.poll(questions.countRecorded).toEqual([1, 1, 1, 0]);
  // Once on each device, and not once more for the question that was answered on the other one.
  expect((await questions.answers()).map(({ question_id }) => question_id)).toEqual([301, 302, 303]);
});
