/*
 * Opens the pages in a browser and checks that axe-core finds no barrier in them, that nothing
 * covers a button, and that the focus follows the user. The loop at the end registers its tests
 * for two viewport widths; a test on a group of pages signs in once and takes them one after
 * another. A page must show its heading and lose its placeholders before axe looks at it, and the
 * message is sent only afterwards, so that axe judges the page without it.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Page } from 'playwright/test';
import { findCovered } from './covered.ts';
import { test } from './practiceWorld.ts';
import { button, expect } from './world.ts';

/**
 * An ES module has no require of its own, so one is made from the address of this module to find
 * the package. The script is read once, when the tests are loaded, and handed to the browser as
 * text.
 */
const axe = readFileSync(createRequire(import.meta.url).resolve('axe-core'), 'utf8');

/** What keeps people from using the page. Its colours, and that it cannot be zoomed by two fingers, are given. */
async function findBarriers(page: Page) {
  // As a script element, the policy of the pages would refuse it.
  await page.evaluate(axe);
  // This function runs in the browser: it sees no variable of this module, and only plain data
  // comes back. So the rules are declared inside it, and the elements found are turned into
  // strings.
  return page.evaluate(async () => {
    const given = { 'color-contrast': { enabled: false }, 'meta-viewport': { enabled: false } };
    const { violations } = await (window as unknown as { axe: typeof import('axe-core') }).axe.run({ rules: given });
    // One string for each broken rule, with the HTML of its elements behind the id. An empty list
    // means no barrier, and a failing comparison with it prints the elements to look for.
    return violations.map(({ id, nodes }) => `${id}: ${nodes.map(({ html }) => html).join(' ')}`);
  });
}

