/*
 * Keeps the table twice: as state, from which the cells are drawn, and in a ref, which holds the
 * latest record. Typing goes through `saveCell`, which updates the ref, the element and its
 * `empty` class but leaves the state alone. A change that needs new cells goes through `redraw`,
 * which does the same and then sets the state.
 */
import { useRef, useState } from 'react';
import { readTable, type TableData } from '../../../ui/richText/pageContent/documentFormat.ts';
import { keepRecord } from '../document/elements.ts';
import { findFilledRows } from '../document/staticTable.ts';
import { findPlace, readCell } from './cells.ts';

/** The record in a table's element, written with every change. What is typed does not draw the cells anew. */
export function useTableRecord(block: HTMLElement, onChange: () => void) {
  const [drawn, setDrawn] = useState(() => readTable(block));
  const current = useRef(drawn);
  const save = (table: TableData) => {
    current.current = table;
    keepRecord(block, table);
    block.classList.toggle('empty', findFilledRows(table).length === 0);
    onChange();
  };
  return {
    drawn,
    read: () => current.current,
    saveCell(cell: HTMLElement) {
      const { row, column } = findPlace(cell);
      const { body, ...table } = current.current;
      // `with` copies the row, so the former record stays as it was. If the row does not exist,
      // this is undefined and nothing is saved.
      const cells = body[row]?.with(column, readCell(cell));
      if (cells) save({ ...table, body: body.with(row, cells) });
    },
    redraw(table: TableData) {
      save(table);
      setDrawn(table);
    },
  };
}
