import { BlockEmbed } from 'quill/blots/block.js';
import type Quill from 'quill/core.js';

/** Corrects what a change has left behind; true when there was something to correct. */
export function keepInOrder(quill: Quill, maxLength = Number.POSITIVE_INFINITY): boolean {
  if (quill.scroll.children.tail instanceof BlockEmbed) {
    // Otherwise nobody could write below the last picture or table.
    quill.insertText(quill.getLength(), '\n', 'user');
    return true;
  }
  // The text counts with the line break that ends it, which always stays, and without pictures, formulas and so on.
  const surplus = quill.getLength() - 1 - maxLength;
  if (surplus <= 0 || quill.getText().length <= maxLength) return false;
  // Half an emoji cannot be stored.
  const half = /[\uD800-\uDBFF]/.test(quill.getText(maxLength - 1, 1)) ? 1 : 0;
  quill.deleteText(maxLength - half, surplus + half, 'user');
  return true;
}
