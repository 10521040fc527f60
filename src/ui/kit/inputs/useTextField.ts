/*
 * Keeps the text and the lock as states that start from the caller's properties, and returns them
 * with the ref and the focus handlers that a field must put on its element. The handlers also
 * report the on-screen keyboard.
 */
import { type FocusEvent, useEffect, useRef } from 'react';
import { useFollowing } from '../base/useOnChange.ts';
import { reportKeyboard } from './keyboard.ts';

interface TextFieldProps<Element> {
  value?: string | number | null;
  focus?: boolean;
  focusOnMount?: boolean;
  isSetDisabled?: boolean;
  readonly?: boolean;
  onFocus?: (event: FocusEvent<Element>) => void;
  onBlur?: (event: FocusEvent<Element>) => void;
}

/** What all text fields share: the shown text, the focus, and the lock that holds while an answer is judged. */
export function useTextField<Element extends HTMLInputElement | HTMLTextAreaElement>(props: TextFieldProps<Element>) {
  const { value, focus, focusOnMount, isSetDisabled, readonly, onFocus, onBlur } = props;
  const ref = useRef<Element>(null);
  // Pairs the reports: "hide" is sent only after a "show", and a readonly field sends neither.
  const hasKeyboard = useRef(false);

  // Null and undefined become an empty text, while the number 0 becomes "0".
  const [text, setText] = useFollowing(String(value ?? ''));
  const [isLocked, setIsLocked] = useFollowing(Boolean(isSetDisabled));

  useEffect(() => {
    if (isLocked) ref.current?.blur();
  }, [isLocked]);
  useEffect(() => {
    // Has no dependency list, so it runs after every drawing. A disabled element does not take the
    // focus.
    if (focus) ref.current?.focus();
  });
  useEffect(() => {
    if (focusOnMount) ref.current?.focus();
  }, [focusOnMount]);
  // React sends no blur for an element it removes, so the keyboard's end is reported here.
  useEffect(() => () => void (hasKeyboard.current && reportKeyboard('keyboardDidHide')), []);

  return {
    ref,
    text,
    setText,
    isLocked,
    lock() {
      // Blurs while the element is still enabled, so that `onBlur` runs before the lock.
      ref.current?.blur();
      setIsLocked(true);
    },
    onFocus(event: FocusEvent<Element>) {
      if (!readonly) {
        hasKeyboard.current = true;
        reportKeyboard('keyboardDidShow');
      }
      onFocus?.(event);
    },
    onBlur(event: FocusEvent<Element>) {
      if (hasKeyboard.current) {
        hasKeyboard.current = false;
        reportKeyboard('keyboardDidHide');
      }
      onBlur?.(event);
    },
  };
}
