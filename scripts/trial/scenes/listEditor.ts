import type { Page } from 'playwright';
import type { EditedList } from '../../../src/lists/editor/records.ts';
import { type Entry, numberOf } from '../comparison.ts';
import { pick, type Random } from '../random.ts';
import { waitUntil } from '../waitUntil.ts';
import { isSignedOut, patienceMs } from '../world.ts';

/* What people do in the editor of a list. Their words are English, and "word" is in each; the meanings change. */

export interface ListText extends Pick<EditedList, 'title' | 'description' | 'shared'> {
  /** The names of both languages. */
  columns: string[];
  pairs: (readonly [string, string])[];
}
const english = 'English';

export const isPair = (name: string) => name.startsWith('word ');

export function toEntries({ title = '', description, shared, columns, pairs }: ListText): Entry[] {
  const written = pairs
    .filter((pair) => pair.some(Boolean))
    .map(([first, second]) => {
      const [word, meaning, language] = isPair(second) ? [second, first, columns[1]] : [first, second, columns[0]];
      return { name: word, text: language === english ? meaning : `${meaning}, under the wrong flag` };
    });
  return [
    { name: 'title', text: title },
    { name: 'visible to others', text: String(shared) },
    nameLanguages(columns),
    { name: 'description', text: description || 'none' },
    ...written.slice(0, 1).map(({ name }) => ({ name: 'first pair', text: name })),
    ...written,
  ];
}

/** Runs in the page. */
export function readEditor(): ListText {
  const findAll = (selector: string) => [...document.querySelectorAll<HTMLInputElement>(selector)];
  const meanings = findAll('[data-name^="translation-"]');
  return {
    title: findAll('[name=list-title]')[0]?.value,
    description: findAll('[name=list-description]')[0]?.value,
    shared: findAll('[role=switch]')[0]?.checked,
    columns: findAll('.list-languages .header-title').map(({ textContent }) => textContent ?? ''),
    pairs: findAll('[data-name^="original-"]').map(({ value }, row) => [value, meanings[row]?.value ?? '']),
  };
}

export async function describeList(page: Page): Promise<Entry[]> {
  await page.getByLabel('Give your study set a title').fill('Animals');
  // Without a line there are no subjects, and whoever opens the menu once more gets them.
  const menu = page.getByRole('button', { name: 'Choose a subject' });
  const isChosen = await waitUntil(async () => {
    await menu.click();
    // On a busy machine, a press that has chosen it may end too late.
    const option = page.getByRole('button', { name: 'Biology', exact: true });
    await option.click({ timeout: 1000 }).catch(() => {});
    return (await menu.textContent())?.includes('Biology');
  }, patienceMs);
  if (!isChosen) throw new Error('There are no subjects');
  return [
    { name: 'the list', text: 'one' },
    { name: 'status', text: 'draft' },
    { name: 'title', text: 'Animals' },
    { name: 'description', text: 'none' },
    { name: 'visible to others', text: 'true' },
    { name: 'languages', text: 'English and Dutch' },
    { name: 'first pair', text: `word ${numberOf(1)}` },
  ];
}

/** Goes from cell to cell with the keyboard. Half of the pairs are left while their last cell is still open. */
export async function writePair(page: Page, step: number, random: Random): Promise<Entry> {
  const findEmptyRow = async () => (await page.evaluate(readEditor)).pairs.findIndex((pair) => !pair.some(Boolean));
  // While somebody looks for it, another device may remove a pair above it.
  const isOpen = await waitUntil(async () => {
    const row = await findEmptyRow();
    // Beside the letters that an open cell offers.
    if (row < 0) await page.locator('.add-pair').click({ position: { x: 100, y: 20 } });
    const name = `[data-name="original-${row}"]`;
    await page.click(name, { timeout: 500 }).catch(() => {});
    return page.evaluate((wanted) => document.querySelector<HTMLInputElement>(`${wanted}:focus`)?.value === '', name);
  }, patienceMs);
  if (!isOpen) throw new Error('There is no room for another pair');
  const [name, text] = [`word ${numberOf(step)}`, `woord ${numberOf(step)}`];
  for (const [column, word] of (await arrange(page, name, text)).entries()) {
    if (column) await page.keyboard.press('Tab');
    await page.keyboard.type(word);
  }
  // Nobody knows which letters came too late.
  if (isSignedOut(page)) throw new Error('Signed out while writing');
  if (random() < 0.5) await page.keyboard.press('Tab');
  return { name, text, textCount: 2 };
}

/** As the flags over the columns ask for it. */
async function arrange(page: Page, word: string, meaning: string): Promise<[string, string]> {
  const { columns } = await page.evaluate(readEditor);
  return columns[0] === english ? [word, meaning] : [meaning, word];
}

