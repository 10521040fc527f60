import { type RefObject, useEffect, useLayoutEffect } from 'react';

export interface Cursor {
  questionId: number;
  /** Its place among the fields. */
  place: number;
  tagName: string;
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

/** But those of toolbars, which come later than the texts. */
const fieldSelector = '.ql-editor, input:not(.wysiwyg input)';
const listFields = (editor: HTMLElement | null) => [...(editor?.querySelectorAll<HTMLElement>(fieldSelector) ?? [])];

function findCursor(fields: HTMLElement[], questionId: number): Cursor | undefined {
  const place = fields.findIndex((field) => field.contains(document.activeElement));
  const field = fields[place];
  if (!field) return;
  const { tagName } = field;
  if (field instanceof HTMLInputElement)
    return { questionId, place, tagName, path: [], offset: field.selectionStart ?? 0 };
  const { focusNode = null, focusOffset = 0 } = document.getSelection() ?? {};
  const path: number[] = [];
  for (let node = focusNode; node && field.contains(node) && node !== field; node = node.parentNode)
    path.unshift([...(node.parentNode?.childNodes ?? [])].indexOf(node as ChildNode));
  return { questionId, place, tagName, path, offset: focusOffset };
}

function setCursor(field: HTMLElement | undefined, { tagName, path, offset }: Cursor) {
  // An empty row that was just added is gone, and another field may have its place.
  if (field?.tagName !== tagName) return;
  field.focus({ preventScroll: true });
  if (field instanceof HTMLInputElement) {
    if (field.type === 'text') field.setSelectionRange(offset, offset);
    return;
  }
  const node = path.reduce<Node>((above, place) => above.childNodes[place] ?? above, field);
  const length = node instanceof Text ? node.length : node.childNodes.length;
  document.getSelection()?.collapse(node, Math.min(offset, length));
}
