/*
 * Draws a search field that shows typed text at once but tells the caller only after a pause.
 * Typing and clearing both go through `changeText`, which sets the shown text and starts the wait
 * anew. `useDelayed` keeps the timer, the waiting text and the caller's callback in refs, so a
 * redraw does not disturb a wait in progress.
 */
import { type MouseEvent, useEffect, useRef } from 'react';
import { ButtonBase } from '../base/ButtonBase.tsx';
import { joinClasses } from '../base/joinClasses.ts';
import { useTheme } from '../base/ThemeProvider.tsx';
import type { InputProps } from './Input.tsx';
import { reportKeyboard } from './keyboard.ts';
import { useTextField } from './useTextField.ts';
import './searchInput.css';

export function SearchInput(props: InputProps) {
  const { onChange, goBack, showClearBtn = true, delayedSearchValue = 400, searchToggle, placeholder, name } = props;
  const { theme } = useTheme();
  const field = useTextField<HTMLInputElement>(props);
  const search = useDelayed(onChange, delayedSearchValue, searchToggle);
  const canClear = showClearBtn && field.text !== '';

  const changeText = (text: string) => {
    field.setText(text);
    search(text);
  };
  // The field often lies in a card or a menu that a click would open or close.
  const clear = (event: MouseEvent) => {
    event.preventDefault();
    event.stopPropagation();
    changeText('');
    // The button goes away with the text, and the focus it took by the click would be lost with
    // it.
    field.ref.current?.focus();
  };
  return (
    <div className={joinClasses('vorp-search-field', props.className, theme)}>
      <input
        ref={field.ref}
        type="search"
        enterKeyHint="search"
        className={joinClasses(
          'vorp-input',
          goBack && 'active-back',
          canClear && 'active-clear',
          props.color,
          props.size === 'small' && 'small',
          theme,
          'notranslate',
        )}
        value={field.text}
        name={name}
        data-name={props.dataName ?? 'search_input'}
        placeholder={placeholder}
        aria-label={props.label ?? placeholder}
        maxLength={props.inputLength ?? 220}
        disabled={props.disabled || field.isLocked}
        readOnly={props.readonly}
        autoComplete="off"
        onChange={(event) => changeText(event.target.value)}
        onClick={props.onClick}
        onFocus={field.onFocus}
        onBlur={field.onBlur}
      />
      {goBack ? (
        <ButtonBase
          type="icon-link"
          className="back-btn"
          iconName="arrow-back"
          btnType="button"
          onClick={() => {
            // Sent before `goBack`, which may take the field away. The field's own blur or removal
            // may send the same event again.
            reportKeyboard('keyboardDidHide');
            goBack();
          }}
        />
      ) : (
        <i aria-hidden="true" className="icon icon-search" />
      )}
      {canClear && (
        <ButtonBase type="icon-link" className="close-btn" iconName="close" btnType="button" onClick={clear} />
      )}
    </div>
  );
}

/** Calls back once typing has rested, with the last text. A field that is gone asks for nothing more. */
function useDelayed(callback: ((text: string) => void) | undefined, delayMs: number, restart: unknown) {
  // The timer calls the callback of the latest drawing, not the one that was current when the
  // letter was typed.
  const latest = useRef(callback);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Undefined means that nothing waits. An empty string is a real search, the one after clearing,
  // so the check below compares with undefined.
  const waiting = useRef<string>(undefined);
  const call = (text: string) => {
    // Each call drops the one before: "a", "ab" and "abc" in quick succession lead to a single
    // call with "abc".
    clearTimeout(timer.current);
    waiting.current = text;
    timer.current = setTimeout(() => {
      // Emptied before the callback, or a later change of `restart` would send the same text a
      // second time.
      waiting.current = undefined;
      latest.current?.(text);
    }, delayMs);
  };
  useEffect(() => {
    latest.current = callback;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the change of `restart` alone is the message
  useEffect(() => {
    // Starts the full delay again with the same text. On the first drawing nothing waits, so
    // nothing happens.
    if (waiting.current !== undefined) call(waiting.current);
  }, [restart]);
  useEffect(() => () => clearTimeout(timer.current), []);
  return call;
}
