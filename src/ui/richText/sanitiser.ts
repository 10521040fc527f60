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

DOMPurify.addHook('afterSanitizeAttributes', (element) => {
  if (element instanceof HTMLElement) element.style.removeProperty('position');
  // A new window, because the user may be in the middle of an exercise.
  if (element instanceof HTMLAnchorElement && isWebAddress(element.getAttribute('href'))) {
    element.target = '_blank';
    element.rel = 'noopener noreferrer';
  }
});
