import DOMPurify from 'dompurify';
import { isWebAddress } from '../../core/addresses/links.ts';

/**
 * Content written by people, ready to be inserted as raw HTML: nothing active is left in it, and nothing that reaches
 * beyond it. `write` makes HTML of the content that was checked.
 */
export function sanitizedHtmlProps(html: string, write = (content: Element) => content.innerHTML) {
  // A style would apply to the whole page, and a form could send what users type to another site.
  const content = DOMPurify.sanitize(html, { RETURN_DOM: true, FORBID_TAGS: ['style', 'form'] });
  return { dangerouslySetInnerHTML: { __html: content ? write(content) : '' } };
}

/** What stays of an inline style: it changes a text and not its place. */
const looks =
  /^(color|background-color|font-(family|style|weight)|text-(align|transform|decoration-(line|style|color))|list-style-type|border-(collapse|\w+-style|\w+-color|.+-radius)|width)$/;
/** Large ones would reach over the texts around them. */
const lengths: [name: RegExp, small: RegExp][] = [
  [/^font-size$/, /^([1-4]?\d(\.\d+)?p[xt]|[a-z-]+)$/],
  [/^(border-\w+-width|padding-\w+|vertical-align|text-decoration-thickness)$/, /^(\d(\.\d+)?p[xt]|[a-z-]+)$/],
];

/**
 * For texts without a box that would hold them, such as an answer on a button: no style and no class of ours can put a
 * part of them over the rest of the page.
 */
export function holdInLine(content: Element) {
  // The editor's.
  for (const button of content.querySelectorAll('.remove-btn')) button.remove();
  for (const element of content.querySelectorAll<HTMLElement>('[class], [style]')) {
    if (element.matches('.underline')) element.className = 'underline';
    else element.removeAttribute('class');
    for (const name of [...element.style]) if (!isHarmless(element, name)) element.style.removeProperty(name);
    if (element.style.width) element.style.maxWidth = '100%';
  }
}

function isHarmless({ style, tagName }: HTMLElement, name: string) {
  // In a lower box, only a picture is smaller, too.
  if (looks.test(name) || (name === 'height' && tagName === 'IMG')) return true;
  return lengths.some(([names, small]) => names.test(name) && small.test(style.getPropertyValue(name)));
}

DOMPurify.addHook('afterSanitizeAttributes', (element) => {
  if (element instanceof HTMLElement) element.style.removeProperty('position');
  // A new window, because the user may be in the middle of an exercise.
  if (element instanceof HTMLAnchorElement && isWebAddress(element.getAttribute('href'))) {
    element.target = '_blank';
    element.rel = 'noopener noreferrer';
  }
});
