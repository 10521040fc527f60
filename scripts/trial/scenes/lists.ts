/*
 * Builds one word list in the browser, pair by pair, publishes it, and reports both what was
 * written and what the server holds as entries of a name and a text. The texts that `work` writes
 * go into `newest`, which decides what may still be changed and when there are enough pairs to
 * publish. `listId` stays 0 until `readLists` finds a stored list; `findAddress` and `getRequest`
 * answer from it.
 */
import type { EditedList, ListOptions } from '../../../src/lists/editor/records.ts';
import type { Entry } from '../comparison.ts';
import { pick } from '../random.ts';
import type { SceneMaker } from '../scene.ts';
import {
  changes,
  describeList,
  isPair,
  type ListText,
  publish,
  readEditor,
  toEntries,
  writePair,
} from './listEditor.ts';

/* A new word list, from its first pair until it is published. */

const pairCount = 18;
const firstNewId = 11;

export const lists: SceneMaker = async ({ get }) => {
  const { languages } = await get<ListOptions>('/api/v3/list_options');
  let listId = 0;
  // Ids are tried upwards from 11 until an answer carries no id, so a gap would end the search and
  // hide the lists behind it.
  const readLists = async () => {
    const found: EditedList[] = [];
    for (let id = firstNewId; ; id++) {
      const list = await get<EditedList>(`/api/v3/lists/${id}/data`);
      if (!list.id) return found;
      found.push(list);
      // The first list found stays the one to edit; further lists and later rounds do not replace
      // it.
      listId ||= id;
    }
  };
  const toText = ({ title, description, shared, locales, words_collection }: EditedList): ListText => ({
    title,
    description,
    shared,
    columns: (locales ?? []).map(({ language }) => languages.find(({ id }) => id === language.id)?.name ?? ''),
    pairs: words_collection.map(({ words }) => words),
  });
  const readEntries = async () => {
    const found = await readLists();
    // Of two lists with equally many pairs the lower id wins, as the sort is stable. Without lists
    // `longest` is undefined.
    const [longest] = found.toSorted((one, other) => other.words_collection.length - one.words_collection.length);
    return { found, longest, entries: longest ? toEntries(toText(longest)) : [] };
  };
  let isPublished = false;
  /** What was written last, by its name. */
  const newest = new Map<string, string>();

  return {
    isJoined: (page) => page.getByText('saved as a draft').isVisible(),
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
      // A publication that fails leaves `isPublished` false, so `prepare` lets the next step try
      // again.
      if ([...newest.keys()].filter(isPair).length >= pairCount) {
        isPublished = await publish(page);
        return isPublished ? [{ name: 'status', text: 'active', isChange: true }] : [];
      }
      // Nobody changes what has already been changed in another place.
      const shown = toEntries(await page.evaluate(readEditor)).filter(({ name, text }) => newest.get(name) === text);
      // The first step draws no number here, because `step > 1` fails first. A change that yields
      // nothing falls through to a new pair.
      const changed = step > 1 && random() < 0.45 ? await pick(changes, random)(page, step, shown, random) : [];
      const entries = changed.length
        ? changed.map((entry) => ({ ...entry, isChange: newest.has(entry.name) }))
        : [...(step === 1 ? await describeList(page) : []), await writePair(page, step, random)];
      // Only now, since `isChange` asks whether the name was known before this step.
      for (const { name, text } of entries) newest.set(name, text);
      return entries;
    },
    // Each stored list adds an entry of the same name, so a list created twice shows as one entry
    // too many.
    read: async () => {
      const { found, longest, entries } = await readEntries();
      return [
        ...found.map(() => ({ name: 'the list', text: 'one' })),
        ...(longest ? [{ name: 'status', text: longest.status }] : []),
        ...entries,
      ];
    },
    findOutdated: async (page) => {
      if (!(await page.locator('[data-name=original-0]').count())) return [];
      const list = (entries: Entry[]) => entries.map(({ name, text }) => `${name}: ${text}`);
      const shown = list(toEntries(await page.evaluate(readEditor)));
      const stored = list((await readEntries()).entries);
      return [
        ...shown.filter((line) => !stored.includes(line)).map((line) => `only on the screen: ${line}`),
        ...stored.filter((line) => !shown.includes(line)).map((line) => `not on the screen: ${line}`),
      ];
    },
  };
};
