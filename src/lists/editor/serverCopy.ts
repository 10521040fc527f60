import type { SaveRequest } from './actions.ts';
import { adoptRows, findRowChanges, joinRows, nameRows } from './joinRows.ts';
import type { ListData, ListRow } from './records.ts';

type Fields = { [Name in keyof ListData]?: string };
type Rows = readonly ListRow[];

const fieldNames = ['subject_id', 'locales', 'words_collection', 'description', 'title', 'shared'] as const;

/** What one editor knows of the servers' copy of its list, so that it sends only what was changed here. */
export function createServerCopy() {
  /** What they have, and what they will have once everything that was posted has arrived. As texts. */
  let accepted: Fields = {};
  let posted: Fields = {};
  /** Every state of a row that this editor has posted. */
  const postedRows = new Set<string>();
  let seenAt = 0;
  const findChanges = (own: string[]) => findRowChanges(own, splitRows(accepted), postedRows);

  return {
    /** Fields that are not told stay as they are. */
    see(list: Partial<ListData>, at: number) {
      accepted = { ...accepted, ...describe(list) };
      if (list.words_collection) seenAt = at;
    },

    /** The words of this editor with what others have done to theirs. The same list when they have done nothing. */
    takeOver(own: Rows, theirs: Rows): Rows {
      const names = nameRows(own);
      const text = names.join('\n');
      if (text === nameRows(theirs).join('\n')) return own;
      return text === accepted.words_collection ? adoptRows(own, theirs) : joinRows(own, findChanges(names), theirs);
    },

    /** What is to be sent of the list: nothing when it is as it was posted last, even if that was refused. */
    post(list: ListData, isWaiting: boolean): Pick<SaveRequest, 'changed' | 'rows' | 'seenAt'> {
      const fields = describe(list);
      const differsFrom = (former: Fields) => fieldNames.filter((name) => fields[name] !== former[name]);
      const changed = differsFrom(posted).length ? differsFrom(isWaiting ? posted : accepted) : [];
      posted = fields;
      const names = nameRows(list.words_collection);
      const rows = findChanges(names);
      for (const name of names) postedRows.add(name);
      return { changed, rows, seenAt };
    },
  };
}

const describe = (list: Partial<ListData>): Fields =>
  Object.fromEntries(
    fieldNames.flatMap((name): [string, string][] => {
      const value = list[name];
      if (value === undefined) return [];
      if (name === 'words_collection') return [[name, nameRows(value as Rows).join('\n')]];
      // Where there is no description, the servers have an empty one.
      return [[name, JSON.stringify(value === '' ? null : value)]];
    }),
  );

const splitRows = ({ words_collection = '' }: Fields) => words_collection.split('\n').filter(Boolean);
