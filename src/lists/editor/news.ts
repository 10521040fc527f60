import type { Edits } from './listForm.ts';
import type { ListRow } from './records.ts';
import { losesFocus } from './rows.ts';

/*
 * What others have written in a list while it is open here. It shows at once, unless that would disturb whoever is writing.
 */

type Rows = readonly ListRow[];
interface News {
  /** What becomes different here. */
  changes: Edits;
  /** The rows before and after that. */
  former: Rows;
  rows: Rows;
  /** The row with the open cell. */
  openRow: ListRow['id'] | undefined;
  /** Somebody has typed a moment ago. */
  isTyping: boolean;
}

export function judgeNews({ changes, former, rows, openRow, isTyping }: News): 'nothing new' | 'waits' | 'shows' {
  if (!Object.keys(changes).length) return 'nothing new';
  if (!hasRow(former, openRow)) return 'shows';
  // Whoever pauses in a cell would go on under another language, or the cell would lose the focus.
  const isDisturbing = isTyping || changes.first || changes.second || losesFocus(former, rows, openRow);
  return isDisturbing ? 'waits' : 'shows';
}

/** The pairs that come after the open cell now, and did not before. */
export function findArrived({ former, rows, openRow }: Pick<News, 'former' | 'rows' | 'openRow'>) {
  if (!hasRow(former, openRow)) return [];
  const listFollowers = (all: Rows) => all.slice(all.findIndex(({ id }) => id === openRow)).map(({ id }) => id);
  const known = new Set(listFollowers(former));
  return listFollowers(rows).filter((id) => !known.has(id));
}

const hasRow = (rows: Rows, wanted: ListRow['id'] | undefined) => rows.some(({ id }) => id === wanted);
