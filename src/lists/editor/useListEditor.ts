import { nanoid } from '@reduxjs/toolkit';
import { useEffect, useLayoutEffect, useState } from 'react';
import { useStore } from 'react-redux';
import { useKeepOnLeaving } from '../../core/outbox/useKeepOnLeaving.ts';
import { lastSaveKey, readLastSave } from './lastSave.ts';
import { createListEditor, type EditorState, type ListEditor } from './listEditor.ts';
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
  useKeepOnLeaving(editor.keep, () => editor.hasUnsavedWords() || editor.isRefused());
  useEffect(() => followOthers(visit, editor), [visit, editor]);
  return { visit, editor, form: form ?? editor.getForm() };
}

/** So long at least nobody looks again because of a short visit to another window. */
const lookPauseMs = 5000;

/** The list may be open in other tabs, which say so when they have saved it, and on other devices, which do not. */
function followOthers(visit: string, editor: ListEditor) {
  let leftAt = Date.now();
  const end = new AbortController();
  const { signal } = end;
  const leave = () => (leftAt = Date.now());
  const comeBack = () => {
    if (document.hidden || Date.now() - leftAt <= lookPauseMs) return;
    // Two events tell of it, and a second look would end the first.
    leave();
    editor.look();
  };
  addEventListener('blur', leave, { signal });
  addEventListener('focus', comeBack, { signal });
  document.addEventListener('visibilitychange', () => (document.hidden ? leave() : comeBack()), { signal });
  const hear = ({ key, newValue }: StorageEvent) => {
    if (key !== lastSaveKey) return;
    const last = readLastSave(newValue);
    if (last.visit !== visit && last.listId === String(editor.getListId())) editor.look();
  };
  addEventListener('storage', hear, { signal });
  return () => end.abort();
}
