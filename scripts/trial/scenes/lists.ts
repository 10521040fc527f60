import type { Page } from 'playwright';
import type { EditedList } from '../../../src/lists/editor/records.ts';
import type { Entry } from '../comparison.ts';
import { pick, type Random } from '../random.ts';
import type { SceneMaker } from '../scene.ts';
import { waitUntil } from '../waitUntil.ts';
import { isSignedOut, patienceMs } from '../world.ts';

/* A new word list, from its first pair until it is published. */

const pairCount = 18;
const firstNewId = 11;

export const lists: SceneMaker = async ({ get }) => {
  let listId = 0;
  const readLists = async () => {
    const found: EditedList[] = [];
    for (let id = firstNewId; ; id++) {
      const list = await get<EditedList>(`/api/v3/lists/${id}/data`);
      if (!list.id) return found;
      found.push(list);
      listId ||= id;
    }
  };
  let pairs = 0;
  let isPublished = false;
  /** The pair that was written last in each tab. */
  const newest = new Map<Page, Entry>();

  return {
    hasManyTabs: true,
    start: '/en/learn/create-list',
    findAddress: async () => {
      if (!listId) await readLists();
      return listId ? `/en/learn/edit-lists/${listId}` : undefined;
    },
    getRequest: () => (listId ? { method: 'PATCH', path: `lists/${listId}` } : { method: 'POST', path: 'lists' }),
    prepare: async (page) => {
      if (isPublished) return false;
      await page.locator('[data-name=original-0]').waitFor();
      return true;
    },
    work: async (page, step, random) => {
      const described = step === 1 ? await describeList(page) : [];
      if (pairs === pairCount) {
        isPublished = await publish(page);
        return isPublished ? [{ name: 'status', text: 'active', isChange: true }] : [];
      }
      const latest = newest.get(page);
      if (latest && random() < 0.25) return [await pick(changes, random)(page, step, latest)];
      pairs++;
      const pair = await writePair(page, step, random);
      newest.set(page, pair);
      return [...described, pair];
    },
    read: async () => {
      const found = await readLists();
      const [longest] = found.toSorted((one, other) => other.words_collection.length - one.words_collection.length);
      return [...found.map(() => ({ name: 'the list', text: 'one' })), ...(longest ? toEntries(longest) : [])];
    },
  };
};

function toEntries({ title = '', description, shared, status, words_collection }: EditedList): Entry[] {
  return [
    { name: 'title', text: title },
    { name: 'visible to others', text: String(shared) },
    { name: 'status', text: status },
    ...(description ? [{ name: 'description', text: description }] : []),
    ...words_collection
      .filter(({ words }) => words.some(Boolean))
      .map(({ words: [word, meaning] }) => ({ name: `"${word}"`, text: meaning })),
  ];
}

async function describeList(page: Page): Promise<Entry[]> {
  await page.getByLabel('Give your study set a title').fill('Animals');
  await page.getByRole('button', { name: 'Choose a subject' }).click();
  await page.getByRole('button', { name: 'Biology' }).click();
  return [
    { name: 'the list', text: 'one' },
    { name: 'title', text: 'Animals' },
    { name: 'visible to others', text: 'true' },
    { name: 'status', text: 'draft' },
  ];
}

/** Goes from cell to cell with the keyboard. Half of the pairs are left while their last cell is still open. */
async function writePair(page: Page, step: number, random: Random): Promise<Entry> {
  const findEmptyRow = () =>
    page.evaluate(() => {
      const read = (column: string) => [...document.querySelectorAll<HTMLInputElement>(`[data-name^="${column}-"]`)];
      const meanings = read('translation');
      return read('original').findIndex(({ value }, index) => !value && !meanings[index]?.value);
    });
  let row = await findEmptyRow();
  if (row < 0) {
    // Beside the letters that an open cell offers.
    await page.locator('.add-pair').click({ position: { x: 100, y: 20 } });
    row = (await waitUntil(async () => (await findEmptyRow()) + 1, 5000)) - 1;
  }
  await page.locator(`[data-name="original-${row}"]`).click();
  await page.keyboard.type(`word ${step}`);
  await page.keyboard.press('Tab');
  await page.keyboard.type(`woord ${step}`);
  // Nobody knows which letters came too late.
  if (isSignedOut(page)) throw new Error('Signed out while writing');
  if (random() < 0.5) await page.keyboard.press('Tab');
  return { name: `"word ${step}"`, text: `woord ${step}`, textCount: 2 };
}

const changes: ((page: Page, step: number, latest: Entry) => Promise<Entry>)[] = [
  async (page, step) => {
    const text = `Animals ${step}`;
    await page.getByLabel('Give your study set a title').fill(text);
    return { name: 'title', text, isChange: true };
  },
  async (page, step) => {
    const text = `All about animals ${step}`;
    const field = page.locator('[name=list-description]');
    if (!(await field.count())) await page.getByRole('button', { name: 'Description' }).click();
    await field.fill(text);
    return { name: 'description', text, isChange: true };
  },
  async (page) => {
    const toggle = page.getByRole('switch', { name: 'Other users may view this set' });
    await toggle.click();
    const isShared = await toggle.isChecked();
    return { name: 'visible to others', text: String(isShared), isChange: true };
  },
  async (page, step, { name }) => {
    const row = await page.evaluate((word) => {
      const cells = [...document.querySelectorAll<HTMLInputElement>('[data-name^="original-"]')];
      return cells.findIndex(({ value }) => `"${value}"` === word);
    }, name);
    const text = `vertaling ${step}`;
    await page.locator(`[data-name="translation-${row}"]`).fill(text);
    return { name, text, isChange: true };
  },
];

/** Who sees that it has failed presses again. False when the servers have ended the session meanwhile. */
async function publish(page: Page) {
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
