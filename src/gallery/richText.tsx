/*
 * Feeds the rich text component three kinds of input: stored HTML with formulas, one very long
 * formula, and a title rendered as a heading.
 */
import { RichText } from '../ui/richText/RichText.tsx';
import { Specimen } from './Specimen.tsx';

/**
 * `String.raw` keeps the backslashes that the formulas need; in a plain template `\f` would become
 * a form feed and `\\` a single backslash. The `&amp;` in the matrix is HTML for the `&` that
 * separates its columns.
 */
const theory = String.raw`
<p>The roots of <b>ax² + bx + c = 0</b> are $x = \frac{-b \pm \sqrt{b^2 - 4ac}}{2a}$, as long as $b^2 - 4ac &gt; 0$.</p>
<ul><li>a matrix: $$\begin{pmatrix} 1 &amp; 2 \\ 3 &amp; 4 \end{pmatrix}$$</li><li>broken: $\frac{$</li></ul>
<table><tbody><tr><th>n</th><td>$2^n$</td></tr></tbody></table>
<p><a href="/" title="$x$">A link</a> and <i onclick="alert(1)">nothing active</i>.</p>`;
const long = '$1 + 2 + 3 + 4 + 5 + 6 + 7 + 8 + 9 + 10 + 11 + 12 + 13 + 14 + 15 + 16 + 17 + 18 + 19 + 20 = 210$';

/**
 * JSX decodes the entities of an attribute once, so the title arrives as `Tom &amp; Jerry <b>`.
 */
export default function RichTexts() {
  return (
    <>
      <Specimen name="stored content">
        <RichText html={theory} hasFormulas />
      </Specimen>
      <Specimen name="a long formula">
        <RichText html={long} hasFormulas />
      </Specimen>
      <Specimen name="a title">
        <RichText as="h3" html="Tom &amp;amp; Jerry &lt;b&gt;" />
      </Specimen>
    </>
  );
}
