import type { FieldProps } from '../Form.tsx';
import { Input, type InputProps } from '../kit/inputs/Input.tsx';

interface Judged {
  /** Shows an error as soon as the text has been changed; without it, once the field has been left as well. */
  noBlur?: boolean;
  /** Shows an error in any case. */
  showError?: boolean;
}

/** A text field of a form. */
export function renderInputField({
  input,
  meta,
  type = 'text',
  noBlur = true,
  showError = false,
  ...rest
}: FieldProps & Omit<InputProps, 'name' | 'value' | 'error' | 'onChange'> & Judged) {
  return (
    <div className="form-group">
      <Input
        {...rest}
        type={type}
        name={input.name}
        value={String(input.value)}
        error={showError || isJudged(meta, noBlur) ? meta.error : undefined}
        onChange={input.onChange}
        onBlur={(event) => {
          if (!noBlur) input.onBlur();
          rest.onBlur?.(event);
        }}
      />
    </div>
  );
}

const isJudged = ({ isRefused, dirty, touched }: FieldProps['meta'], noBlur: boolean) =>
  isRefused || (dirty && (noBlur || touched));
