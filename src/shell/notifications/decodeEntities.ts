import { parseHtml } from '../../core/text/html.ts';

/** Markdown can contain HTML entities, such as "&amp;" for "&". Tags are not parsed: they stay text. */
export const decodeEntities = (text: string) =>
  text.includes('&') ? (parseHtml(text.replaceAll('<', '&lt;')).textContent ?? '') : text;
