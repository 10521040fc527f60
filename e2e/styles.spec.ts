/*
 * Reads the first rule of the first style sheet, which must be the statement naming the four
 * layers, lowest priority first.
 */
import { expect, test } from './world.ts';

test('the order of the CSS layers is set before any other style', async ({ page }) => {
  await page.goto('/en/learn/sign-in');
  const layers = await page.evaluate(() => {
    const [first] = document.styleSheets[0]?.cssRules ?? [];
    return first instanceof CSSLayerStatementRule ? [...first.nameList] : [];
  });
  expect(layers).toEqual(['reset', 'kit', 'screens', 'utilities']);
});
