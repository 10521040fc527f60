import { useEffect } from 'react';

/** Marks the page while somebody writes, so that its styles make room for an on-screen keyboard. */
export function useKeyboardClass(isWriting: boolean) {
  useEffect(() => {
    if (!isWriting) return;
    document.documentElement.classList.add('keyboard-on');
    return () => document.documentElement.classList.remove('keyboard-on');
  }, [isWriting]);
}
