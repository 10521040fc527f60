import type { ReactNode } from 'react';
import { Dropdown } from '../dropdowns/Dropdown.tsx';
import { Checkbox } from '../kit/display/Checkbox.tsx';
import { Switch } from '../kit/display/Switch.tsx';
import { Autocomplete, type AutocompleteProps } from '../kit/inputs/Autocomplete.tsx';
import type { PlainDropdownProps } from '../kit/overlays/dropdown/dropdownProps.ts';
import { viewOption } from '../kit/overlays/dropdown/options.ts';
import { DatePicker, type DatePickerProps } from './datePicker/DatePicker.tsx';
import type { FieldProps } from './Form.tsx';
import type { FieldSettings } from './TextFields.tsx';

/* Components for `Field`: each connects a part of the kit to the state of a form field. */

/** Keeps the chosen record itself, or with `type` "multi" a list of them. */
export function renderDropdownField({
  input,
  meta,
  classname,
  ...rest
}: FieldProps & Omit<FieldSettings<PlainDropdownProps>, 'className'> & { classname?: string }) {
  return (
    <div className="form-field">
      <PlainDropdown
        type="form"
        color="grey"
        floatingLabel
        menuHeight="400px"
        menuPosition="left"
        optionValueKey="id"
        optionTitleKey="title"
        optionIconKey="icon"
        optionFlagKey="code"
        optionFlagProperty="country"
        optionImageKey="logo"
        optionSectionKey="section"
        optionSectionBodyKey="body"
        {...rest}
        className={classname}
        name={input.name}
        value={input.value as object}
        onChange={input.onChange}
      />
      <span className="error-msg" />
    </div>
  );
}
// The values of a form have no type, so the dropdown's generic types cannot help here.
const PlainDropdown = Dropdown as (props: PlainDropdownProps) => ReactNode;

/** The typed text becomes the field's value. What a chosen option does is up to the screen: `itemSelect`. */
export function renderAutocompleteField({
  input,
  meta,
  ...rest
}: FieldProps & FieldSettings<AutocompleteProps<object>>) {
  const keys = { optionTitleKey: 'title', ...rest };
  const { value } = input;
  return (
    <div className="form-field">
      <Autocomplete
        type="form"
        color="grey"
        floatingLabel
        menuHeight="300px"
        menuPosition="left"
        optionValueKey="id"
        optionSubTitleKey="city"
        optionIconKey="icon"
        optionFlagKey="code"
        optionSectionKey="section"
        optionSectionBodyKey="body"
        {...keys}
        name={input.name}
        value={typeof value === 'object' && value ? viewOption(value, keys).title : String(value)}
        onChange={input.onChange}
      />
      <span className="error-msg" />
    </div>
  );
}

export function renderDatePickerField({
  input,
  meta,
  ...rest
}: FieldProps & Pick<DatePickerProps, 'placeholder' | 'className' | 'disabled' | 'timeSelect' | 'disableWeekends'>) {
  return (
    <div className="form-field">
      <DatePicker {...rest} name={input.name} value={input.value as Date} onChange={input.onChange} />
      <span className="error-msg" />
    </div>
  );
}

export function renderSwitchField({
  input,
  title,
  className,
  disabled,
}: FieldProps & { title?: string; className?: string; disabled?: boolean }) {
  return (
    <Switch
      title={title}
      className={className}
      disabled={disabled}
      checked={Boolean(input.value)}
      onChange={(checked) => input.onChange(checked)}
    />
  );
}

export function renderCheckboxField({
  input,
  type,
  text,
  disabled,
}: FieldProps & { type?: 'checkbox' | 'radio'; text?: ReactNode; disabled?: boolean }) {
  return (
    <Checkbox
      type={type}
      text={text}
      disabled={disabled}
      className="form-checkbox"
      name={input.name}
      value={input.value}
      // The server sends 1 and "1" as well as the truth value; any other text leaves the box empty.
      checked={Boolean(Number(input.value))}
      onChange={(checked) => input.onChange(checked)}
    />
  );
}
