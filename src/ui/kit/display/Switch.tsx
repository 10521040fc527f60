import type { MouseEventHandler, ReactNode } from 'react';
import { joinClasses } from '../base/joinClasses.ts';
import { Label } from '../base/Label.tsx';
import { useTheme } from '../base/ThemeProvider.tsx';
import './Switch.css';

export interface SwitchProps<Value = unknown> {
  checked: boolean;
  title?: ReactNode;
  onChange?: (checked: boolean, value: Value) => void;
  /** Given back in `onChange`, such as the key of the setting. */
  value?: Value;
  disabled?: boolean;
  /** A badge beside the toggle. */
  label?: ReactNode;
  dataName?: string;
  /** "default" puts the toggle before the title on phones, too. */
  type?: 'default' | 'checkbox';
  /** Also called while the switch is disabled. */
  onClick?: MouseEventHandler<HTMLElement>;
  className?: string;
}

export function Switch<Value = unknown>(props: SwitchProps<Value>) {
  const { checked, title, onChange, value, disabled, label, dataName, type, onClick, className } = props;
  const { theme } = useTheme();
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: a key makes a click on the input
    <label className={joinClasses('vorp-switch', type, disabled && 'disabled', className, theme)} onClick={onClick}>
      <input
        type="checkbox"
        role="switch"
        aria-checked={checked}
        checked={checked}
        disabled={disabled}
        data-name={dataName}
        onChange={(event) => onChange?.(event.target.checked, value as Value)}
      />
      <span className="toggle" />
      {title && <span className="title">{title}</span>}
      {label && <Label title={label} />}
    </label>
  );
}
