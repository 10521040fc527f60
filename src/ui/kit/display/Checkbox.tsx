import type { MouseEvent, ReactNode } from 'react';
import { joinClasses } from '../base/joinClasses.ts';
import { useTheme } from '../base/ThemeProvider.tsx';
import './Checkbox.css';

export interface CheckboxProps<Value = unknown> {
  checked: boolean;
  onChange?: (checked: boolean, name: string | undefined, value: Value) => void;
  /** Comes before `onChange`, with the keys that were held. */
  onClick?: (event: MouseEvent<HTMLElement>) => void;
  type?: 'checkbox' | 'radio';
  text?: ReactNode;
  name?: string;
  value?: Value;
  rounded?: boolean;
  disabled?: boolean;
  /** A click does not reach the card around the box. */
  propagationStop?: boolean;
  defaultTheme?: string;
  /** "partly-checked" is for a group of which some are chosen; "checked" shows the mark in any case. */
  className?: string;
  'aria-label'?: string;
}

export function Checkbox<Value = unknown>(props: CheckboxProps<Value>) {
  const { checked, onChange, onClick, type = 'checkbox', text, name, value, disabled, className } = props;
  const { theme } = useTheme();
  const isPartlyChecked = className?.split(' ').includes('partly-checked');
  return (
    <label
      className={joinClasses(
        `vorp-${type}`,
        props.rounded && 'rounded',
        disabled && 'disabled',
        className,
        props.defaultTheme ?? theme,
      )}
    >
      <input
        ref={isPartlyChecked ? markPartlyChecked : undefined}
        type={type}
        name={name}
        value={String(value ?? '')}
        checked={checked}
        disabled={disabled}
        aria-label={props['aria-label']}
        onClick={(event) => {
          if (props.propagationStop) event.stopPropagation();
          onClick?.(event);
        }}
        onChange={(event) => onChange?.(event.target.checked, name, value as Value)}
      />
      <span className="box icon icon-check" />
      {text && <span className="text">{text}</span>}
    </label>
  );
}

/** Only a script can tell those who listen. */
function markPartlyChecked(input: HTMLInputElement) {
  input.indeterminate = true;
  return () => {
    input.indeterminate = false;
  };
}
