import type Quill from 'quill/core.js';
import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import { writeDocument } from '../document/writeDocument.ts';
import { createEditor } from '../engine/createEditor.ts';
import { keepInOrder } from '../engine/keepInOrder.ts';
import { getFieldRules } from '../fieldRules.ts';
import type { WYSIWYGProps } from '../WYSIWYG.tsx';

/** The editor in `place`, once it is there. */
export function useEditor(place: RefObject<HTMLElement | null>, props: WYSIWYGProps) {
  const [quill, setQuill] = useState<Quill>();
  const start = useEffectEvent((element: HTMLElement) => {
    const editor = createEditor(element, props.content ?? '', props.placeholder ?? '', getFieldRules(props));
    props.onFocus?.(() => editor.setSelection(editor.getLength(), 0));
    return editor;
  });
  const report = useEffectEvent((fragment: string) => props.onChange?.(fragment));
  const pressKey = useEffectEvent((editor: Quill, event: KeyboardEvent) => {
    // Cells and captions have keys of their own.
    if (event.target !== editor.root) return;
    if (props.preventNextLineByEnter && !event.isComposing && (event.key === 'Enter' || event.key === 'Tab')) {
      if (event.key === 'Enter') event.preventDefault();
      editor.blur();
    }
    props.onKeyDown?.(event);
  });
  const findMaxLength = useEffectEvent(() => props.maxCharactersLength);

  useEffect(() => {
    if (!place.current) return;
    const element = place.current;
    const editor = start(element);
    let known = writeDocument(editor);
    editor.on('text-change', () => {
      // A correction is a change of its own, and is reported as one.
      if (keepInOrder(editor, findMaxLength())) return;
      const written = writeDocument(editor);
      if (written !== known) report((known = written));
    });
    editor.root.addEventListener('focus', () => {
      // By key, or from a dialog: the cursor goes back to where it was. Browsers would put it before the text.
      if (!editor.selection.mouseDown) editor.setSelection(editor.selection.savedRange, 'silent');
    });
    // Before the library hears of the key.
    editor.root.addEventListener('keydown', (event) => pressKey(editor, event), true);
    setQuill(editor);
    return () => {
      element.replaceChildren();
    };
  }, [place]);
  return quill;
}
