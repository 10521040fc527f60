/*
 * Checks both readings of a message, as markup and as plain text, with emphasis, HTML, links and
 * pictures in it.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { readMarkdown, renderMarkdown } from './markdown.tsx';

// In the second row `&amp;` is decoded once and escaped once by React, so it comes out the same.
// In the third, neither address is accepted and only the link texts remain.
test.each([
  [
    '**Noor** & co shared *Unit 3*',
    '<p><strong>Noor</strong> &amp; co shared <em>Unit 3</em></p>',
    'Noor & co shared Unit 3',
  ],
  [
    '<img src=x onerror=alert(1)> &amp; <b>',
    '<p>&lt;img src=x onerror=alert(1)&gt; &amp; &lt;b&gt;</p>',
    '<img src=x onerror=alert(1)> & <b>',
  ],
  ['[a](javascript:alert(1)) [b](//evil.test)', '<p>a b</p>', 'a b'],
  ['![picture](https://evil.test/x.png)', '<p>picture</p>', 'picture'],
])('a message holds names that people chose: %s', (message, markup, text) => {
  expect(renderToStaticMarkup(renderMarkdown(message))).toBe(markup);
  expect(readMarkdown(message)).toBe(text);
});

test('links lead to the web or to a page of the application', () => {
  const markup = renderToStaticMarkup(renderMarkdown('[a](https://pelmora.test) [b](/lists/1)'));
  expect(markup).toContain('href="https://pelmora.test" target="_blank"');
  // The bare path gains a two-letter part and `learn` in front.
  expect(markup).toMatch(/href="\/\w\w\/learn\/lists\/1"/);
});
