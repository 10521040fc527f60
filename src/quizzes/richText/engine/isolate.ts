import { joinLines, readPlainText } from './copiedText.ts';

/**
 * Keeps from the editor what happens inside a block of its text. It would take a letter that is typed over the selected
 * text of a cell for one that replaces the table.
 */
export function isolate(block: HTMLElement) {
  for (const type of ['beforeinput', 'compositionstart', 'copy', 'cut', 'drop'])
    block.addEventListener(type, (event) => event.stopPropagation());
  block.addEventListener('keydown', pressKey);
  block.addEventListener('paste', pasteText);
}

function pressKey(event: KeyboardEvent) {
  const { key, ctrlKey, metaKey } = event;
  // These two are for the dialog or menu around it.
  if (key !== 'Escape' && key !== 'Tab') event.stopPropagation();
  const field = event.target as HTMLElement;
  if (key === 'Enter' && field.matches('figcaption')) event.preventDefault();
  if (key.toLowerCase() === 'a' && (ctrlKey || metaKey) && field.isContentEditable) {
    // Browsers would select the whole text around the block.
    event.preventDefault();
    getSelection()?.selectAllChildren(field);
  }
}

function pasteText(event: ClipboardEvent) {
  event.stopPropagation();
  const field = event.target as HTMLElement;
  if (!field.isContentEditable || event.defaultPrevented) return;
  event.preventDefault();
  const text = readPlainText(event.clipboardData?.getData('text/plain') ?? '');
  // Obsolete, and the only way that can be undone. A caption has one line.
  document.execCommand('insertText', false, field.matches('figcaption') ? joinLines(text) : text);
}
