import type { Page } from 'playwright/test';
import type { ListData } from '../src/lists/editor/records.ts';

export const cell = (page: Page, column: 'original' | 'translation', row: number) =>
  page.locator(`[data-name="${column}-${row}"]`);

/** Goes from cell to cell with the Tab key, as fast as it can. */
export async function write(page: Page, ...words: string[]) {
  for (const [index, word] of words.entries()) {
    if (index) await page.keyboard.press('Tab');
    await page.keyboard.type(word);
  }
}

/** The same before the page has drawn anything of it: all keys are on their way at once. */
export async function writeAtOnce(page: Page, ...words: string[]) {
  const session = await page.context().newCDPSession(page);
  const tab = { key: 'Tab', code: 'Tab', windowsVirtualKeyCode: 9 };
  const keys = words.flatMap((word, index) => [
    ...(index ? [tab] : []),
    ...[...word].map((key) => ({ key, text: key })),
  ]);
  const press = (key: object) =>
    (['keyDown', 'keyUp'] as const).map((type) => session.send('Input.dispatchKeyEvent', { type, ...key }));
  await Promise.all(keys.flatMap(press));
}

/** What the servers have, past the application. */
export const read = <T>(page: Page, path: string) =>
  page.evaluate(async (address): Promise<T> => {
    const reply = await fetch(`/api/v3/${address}`, { headers: { 'X-Auth-Token': 'emma-token' } });
    return reply.json();
  }, path);
export const readWords = async (page: Page, listId: number) =>
  (await read<ListData>(page, `lists/${listId}/data`)).words_collection.map(({ words }) => words.join(' '));
