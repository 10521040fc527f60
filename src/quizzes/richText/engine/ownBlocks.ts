import Quill, { type Parchment } from 'quill/core.js';

/** Tells the editor that the record of a picture, table, video or sound has changed. It does not watch their insides. */
export const reportRecord = (quill: Quill) => void quill.emitter.emit('scroll-update', 'user', []);

export function removeBlock(quill: Quill, block: HTMLElement) {
  const found = Quill.find(block) as Parchment.Blot | null;
  if (found && block.isConnected) quill.deleteText(quill.getIndex(found), 1, 'user');
}
