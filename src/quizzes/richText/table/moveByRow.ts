import type { KeyboardEvent } from 'react';
import { findCell, findPlace, placeCaretAtEnd } from './cells.ts';

/**
 * Arrow up and down go from line to line, and at the edge of a cell on in its column. Browsers would go to the cell
 * beside it. `leave` takes the caret out of the table.
 */
export function moveByRow(event: KeyboardEvent, cell: HTMLElement, leave: (isDown: boolean) => void) {
  const isDown = event.key === 'ArrowDown';
  const isWithOther = event.shiftKey || event.altKey || event.ctrlKey || event.metaKey || event.nativeEvent.isComposing;
  const selection = getSelection();
  if (!(isDown || event.key === 'ArrowUp') || isWithOther || !selection) return;
  event.preventDefault();
  const { focusNode, focusOffset } = selection;
  selection.modify('move', isDown ? 'forward' : 'backward', 'line');
  const hasMoved = selection.focusNode !== focusNode || selection.focusOffset !== focusOffset;
  if (hasMoved && cell.contains(selection.focusNode)) return;
  const { row, column } = findPlace(cell);
  const next = findCell(event.currentTarget, { row: row + (isDown ? 1 : -1), column });
  if (next) placeCaretAtEnd(next);
  else leave(isDown);
}
