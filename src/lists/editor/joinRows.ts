import type { ListRow } from './records.ts';
import { isEmptyRow } from './rows.ts';

/*
 * The servers take the words of a list only whole, and it may be open in several tabs and on several devices. So each of them
 * takes over what the others have done before it sends its own.
 */

type Rows = readonly ListRow[];

/** What somebody has done to the words since the servers told them last. Rows are known by what stands in them. */
export interface RowChanges {
  added: string[];
  /** Also each state of a word that was saved on the way to the present one. */
  removed: string[];
}

export const nameRow = ({ words, image_url }: ListRow) => JSON.stringify([...words, image_url]);
export const nameRows = (rows: Rows) => rows.filter((row) => !isEmptyRow(row)).map(nameRow);

export function findRowChanges(own: string[], theirs: string[], formerOwn: Iterable<string>): RowChanges {
  const [present, there] = [new Set(own), new Set(theirs)];
  const former = new Set([...theirs, ...formerOwn]);
  return {
    added: own.filter((name) => !there.has(name)),
    removed: [...former].filter((name) => !present.has(name)),
  };
}

/** The same list when there is nothing to take over. Rows that stay are the same records. */
export function joinRows(own: Rows, { added, removed }: RowChanges, theirs: Rows): Rows {
  const names = new Set(nameRows(own));
  const stays = new Set([...added, ...nameRows(theirs)]);
  const isNew = (row: ListRow) => !names.has(nameRow(row)) && !removed.includes(nameRow(row));
  const kept = own.filter((row) => isEmptyRow(row) || stays.has(nameRow(row)));
  if (kept.length === own.length && !theirs.some(isNew)) return own;

  // A new row comes after the one that it follows there.
  return theirs.reduce((rows, row, place) => {
    if (!isNew(row)) return rows;
    const former = theirs[place - 1];
    const after = former ? rows.findIndex((entry) => nameRow(entry) === nameRow(former)) : -1;
    const end = rows.findLastIndex((entry) => !isEmptyRow(entry)) + 1;
    return rows.toSpliced(former && after < 0 ? end : after + 1, 0, row);
  }, kept);
}

/** Who has changed nothing has the others' words in the others' order. */
export function adoptRows(own: Rows, theirs: Rows): Rows {
  const rest = [...own];
  const adopted = theirs.map((row) => {
    const place = rest.findIndex((entry) => nameRow(entry) === nameRow(row));
    return place < 0 ? row : (rest.splice(place, 1)[0] ?? row);
  });
  return [...adopted, ...rest.filter(isEmptyRow)];
}
