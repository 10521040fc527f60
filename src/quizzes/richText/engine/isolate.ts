/**
 * Keeps from the editor what happens inside a block of its text. It would take a letter that is typed over the selected
 * text of a cell for one that replaces the table.
 */
export function isolate(block: HTMLElement) {
  for (const type of ['beforeinput', 'compositionstart', 'paste', 'copy', 'cut', 'drop'])
    block.addEventListener(type, stop);
  block.addEventListener('keydown', (event) => {
    // These two are for the dialog or menu around it.
    if (event.key !== 'Escape' && event.key !== 'Tab') stop(event);
  });
}

const stop = (event: Event) => event.stopPropagation();
