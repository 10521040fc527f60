import { Delta } from 'quill/core.js';
import Clipboard from 'quill/modules/clipboard.js';
import { encloseFormula, writeText } from '../document/inlineContent.ts';

export interface ClipboardRules {
  /** Line breaks become spaces. */
  isSingleLine?: boolean;
}

/** Reads stored texts into the editor, and lets only plain text out of the clipboard. */
export class PlainTextClipboard extends Clipboard {
  constructor(...options: ConstructorParameters<typeof Clipboard>) {
    super(...options);
    // The library's own rule loses spaces, each time that a text is opened.
    this.matchers[0] = [Node.TEXT_NODE, (node, delta) => delta.insert(readText(node as Text))];
  }

  read = (html: string) => this.convertHTML(html);

  override onCopy(...[range]: Parameters<Clipboard['onCopy']>) {
    const text = this.quill
      .getContents(range.index, range.length)
      .ops.map(({ insert }) => (typeof insert === 'string' ? insert : writeEmbed(insert)))
      .join('');
    return { text, html: writeText(text).replaceAll('\n', '<br>') };
  }

  override onPaste(...[range, { text = '' }]: Parameters<Clipboard['onPaste']>) {
    const { isSingleLine } = this.options as ClipboardRules;
    const lines = text.replace(/\r\n?/g, '\n');
    const pasted = isSingleLine ? lines.trim().replace(/\s*\n\s*/g, ' ') : lines;
    if (!pasted) return;
    const change = new Delta().retain(range.index).delete(range.length);
    this.quill.updateContents(change.insert(pasted, this.quill.getFormat(range.index)), 'user');
    this.quill.setSelection(range.index + pasted.length, 'silent');
    this.quill.scrollSelectionIntoView();
  }
}

const writeEmbed = (embed: Record<string, unknown> = {}) =>
  typeof embed.formula === 'string' ? encloseFormula(embed.formula) : '';

const block = 'p, h1, h2, h3, h4, h5, h6, ul, ol, li, div, figure, table';

/** Line breaks and what indents them are no part of the text; all other spaces are. */
function readText({ data, previousSibling, nextSibling }: Text) {
  const isBesideBlock = [previousSibling, nextSibling].some((node) => node instanceof Element && node.matches(block));
  return isBesideBlock && data.trim() === '' ? '' : data.replace(/[ \t]*[\t\n\r][ \t\n\r]*/g, ' ');
}
