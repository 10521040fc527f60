import { Delta, type Range } from 'quill/core.js';
import Clipboard from 'quill/modules/clipboard.js';
import { writeText } from '../document/inlineContent.ts';
import { readCopiedTable } from '../document/tableCopy.ts';
import type { FieldRules } from '../fieldRules.ts';
import {
  copiedTextType,
  joinLines,
  readCopiedText,
  readPlainText,
  writeCopiedText,
  writePlainText,
} from './copiedText.ts';

/**
 * Reads stored texts into the editor. What was cut or copied in a field of this application comes back whole; of
 * everything else only the plain text.
 */
export class PlainTextClipboard extends Clipboard {
  constructor(...options: ConstructorParameters<typeof Clipboard>) {
    super(...options);
    // The library's own rule loses spaces, each time that a text is opened.
    this.matchers[0] = [Node.TEXT_NODE, (node, delta) => delta.insert(readText(node as Text))];
  }

  read = (html: string) => this.convertHTML(html);

  override onCaptureCopy(event: ClipboardEvent, isCut?: boolean) {
    const [range] = this.quill.selection.getRange();
    // Without a selection, what was copied before stays.
    if (!range?.length) return;
    if (!event.defaultPrevented) event.clipboardData?.setData(copiedTextType, writeCopiedText(this.quill, range));
    super.onCaptureCopy(event, isCut);
  }

  override onCopy(...[range]: Parameters<Clipboard['onCopy']>) {
    const text = writePlainText(this.quill.getContents(range.index, range.length));
    return { text, html: writeText(text).replaceAll('\n', '<br>') };
  }

  override onCapturePaste(event: ClipboardEvent) {
    const copied = readCopiedText(event.clipboardData?.getData(copiedTextType), this.options as FieldRules);
    if (!copied || event.defaultPrevented) return super.onCapturePaste(event);
    event.preventDefault();
    const range = this.quill.getSelection(true);
    const end = range.index + range.length;
    const isEmptyLine = this.quill.getLine(range.index)[1] === 0 && this.quill.getText(end, 1) === '\n';
    // In a line of its own, the last copied line is a heading again or in its list.
    if (isEmptyLine) this.quill.formatLine(end, 1, copied.ops.at(-1)?.attributes ?? {}, 'user');
    this.replace(range, copied.slice(0, copied.length() - 1));
  }

  override onPaste(...[range, { text = '' }]: Parameters<Clipboard['onPaste']>) {
    // A field that can hold a table has caught it before.
    if (readCopiedTable(text)) return;
    const { isSingleLine } = this.options as FieldRules;
    const lines = readPlainText(text);
    const pasted = isSingleLine ? joinLines(lines.trim()) : lines;
    if (pasted) this.replace(range, new Delta().insert(pasted, this.quill.getFormat(range.index)));
  }

  private replace({ index, length }: Range, content: Delta) {
    this.quill.updateContents(new Delta().retain(index).delete(length).concat(content), 'user');
    this.quill.setSelection(index + content.length(), 'silent');
    this.quill.scrollSelectionIntoView();
  }
}

const block = 'p, h1, h2, h3, h4, h5, h6, ul, ol, li, div, figure, table';

/** Line breaks and what indents them are no part of the text; all other spaces are. */
function readText({ data, previousSibling, nextSibling }: Text) {
  const isBesideBlock = [previousSibling, nextSibling].some((node) => node instanceof Element && node.matches(block));
  return isBesideBlock && data.trim() === '' ? '' : data.replace(/[ \t]*[\t\n\r][ \t\n\r]*/g, ' ');
}
