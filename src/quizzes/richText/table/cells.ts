import { renderFormulaHtml, typedAtSign } from '../../../ui/richText/formulas.ts';
import { writeInline, writeText } from '../document/inlineContent.ts';
import type { CellPlace } from './tableRules.ts';

/* The cells of a table while it is edited. */

export const findCell = (table: Element, { row, column }: CellPlace) =>
  table.querySelector<HTMLElement>(`[data-rowindex="${row}"][data-colindex="${column}"]`);

export const findPlace = ({ dataset }: HTMLElement): CellPlace => ({
  row: Number(dataset.rowindex),
  column: Number(dataset.colindex),
});

const keepAtSigns = (text: string) => writeText(text).replaceAll('@', typedAtSign);
/** In the record of a table, formulas stand between at signs. A new line is a character where the cell is edited. */
const cellNotation = {
  text: (text: string) => keepAtSigns(text).replaceAll('\n', '<br>'),
  formula: (source: string) => `@${keepAtSigns(source)}@`,
};

/** What belongs into the record. Browsers leave line breaks at the end of a cell, also when it has been emptied. */
export const readCell = (cell: HTMLElement) => writeInline(cell, cellNotation).replace(/(<br>)+$/, '');

/** Puts the formula at the caret, or at the end of the cell. */
export function insertFormula(cell: HTMLElement, caret: Range | null, source: string) {
  const place = caret && cell.contains(caret.commonAncestorContainer) ? caret : document.createRange();
  if (place !== caret) {
    place.selectNodeContents(cell);
    place.collapse(false);
  }
  place.deleteContents();
  // The space lets the caret stand behind the formula.
  place.insertNode(place.createContextualFragment(`${renderFormulaHtml(source)}&nbsp;`));
  closeFormulas(cell);
}

export function replaceFormula(formula: HTMLElement, source: string) {
  const cell = formula.parentElement;
  formula.outerHTML = renderFormulaHtml(source);
  if (cell) closeFormulas(cell);
}

/** Nobody writes inside a formula. */
export function closeFormulas(cell: HTMLElement) {
  for (const formula of cell.querySelectorAll('.ql-formula')) formula.setAttribute('contenteditable', 'false');
}

export function placeCaretAtEnd(cell: HTMLElement) {
  cell.focus();
  const selection = getSelection();
  selection?.selectAllChildren(cell);
  selection?.collapseToEnd();
}
