/*
 * Draws a single input whose text is handed in with Enter. `useTextField` keeps the text and the
 * lock. Enter, whether pressed or let go, goes through `handleEnter`, which calls the caller back
 * and then locks the field unless `noBlurWithoutValue` is set.
 */
import { type KeyboardEvent, useEffect } from 'react';
import { joinClasses } from '../base/joinClasses.ts';
import { useTheme } from '../base/ThemeProvider.tsx';
import type { FieldAttributes, InputProps } from './Input.tsx';
import { noTypingHelp } from './typingHelp.ts';
import { useTextField } from './useTextField.ts';
import './plainInput.css';

/** The bare field of practice screens and of the word-list editor. */
export function PlainInput(props: InputProps & FieldAttributes) {
  const { type, onChange, onKeyDown, onKeyUp, onTabClick, noBlurWithoutValue, name, size, isHeld } = props;
  const { theme } = useTheme();
  const field = useTextField<HTMLInputElement>(props);
  const isDisabled = props.disabled || field.isLocked;
  // What can no longer be changed is read from its beginning.
  useEffect(() => {
    if (isDisabled || isHeld) field.ref.current?.scrollTo({ left: 0 });
  }, [field.ref, isDisabled, isHeld]);

  const handleEnter = (event: KeyboardEvent, callback?: () => void) => {
    // An input method's own Enter only ends a word. Safari tells it by the key code alone.
    if (event.nativeEvent.isComposing || event.keyCode === 229) return;
    // Comes before the check for repeats, so that a held Enter does not send a surrounding form
    // either.
    event.preventDefault();
    if (event.repeat) return;
    callback?.();
    // The lock comes after the callback, so the caller hears of Enter before it hears of the blur.
    if (!noBlurWithoutValue) field.lock();
  };
  return (
    <input
      ref={field.ref}
      type="text"
      className={joinClasses(type && `vorp-${type}-input`, props.className, props.color, theme, 'notranslate')}
      value={field.text}
      name={name}
      data-name={props.dataName ?? name}
      placeholder={props.placeholder}
      aria-label={props.label}
      size={typeof size === 'number' ? size : undefined}
      maxLength={props.inputLength ?? 220}
      disabled={isDisabled}
      readOnly={props.readonly}
      aria-readonly={isHeld || undefined}
      {...(props.withoutTypingHelp ? noTypingHelp : undefined)}
      {...props.attributes}
      onChange={(event) => {
        // The state stays as it is, so React puts the old text back into the input.
        if (isHeld) return;
        field.setText(event.target.value);
        onChange?.(event.target.value);
      }}
      onKeyDown={(event) => {
        // Without a callback Enter keeps its usual effect in the browser.
        if (event.key === 'Enter' && (onKeyDown || onTabClick) && !isHeld) handleEnter(event, onKeyDown);
        // Shift+Tab goes backwards and is not reported. The default is not prevented, so the focus
        // still moves on.
        if (event.key === 'Tab' && !event.repeat && !event.shiftKey) onTabClick?.();
      }}
      onKeyUp={(event) => {
        if (event.key === 'Enter' && onKeyUp) handleEnter(event, onKeyUp);
      }}
      onPaste={(event) => props.preventPaste && event.preventDefault()}
      onFocus={field.onFocus}
      onBlur={field.onBlur}
    />
  );
}
