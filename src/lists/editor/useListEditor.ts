import { nanoid } from '@reduxjs/toolkit';
import { useLayoutEffect, useState } from 'react';
import { useStore } from 'react-redux';
import { useSaveOnLeaving } from '../../core/saving/useSaveOnLeaving.ts';
import { createListEditor, type EditorState } from './listEditor.ts';
import type { ListForm } from './listForm.ts';

/** A visit of the editor, and the list as it stands on the screen. */
export function useListEditor() {
  const store = useStore<EditorState>();
  const [visit] = useState(nanoid);
  const [form, setForm] = useState<ListForm>();
  const [editor] = useState(() => createListEditor(store, visit, setForm));
  useLayoutEffect(() => {
    const stop = editor.open();
    return () => {
      stop();
      editor.close();
    };
  }, [editor]);
  useSaveOnLeaving(visit, editor.saveAll, editor.hasUnsavedWords);
  return { editor, form: form ?? editor.getForm() };
}
