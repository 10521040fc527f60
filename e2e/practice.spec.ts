/*
 * Practises one small list in the browser and compares the page with the reports that the servers
 * received. `practice.open` starts an exercise, `type`, `pick` and `judge` answer its questions,
 * and `practice.reports()` returns a report for each answer request that arrived, refused ones
 * included. Many of the tests disturb the path between page and servers, by faults, held replies,
 * a lost connection or a closed page, and then expect that no answer is lost. Others hurry the
 * keys and expect no answer too many.
 */
import type { Page } from 'playwright/test';
import type { AnswerReport } from '../src/practice/records.ts';
import { test } from './practiceWorld.ts';
import { button, expect, logIn, showLastItems } from './world.ts';

/** The list "Outdoors", in its order. */
const answers = { 'de boom': 'tree', 'de zon': 'sun', 'de fiets': 'bike' };
type Question = keyof typeof answers;
const questions = Object.keys(answers) as Question[];

const field = (page: Page) => page.getByRole('textbox');
const verdicts = (reports: AnswerReport[]) => reports.map((report) => report.is_answer_correct);
const expectResults = (page: Page) => expect(page).toHaveURL(/\/en\/learn\/exercise-results\/\d+$/);

/** Waits for the field of the question, types and checks. */
async function type(page: Page, text: string) {
  // A read-only field is not taking answers yet, as during a restart; a text filled in too early
  // would meet the question before.
  await expect(field(page)).not.toHaveAttribute('aria-readonly');
  await field(page).fill(text);
  await field(page).press('Enter');
}

/** Only from the second visit on does the precache worker control the pages. */
async function returnVisit(page: Page, { signIn }: { signIn: (username: 'emma') => Promise<void> }) {
  await signIn('emma');
  await page.goto('/en/learn/recent');
  await page.evaluate(() => navigator.serviceWorker.ready.then(() => {}));
}

async function pick(page: Page, question: Question, isRight: boolean) {
  const right = page.getByRole('button', { name: answers[question] });
  const wrong = page.getByRole('button', { name: question === 'de zon' ? 'tree' : 'sun' });
  await (isRight ? right : wrong).click();
}

async function judge(page: Page, isRight: boolean) {
  await button(page, 'View translation').click();
  await button(page, isRight ? 'Yes' : 'No').click();
}

test.describe('a list is practised to its results', () => {
  for (const code of ['full_word', 'hints', 'dictate', 'timed', 'in_your_mind', 'multiple_choice'] as const)
    test(code, async ({ page, practice }) => {
      await practice.open(code, { subtype: 'vowels' });
      for (const [index, question] of questions.entries()) {
        // The second of the three answers is wrong on purpose, which gives the verdicts true,
        // false, true below. Waiting for `index + 1` reports after each answer keeps the next
        // round from starting ahead of the last one.
        const isRight = index !== 1;
        if (code !== 'dictate' && code !== 'timed') await expect(page.getByText(question)).toBeVisible();
        if (code === 'in_your_mind') await judge(page, isRight);
        else if (code === 'multiple_choice') await pick(page, question, isRight);
        else await type(page, isRight ? answers[question] : 'no');
        await expect.poll(async () => (await practice.reports()).length).toBe(index + 1);
      }
      await expectResults(page);
      const reports = await practice.reports();
      expect(verdicts(reports)).toEqual([true, false, true]);
      expect(reports.at(-1)?.word_queue.normal?.map(({ correct }) => correct)).toEqual([true, false, true]);
      expect(reports.map((report) => report.is_exercise_finished)).toEqual([false, false, true]);
    });

  test('learn', async ({ page, practice }) => {
    // Three words with three cards each make 9, and the one failed card comes back, which makes
    // 10.
    await practice.open('learn', { learn_flash_cards: true, learn_multiple_choice: true, learn_test: true });
    // Three cards for each word, and one of them wrong the first time.
    for (let card = 1, hasFailed = false; card <= 10; card++) {
      const question = (await page.getByText(/^de (boom|zon|fiets)$/).textContent()) as Question;
      // The kind of card is told by what is on the page: a `Continue` button is a card to read, no
      // field means a choice, and otherwise the answer is typed.
      if (await button(page, 'Continue').isVisible()) await button(page, 'Continue').click();
      else if (!(await field(page).isVisible())) await pick(page, question, true);
      else {
        await type(page, hasFailed ? answers[question] : 'no');
        hasFailed = true;
      }
      await expect.poll(async () => (await practice.reports()).length).toBe(card);
      // Until the verdict has left the bar the old card is still shown, and the next round would
      // read its question again. After the tenth card there is no next one to wait for.
      if (card < 10) await expect(page.locator('.bottom-bar')).not.toHaveClass(/success|error/);
    }
    await expectResults(page);
    expect((await practice.reports()).at(-1)?.word_queue).toMatchObject({ learned_words_count: 3, in_progress: [] });
  });
});

