/*
 * Draws `RichText` in a real browser and looks at the DOM that results, then checks the formulas
 * of table cells as plain strings. The sanitiser and typesetter load asynchronously, so most
 * expectations about markup are polled. What has loaded stays loaded for the tests that follow.
 * Hosts are not removed either, which is why the tests search inside their own host and not in the
 * document.
 */
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { formatInlineFormulas } from './formulas.ts';
import { RichText, type RichTextProps } from './RichText.tsx';

/**
 * Draws into a new host. `flushSync` puts the result into the DOM before this returns, so a test
 * can see the first state, before anything has loaded.
 */
function draw(props: RichTextProps) {
  const host = document.body.appendChild(document.createElement('div'));
  const root = createRoot(host);
  const update = (next: RichTextProps) => flushSync(() => root.render(<RichText {...next} />));
  update(props);
  return { host, update };
}
/** What was typeset, as the typesetter read it. */
const sources = (host: Element) => [...host.querySelectorAll('annotation')].map((source) => source.textContent);

// This has to be the first test here that draws: once the sanitiser has loaded, a text starts with
// its markup and the plain state can no longer be seen. The space after the heading is put in
// before the tags are stripped.
test('shows plain text until the sanitiser is there, then the markup', async () => {
  const { host } = draw({ html: '<h2>Cartoons</h2><p>Tom &amp; <b>Jerry</b></p><script>void 0</script>' });
  expect(host.textContent).toBe('Cartoons Tom & Jerry');
  await expect.poll(() => host.querySelector('p b')).not.toBeNull();
  expect(host.querySelector('script')).toBeNull();
});

// Each row has the HTML, the sources that get typeset, and the text to expect where nothing is. In
// `$a$$b$` the second of the two middle signs opens `b`, as another sign follows it. `$5 and $10`
// does count as a formula, with the source `5 and `. One that fails shows its source without the
// dollar signs, and a formula in an attribute or across two lines is left alone.
test.each([
  ['$a$ and $$b$$', ['a', 'b'], undefined],
  ['$a$$b$, $$c$ $$d$$$e$', ['a', 'b', 'c', 'd', 'e'], undefined],
  ['Price $5 and $10', ['5 and '], undefined],
  ['<p>$a &lt; b$</p>', ['a < b'], undefined],
  [String.raw`$\begin{matrix}a &amp; b\end{matrix}$`, [String.raw`\begin{matrix}a & b\end{matrix}`], undefined],
  [String.raw`$\frac{$`, [], String.raw`\frac{`],
  [String.raw`$\frac{&lt;img src=x&gt;$`, [], String.raw`\frac{<img src=x>`],
  ['<a title="$x$<img src=x onerror=alert(1)>">a</a>', [], 'a'],
  ['$a\nb$', [], '$a\nb$'],
])('formulas in %j', async (html, typeset, text) => {
  // The empty `i` shows that the markup has replaced the plain text. Without waiting for it, rows
  // that expect no formula would pass before anything was typeset.
  const { host } = draw({ html: `<i></i>${html}`, hasFormulas: true });
  await expect.poll(() => host.querySelector('i')).not.toBeNull();
  await expect.poll(() => sources(host)).toEqual(typeset);
  if (text) expect(host.textContent).toBe(text);
  expect(host.querySelector('img')).toBeNull();
});

// The second value is compared with `cssText`, which is how the browser writes a style: `font`
// comes back as its separate properties. A width that stays gets `max-width: 100%` beside it.
test.each([
  ['color: red; margin: -99px; box-shadow: 0 0 0 99px; position: fixed; inset: 0; z-index: 9', 'color: red;'],
  ['font: 600 14px Arial', 'font-style: normal; font-weight: 600; font-size: 14px; font-family: Arial;'],
  ['border: 1px solid red', 'border-width: 1px; border-style: solid; border-color: red;'],
  // Large enough to cover what is around it.
  ['font-size: 900px; padding: 50vw; border-top-width: 500px; vertical-align: 300px', ''],
  [
    'width: 9999px; height: 0; outline: 99px solid; transform: scale(9); line-height: 0',
    'width: 9999px; max-width: 100%;',
  ],
])('a short text keeps its looks and cannot leave its line: %s', async (style, kept) => {
  const { host } = draw({ html: `<b class="media-modal" style="${style}">a</b>` });
  await expect.poll(() => host.querySelector('b')?.style.cssText).toBe(kept);
  expect(host.querySelector('b')?.className).toBe('');
});

test('pictures in a short text keep their size, and the buttons of the editor go', async () => {
  const { host } = draw({
    html: `<img style="width: 120px; height: 40px" alt=""><i class="underline">b</i>
      <figure class="attachment"><button class="remove-btn">x</button></figure>`,
  });
  await expect.poll(() => host.querySelector('img')?.style).toMatchObject({ width: '120px', height: '40px' });
  expect([host.querySelector('i')?.className, host.querySelector('button')]).toEqual(['underline', null]);
});

test('whoever mounts something into the markup is told when it is drawn anew, and not before', async () => {
  const cleanUp = vi.fn();
  const onDraw = vi.fn(() => cleanUp);
  const { host, update } = draw({ html: '<b>1</b>', onDraw });
  await expect.poll(() => host.querySelector('b')).not.toBeNull();
  // How often `onDraw` has run by now depends on whether the sanitiser was there at the first
  // draw. If it was not, the plain text counted as a draw too. So counting starts here.
  onDraw.mockClear();
  cleanUp.mockClear();
  // Only the class changes. The markup is remembered by content, so it stays the same object and
  // the effect does not run.
  update({ html: '<b>1</b>', className: 'other', onDraw });
  expect(onDraw).not.toHaveBeenCalled();
  update({ html: '<b>2</b>', onDraw });
  await expect.poll(() => onDraw.mock.calls.length).toBe(1);
  expect(cleanUp).toHaveBeenCalledTimes(1);
});

// Formulas are drawn as `<source>` here, which shows what was recognised without any typesetting.
// A lone at sign pairs with nothing, and two that were typed as `&#64;` do not enclose a formula
// but show as plain signs.
test.each([
  ['one @ sign', 'one @ sign'],
  ['a&#64;x.nl, b&#64;y.nl', 'a@x.nl, b@y.nl'],
  ['@x^2@', '<x^2>'],
  ['<b>@a&lt;b@</b> and @\\text{me&#64;x}@', '<b><a<b></b> and <\\text{me@x}>'],
  ['<span class="ql-formula" data-value="x^2"><span class="katex">x2</span></span>', '<x^2>'],
  ['<img src=x onerror=alert(1)>', '<img src="x">'],
])('the cell %j', (cell, shown) => expect(formatInlineFormulas(cell, (source) => `<${source}>`)).toBe(shown));

// The editor reads the source back from `data-value`, so quotes in it must be escaped or they
// would end the attribute.
test('the editor can open its formulas again', () => {
  expect(formatInlineFormulas('@x^"2"@')).toMatch(
    /^<span class="ql-formula" data-value="x\^&quot;2&quot;"><span role="img" aria-label="x\^&quot;2&quot;"><span class="katex">/,
  );
});
