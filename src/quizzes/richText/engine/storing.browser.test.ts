/*
 * Runs stored HTML through an editor in a real browser and compares what comes out again as a
 * string. `open` builds an editor from a stored text, `write` reads it out at once, and `send`
 * does the same after a cut or paste of the whole text. The cases begin with texts that must come
 * back unchanged and go on to markup that is reduced, then to the clipboard between fields with
 * different rules.
 */
import type Quill from 'quill/core.js';
import { expect, onTestFinished, test } from 'vitest';
import { createInlineAnswerNode } from '../document/elements.ts';
import { createFigure } from '../document/figure.ts';
import { fillTable, writeTable } from '../document/staticTable.ts';
import { writeTableCopy } from '../document/tableCopy.ts';
import { writeDocument } from '../document/writeDocument.ts';
import { getFieldRules } from '../fieldRules.ts';
import type { WYSIWYGProps } from '../WYSIWYG.tsx';
import { createEditor } from './createEditor.ts';

/**
 * The editor stands in the page itself, because `send` needs a real selection. Its element stays
 * until the test finishes, so one test can have several editors open.
 */
function open(stored: string, props: WYSIWYGProps = {}) {
  const place = document.body.appendChild(document.createElement('div'));
  onTestFinished(() => place.remove());
  return createEditor(place, stored, '', getFieldRules(props));
}
const write = (stored: string) => writeDocument(open(stored));
const writePicture = (text: string) => createFigure({ url: '/a.png', text }).outerHTML;

// The comparison is by string, so doubled spaces, escaped characters and empty lines at the end
// have to survive as well.
test.each([
  '',
  '<p>a</p>',
  '<p>a</p><p><br></p><p><br></p>',
  '<p> a  b &amp; &lt;c&gt;&nbsp;d </p>',
  '<p><strong>a <em>b</em></strong> <u>c</u></p><h2>T</h2>',
  '<ul><li>a</li><li><br></li></ul><ol><li>c</li></ol><p>d</p>',
  String.raw`<p>$a&lt;b$$\text{"x" &amp; 'y'}$ and more text</p>`,
  String.raw`<p>No formula: $\frac{$</p>`,
  '<p>costs $5 and $10</p>',
  writePicture('The formula $E=mc^2$, for $5 or $10 each'),
])('%j is stored again as it was', (stored) => expect(write(stored)).toBe(stored));

// The dollar sign marks both ends of a stored formula. `\$5` is therefore written as `\char36{}5`,
// which leaves no dollar sign inside that could end the formula early. The copied text has the
// same form, but with a bare `<`, since it is not HTML.
test('a formula with a dollar sign stays one formula', () => {
  const editor = open('');
  editor.insertEmbed(0, 'formula', String.raw`\$5 < x`);
  const stored = String.raw`<p>$\char36{}5 &lt; x$</p>`;
  expect([writeDocument(editor), write(stored)]).toEqual([stored, stored]);
  expect(editor.clipboard.onCopy({ index: 0, length: 1 }, false).text).toBe(String.raw`$\char36{}5 < x$`);
});

test.each([
  ['plain', '<p>plain</p>'],
  ['<p><br></p>', ''],
  ['<ul><li><br></li></ul>', ''],
  ['<p>a<br>b</p>\n  <p>c\n  d</p>', '<p>a</p><p>b</p><p>c d</p>'],
  ['<ul><li>a<ul><li>b</li></ul></li></ul>', '<ul><li>a</li><li>b</li></ul>'],
  [
    '<p><a href="/x">a</a><s>b</s><b>c</b><img src="/x.png" onerror="alert(1)"></p><pre>d</pre>',
    '<p>ab<strong>c</strong></p><p>d</p>',
  ],
])('of %j only the known parts are stored', (stored, written) => {
  expect(write(stored)).toBe(written);
  // What has been reduced once must not change again at the next opening.
  expect(write(written)).toBe(written);
});

/** Does with all of a text what the keys for cutting and pasting do. */
function send(type: 'cut' | 'paste', editor: Quill, clipboardData: DataTransfer) {
  editor.setSelection(0, editor.getLength());
  // A browser does nothing of its own for a dispatched event, so whatever changes is the work of
  // the editor's handlers.
  editor.root.dispatchEvent(new ClipboardEvent(type, { clipboardData, bubbles: true, cancelable: true }));
  return writeDocument(editor);
}

test('what is cut comes back whole, and elsewhere as far as a field can hold it', () => {
  const blank = createInlineAnswerNode({ id: 'b', answer: 'Lisbon', answer_variations: [{ answer_text: 'Lisboa' }] });
  const table = fillTable(document.createElement('div'), { id: 't', withHeader: true, body: [['City'], ['@x^2@']] });
  const stored = `<h2>Cities</h2><p>${blank.outerHTML} is <strong>$a&lt;b$</strong></p>${writeTable(table)}${writePicture('A map')}<ul><li>c</li></ul><p>d</p>`;
  const editor = open(stored, { answerOption: true });
  const clipboard = new DataTransfer();
  expect(send('cut', editor, clipboard)).toBe('');
  const pasted = send('paste', editor, clipboard);
  const ids = [...pasted.matchAll(/ (?:data-)?id="(.+?)"/g)].map(([, id = '']) => id);
  expect(new Set(ids).size).toBe(2);
  expect(ids).not.toContain('b');
  // Puts the old ids back before comparing. The blank stands before the table, so the first id
  // found becomes `b` and the others become `t`; an id that was found twice is already gone the
  // second time.
  expect(ids.reduce((html, id, index) => html.replaceAll(id, index ? 't' : 'b'), pasted)).toBe(stored);

  const text = 'Lisbon is <strong>$a&lt;b$</strong>';
  expect(send('paste', open(''), clipboard)).toContain(`<h2>Cities</h2><p>${text}</p><div class="table-block"`);
  // A field of one line gets the headings, lines and list items joined by spaces, without the
  // table and the picture.
  expect(send('paste', open('', { preventNextLineByEnter: true }), clipboard)).toBe(`<p>Cities ${text} c d</p>`);
  expect(clipboard.getData('text/plain')).toBe('Cities\nLisbon is $a<b$\nc\nd');
});

test('a copied table is no text for a short answer, and the columns of a spreadsheet stay apart', () => {
  const clipboard = new DataTransfer();
  clipboard.setData('text/plain', writeTableCopy({ id: 't', withHeader: true, body: [['City']] }));
  // The `a` is selected when the table arrives, so its staying shows that a refused paste does not
  // delete the selection either.
  expect(send('paste', open('a', { onlyFormulas: true }), clipboard)).toBe('<p>a</p>');
  clipboard.setData('text/plain', 'Name\tAge\r\n');
  expect(send('paste', open(''), clipboard)).toBe('<p>Name &nbsp;&nbsp; Age</p>');
});