test('a list is chosen, its mode explained, and the exercise continues after a visit to another page', async ({
  page,
  sandbox,
}) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/start-exercise');
  await expect(page).toHaveURL('/en/learn/recent');
  await showLastItems(page);
  await page
    .locator('li, article, .practiceable-item')
    .filter({ hasText: 'Outdoors' })
    .first()
    .getByRole('button')
    .last()
    .click();
  await page.getByText('Full word').click();
  await expect(page).toHaveURL('/en/learn/exercise/1');
  await expect(page.getByText('Give the correct translation of the word you see')).toBeVisible();
  await button(page, 'Start').click();
  await expect(field(page)).toBeFocused();
  await type(page, 'tree');
  // Before the answer has been sent.
  await page.evaluate(() => history.back());
  await expect(page).toHaveURL('/en/learn/recent');
  await page.evaluate(() => history.forward());
  // The explanation comes up again, but the exercise goes on at its second question, so the first
  // answer was kept though the page was left at once.
  await button(page, 'Start').click();
  await expect(page.getByText('de zon')).toBeVisible();
});

test('a typo counts as correct when the learner says so; without the typo checker it is wrong, without an error message', async ({
  page,
  practice,
  sandbox,
}) => {
  await practice.open('full_word');
  await type(page, 'trea');
  await expect(page.getByText('Did you make a typo?').first()).toBeVisible();
  await page.keyboard.press('Enter');
  // The typo checker is slow here, not broken. The answer must be judged without it, and the delay
  // must not surface as an error.
  await sandbox.set('faults', { path: '/typo/check', delayMs: 5000 });
  await type(page, 'sum');
  await expect(page.getByText('Correct answer:').first()).toBeVisible();
  await expect(page.locator('.vorp-toast')).toHaveCount(0);
  await expect.poll(async () => verdicts(await practice.reports())).toEqual([true, false]);
});

test('an answer is saved when the page is closed right after it', async ({ page, practice, sandbox }) => {
  await returnVisit(page, sandbox);
  await practice.open('full_word');
  await type(page, 'tree');
  // The reload comes right after Enter, so the request may be cut off. The page must still go on
  // with the second question, and exactly one report must arrive in the end.
  await page.reload();
  await expect(page.getByText('de zon')).toBeVisible();
  await expect.poll(async () => verdicts(await practice.reports()), { timeout: 40_000 }).toEqual([true]);
});

test('the address of an exercise that is over opens its result', async ({ page, practice }) => {
  await practice.open('full_word');
  const address = page.url();
  for (const word of Object.values(answers)) await type(page, word);
  await expectResults(page);
  const result = page.url();
  await page.goto(address);
  await expect(page).toHaveURL(result);
});

test('after the server has ended the session, signing in leads back to the exercise, and no answer is lost', async ({
  page,
  practice,
  sandbox,
}) => {
  await practice.open('full_word');
  const address = page.url();
  const body = { error_type: 'invalid_token', error_code: null };
  // Refused once only; the same answer, sent again after signing in, makes the second of the two
  // reports expected at the end.
  await sandbox.set('faults', { path: 'exercises/1/answer', status: 401, body, times: 1 });
  await type(page, 'tree');
  await expect(page).toHaveURL(/sign-in$/);
  // The exercise loads before anybody knows whose answers lie on the device.
  await sandbox.set('faults', { path: 'get_user_data', delayMs: 1000 });
  await logIn(page, 'emma');
  await expect(page).toHaveURL(address);
  await expect(page.getByText('de zon')).toBeVisible();
  await expect.poll(async () => (await practice.reports()).length).toBe(2);
});

test('answers given offline are sent when the browser is online again, and finish the exercise', async ({
  page,
  practice,
  context,
  sandbox,
}) => {
  test.slow();
  await returnVisit(page, sandbox);
  await practice.open('full_word');
  await type(page, 'tree');
  await expect.poll(async () => (await practice.reports()).length).toBe(1);
  await expect(page.getByText('de zon')).toBeVisible();
  await context.setOffline(true);
  await type(page, 'sun');
  await expect(page.getByText('de fiets')).toBeVisible();
  await type(page, 'bike');
  await expect(page.locator('.bottom-bar')).toHaveClass(/success/);
  await context.setOffline(false);
  await expectResults(page);
  // The last digit of a word's id is its place in the list, so 0, 1, 2 means each word once and in
  // order.
  expect((await practice.reports()).map((report) => report.word_id % 10)).toEqual([0, 1, 2]);
});

