import DOMPurify from 'dompurify';

/**
 * Content written by people, ready to be inserted as raw HTML: nothing active is left in it. `typeset` may still
 * change it before it is written out, so that browsers read what was checked.
 */
export function sanitizedHtmlProps(html: string, typeset?: (content: ParentNode) => void) {
  const content = DOMPurify.sanitize(html, { RETURN_DOM: true });
  if (content) typeset?.(content);
  return { dangerouslySetInnerHTML: { __html: content?.innerHTML ?? '' } };
}
