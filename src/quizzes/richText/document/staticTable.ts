import { formatInlineFormulas } from '../../../ui/richText/formulas.ts';
import { CONTENT_CLASSES, readTable, type TableData } from '../../../ui/richText/pageContent/documentFormat.ts';
import { createBlock } from './elements.ts';
import { writeDollarFormula } from './inlineContent.ts';

/** The rows with something in them, with their places in the record. */
export const findFilledRows = ({ body }: TableData) =>
  body.map((cells, row) => ({ cells, row })).filter(({ cells }) => cells.some(isFilled));

const isFilled = (cell: string) => cell.replaceAll('&nbsp;', ' ').trim() !== '';

/** A table while nobody edits it. `drawCell` makes HTML of a cell's record. */
export function fillTable(element: HTMLElement, data: TableData, drawCell = formatInlineFormulas) {
  createBlock(CONTENT_CLASSES.table, data, element);
  const rows = findFilledRows(data);
  element.classList.toggle('empty', rows.length === 0);
  const drawRow = ({ cells, row }: (typeof rows)[number]) => {
    const [tag, placeholder] = row === 0 && data.withHeader ? ['th', 'Title'] : ['td', 'Text'];
    const drawn = cells.map(
      (cell, column) =>
        `<${tag} data-key="t${row}${column}" data-placeholder="${placeholder}">${drawCell(cell)}</${tag}>`,
    );
    return `<tr>${drawn.join('')}</tr>`;
  };
  element.innerHTML = rows.length
    ? `<div class="table-wrap"><table class="table"><tbody>${rows.map(drawRow).join('')}</tbody></table></div>`
    : '';
  return element;
}

interface WrittenTable {
  record?: string;
  html: string;
  cells: Map<string, string>;
}
const written = new WeakMap<Element, WrittenTable>();

/**
 * As readers show it, with formulas between dollar signs. An empty table is not stored. This runs with each keystroke,
 * so only what has changed is written again.
 */
export function writeTable(element: HTMLElement): string {
  const known = written.get(element);
  const record = element.dataset.val;
  if (known && known.record === record) return known.html;
  const cells = new Map<string, string>();
  const drawCell = (cell: string) => {
    const html = known?.cells.get(cell) ?? formatInlineFormulas(cell, writeDollarFormula);
    cells.set(cell, html);
    return html;
  };
  const table = fillTable(document.createElement('div'), readTable(element), drawCell);
  const html = table.matches('.empty') ? '' : table.outerHTML;
  written.set(element, { record, html, cells });
  return html;
}
