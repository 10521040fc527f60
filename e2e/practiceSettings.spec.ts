/*
 * Changes the settings of an exercise while it is being answered, and checks what that does to the
 * question, the field and the requests to the server. Some changes apply at once, some wait for
 * "Save", and others restart the exercise, which then gets a new address ending in 2. Most checks
 * of the page are followed by one of the focus or of the last request body, since a setting must
 * reach both the learner and the server.
 */
import type { Page } from 'playwright/test';
import type { WordQueue } from '../src/practice/records.ts';
import { test } from './practiceWorld.ts';
import { button, expect } from './world.ts';

const field = (page: Page) => page.getByRole('textbox');
/** Above the answer. A menu that is fading away has buttons of the same names. */
const languageButton = (page: Page, name: string) => page.locator('main .vorp-dropdown').getByRole('button', { name });

/**
 * The button bears the current choice as its name, so "from" must be what is selected now, in
 * full: "Mixed (English)", not "Mixed".
 */
async function chooseAnswerLanguage(page: Page, from: string, to: string) {
  await languageButton(page, from).click();
  await button(page, to).click();
}

test('the answer language changes at once; mixing languages asks first, since it discards the answers', async ({
  page,
  practice,
  sandbox,
}) => {
  await practice.open('full_word');
  // Nothing has been answered yet, so there is nothing to discard and no dialog comes up. After
  // "de boom" below, the same choice has to be confirmed.
  await chooseAnswerLanguage(page, 'English', 'Mixed');
  await expect(languageButton(page, 'Mixed (English)')).toBeVisible();
  await expect(field(page)).toBeFocused();
  await chooseAnswerLanguage(page, 'Mixed (English)', 'Dutch');
  await expect(page.getByRole('heading', { name: 'tree' })).toBeVisible();
  await expect(field(page)).toBeFocused();
  await expect(field(page)).toHaveAccessibleName('Answer in: Dutch');
  await page.keyboard.type('de boom');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('heading', { name: 'sun' })).toBeVisible();

  await chooseAnswerLanguage(page, 'Dutch', 'Mixed');
  await expect(page.getByRole('dialog', { name: 'Are you sure?' })).toContainText('the exercise must be restarted');
  // Cancelling must leave Dutch selected, which is also what lets the next call find its button by
  // that name.
  await button(page, 'Cancel').click();
  await expect(languageButton(page, 'Dutch')).toBeVisible();
  await chooseAnswerLanguage(page, 'Dutch', 'Mixed');
  await button(page, 'Restart').click();
  await expect(languageButton(page, 'Mixed (Dutch)')).toBeVisible();
  await expect(page).toHaveURL(/\/exercise\/2$/);
  const sent = (await sandbox.requests(/\/restart$/)).at(-1)?.body as { word_queue: WordQueue };
  // Three words in two directions make six entries. The language that was in use, Dutch, comes
  // first for all three words, then English.
  expect(sent.word_queue.normal.map(({ answer_locale }) => answer_locale).join()).toBe('nl,nl,nl,en,en,en');
});

test('chosen words are practised in another way, also when the exercise was opened by its address', async ({
  page,
  practice,
  sandbox,
}) => {
  await practice.open('full_word');
  await button(page, 'Full word').click();
  await button(page, 'Dictation').click();
  await expect(page).toHaveURL(/\/exercise\/2$/);
  // The fixture made the exercise from a list, with selected_words empty. The page therefore has
  // to supply these pairs itself, and the last POST is the one it sent.
  const selected_words = [
    ['de boom', 'tree'],
    ['de zon', 'sun'],
    ['de fiets', 'bicycle / bike'],
  ];
  expect((await sandbox.requests('POST exercises')).at(-1)?.body).toMatchObject({ selected_words });
});

test('only "Save" keeps the settings, and the exercise continues with them', async ({ page, practice, sandbox }) => {
  await practice.open('full_word');
  const keyboard = page.getByRole('switch', { name: 'Keyboard of special characters' });
  await button(page, 'Settings').click();
  await expect(button(page, 'Save')).toBeDisabled();
  await keyboard.check();
  // Escape closes the dialog without saving. The switch is read again after reopening, to show
  // that the change was dropped and not just hidden.
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(field(page)).toBeFocused();

  await button(page, 'Settings').click();
  await expect(keyboard).not.toBeChecked();
  await keyboard.check();
  await button(page, 'Repeat the questions 1 times').click();
  await button(page, '2 times').click();
  await button(page, 'Save').click();
  await expect(field(page)).toBeFocused();
  // The special character goes in at the caret and typing continues behind it: "caf", then "é",
  // then "s" gives "cafés".
  await page.keyboard.type('caf');
  await button(page, 'é').click();
  await page.keyboard.type('s');
  await expect(field(page)).toHaveValue('cafés');
  // Three words in two rounds, with none answered yet, leave 6 to go.
  await expect(page.getByText('6 to go')).toBeVisible();
  await expect
    .poll(async () => (await sandbox.requests(/\/save_configuration$/)).at(-1)?.body)
    .toMatchObject({ configuration: { punctuation_marks: true, num_rounds: 2 } });
});

test('the learn mode needs two kinds of questions, and restarts when they change', async ({ page, practice }) => {
  await practice.open('learn', { learn_flash_cards: true, learn_multiple_choice: true });
  await button(page, 'Settings').click();
  await page.getByRole('checkbox', { name: 'Flash cards' }).uncheck();
  await expect(page.getByText('Select at least two question types')).toBeVisible();
  // With one kind of question left there is nothing valid to save, so "Save" is gone. Checking
  // "Full word" makes two again and brings "Save and restart".
  await expect(button(page, 'Save')).toHaveCount(0);
  await expect(button(page, 'Restart')).toBeVisible();
  await page.getByRole('checkbox', { name: 'Full word' }).check();
  await button(page, 'Save and restart').click();
  await expect(page).toHaveURL(/\/exercise\/2$/);
  await expect(page.getByText('Learn this pair')).toHaveCount(0);
});

test.describe('settings that did not load with the first question', () => {
  // Requests that a service worker handles do not reach page.route, so a worker could deliver the
  // file in spite of the 404 below.
  test.use({ serviceWorkers: 'block' });

  test('change nothing for who is answering, and load when they are opened', async ({ page, practice }) => {
    let count = 0;
    await page.route('**/assets/ExerciseSettingsModal-*.js', (route) => {
      count++;
      return route.fulfill({ status: 404 });
    });
    await practice.open('full_word');
    await field(page).fill('tr');
    // The load must have failed at least once before the route is removed. Otherwise the click on
    // "Settings" could be the first attempt, and the recovery would go untested.
    await expect.poll(() => count).toBeGreaterThan(0);
    await page.unroute('**/assets/ExerciseSettingsModal-*.js');
    await expect(field(page)).toHaveValue('tr');
    await button(page, 'Settings').click();
    await expect(page.getByRole('switch', { name: 'Keyboard of special characters' })).toBeVisible();
  });
});
