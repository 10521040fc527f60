import { parseHtml } from '../../../core/text/html.ts';
import { CONTENT_CLASSES } from '../../../ui/richText/pageContent/documentFormat.ts';
import { createInlineAnswerNode } from '../../richText/document/elements.ts';
import type { AnswerAttributes, QuestionFormData, QuestionPart, QuizAnswer, QuizQuestion } from '../records.ts';

/* Between the form in which a question is loaded and the one in which it is saved. */

/** Stands in a saved text for a blank, whose answer has the same place among the answers. */
const BLANK = '[ANSWER]';
/** No text that was typed or loaded holds this character. */
const blankPlace = '\0';
/** Whoever writes "[ANSWER]" means a word, which an invisible joiner keeps from being a blank. */
const markBlanks = (html: string) => html.replaceAll(BLANK, '[\u2060ANSWER]').replaceAll(blankPlace, BLANK);

/** The text of steps, each with a blank at its end. */
export const joinSteps = (texts: readonly string[]) => markBlanks(texts.map((text) => text + blankPlace).join(''));

/** A single paragraph without its mark-up; any other text as it is. */
export const unwrapParagraph = (html: string | null | undefined = '') =>
  html?.replace(/^<p>((?:(?!<\/?p[ >]).)*)<\/p>$/s, '$1') ?? '';

/** Nothing but empty lines. A formula or a picture is something. */
export const isBlankHtml = (html: string | null | undefined) => !html?.replace(/<\/?p>|<br ?\/?>|&nbsp;|\s/g, '');

export const getParts = ({ question_display: display }: QuizQuestion) => (Array.isArray(display) ? display : []);
export const getText = ({ question_display: display }: QuizQuestion) => (typeof display === 'string' ? display : '');

/** The answer as it is saved: the server numbers it and its variations anew. */
export function toAnswerVariationsAttributes(answer: Partial<QuizAnswer & QuestionPart>): AnswerAttributes {
  const { id: _id, question_part: _text, answer_variations, ...rest } = answer;
  const variations = answer_variations ?? [];
  return { ...rest, answer_variations_attributes: variations.map(({ answer_text }) => ({ answer_text })) };
}

/** The text of the parts with their blanks as elements that can be moved and edited. */
export const joinParts = (parts: readonly QuestionPart[]) =>
  parts
    .map(({ question_part, ...answer }) => {
      if (!answer.answer) return question_part;
      return question_part + createInlineAnswerNode({ ...answer, id: String(answer.id ?? '') } as never).outerHTML;
    })
    .join('');

/** The reverse: the text with its blanks marked, and their answers in its order. */
export function separateBlanks(html: string) {
  const content = parseHtml(html);
  const answers: AnswerAttributes[] = [];
  for (const blank of content.querySelectorAll<HTMLElement>(`.${CONTENT_CLASSES.inlineAnswer}`)) {
    answers.push(toAnswerVariationsAttributes(JSON.parse(blank.dataset.val ?? '{}')));
    blank.replaceWith(blankPlace);
  }
  return { question: markBlanks(content.innerHTML), answers_attributes: answers };
}

/** The question as it would be loaded if the servers had taken the changes. */
export function applyChanges(question: QuizQuestion, changes: QuestionFormData = {}): QuizQuestion {
  const { title = question.title, question: text, answers_attributes } = changes;
  const answers =
    answers_attributes?.map(({ answer_variations_attributes, ...answer }) => ({
      answer_variations: answer_variations_attributes,
      answer: null,
      ...answer,
    })) ?? question.answers;
  const display = Array.isArray(question.question_display)
    ? text?.split(BLANK).map((question_part, index) => ({ ...answers?.[index], question_part }))
    : text;
  // After the last step of a question there is nothing.
  if (Array.isArray(display) && display.length > 1 && !display.at(-1)?.question_part) display.pop();
  return { ...question, title, answers, question_display: display ?? question.question_display };
}