/** Pages with their headings, a few for each test: none takes long, and all run side by side. */
const pages = {
  'the home page': [
    ['recent', 'Start'],
    ['created', 'Created'],
    ['folders', 'Folders'],
    ['nothing-here', /./],
  ],
  'folders, lists and results': [
    ['folders/1', 'Test week'],
    ['lists/1', 'Unit 3: travelling'],
    ['exercise-results/1', /^Your result for/],
    ['test-results/1006/diagnostic', /^You're almost there/],
  ],
  'school books': [
    ['topics/16', 'The present perfect'],
    ['chapters/3', '3 · Travelling'],
    ['chapters/5/at-the-table/test', '5 · At the table'],
    ['exams/full/3', /^Geography vwo/],
  ],
  books: [
    ['books/1', /^Word by Word 2/],
    ['books/2', /^Word by Word 2/],
    ['subject/1/english/select-book', 'Choose your English book'],
  ],
  'the search': [
    ['search?search_terms=english', 'Search'],
    ['search/books?search_terms=english', 'Find books'],
  ],
  subjects: [
    ['subjects', 'Subjects'],
    ['subjects/1/english', 'English'],
    ['subjects/1/english/topics', 'English'],
    ['subjects/6/mathematics/exams', 'Mathematics'],
    ['methods/1', 'Word by Word'],
  ],
  groups: [
    ['groups/active', 'Groups'],
    ['groups/2/exercises', /^Learning biology/],
    ['groups/2/members', /^Learning biology/],
  ],
  lessons: [
    ['lessons', 'Lessons'],
    ['lessons/my-lessons', 'Lessons'],
    ['lessons/3', 'Lesson: Travelling'],
    ['lesson/attend/201', 'In town'],
  ],
  'achievements and study songs': [
    ['emma/achievements', 'Emma'],
    ['study-songs/31', '"Meine Familie"'],
  ],
  quizzes: [
    ['quizzes/4', 'The Romans'],
    ['edit-quiz/4', /^The Romans/],
  ],
  'the community': [
    ['questions', 'Questions'],
    ['questions/my-answers', 'Questions'],
    ['questions/how-it-works', 'Questions'],
    ['question/14', 'Why are there two solutions?'],
  ],
} satisfies Record<string, [path: string, heading: string | RegExp][]>;

test('those who listen hear where they are, and the keyboard stays in the dialog', async ({ page, sandbox }) => {
  await sandbox.signIn('noor');
  await page.goto('/en/learn/recent');
  await page.getByRole('link', { name: 'English', exact: true }).click();
  await page.getByRole('main').getByRole('link', { name: 'Topics' }).click();
  await expect(page.locator('[aria-live]', { hasText: /English.* \| Pelmora$/ })).toBeAttached();
  await expect(page.locator('main [aria-current=page]')).toHaveText(['Topics']);

  await page.goto('/en/learn/lists/1');
  await page.getByRole('button', { name: /^Add to folder/ }).click();
  await button(page, 'Add to folder').click();
  await button(page, 'Create new folder').click();
  await page.getByRole('textbox', { name: 'Name of your folder' }).fill('My first');
  await page.keyboard.press('Enter');
  const folder = page.getByRole('checkbox', { name: 'My first' });
  await expect(page.getByRole('dialog').filter({ has: folder })).toBeFocused();
});

test('from an empty last row, the keyboard leads on', async ({ page, sandbox }) => {
  // Each round presses Tab once and gives the focus 300 ms to reach the button; the next round
  // follows without a pause. The number of stops in between does not matter, but a button that Tab
  // never reaches ends in the timeout of the test.
  const pressTabUntil = (name: RegExp) =>
    expect(async () => {
      await page.keyboard.press('Tab');
      await expect(page.getByRole('button', { name })).toBeFocused({ timeout: 300 });
    }).toPass({ intervals: [0] });

  await sandbox.signIn('emma');
  await page.goto('/en/learn/create-list');
  await page.getByLabel('meaning 10').fill('ten');
  await page.getByLabel('meaning 10').press('Tab');
  await expect(page.getByLabel('word 11')).toBeFocused();
  await pressTabUntil(/Add a pair/);
  // Passing through the empty row 11 must not add a row 12, or Tab would meet a new row each time
  // and never get to the button.
  await expect(page.getByLabel('word 12')).toHaveCount(0);

  await page.goto('/en/learn/edit-quiz/4');
  await page.getByRole('link', { name: 'Why did the Romans' }).click();
  await page.locator('.question-options .ql-editor').last().click();
  await pressTabUntil(/Add option/);
});

for (const width of [390, 1440]) {
  test.describe(`${width} px wide`, () => {
    test.use({ viewport: { width, height: 800 } });

    test('practising can be done without sight', async ({ page, practice }) => {
      for (const code of ['full_word', 'multiple_choice', 'in_your_mind'] as const) {
        await practice.open(code);
        await expect(page.getByText('de boom')).toBeVisible();
        expect(await findBarriers(page), code).toEqual([]);
      }
    });

    // Eleven groups at two widths make 22 tests; the name and the width in their titles tell them
    // apart.
    for (const [name, group] of Object.entries(pages))
      test(`${name} can be used without sight, and nothing lies over a button`, async ({ page, sandbox }) => {
        await sandbox.signIn('emma');
        // On the page of a topic the tutor says hello until somebody closes it.
        await page.addInitScript(() => sessionStorage.setItem('hiddenTopicsChat', '["16"]'));
        for (const [path, heading] of group) {
          await page.goto(`/en/learn/${path}`);
          await expect(page.getByRole('heading', { level: 1, name: heading })).toBeAttached();
          // What is still loading cannot be reached yet.
          await expect(page.locator('main .vorp-skeleton')).toHaveCount(0);
          expect(await findBarriers(page), path).toEqual([]);

          // A message comes, and lies over no button either.
          await expect(async () => {
            // A message sent before the page listens would be lost, so it is sent anew in each
            // round. Several may then be on the screen, hence the first.
            await sandbox.set('push', { type: 'notification', data: { text: 'Lotte has shared a list' } });
            await expect(page.locator('.vorp-toast').first()).toBeVisible({ timeout: 1000 });
          }).toPass();
          await expect.poll(() => findCovered(page), `${path} at the top`).toEqual([]);
          // The element main scrolls, not the window. The browser caps the value at the furthest
          // position, where other buttons may be covered than at the top.
          await page.locator('main').evaluate((main) => main.scrollTo(0, main.scrollHeight));
          await expect.poll(() => findCovered(page), `${path} at the end`).toEqual([]);
        }
      });
  });
}