test('answers given offline are still there after the page was closed', async ({
  page,
  practice,
  context,
  sandbox,
}) => {
  await returnVisit(page, sandbox);
  await practice.open('full_word');
  await type(page, 'tree');
  await expect(page.getByText('de zon')).toBeVisible();
  await context.setOffline(true);
  await type(page, 'sun');
  await expect(page.getByText('de fiets')).toBeVisible();
  const address = page.url();
  await page.close();
  await context.setOffline(false);
  // The same context means the same storage, so the second answer, given offline on a page now
  // closed, can still be found there.
  const later = await context.newPage();
  await later.goto(address);
  await expect(later.getByText('de fiets')).toBeVisible();
  await expect.poll(async () => (await practice.reports()).map((report) => report.word_id % 10)).toEqual([0, 1]);
});

test('the browser asks before answers are lost that can neither be sent nor stored', async ({
  page,
  practice,
  context,
}) => {
  await practice.open('full_word');
  await expect(page.getByText('de boom')).toBeVisible();
  await page.evaluate(() => {
    // Fills the storage to the brim: each size is half the one before, from 8388608 characters
    // down to 1, and a size that no longer fits throws and is skipped. What remains is too little
    // for an answer.
    for (let size = 2 ** 23; size >= 1; size /= 2)
      try {
        localStorage.setItem(`full ${size}`, 'x'.repeat(size));
      } catch {}
  });
  const asked = page.waitForEvent('dialog');
  await context.setOffline(true);
  await type(page, 'tree');
  await expect(page.getByText('de zon')).toBeVisible();
  // The timer lets `evaluate` return before the page reloads; called directly, the reload could
  // wait for the dialog while nothing here had got as far as dismissing it.
  await page.evaluate(() => void setTimeout(() => location.reload()));
  await (await asked).dismiss();
  await context.setOffline(false);
  await expect.poll(async () => (await practice.reports()).length).toBe(1);
  await page.reload();
  await expect(page.getByText('de zon')).toBeVisible();
});

const streak = { streak_data: { streak_count: 1, has_started_streak: true } };

for (const [kind, reply] of [
  ['a result', { result_id: 8 }],
  ['a result and a streak', { result_id: 8, streak }],
] as const)
  test(`an exercise that is left after its last answer, and opened again, ends with ${kind}`, async ({
    page,
    practice,
  }) => {
    await practice.open('full_word');
    await type(page, 'tree');
    await type(page, 'sun');
    await expect.poll(async () => (await practice.reports()).length).toBe(2);
    let release = () => {};
    // The executor runs at once, so `release` is the real resolver before the route is first used.
    // The reply waits for it until the exercise has been left and opened again.
    const isReleased = new Promise<void>((resolve) => (release = resolve));
    await page.route('**/exercises/1/answer', (route) => isReleased.then(() => route.fulfill({ json: reply })));
    await type(page, 'bike');
    await page.locator('[data-name="back-btn"]').click();
    await showLastItems(page);
    await page.getByRole('link', { name: 'Outdoors' }).click();
    // Set up before the click, or a quick response would be missed. Once it has come, the reopened
    // exercise has its data, in which the last answer is still missing, and only then does the
    // held reply arrive.
    const isResumed = page.waitForResponse(/exercises\/1$/);
    await page.getByRole('link', { name: /Full word/ }).click();
    await isResumed;
    release();
    await expect(page).toHaveURL(/exercise-results\/8$/);
  });

test('an exercise that is restarted after its last answer ends with its own results', async ({
  page,
  practice,
  sandbox,
}) => {
  await practice.open('hints', { subtype: 'vowels', flash_word_speed: 60_000 });
  await type(page, 'tree');
  await type(page, 'sun');
  await expect.poll(async () => (await practice.reports()).length).toBe(2);
  // The first exercise gets result 8 by this reply. After the restart the answers go to exercise
  // 2, whose own result must win.
  await page.route('**/exercises/1/answer', (route) => route.fulfill({ json: { result_id: 8, streak } }));
  const isAnswered = page.waitForResponse(/exercises\/1\/answer$/);
  await type(page, 'no');
  await isAnswered;
  // Holding back the second exercise's answers leaves it without a result at its last question,
  // the moment at which a leftover result 8 could be taken for its own.
  const release = await sandbox.holdBack('exercises/2/answer');
  await button(page, 'Settings').click();
  await button(page, 'Restart').click();
  for (const word of Object.values(answers)) await type(page, word);
  await expect(page.locator('.resp-success [data-name="next"]')).toBeVisible();
  release();
  await expectResults(page);
  await expect(page).not.toHaveURL(/exercise-results\/8$/);
});

