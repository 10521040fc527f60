import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';
import { canOutlivePage } from '../requests/api.ts';
import { isLoggedIn } from '../session/tokens.ts';
import { selectSaveQueue, type WithSaving } from './reducer.ts';
import type { SaveQueue } from './saveQueue.ts';

/**
 * Calls `save` when the tab is closed, reloaded or left for another one, which on phones is the last that a page hears.
 * The browser asks whether to leave when that is too late for something, or `isIncomplete` says that it cannot be saved.
 */
export function useSaveOnLeaving(document: string, save: () => void, isIncomplete = () => false) {
  const store = useStore<WithSaving>();
  const saveNow = useEffectEvent(save);
  const cannotSave = useEffectEvent(isIncomplete);
  useEffect(() => {
    const hide = () => globalThis.document.hidden && saveNow();
    const leave = (event: BeforeUnloadEvent) => {
      // Another tab has signed out, and this one follows.
      if (!isLoggedIn()) return;
      saveNow();
      const queue = selectSaveQueue(document)(store.getState());
      if (cannotSave() || queue.isRefused || wouldLose(queue)) event.preventDefault();
    };
    globalThis.document.addEventListener('visibilitychange', hide);
    addEventListener('beforeunload', leave);
    return () => {
      globalThis.document.removeEventListener('visibilitychange', hide);
      removeEventListener('beforeunload', leave);
    };
  }, [store, document]);
}

/** What is on its way arrives without the page, if it is short. */
export const wouldLose = ({ unsaved, sending }: SaveQueue) =>
  unsaved.some(({ content }) => content !== sending || !canOutlivePage(JSON.stringify(content)));
