import { useRef, useState } from 'react';

/** Leads the keyboard from field to field, also to one that is still to come. */
export function useFieldWalk() {
  const [fields] = useState(() => new Map<string, () => void>());
  const wanted = useRef('');
  return {
    /** For the `onFocus` of a field. */
    register: (name: string) => (focus: () => void) => {
      fields.set(name, focus);
      if (wanted.current !== name) return;
      wanted.current = '';
      focus();
    },
    goTo: (name: string) => fields.get(name)?.(),
    /** Adds a row and goes to the field that `add` returns the name of. It is there before the next letter. */
    addRow(add: () => string) {
      wanted.current = add();
    },
  };
}

/** For the `onKeyDown` of a field: Enter and Tab go on. From an empty last row, Tab leads out of the rows. */
export const onNextKey =
  (goOn: () => void, isEmptyEnd = false) =>
  (event: KeyboardEvent) => {
    const isNext = event.key === 'Enter' || (event.key === 'Tab' && !event.shiftKey && !isEmptyEnd);
    if (!isNext || event.isComposing) return;
    event.preventDefault();
    goOn();
  };