/**
 * Each takes what stands on the screen as it was written last, and changes nothing when what it needs is not there. What
 * comes of it is told without another look, since the session may have ended by then.
 */
type Change = (page: Page, step: number, shown: Entry[], random: Random) => Promise<Entry[]>;

export const changes: Change[] = [
  async (page, step, shown) => {
    if (!has(shown, 'title')) return [];
    const text = `Animals ${numberOf(step)}`;
    await page.getByLabel('Give your study set a title').fill(text);
    return [{ name: 'title', text }];
  },
  async (page, step, shown) => {
    if (!has(shown, 'description')) return [];
    const text = `All about animals ${numberOf(step)}`;
    const field = page.locator('[name=list-description]');
    if (!(await field.count())) await page.getByRole('button', { name: 'Description' }).click();
    await field.fill(text);
    return [{ name: 'description', text }];
  },
  async (page, _step, shown) => {
    if (!has(shown, 'visible to others')) return [];
    const toggle = page.getByRole('switch', { name: 'Other users may view this set' });
    const isShared = !(await toggle.isChecked());
    await toggle.click();
    return [{ name: 'visible to others', text: String(isShared) }];
  },
  async (page, _step, shown) => {
    if (!has(shown, 'languages')) return [];
    const { columns } = await page.evaluate(readEditor);
    await page.getByRole('button', { name: 'Swap columns' }).click();
    return [nameLanguages(columns.toReversed())];
  },
  async (page, _step, shown, random) => {
    if (!has(shown, 'languages')) return [];
    const { columns } = await page.evaluate(readEditor);
    const place = columns[0] === english ? 1 : 0;
    const language = pick(['Dutch', 'German', 'French'], random);
    await page.locator('.list-languages .header-btn').nth(place).click();
    await page.getByRole('button', { name: language }).last().click();
    return [nameLanguages(columns.with(place, language))];
  },
  async (page, step, shown, random) => {
    const found = await findPair(page, shown, random);
    if (!found) return [];
    const text = `vertaling ${numberOf(step)}`;
    await found.meaning.fill(text);
    return [{ name: found.name, text }];
  },
  async (page, _step, shown, random) => {
    const found = await findPair(page, shown, random);
    if (!found) return [];
    await page.locator(`[data-name=trash-button-${found.row}]`).click();
    return [{ name: found.name, text: '' }];
  },
  async (page, _step, shown, random) => {
    const found = await findPair(page, shown, random);
    if (!found) return [];
    await found.meaning.focus();
    for (let place = found.row; place > 0; place--) await page.keyboard.press('Alt+ArrowUp');
    return [{ name: 'first pair', text: found.name }];
  },
  async (page, step) => {
    const endings = ['one', 'two'].map((ending) => `${ending} ${numberOf(step)}`);
    const pairs = endings.map((ending) => ({ name: `word ${ending}`, text: `woord ${ending}` }));
    const lines = await Promise.all(pairs.map(({ name, text }) => arrange(page, name, text)));
    await page.getByRole('button', { name: 'Import' }).click();
    const dialog = page.getByRole('dialog');
    await dialog.getByRole('textbox').fill(lines.map((line) => line.join('\t')).join('\n'));
    await dialog.getByRole('button', { name: 'Import' }).click();
    await dialog.waitFor({ state: 'hidden' });
    return pairs.map((pair) => ({ ...pair, textCount: 2 }));
  },
];

const has = (shown: Entry[], wanted: string) => shown.some(({ name }) => name === wanted);

const nameLanguages = (columns: string[]): Entry => ({ name: 'languages', text: columns.join(' and ') });

/** Any but the first one, whose place counts. */
async function findPair(page: Page, shown: Entry[], random: Random) {
  const first = shown.find(({ name }) => name === 'first pair');
  const others = shown.filter(({ name }) => isPair(name) && name !== first?.text);
  if (!first || !others.length) return;
  const { name } = pick(others, random);
  const { pairs } = await page.evaluate(readEditor);
  const row = pairs.findIndex((pair) => pair.includes(name));
  const column = pairs[row]?.[0] === name ? 'translation' : 'original';
  return { name, row, meaning: page.locator(`[data-name="${column}-${row}"]`) };
}

/** Who sees that it has failed presses again. False when the servers have ended the session meanwhile. */
export async function publish(page: Page) {
  const end = await waitUntil(async () => {
    if (isSignedOut(page)) return 'signed out';
    if (page.url().includes('/lists/')) return 'published';
    await page
      .locator('[data-name=save-list]:enabled:not([aria-busy=true])')
      .click({ timeout: 500 })
      .catch(() => {});
  }, patienceMs);
  if (!end) throw new Error('The list cannot be published');
  return end === 'published';
}
