import type { SaveRequest } from './actions.ts';
import { hasSameWords } from './joinLists.ts';
import type { ListData, ListRow } from './records.ts';

/*
 * What a list was changed from lies beside it on the device. Most pairs are the same in both, and to store a long list twice
 * would be felt. So the place of a pair in the list stands for it.
 */
export type PackedList = Omit<ListData, 'words_collection'> & { words_collection: (ListRow | number)[] };

export function packFormer(former: ListData | undefined, { words_collection: rows }: ListData): PackedList | undefined {
  const places = new Map(rows.map(({ id }, place) => [id, place]));
  const pack = (row: ListRow) => {
    const place = places.get(row.id) ?? -1;
    return hasSameWords([row], rows.slice(place, place + 1)) ? place : row;
  };
  return former && { ...former, words_collection: former.words_collection.map(pack) };
}

export function readFormer({ former, listData }: SaveRequest): ListData | undefined {
  const unpack = (row: ListRow | number) => (typeof row === 'number' ? (listData.words_collection[row] ?? []) : row);
  return former && { ...former, words_collection: former.words_collection.flatMap(unpack) };
}
