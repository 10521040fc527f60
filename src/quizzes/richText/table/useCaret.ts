import { type RefObject, useEffect, useRef } from 'react';

/** Where the caret last was inside an element, also while a dialog has the focus. */
export function useCaret(element: RefObject<HTMLElement | null>) {
  const caret = useRef<Range>(null);
  useEffect(() => {
    const keep = () => {
      const selection = getSelection();
      const range = selection?.rangeCount ? selection.getRangeAt(0) : undefined;
      if (range && element.current?.contains(range.commonAncestorContainer)) caret.current = range.cloneRange();
    };
    document.addEventListener('selectionchange', keep);
    return () => document.removeEventListener('selectionchange', keep);
  }, [element]);
  return caret;
}
