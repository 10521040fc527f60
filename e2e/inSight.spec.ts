/*
 * Walks through questions, words and the two editors in four window sizes and stops at the moments
 * when something could lie over a field or a button. At each stop `findCovered` looks at the page
 * as it is then, and its list has to be empty. The steps before a stop wait for the part in
 * question to appear, since a page that is still loading would have nothing to cover.
 */
import type { Page } from 'playwright/test';
import { findCovered } from './covered.ts';
import { test } from './practiceWorld.ts';
import { button, expect } from './world.ts';

/**
 * `when` becomes the message of a failure and tells at which stop it happened.
 */
const expectFree = async (page: Page, when: string) => expect(await findCovered(page), when).toEqual([]);

/** Phones with and without their keyboard, and windows in which the tutor's chat stands beside the question. */
for (const [width, height] of [
  [360, 340],
  [390, 640],
  [800, 900],
  [1100, 800],
] as const)
  test.describe(`nothing lies over what one writes or presses, ${width} × ${height}:`, () => {
    test.use({ viewport: { width, height } });

    test('questions and words', async ({ page, questions, practice }) => {
      const launcher = button(page, 'Chat with a tutor');
      // The pages are kept as functions, so the second is not opened until the first has been gone
      // through.
      for (const open of [() => questions.open(1), () => questions.openTest(1)]) {
        await open();
        await expect(page.getByRole('textbox').first()).toBeVisible();
        // Beside the keyboard of a phone there is no room for the tutor.
        if (height >= 360) await expect(launcher).toBeVisible();
        // At widths 800 and 1100 the chat is opened and has to leave the question free; at 360 and
        // 390 it stays closed.
        if (width >= 768) await launcher.click();
        await expectFree(page, 'fields');
        const fields = page.locator('.question-section').getByRole('textbox');
        for (const field of await fields.all()) await field.fill('no');
        await button(page, 'Check').click();
        await expect(button(page, 'Next')).toBeVisible();
        await expectFree(page, 'a verdict');
        await button(page, 'Next').click();
        // Buttons that are not pressed are the options of the next question, so this waits until
        // the typed one has made way.
        await expect(page.getByRole('button', { pressed: false }).first()).toBeVisible();
        await expectFree(page, 'options');
      }

      for (const code of ['full_word', 'multiple_choice'] as const) {
        await practice.open(code);
        await expect(page.getByText('de boom')).toBeVisible();
        await expectFree(page, code);
      }
    });

    test('the editors', async ({ page, sandbox }) => {
      await sandbox.signIn('emma');
      await page.goto('/en/learn/create-list');
      await page.getByLabel('word 1', { exact: true }).click();
      for (let word = 1; word <= 12; word++) {
        await page.keyboard.type('ja');
        // Checked after words 3, 6, 9 and 12, before Tab moves on, so the caret is still in the
        // field just typed in.
        if (word % 3 === 0) await expectFree(page, `word ${word}`);
        await page.keyboard.press('Tab');
      }

      await page.goto('/en/learn/edit-quiz/4/401');
      await page.locator('.quiz-question-editor [contenteditable=true]').nth(1).click();
      for (let line = 1; line <= 24; line++) {
        await page.keyboard.press('Enter');
        await page.keyboard.type('and');
        if (line % 6 === 0) await expectFree(page, `line ${line}`);
      }
    });
  });
