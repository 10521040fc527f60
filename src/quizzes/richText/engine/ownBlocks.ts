import Quill, { type Parchment } from 'quill/core.js';

/** Tells the editor that the record of a picture, table, video or sound has changed. It does not watch their insides. */
export const reportRecord = (quill: Quill) => void quill.emitter.emit('scroll-update', 'user', []);

export function removeBlock(quill: Quill, block: HTMLElement) {
  const found = Quill.find(block) as Parchment.Blot | null;
  if (found && block.isConnected) quill.deleteText(quill.getIndex(found), 1, 'user');
}

/** Puts the cursor before or behind a block, if there is anything. */
export function leaveBlock(quill: Quill, block: HTMLElement, isForward: boolean) {
  const index = quill.getIndex(Quill.find(block) as Parchment.Blot) + (isForward ? 1 : -1);
  if (index < 0) return;
  // The library thinks that it has the focus already.
  quill.root.focus({ preventScroll: true });
  quill.setSelection(index, 0, 'user');
}
