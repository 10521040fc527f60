import katex from 'katex';
import 'katex/dist/katex.min.css';
import './formulas.css';
import { escapeHtml } from '../../core/text/html.ts';
import { dollarFormula } from './formulaPattern.ts';
import { sanitizedHtmlProps } from './sanitiser.ts';

/*
 * Formulas are typeset in the texts between the tags of content that has already been sanitised, never by
 * replacing text in HTML: a formula in an attribute would open the tag. Only code that loads on first use may
 * import this file.
 */

/**
 * Typesets `$x^2$` and `$$x^2$$`, both inline, and gives the content's HTML. A formula that cannot be typeset shows
 * its source.
 */
export function typesetFormulas(content: Element) {
  for (const element of content.querySelectorAll('[contenteditable=true]'))
    element.setAttribute('contenteditable', 'false');
  return writeHtml(content, dollarFormula, (source) => typeset(source));
}

/** `$x^2$` as the element that the editor fills. A caption is edited as plain text. */
export function markFormulas(content: Element) {
  return writeHtml(content, dollarFormula, (source) => embed(source, ''), `${onlyText}, figcaption`);
}

/** One formula as the editor keeps it. */
export const renderFormulaHtml = (source: string) => embed(source, renderFormula(source));

/**
 * What stands inside that element: the formula, or its source when it cannot be typeset. Without the copy for screen
 * readers, who get the source: browsers edit a text the slower the more elements it has.
 */
export const renderFormula = (source: string) =>
  `<span role="img" aria-label="${escapeHtml(source)}">${typeset(source, 'html') ?? escapeHtml(source)}</span>`;

/** What the typesetter has to say against a formula. */
export function findFormulaError(source: string) {
  try {
    katex.renderToString(source, options);
  } catch (error) {
    return error instanceof Error ? error.message : String(error);
  }
}

/** An at sign that somebody typed into a cell. A plain one in the record of a table encloses a formula. */
export const typedAtSign = '&#64;';

/**
 * The cell of a table as it shows: sanitised, with `@x^2@` typeset. A cell can also hold formulas as the elements that
 * the editor makes of them.
 */
export function formatInlineFormulas(cell: string, draw = renderFormulaHtml) {
  const keptSign = `${mark}at;`;
  const showSign = (text: string) => text.replaceAll(keptSign, '@');
  const write = (content: Element) => {
    for (const formula of content.querySelectorAll<HTMLElement>('.ql-formula'))
      formula.replaceWith(`@${(formula.dataset.value ?? '').replaceAll('@', keptSign)}@`);
    return writeHtml(content, /@([^@\n\r]+)@/g, (source) => draw(showSign(source)));
  };
  const { __html } = sanitizedHtmlProps(cell.replaceAll(typedAtSign, keptSign), write).dangerouslySetInnerHTML;
  return showSign(__html);
}

/** Loaded before formulas first show. Otherwise the page would move with each font that arrives. */
export const loadFonts = () =>
  Promise.allSettled(
    ['1em KaTeX_Main', 'italic 1em KaTeX_Math', '1em KaTeX_Size1', '1em KaTeX_Size2'].map((font) =>
      document.fonts.load(font),
    ),
  );

/** The largest size that a formula can ask for, so that none fills the page. */
const largestEm = 20;

const options = { trust: false, strict: false, maxSize: largestEm } as const;

function typeset(source: string, output: 'html' | 'htmlAndMathml' = 'htmlAndMathml') {
  try {
    return katex.renderToString(source, { ...options, output });
  } catch {
    return undefined;
  }
}

const embed = (source: string, formula: string) =>
  `<span class="ql-formula" data-value="${escapeHtml(source)}">${formula}</span>`;

/** These elements can hold no others. */
const onlyText = 'style, textarea';

/** Takes the place of a formula for a moment. It is random, so that no content can contain it. */
const mark = `formula-${crypto.randomUUID()}-`;
const marks = new RegExp(`${mark}(\\d+);`, 'g');

/**
 * The content's HTML, with its formulas typeset. They are inserted last, into the HTML text: a page full of formulas
 * has tens of thousands of elements, and this way the browser builds them only once.
 */
function writeHtml(
  content: Element,
  pattern: RegExp,
  draw: (source: string) => string | undefined,
  without = onlyText,
) {
  const drawn: string[] = [];
  const drawAtMark = (_formula: string, ...[inPairs, inSingles]: string[]) => {
    const source = inPairs ?? inSingles ?? '';
    const html = draw(source);
    return html === undefined ? source : `${mark}${drawn.push(html) - 1};`;
  };
  content.normalize();
  const texts = document.createTreeWalker(content, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const text = texts.currentNode as Text;
    if (!text.parentElement?.closest(without)) text.data = text.data.replace(pattern, drawAtMark);
  }
  return content.innerHTML.replace(marks, (_mark, index) => drawn[index] ?? '');
}
