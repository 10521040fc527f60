import { escapeHtml, stripHtmlTags } from '../../../core/text/html.ts';

/*
 * Answers are HTML, but what somebody has typed into the field for one is kept as it is. So "x < y" is a text, and so is a
 * tag that would show nothing, such as "<b>".
 */

/** The answer as it is typed. */
export const readAnswer = (answer: string) => (isMarkup(answer) ? stripHtmlTags(answer) : answer);

/** The answer as HTML. A picture can be chosen, and nobody types one. */
export function toAnswerHtml(answer = '', isTyped = false) {
  const isText = /[<&]/.test(answer) && !isMarkup(answer) && (isTyped || !/<[^>]+\s(src|data-val)=/i.test(answer));
  return isText ? escapeHtml(answer) : answer;
}

/** Several answers may stand in one text, with commas between them. */
const isMarkup = (answer: string) => markup.test(answer) && /[^\s,]/.test(stripHtmlTags(answer));

/** A tag is closed later, has attributes, or is one of few. So there is none between the signs of "x<y and y>z". */
const markup = /<\/[a-z][^>]*>|<(br|hr|p|li)\s*\/?>|<[a-z][^>]*=["'][^>]*>|&#?\w+;/i;
