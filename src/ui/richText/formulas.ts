import katex from 'katex';
import 'katex/dist/katex.min.css';
import { parseHtml } from '../../core/text/html.ts';
import { dollarFormula } from './formulaPattern.ts';

/*
 * Formulas are typeset in the texts between the tags of content that has already been sanitised, never by
 * replacing text in HTML: a formula in an attribute would open the tag. Only code that loads on first use may
 * import this file.
 */

/** Typesets `$x^2$` and `$$x^2$$`, both inline. A formula that cannot be typeset shows its source. */
export function typesetFormulas(content: ParentNode, isForEditor = false) {
  for (const element of content.querySelectorAll('[contenteditable=true]'))
    element.setAttribute('contenteditable', 'false');
  replaceInTexts(content, dollarFormula, (source) => {
    const formula = typeset(source);
    return isForEditor && formula !== source ? embed(source, formula) : formula;
  });
}

/** The same for sanitised HTML. The editor can open a formula again only when `isForEditor` is set. */
export function renderFormulas(html: string, isForEditor = false) {
  const template = parseHtml(html);
  typesetFormulas(template.content, isForEditor);
  return template.innerHTML;
}

/** One formula as the editor keeps it. */
export const renderFormulaHtml = (source: string) => embed(source, typeset(source)).outerHTML;

/** Typesets `@x^2@`, the form of formulas in the cells of tables. */
export function formatInlineFormulas(html: string) {
  const template = parseHtml(html);
  replaceInTexts(template.content, /@([^@\n\r]+)@/, (source) => embed(source, typeset(source)));
  return template.innerHTML;
}

function typeset(source: string): Node | string {
  const holder = document.createElement('span');
  try {
    katex.render(source, holder, { trust: false, strict: false });
    return holder.firstChild ?? source;
  } catch {
    return source;
  }
}

function embed(source: string, formula: Node | string) {
  const span = document.createElement('span');
  span.className = 'ql-formula';
  span.dataset.value = source;
  span.append(formula);
  return span;
}

/** `pattern` has one group, the source. */
function replaceInTexts(content: Node, pattern: RegExp, draw: (source: string) => Node | string) {
  content.normalize();
  const walker = document.createTreeWalker(content, NodeFilter.SHOW_TEXT);
  const texts: Text[] = [];
  while (walker.nextNode()) texts.push(walker.currentNode as Text);
  for (const text of texts) {
    // What browsers read as bare text cannot hold elements.
    if (text.parentElement?.closest('style, textarea')) continue;
    const parts = text.data.split(pattern);
    if (parts.length > 1) text.replaceWith(...parts.map((part, index) => (index % 2 ? draw(part) : part)));
  }
}
