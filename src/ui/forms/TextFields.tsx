import type { ReactElement } from 'react';
import { Input, type InputProps } from '../kit/inputs/Input.tsx';
import { Textarea, type TextareaProps } from '../kit/inputs/Textarea.tsx';
import type { FieldProps } from './Form.tsx';

/* Text fields for `Field`. They have their own file because `FormFields.tsx` also loads menus and a calendar. */

interface Refusal {
  /** What the field says about a value that the server has refused, in place of the server's text. */
  refusal?: ReactElement;
}

export function renderInputField(props: FieldProps & ErrorTiming & Refusal & FieldSettings<InputProps>) {
  const { input, meta, type = 'text', noBlur = true, showError, refusal, onBlur, ...rest } = props;
  return (
    <div className="form-group">
      <Input
        {...rest}
        type={type}
        name={input.name}
        value={String(input.value)}
        onChange={input.onChange}
        onBlur={leave(input, noBlur, onBlur)}
        error={(meta.isRefused && refusal) || findShownError(meta, { noBlur, showError })}
      />
    </div>
  );
}

export function renderTextareaField(props: FieldProps & ErrorTiming & FieldSettings<TextareaProps>) {
  const { input, meta, noBlur = true, showError, onBlur, ...rest } = props;
  return (
    <div className="form-group">
      <Textarea
        {...rest}
        name={input.name}
        value={String(input.value)}
        onChange={input.onChange}
        onBlur={leave(input, noBlur, onBlur)}
        error={findShownError(meta, { noBlur, showError })}
      />
    </div>
  );
}

/** The properties that a screen sets on a field. The form sets the others. */
export type FieldSettings<Props> = Omit<Props, 'value' | 'onChange' | 'error' | 'name'>;

interface ErrorTiming {
  /** Shows the error as soon as the field is changed. Without it the field has to be left once, too. */
  noBlur?: boolean;
  /** Shows the error before anything is changed. */
  showError?: boolean;
}

function findShownError({ error, isRefused, dirty, touched }: FieldProps['meta'], { noBlur, showError }: ErrorTiming) {
  return showError || isRefused || (dirty && (noBlur || touched)) ? error : undefined;
}

/** With `noBlur` the form does not hear that a field was left; the screen's own `onBlur` still does. */
const leave =
  <Event,>(input: FieldProps['input'], noBlur: boolean, onBlur?: (event: Event) => void) =>
  (event: Event) => {
    if (!noBlur) input.onBlur();
    onBlur?.(event);
  };
