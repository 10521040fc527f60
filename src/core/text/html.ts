const references: Record<string, string> = { '>': '&gt;', '<': '&lt;', '&': '&amp;', '"': '&quot;', "'": '&#039;' };

export const escapeHtml = (text: string) => text.replace(/[<>&"']/g, (character) => references[character] as string);

/** The plain text of an HTML text, to be shown as text and never to be inserted as HTML. */
export function stripHtmlTags(html: string) {
  if (!/[<&]/.test(html)) return html;
  const content = parseHtml(html);
  for (const element of content.querySelectorAll('script, style')) element.remove();
  return (content.textContent ?? '').replaceAll('\u00a0', ' ');
}

/** `**word**` becomes bold. */
export const boldMarkdownToHtml = (text: string) => text.replace(/\*\*(.+?)\*\*/g, '<strong>$1</strong>');

/** The elements of a class, out of a copy in which nothing runs or loads. */
export const getElementsByClassNameFromHtml = (html: string, className: string) => [
  ...parseHtml(html).querySelectorAll<HTMLElement>(`.${CSS.escape(className)}`),
];

/** An element that holds the content, out of the page: in it nothing runs or loads. */
export function parseHtml(html: string): HTMLElement {
  const { body } = document.implementation.createHTMLDocument();
  body.innerHTML = html;
  return body;
}
