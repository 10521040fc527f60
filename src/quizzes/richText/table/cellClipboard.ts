import type { ClipboardEvent } from 'react';
import { stripHtmlTags } from '../../../core/text/html.ts';
import { formatInlineFormulas } from '../../../ui/richText/formulas.ts';
import { writeInline } from '../document/inlineContent.ts';
import { closeFormulas, readCell } from './cells.ts';

/** Under this type, what was copied in a cell lies on the clipboard whole, beside its plain text. */
const copiedCellType = 'application/x-table-cell';

/** Browsers would copy the letters and lines that a formula is drawn with. */
export function copyFromCell(event: ClipboardEvent) {
  const selection = getSelection();
  if (!selection || selection.isCollapsed) return;
  event.preventDefault();
  const copied = document.createElement('div');
  copied.append(selection.getRangeAt(0).cloneContents());
  event.clipboardData.setData(copiedCellType, readCell(copied));
  event.clipboardData.setData('text/plain', stripHtmlTags(writeInline(copied).replaceAll('<br>', '\n')));
  // Obsolete, and the only way that can be undone.
  if (event.type === 'cut') document.execCommand('delete');
}

/** Every other text comes in as the plain one that it is. */
export function pasteIntoCell(event: ClipboardEvent, cell: HTMLElement) {
  const copied = event.clipboardData.getData(copiedCellType);
  if (!copied) return;
  event.preventDefault();
  document.execCommand('insertHTML', false, formatInlineFormulas(copied));
  closeFormulas(cell);
}
