import DOMPurify from 'dompurify';
import { isWebAddress } from '../../core/addresses/links.ts';

/**
 * Content written by people, ready to be inserted as raw HTML: nothing active is left in it, and nothing that reaches
 * beyond it. `write` makes HTML of the content that was checked.
 */
export function sanitizedHtmlProps(html: string, write = (content: Element) => content.innerHTML) {
  const content = DOMPurify.sanitize(html, { ...settings, RETURN_DOM: true });
  return { dangerouslySetInnerHTML: { __html: content ? write(content) : '' } };
}

/** The same for a text that is about to be stored, which says what the editor can change in it. */
export const sanitizeToStore = (html: string) =>
  DOMPurify.sanitize(html, { ...settings, ADD_ATTR: ['contenteditable'] });

// A style would apply to the whole page, and a form could send what users type to another site.
const settings = { FORBID_TAGS: ['style', 'form'] };

/** What of an inline style changes a text and not its place. */
const looks = /^(color|background-color|font-weight|font-style|text-decoration.*|text-align|vertical-align)$/;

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
    for (const name of [...element.style]) if (!looks.test(name)) element.style.removeProperty(name);
  }
}

DOMPurify.addHook('afterSanitizeAttributes', (element) => {
  if (element instanceof HTMLElement) element.style.removeProperty('position');
  // A new window, because the user may be in the middle of an exercise.
  if (element instanceof HTMLAnchorElement && isWebAddress(element.getAttribute('href'))) {
    element.target = '_blank';
    element.rel = 'noopener noreferrer';
  }
});
