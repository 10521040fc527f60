import { type FocusEvent, type KeyboardEvent, type Ref, useId, useImperativeHandle } from 'react';
import { joinClasses } from '../base/joinClasses.ts';
import { Spinner } from '../base/Spinner.tsx';
import { useTheme } from '../base/ThemeProvider.tsx';
import { noTypingHelp } from './typingHelp.ts';
import { useTextField } from './useTextField.ts';
import './formField.css';
import './textarea.css';

export interface TextareaProps {
  ref?: Ref<HTMLTextAreaElement>;
  value?: string | null;
  onChange?: (text: string) => void;
  /** The caption: the placeholder or, with `floatingLabel`, a label that makes room for the text. */
  label?: string;
  floatingLabel?: boolean;
  /** The text under the field, or `true` for its red look alone. */
  error?: string | boolean;
  disabledError?: boolean;
  color?: 'grey';
  rows?: number;
  maxLength?: number;
  focusOnMount?: boolean;
  loading?: boolean;
  disabled?: boolean;
  name?: string;
  dataName?: string;
  /** "auto-height" lets the field grow with its text. */
  className?: string;
  /** For answers: the browser neither capitalises nor corrects, completes or spell-checks. */
  withoutTypingHelp?: boolean;
  onKeyDown?: (event: KeyboardEvent<HTMLTextAreaElement>) => void;
  onFocus?: (event: FocusEvent<HTMLTextAreaElement>) => void;
  onBlur?: (event: FocusEvent<HTMLTextAreaElement>) => void;
}

export function Textarea(props: TextareaProps) {
  const { label, floatingLabel, error, disabledError, name } = props;
  const { theme } = useTheme();
  const field = useTextField<HTMLTextAreaElement>(props);
  const id = useId();
  useImperativeHandle(props.ref, () => field.ref.current as HTMLTextAreaElement, [field.ref]);
  return (
    <div className={joinClasses('vorp-form-field', props.className, theme)}>
      <div
        className={joinClasses(
          'vorp-textarea-field',
          error && 'error',
          floatingLabel && 'hide-placeholder',
          props.color,
        )}
        // Only for the field that grows: in a long text it would cost at every letter.
        data-text={props.className?.includes('auto-height') ? field.text : undefined}
      >
        <textarea
          ref={field.ref}
          id={id}
          className="vorp-input notranslate"
          value={field.text}
          name={name}
          data-name={props.dataName ?? name}
          rows={props.rows}
          maxLength={props.maxLength}
          placeholder={floatingLabel ? '*' : label}
          aria-label={floatingLabel ? undefined : label}
          aria-invalid={Boolean(error)}
          aria-describedby={disabledError ? undefined : `${id}error`}
          disabled={props.disabled}
          {...(props.withoutTypingHelp ? noTypingHelp : undefined)}
          onChange={(event) => {
            field.setText(event.target.value);
            props.onChange?.(event.target.value);
          }}
          onKeyDown={props.onKeyDown}
          onFocus={field.onFocus}
          onBlur={field.onBlur}
        />
        {floatingLabel && <label htmlFor={id}>{label}</label>}
        {props.loading && <Spinner />}
      </div>
      {!disabledError && (
        <span id={`${id}error`} className="error-msg">
          {typeof error === 'string' && error}
        </span>
      )}
    </div>
  );
}
