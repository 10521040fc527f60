/*
 * Checks the rules that change a table's shape. The first test writes each resulting table and its
 * focused place as one short string, and the second starts from tables without cells.
 */
import { expect, test } from 'vitest';
import {
  addColumnLeft,
  addColumnRight,
  addHeader,
  addRowAbove,
  addRowBelow,
  type Reshape,
  removeColumn,
  removeRow,
} from './tableRules.ts';

/** Rows as words, the header in capitals, the focused cell in brackets. */
function show([{ withHeader, body }, { row, column }]: ReturnType<Reshape>) {
  return body
    .map((cells, index) => {
      // An empty cell shows as a dash, but an empty focused one as [].
      const shown = cells.map((cell, place) => (index === row && place === column ? `[${cell}]` : cell || '-'));
      return withHeader && index === 0 ? shown.join(' ').toUpperCase() : shown.join(' ');
    })
    .join(', ');
}
/**
 * Shared by all cases, which works because the rules copy rows instead of changing them.
 */
const cells = [
  ['a', 'b'],
  ['c', 'd'],
];

// Rule, header or not, focused row and column, result. In the first case a row added above the
// header lands below it, and the focus stays on B.
test.each<[Reshape, boolean, [number, number], string]>([
  [addRowAbove, true, [0, 1], 'A [B], - -, c d'],
  [addRowAbove, false, [0, 1], '- -, a [b], c d'],
  [addRowBelow, true, [1, 0], 'A B, [c] d, - -'],
  [addColumnLeft, true, [1, 1], 'A - B, c - [d]'],
  [addColumnRight, true, [1, 1], 'A B -, c [d] -'],
  [addHeader, false, [0, 0], '- -, [a] b, c d'],
  [removeRow, true, [0, 0], '[c] d'],
  [removeRow, true, [1, 0], '[A] B'],
  [removeColumn, true, [1, 1], 'A, [c]'],
])('%o with header %s at %j', (reshape, withHeader, [row, column], after) => {
  expect(show(reshape({ id: 't', withHeader, body: cells }, { row, column }))).toBe(after);
});

// No rows at all, and two rows without cells. From the latter addRowBelow makes one row but
// addColumnLeft two, so the test asks for one cell per row, not for a number of rows.
test.each([[[]], [[[], []]]])('a table whose cells are all gone can begin anew: %j', (body) => {
  const add = (reshape: Reshape) => reshape({ id: 't', withHeader: false, body }, { row: 0, column: 0 })[0].body;
  for (const rows of [addRowBelow, addHeader, addColumnLeft].map(add)) {
    expect(rows.length).toBeGreaterThan(0);
    expect(rows.every(({ length }) => length === 1)).toBe(true);
  }
});
