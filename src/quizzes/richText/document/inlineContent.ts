import { CONTENT_CLASSES, readInlineAnswer } from '../../../ui/richText/pageContent/documentFormat.ts';
import { createInlineAnswerNode } from './elements.ts';

const marks: Record<string, string> = { STRONG: 'strong', B: 'strong', EM: 'em', I: 'em', U: 'u' };
/** The editor keeps these around what it cannot type into. */
const guard = /\uFEFF/g;

const references: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '\u00a0': '&nbsp;' };
/** Text as browsers write it into HTML. */
export const writeText = (text: string) => text.replace(/[&<>\u00a0]/g, (character) => references[character] as string);

interface Notation {
  text: (text: string) => string;
  formula: (source: string) => string;
}
/** A formula in plain text. A dollar sign of its own would end it, so that one goes by its number. */
export const encloseFormula = (source: string) => `$${source.replace(/\\?\$/g, String.raw`\char36{}`)}$`;
/** The same in a stored text. */
export const writeDollarFormula = (source: string) => writeText(encloseFormula(source));
const dollarNotation: Notation = { text: writeText, formula: writeDollarFormula };

/** What stands inside a line: text, marks, formulas and blanks, and nothing else. */
export function writeInline(parent: Node, notation = dollarNotation): string {
  let html = '';
  for (const node of parent.childNodes) {
    if (node instanceof Text) html += notation.text(node.data.replace(guard, ''));
    else if (node instanceof HTMLElement) html += writeElement(node, notation, html === '');
  }
  return html;
}

function writeElement(element: HTMLElement, notation: Notation, isFirst: boolean) {
  const { tagName, classList } = element;
  if (classList.contains('ql-ui')) return '';
  if (classList.contains('ql-formula')) return notation.formula(element.dataset.value ?? '');
  if (classList.contains(CONTENT_CLASSES.inlineAnswer))
    return createInlineAnswerNode(readInlineAnswer(element)).outerHTML;
  if (tagName === 'BR') return '<br>';
  const content = writeInline(element, notation);
  // Browsers put each new line of a cell into an element of its own.
  if (tagName === 'DIV' || tagName === 'P') return isFirst ? content : `<br>${content}`;
  const mark = marks[tagName];
  return mark && content ? `<${mark}>${content}</${mark}>` : content;
}
