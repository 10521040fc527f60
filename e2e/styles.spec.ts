import { expect, test } from './world.ts';

test('the layers are ordered before any style, in whatever order the build puts the files', async ({ page }) => {
  await page.goto('/en/learn/sign-in');
  const layers = await page.evaluate(() => {
    const [first] = document.styleSheets[0]?.cssRules ?? [];
    return first instanceof CSSLayerStatementRule ? [...first.nameList] : [];
  });
  expect(layers).toEqual(['reset', 'kit', 'screens', 'utilities']);
});
