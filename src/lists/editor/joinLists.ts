import type { ListData, ListRow } from './records.ts';
import { swapWords, weave } from './rows.ts';

/*
 * The servers take the words of a list only whole, and it may be open in several tabs and on several devices. So what was
 * changed here is joined with what the servers have by then:
 *
 *     base ──── changed here ─────► own ────┐
 *       │                                   ├──► joined
 *       └──── changed elsewhere ──► theirs ─┘
 */

type Rows = readonly ListRow[];

/** Of a field that was changed on both sides, and of two corrections of one pair, nothing of one's own gets lost. */
export function joinLists(base: ListData, own: ListData, theirs: ListData): ListData {
  // Mostly nobody else has written, and lists are long.
  if (!hasChanges(theirs, base))
    return { ...own, status: theirs.status, subject_id: own.subject_id ?? theirs.subject_id };
  const isOwnTurned = isTurned(own, base);
  // They may have this very change already, and little else of what they had before.
  const areTheirsTurned = isTurned(theirs, base, isOwnTurned ? turn(own) : own);
  const align = (list: ListData, isListTurned: boolean) =>
    isListTurned === (isOwnTurned || areTheirsTurned) ? list : turn(list);
  const [before, here, there] = [align(base, false), align(own, isOwnTurned), align(theirs, areTheirsTurned)];
  const choose = <T>(read: (list: ListData) => T) => (isSame(read(here), read(before)) ? read(there) : read(here));
  return {
    ...there,
    title: choose(({ title }) => title),
    description: choose(({ description }) => description),
    shared: choose(({ shared }) => shared),
    // Nobody can take it away. To a list without one, the servers give one of their own.
    subject_id: own.subject_id === null ? there.subject_id : choose(({ subject_id }) => subject_id),
    locales: [choose(({ locales }) => locales[0]), choose(({ locales }) => locales[1])],
    words_collection: joinRows(before.words_collection, here.words_collection, there.words_collection),
  };
}

/** The fields of a list that are other than in the former one. */
export function findChanges(list: ListData, former: ListData): Partial<ListData> {
  const { title, description, shared, subject_id, status, locales, words_collection } = list;
  const hasOtherWords =
    locales.join() !== former.locales.join() || !hasSameWords(words_collection, former.words_collection);
  return {
    ...(!isSame(title, former.title) && { title }),
    ...(!isSame(description, former.description) && { description }),
    ...(!isSame(shared, former.shared) && { shared }),
    ...(status !== former.status && { status }),
    ...(subject_id !== null && subject_id !== former.subject_id && { subject_id }),
    // Together, so that no word ever stands under another language, whoever else saves the list at the same moment.
    ...(hasOtherWords && { locales, words_collection }),
  };
}

export const hasChanges = (list: ListData, former: ListData) => Object.keys(findChanges(list, former)).length > 0;

/** Where there is no description, the servers have an empty one. */
const isSame = (one: unknown, other: unknown) => (one || null) === (other || null);

export const hasSameWords = (rows: Rows, former: Rows) =>
  rows.length === former.length &&
  rows.every(({ words, image_url }, place) => {
    const other = former[place];
    return words.every((word, column) => word === other?.words[column]) && isSame(image_url, other?.image_url);
  });

const nameRow = ({ words, image_url }: ListRow) => JSON.stringify([...words, image_url]);

/** By what stands in them. The second of two equal rows has a name of its own. */
function nameRows(rows: Rows) {
  const counts = new Map<string, number>();
  return new Map(
    rows.map((row) => {
      const name = nameRow(row);
      const count = (counts.get(name) ?? 0) + 1;
      counts.set(name, count);
      return [`${count} ${name}`, row];
    }),
  );
}

const turn = ({ locales: [first, second], words_collection, ...list }: ListData): ListData => ({
  ...list,
  locales: [second, first],
  words_collection: [...swapWords(words_collection)],
});

/** Whether the columns have changed places. Most words tell; each language counts as one more. */
function isTurned(list: ListData, ...known: ListData[]) {
  const columns = [0, 1].map((column) => new Set(known.flatMap((other) => listColumn(other, column))));
  const countKnown = (places: number[]) =>
    places.flatMap((place, column) => listColumn(list, place).filter((text) => columns[column]?.has(text))).length;
  return countKnown([1, 0]) > countKnown([0, 1]);
}
const listColumn = ({ locales, words_collection }: ListData, column: number) =>
  [locales, ...words_collection.map(({ words }) => words)].flatMap((pair) => pair[column] || []);

/** The order is theirs, unless rows were moved here. Rows that stay are the same records as here. */
function joinRows(...lists: [base: Rows, own: Rows, theirs: Rows]): ListRow[] {
  const [base, own, theirs] = lists.map(nameRows) as [Named, Named, Named];
  const stays = (name: string) => (own.has(name) === base.has(name) ? theirs : own).has(name);
  const listCommon = (rows: Named, others: Named) => [...rows.keys()].filter((name) => others.has(name)).join();
  const hasMoved = listCommon(base, own) !== listCommon(own, base);
  const [leading, others] = (hasMoved ? [own, theirs] : [theirs, own]).map((rows) => [...rows.keys()].filter(stays));
  return weave(leading ?? [], others ?? []).flatMap((name) => own.get(name) ?? theirs.get(name) ?? []);
}
type Named = Map<string, ListRow>;
