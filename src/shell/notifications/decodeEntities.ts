import { parseHtml } from '../../core/text/html.ts';

/** "&amp;" stands for "&" in Markdown too. Tags stay the text that they are. */
export const decodeEntities = (text: string) =>
  text.includes('&') ? (parseHtml(text.replaceAll('<', '&lt;')).textContent ?? '') : text;
