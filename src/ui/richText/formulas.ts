import katex from 'katex';
import 'katex/dist/katex.min.css';
import './formulas.css';
import { escapeHtml, parseHtml } from '../../core/text/html.ts';
import { dollarFormula } from './formulaPattern.ts';

/*
 * Formulas are typeset in the texts between the tags of content that has already been sanitised, never by
 * replacing text in HTML: a formula in an attribute would open the tag. Only code that loads on first use may
 * import this file.
 */

/**
 * Typesets `$x^2$` and `$$x^2$$`, both inline, and gives the content's HTML. A formula that cannot be typeset shows
 * its source. `isForEditor` keeps the sources, so that the editor can open a formula again.
 */
export function typesetFormulas(content: Element, isForEditor = false) {
  for (const element of content.querySelectorAll('[contenteditable=true]'))
    element.setAttribute('contenteditable', 'false');
  return writeHtml(content, dollarFormula, (source) => {
    const formula = typeset(source);
    return formula && isForEditor ? embed(source, formula) : formula;
  });
}

/** The same for sanitised HTML. */
export const renderFormulas = (html: string, isForEditor = false) => typesetFormulas(parseHtml(html), isForEditor);

/** One formula as the editor keeps it. */
export const renderFormulaHtml = (source: string) => embed(source, typeset(source) ?? escapeHtml(source));

/** Typesets `@x^2@`, the form of formulas in the cells of tables. */
export const formatInlineFormulas = (html: string) => writeHtml(parseHtml(html), /@([^@\n\r]+)@/g, renderFormulaHtml);

/** Loaded before formulas first show. Otherwise the page would move with each font that arrives. */
export const loadFonts = () =>
  Promise.allSettled(
    ['1em KaTeX_Main', 'italic 1em KaTeX_Math', '1em KaTeX_Size1', '1em KaTeX_Size2'].map((font) =>
      document.fonts.load(font),
    ),
  );

/** The largest size that a formula can ask for, so that none fills the page. */
const largestEm = 20;

function typeset(source: string) {
  try {
    return katex.renderToString(source, { trust: false, strict: false, maxSize: largestEm });
  } catch {
    return undefined;
  }
}

const embed = (source: string, formula: string) =>
  `<span class="ql-formula" data-value="${escapeHtml(source)}">${formula}</span>`;

/** Takes the place of a formula for a moment. It is random, so that no content can contain it. */
const mark = `formula-${crypto.randomUUID()}-`;
const marks = new RegExp(`${mark}(\\d+);`, 'g');

/**
 * The content's HTML, with its formulas typeset. They are inserted last, into the HTML text: a page full of formulas
 * has tens of thousands of elements, and this way the browser builds them only once.
 */
function writeHtml(content: Element, pattern: RegExp, draw: (source: string) => string | undefined) {
  const drawn: string[] = [];
  const drawAtMark = (_formula: string, source: string) => {
    const html = draw(source);
    return html === undefined ? source : `${mark}${drawn.push(html) - 1};`;
  };
  content.normalize();
  const texts = document.createTreeWalker(content, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const text = texts.currentNode as Text;
    // These elements hold only text.
    if (!text.parentElement?.closest('style, textarea')) text.data = text.data.replace(pattern, drawAtMark);
  }
  return content.innerHTML.replace(marks, (_mark, index) => drawn[index] ?? '');
}
