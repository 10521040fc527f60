import { expect, onTestFinished, test } from 'vitest';
import { writeDocument } from '../document/writeDocument.ts';
import { createEditor } from './createEditor.ts';

function open(stored: string) {
  const place = document.body.appendChild(document.createElement('div'));
  onTestFinished(() => place.remove());
  return createEditor(place, stored, '', {});
}
const write = (stored: string) => writeDocument(open(stored));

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
])('%j is stored again as it was', (stored) => expect(write(stored)).toBe(stored));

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
  expect(write(written)).toBe(written);
});