test('an answer is sent again after a server error', async ({ page, practice, sandbox }) => {
  await practice.open('full_word');
  await sandbox.set('faults', { path: 'exercises/1/answer', status: 500, times: 1 });
  for (const word of Object.values(answers)) await type(page, word);
  await expectResults(page);
  // The refused report of the first word counts as received, hence 0 twice; the later words wait
  // behind it and keep their order.
  expect((await practice.reports()).map((report) => report.word_id % 10)).toEqual([0, 0, 1, 2]);
});

test('a refused last answer is sent again by "Next"', async ({ page, practice, sandbox }) => {
  await practice.open('full_word');
  await type(page, 'tree');
  await type(page, 'sun');
  await expect.poll(async () => (await practice.reports()).length).toBe(2);
  await sandbox.set('faults', { path: 'exercises/1/answer', status: 422, times: 1 });
  await type(page, 'bike');
  await button(page, 'Next').click();
  await expectResults(page);
  expect((await practice.reports()).map((report) => report.is_exercise_finished)).toEqual([false, false, true, true]);
});

test('a key that is held down answers once, and so does a double click', async ({ page, practice }) => {
  await practice.open('multiple_choice', { stop_timer: true });
  await expect(page.getByText('de boom')).toBeVisible();
  // As after a visit to the settings.
  await button(page, 'Settings').focus();
  // A second `down` without an `up` between them counts as a repeat, as from a held key.
  await page.keyboard.down('1');
  await page.keyboard.down('1');
  await page.keyboard.up('1');
  await page.keyboard.down('Enter');
  await page.keyboard.down('Enter');
  await expect(page.getByText('de zon')).toBeVisible();
  await expect.poll(async () => (await practice.reports()).length).toBe(1);
  await page.keyboard.up('Enter');
  await pick(page, 'de zon', true);
  await button(page, 'Next').dblclick();
  await expect(page.getByText('de fiets')).toBeVisible();
  // The bare class means that no verdict is shown: the second click of the pair has not answered
  // the third question.
  await expect(page.locator('.bottom-bar')).toHaveAttribute('class', 'bottom-bar');
});

test('on a slow page each press counts, except the second one of a double press', async ({ page, practice }) => {
  await practice.open('in_your_mind');
  await expect(page.getByText('de boom')).toBeVisible();
  const session = await page.context().newCDPSession(page);
  const start = Date.now() / 1000;
  // The page hears of all of them at once.
  const pressEnter = (seconds: number) =>
    session.send('Input.dispatchKeyEvent', { type: 'rawKeyDown', key: 'Enter', timestamp: start + seconds });
  // The press at 0.4 follows the one at 0.3 by a tenth of a second and is dropped as its double.
  // Four remain, and each question takes two, one to view the translation and one to judge it, so
  // two answers are given and the third question shows.
  await Promise.all([0, 0.3, 0.4, 0.7, 1].map(pressEnter));
  await expect(page.getByText('de fiets')).toBeVisible();
  await expect(button(page, 'View translation')).toBeVisible();
  await expect.poll(async () => verdicts(await practice.reports())).toEqual([true, true]);
});

test('a restart begins at once, and works even when the server refuses it', async ({ page, practice, sandbox }) => {
  await practice.open('full_word');
  await type(page, 'tree');
  await expect(page.getByText('de zon')).toBeVisible();
  await sandbox.set('faults', { path: 'exercises/1/restart', status: 500 });
  // The refusal is held back, so the first question must appear while the outcome is unknown, with
  // the field closed to typing. Once the error arrives, typing works all the same.
  const release = await sandbox.holdBack('exercises/1/restart');
  await button(page, 'Settings').click();
  await button(page, 'Restart').click();
  await expect(page.getByText('de boom')).toBeVisible();
  await expect(field(page)).toHaveAttribute('aria-readonly');
  release();
  await type(page, 'tree');
  await expect.poll(async () => verdicts(await practice.reports())).toEqual([true, true]);
});
