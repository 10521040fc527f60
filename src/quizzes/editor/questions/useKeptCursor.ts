import { type RefObject, useEffect, useLayoutEffect } from 'react';
import type { QuizQuestion } from '../records.ts';
import { isBlankHtml } from './questionText.ts';

export interface Cursor {
  questionId: number;
  /** Its place among the fields. */
  place: number;
  tagName: string;
  isInEmptyField: boolean;
  /** From the field down to the text: the place of each node in the one above. */
  path: number[];
  offset: number;
}

/**
 * All fields of a question begin anew when it was changed elsewhere. Whoever has just put the cursor into one of them goes on
 * there: the editor that closes hands it over to the next one.
 */
export function useKeptCursor(
  editor: RefObject<HTMLElement | null>,
  questionId: number,
  handedOver: RefObject<Cursor | undefined>,
) {
  useEffect(() => {
    const cursor = handedOver.current;
    handedOver.current = undefined;
    if (cursor?.questionId === questionId) setCursor(listFields(editor.current)[cursor.place], cursor);
  }, [editor, questionId, handedOver]);
  useLayoutEffect(() => {
    const fields = editor.current;
    return () => void (handedOver.current = findCursor(listFields(fields), questionId));
  }, [editor, questionId, handedOver]);
}

/**
 * The servers have no empty answers. The one that holds the cursor stays in its place all the same, so that what is typed next
 * goes into it. To be called while the fields before are still on the page.
 */
export function keepEmptyRow(question: QuizQuestion): QuizQuestion {
  const rows = 'li, .question-block';
  const row = document.activeElement?.closest('.ql-editor')?.closest(rows);
  if (!row || ![...row.querySelectorAll<HTMLElement>('.ql-editor')].every(isEmpty)) return question;
  const place = [...(row.parentElement?.children ?? [])].filter((child) => child.matches(rows)).indexOf(row);
  const { answers = [] } = question;
  // Where an empty row above it is gone, it moves up, and the cursor does not. Its tick would mark another option.
  const is_correct = place <= answers.length && row.querySelector('input:checked') !== null;
  return { ...question, answers: answers.toSpliced(place, 0, { answer: '', is_correct }) };
}

/** But those of toolbars, which come later than the texts. */
const fieldSelector = '.ql-editor, input:not(.wysiwyg input)';
const listFields = (editor: HTMLElement | null) => [...(editor?.querySelectorAll<HTMLElement>(fieldSelector) ?? [])];

const isEmpty = (field: HTMLElement) =>
  field instanceof HTMLInputElement ? !field.value : isBlankHtml(field.innerHTML);

function findCursor(fields: HTMLElement[], questionId: number): Cursor | undefined {
  const place = fields.findIndex((field) => field.contains(document.activeElement));
  const field = fields[place];
  if (!field) return;
  const found = { questionId, place, tagName: field.tagName, isInEmptyField: isEmpty(field) };
  if (field instanceof HTMLInputElement) return { ...found, path: [], offset: field.selectionStart ?? 0 };
  const { focusNode = null, focusOffset = 0 } = document.getSelection() ?? {};
  const path: number[] = [];
  for (let node = focusNode; node && field.contains(node) && node !== field; node = node.parentNode)
    path.unshift([...(node.parentNode?.childNodes ?? [])].indexOf(node as ChildNode));
  return { ...found, path, offset: focusOffset };
}

function setCursor(field: HTMLElement | undefined, { tagName, isInEmptyField, path, offset }: Cursor) {
  // An empty row may be gone, and another field have its place.
  if (field?.tagName !== tagName || (isInEmptyField && !isEmpty(field))) return;
  field.focus({ preventScroll: true });
  if (field instanceof HTMLInputElement) {
    if (field.type === 'text') field.setSelectionRange(offset, offset);
    return;
  }
  const node = path.reduce<Node>((above, place) => above.childNodes[place] ?? above, field);
  const length = node instanceof Text ? node.length : node.childNodes.length;
  document.getSelection()?.collapse(node, Math.min(offset, length));
}
