import { useEffect } from 'react';
import type { ListEditor } from '../listEditor.ts';

/** Until it is drawn no more, the row of a removed pair has the focus. */
const nothing = 'body, .drag-item-wrap';

/**
 * Undoing concerns what has the focus. Browsers would take back what was typed last, in whatever cell, and out of sight. When
 * nothing has the focus, as after a pair was removed, that pair comes back.
 */
export function useUndo(editor: ListEditor) {
  useEffect(() => {
    const leaving = new AbortController();
    const options = { signal: leaving.signal, capture: true };
    const keepOthers = (event: InputEvent) => {
      if (event.inputType.startsWith('history') && event.target !== document.activeElement) event.preventDefault();
    };
    const bringBack = (event: KeyboardEvent) => {
      const isUndo = (event.ctrlKey || event.metaKey) && !event.shiftKey && event.key.toLowerCase() === 'z';
      if (isUndo && document.activeElement?.matches(nothing)) editor.bringBack();
    };
    document.addEventListener('beforeinput', keepOthers, options);
    document.addEventListener('keydown', bringBack, options);
    return () => leaving.abort();
  }, [editor]);
}
