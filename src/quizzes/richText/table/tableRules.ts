import type { TableData } from '../../../ui/richText/pageContent/documentFormat.ts';

/* The ways in which a table changes its shape. */

export interface CellPlace {
  row: number;
  column: number;
}
/** The new table, and where the cell is then that had the focus. */
export type Reshape = (table: TableData, cell: CellPlace) => [TableData, CellPlace];

export const createTable = (id: string): TableData => ({
  id,
  withHeader: true,
  body: [
    ['', ''],
    ['', ''],
    ['', ''],
  ],
});

/** Nothing goes above the header. */
export const addRowAbove: Reshape = (table, cell) =>
  table.withHeader && cell.row === 0
    ? addRowBelow(table, cell)
    : [insertRow(table, cell.row), { ...cell, row: cell.row + 1 }];

export const addRowBelow: Reshape = (table, cell) => [insertRow(table, cell.row + 1), cell];

export const addColumnLeft: Reshape = (table, cell) => [
  insertColumn(table, cell.column),
  { ...cell, column: cell.column + 1 },
];

export const addColumnRight: Reshape = (table, cell) => [insertColumn(table, cell.column + 1), cell];

export const addHeader: Reshape = (table, cell) => [
  { ...insertRow(table, 0), withHeader: true },
  { ...cell, row: cell.row + 1 },
];

export const removeRow: Reshape = ({ withHeader, body, ...table }, cell) => [
  { ...table, withHeader: withHeader && cell.row > 0, body: body.toSpliced(cell.row, 1) },
  { ...cell, row: Math.min(cell.row, body.length - 2) },
];

export const removeColumn: Reshape = ({ body, ...table }, cell) => [
  { ...table, body: body.map((row) => row.toSpliced(cell.column, 1)) },
  { ...cell, column: Math.min(cell.column, (body[0]?.length ?? 0) - 2) },
];

/** All rows or all columns can have been removed before: the new row has a cell at least, and the only ones. */
const insertRow = ({ body, ...table }: TableData, row: number): TableData => {
  const rows = body.filter(({ length }) => length > 0);
  return { ...table, body: rows.toSpliced(row, 0, Array(rows[0]?.length ?? 1).fill('')) };
};

const insertColumn = ({ body, ...table }: TableData, column: number): TableData => ({
  ...table,
  body: body.length ? body.map((row) => row.toSpliced(column, 0, '')) : [['']],
});
