/*
 * Walks through ten questions on a small screen and collects where "Check" stands and whether a
 * picture is shown. Both go into sets, so one place and two picture states at the end prove that
 * the button stayed put in both cases.
 */
import type { Page } from 'playwright/test';
import { test } from './practiceWorld.ts';
import { button, expect } from './world.ts';

const placeOf = async (page: Page, name: string) => {
  // A button without a box becomes "0 0 0 0", which counts as a second place and fails the test.
  // Rounding ignores fractions of a pixel.
  const { x, y, width, height } = (await button(page, name).boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  return [x, y, width, height].map(Math.round).join(' ');
};

/** An open keyboard leaves a phone about half of its height. */
for (const [kind, height] of [
  ['without', 640],
  ['above', 340],
] as const)
  test(`"Check" has one place for every question, with and without a picture, ${kind} a keyboard`, async ({
    page,
    practice,
  }) => {
    await page.setViewportSize({ width: 360, height });
    await practice.open('full_word', {}, [9, 1]);
    const places = new Set<string>();
    const pictures = new Set<boolean>();
    for (let question = 1; question <= 10; question++) {
      await expect(page.getByRole('textbox')).toBeEnabled();
      // While the question is still sliding, a measured box would lie somewhere along the way.
      await expect(page.locator('.exercise')).not.toHaveClass(/fade-right/);
      places.add(await placeOf(page, 'Check'));
      pictures.add((await page.locator('.exercise-img').count()) > 0);
      for (const part of [page.getByRole('heading'), page.getByRole('textbox'), button(page, 'Check')])
        await expect(part).toBeInViewport({ ratio: 1 });
      await page.getByRole('textbox').fill('no');
      await button(page, 'Check').click();
    }
    expect([...places]).toHaveLength(1);
    expect(pictures.size).toBe(2);
  });
