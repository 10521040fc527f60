/*
 * Draws a captioned field with its buttons, spinner and error line. The shown text, the focus and
 * the lock come from `useTextField`. What is typed goes through the mask, if there is one, before
 * it is both stored and handed to the caller. The buttons are a component of their own: it gets
 * the caller's properties and the text as shown, and it switches the password's reveal state,
 * which is kept in the field because the input's type depends on it.
 */
import { useId, useState } from 'react';
import { ButtonBase } from '../base/ButtonBase.tsx';
import { joinClasses } from '../base/joinClasses.ts';
import { Spinner } from '../base/Spinner.tsx';
import { useTheme } from '../base/ThemeProvider.tsx';
import type { FieldAttributes, FormInputType, InputProps } from './Input.tsx';
import { applyMask } from './mask.ts';
import { noTypingHelp } from './typingHelp.ts';
import { useTextField } from './useTextField.ts';
import './formField.css';

export function FormInput(props: InputProps & FieldAttributes & { type: FormInputType }) {
  const { type, name, label, floatingLabel, error, disabledError, url, mask, loading } = props;
  const { theme } = useTheme();
  const field = useTextField<HTMLInputElement>(props);
  const [isRevealed, setIsRevealed] = useState(false);
  // Ties the label and the error line to this input, even when several fields on a page share a
  // `name`.
  const id = useId();
  // "editable", "delete" and "copy" are no input types of HTML, so they become "text", as does a
  // revealed password.
  const isText = type === 'editable' || type === 'delete' || type === 'copy' || (type === 'password' && isRevealed);

  return (
    <div className={joinClasses('vorp-form-field', type === 'copy' && 'vorp-copy-field', props.className, theme)}>
      <div
        className={joinClasses(
          'vorp-input-field',
          error && 'error',
          floatingLabel ? 'hide-placeholder' : 'hide-label',
          props.color === 'grey' && 'grey',
        )}
      >
        {url && <span className="prefilled-val">{url}/</span>}
        <input
          ref={field.ref}
          id={id}
          type={isText ? 'text' : type}
          inputMode={isText || type === 'password' ? 'text' : type === 'number' ? 'numeric' : type}
          className="vorp-input notranslate"
          value={field.text}
          name={name}
          data-name={name}
          // With a floating label invisible, and there to tell an empty field from a filled one.
          placeholder={floatingLabel ? '*' : label}
          aria-label={floatingLabel ? undefined : label}
          aria-invalid={Boolean(error)}
          aria-describedby={disabledError ? undefined : `${id}error`}
          maxLength={props.inputLength ?? 220}
          disabled={props.disabled || field.isLocked}
          readOnly={props.readonly}
          autoComplete={props.autoComplete ?? ''}
          {...(props.withoutTypingHelp ? noTypingHelp : undefined)}
          {...props.attributes}
          onChange={(event) => {
            const typed = event.target.value;
            // The whole text is formed anew at each change. With "11-11-1111", "31" stays "31" and
            // "311" becomes "31-1"; deleting the last 1 leaves "31-", which becomes "31" again.
            const text = mask ? applyMask(typed, mask, props.formatCharacters) : typed;
            field.setText(text);
            props.onChange?.(text);
          }}
          onKeyDown={props.onKeyDown}
          onClick={props.onClick}
          onFocus={field.onFocus}
          onBlur={field.onBlur}
        />
        {floatingLabel && <label htmlFor={id}>{label}</label>}
        {!loading && (
          <FieldButtons
            {...props}
            text={field.text}
            isRevealed={isRevealed}
            toggleRevealed={() => setIsRevealed(!isRevealed)}
          />
        )}
        {props.actionNode}
        {loading && <Spinner />}
      </div>
      {!disabledError && (
        <span id={`${id}error`} className="error-msg">
          {error}
        </span>
      )}
    </div>
  );
}

/**
 * `deletable` adds the bin to a field of any type, so two buttons can stand side by side.
 */
function FieldButtons(
  props: InputProps & { type: FormInputType; text: string; isRevealed: boolean; toggleRevealed: () => void },
) {
  const { type, name, isRevealed, onEdit, onCopy, onDelete } = props;
  // The copied text includes the prefix shown before the field: `url` "a.example" and text "1"
  // give "a.example/1".
  const text = type === 'copy' && props.url ? `${props.url}/${props.text}` : props.text;
  const button = { type: 'icon-link', className: 'field-btn', btnType: 'button' } as const;
  const copy = async () => {
    let hasFailed = false;
    try {
      // Outside a secure context `navigator.clipboard` is undefined. Reading from it then throws
      // inside the `try` and counts as a failed copy, just like a refusal.
      await navigator.clipboard.writeText(text);
    } catch {
      hasFailed = true;
    }
    // Stands after the `try`, so that an error thrown by the caller's own callback is not taken
    // for a failed copy.
    onCopy?.(hasFailed, text);
  };
  return (
    <>
      {type === 'password' && text !== '' && (
        <ButtonBase
          {...button}
          iconName={isRevealed ? 'visibility' : 'visibility-off'}
          aria-pressed={isRevealed}
          onClick={props.toggleRevealed}
        />
      )}
      {type === 'editable' && (
        <ButtonBase {...button} iconName="create" aria-label={props.editTitle} onClick={() => onEdit?.(name)} />
      )}
      {type === 'copy' && <ButtonBase {...button} iconName="copy" onClick={copy} />}
      {(type === 'delete' || props.deletable) && (
        <ButtonBase {...button} iconName="trash-can" tabIndex={-1} onClick={() => onDelete?.(name)} />
      )}
    </>
  );
}
