import type Quill from 'quill/core.js';
import { useEffect } from 'react';
import { DEVICE_INFO, IS_MOBILE_VIEWPORT } from '../../../core/device/platform.ts';

/** As long as an on-screen keyboard takes to open. */
const keyboardOpensMs = 400;
const toolbarHeight = 64;

/** On a phone the toolbar lies at the bottom: the text moves up when the cursor is behind it. */
export function useUncoveredCaret(quill: Quill | undefined, hasFocus: boolean) {
  useEffect(() => {
    if (!quill || !hasFocus || !IS_MOBILE_VIEWPORT || DEVICE_INFO.type === 'ios') return;
    const timer = setTimeout(() => {
      const field = quill.container.closest('.wysiwyg');
      const toolbar = field?.querySelector('.wysiwyg-toolbar-wrap.visible');
      const caret = quill.getBounds(quill.selection.savedRange.index);
      if (!toolbar || !caret) return;
      const caretTop = quill.container.getBoundingClientRect().top + caret.top;
      if (caretTop + toolbarHeight > toolbar.getBoundingClientRect().top)
        findScroller(quill.container)?.scrollBy({ top: toolbarHeight, behavior: 'smooth' });
    }, keyboardOpensMs);
    return () => clearTimeout(timer);
  }, [quill, hasFocus]);
}

function findScroller(element: Element): Element | null {
  const parent = element.parentElement;
  if (!parent) return document.scrollingElement;
  const isScroller =
    /auto|scroll/.test(getComputedStyle(parent).overflowY) && parent.scrollHeight > parent.clientHeight;
  return isScroller ? parent : findScroller(parent);
}
