import type { Page } from 'playwright/test';
import { findCovered } from './covered.ts';
import { test } from './practiceWorld.ts';
import { button, expect } from './world.ts';

const expectFree = async (page: Page, when: string) => expect.soft(await findCovered(page), when).toEqual([]);
/** Phones with and without their keyboard, and windows in which the open chat stands beside or over the page. */
const sizes = [
  { width: 360, height: 340 },
  { width: 390, height: 640 },
  { width: 800, height: 900 },
  { width: 1100, height: 800 },
];

for (const size of sizes)
  test.describe(`${size.width} × ${size.height}`, () => {
    test.use({ viewport: size });
    const hasRoomForChat = size.width >= 768;

    test('nothing lies over the buttons of the player', async ({ page, questions }) => {
      await questions.open(1);
      const fields = page.locator('.question-section').getByRole('textbox');
      const check = async (when: string) => {
        await expect(page.locator('.exercise')).not.toHaveClass(/fade-right/);
        if (hasRoomForChat) await button(page, 'Chat with a tutor').click();
        await expectFree(page, when);
      };
      await check('fields');
      for (const field of await fields.all()) await field.fill('no');
      await button(page, 'Check').click();
      await expect(page.getByText('Not quite right').first()).toBeVisible();
      await expectFree(page, 'a wrong answer');
      await button(page, 'Next').click();
      await check('options');
    });
  });
