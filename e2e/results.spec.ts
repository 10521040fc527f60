/*
 * Practises a short list in the browser and follows what comes of its result: practising again,
 * sharing it by a link, and a request for a rating on a phone. The helper that answers leaves one
 * word wrong on purpose, since the result must offer that word for another round. What the page
 * sends is compared with the requests that the sandbox has recorded.
 */
import type { Page } from 'playwright/test';
import { callsOf, playPhoneShell } from './phoneShell.ts';
import { test } from './practiceWorld.ts';
import { button, expect, showLastItems } from './world.ts';

const row = (page: Page, text: string) => page.getByRole('listitem').filter({ hasText: text });

/**
 * Expects the three questions in this order and waits for each, so that no answer lands on the
 * question before it. The answer "no" for "de zon" is the wrong one.
 */
async function answerAll(page: Page) {
  for (const [question, answer] of Object.entries({ 'de boom': 'tree', 'de zon': 'no', 'de fiets': 'bike' })) {
    await expect(page.getByText(question)).toBeVisible();
    await page.getByRole('textbox').fill(answer);
    await page.getByRole('textbox').press('Enter');
  }
}

test('the last answer leads to the result, from where the wrong words are practised again', async ({
  page,
  practice,
  sandbox,
}) => {
  await practice.open('full_word');
  await answerAll(page);
  await expect(page.getByRole('heading', { name: 'Your result for Full word' })).toBeVisible();
  await expect(row(page, 'de zon')).toContainText('no');
  await expect(button(page, 'Practise again')).toBeVisible();

  await row(page, 'de zon').click();
  await button(page, 'Practise selection').click();
  // With only one word selected, multiple choice is not among the exercises on offer.
  await expect(button(page, 'Multiple choice')).toHaveCount(0);
  await button(page, 'Dictation').click();
  await expect(page).toHaveURL(/\/exercise\/2$/);
  // The address is awaited first, as it changes only when the new exercise exists. The last
  // request is taken because opening the first exercise may have sent one too.
  expect((await sandbox.requests('POST exercises')).at(-1)?.body).toMatchObject({
    list_ids: [9],
    selected_words: [['de zon', 'sun']],
    exercise_type_code: 'dictate',
  });

  await page.goBack();
  await button(page, 'Practise again').click();
  await button(page, 'In your mind').click();
  await expect(page).toHaveURL(/\/exercise\/3$/);
  // The same list without a selection: an empty array stands for all of its words.
  expect((await sandbox.requests('POST exercises')).at(-1)?.body).toMatchObject({ list_ids: [9], selected_words: [] });
});

test('a visitor with the link can see a result, and do nothing else with it', async ({
  browser,
  baseURL,
  page,
  sandbox,
}) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/exercise-results/4');
  await button(page, 'Share this result').click();
  const field = page.getByRole('dialog').getByRole('textbox');
  await expect(field).toHaveValue(/resultskey=/);
  // The address is read only once the key is in it, or the visitor would get a link that opens
  // nothing.
  const link = await field.inputValue();

  // A new context shares no cookies or storage with the page of Emma, so this visitor is not
  // signed in.
  const visitor = await (await browser.newContext({ baseURL })).newPage();
  await visitor.goto(link);
  await expect(visitor.getByRole('heading', { name: "Emma's result for Full word" })).toBeVisible();
  await expect(row(visitor, 'het perron')).toBeVisible();
  await expect(visitor.getByRole('checkbox')).toHaveCount(0);
  await expect(button(visitor, /Practise|select/)).toHaveCount(0);
  // The same result without the key stays hidden, so it is the key that opens it.
  await visitor.goto('/en/learn/exercise-results/4');
  await expect(visitor.getByRole('heading', { name: /result/ })).toHaveCount(0);
});

test('after an exercise the phone may ask for a rating', async ({ page, practice, sandbox }) => {
  await playPhoneShell(page, 'android');
  // The shell opens the home page, whatever the address.
  await practice.open('full_word');
  await showLastItems(page);
  await row(page, 'Outdoors').getByRole('button').last().click();
  await button(page, 'Full word').click();
  const body = { result_id: 4, show_app_rating: true };
  // Replaces the reply to the answers of the second exercise, the first being the one opened
  // above. It has to be set before the first answer is given.
  await sandbox.set('faults', { path: 'exercises/2/answer', status: 200, body });
  await answerAll(page);
  await expect(page.getByRole('heading', { name: 'Your result for Full word' })).toBeVisible();
  // Exactly one call is allowed, and it may come a little later than the heading.
  await expect.poll(() => callsOf(page, 'InAppReview')).toEqual([['requestReview', undefined]]);
});
