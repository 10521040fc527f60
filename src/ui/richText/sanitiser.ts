import DOMPurify from 'dompurify';

/**
 * Content written by people, ready to be inserted as raw HTML: nothing active is left in it. `write` makes HTML of
 * the content that was checked.
 */
export function sanitizedHtmlProps(html: string, write = (content: Element) => content.innerHTML) {
  const content = DOMPurify.sanitize(html, { RETURN_DOM: true });
  return { dangerouslySetInnerHTML: { __html: content ? write(content) : '' } };
}
