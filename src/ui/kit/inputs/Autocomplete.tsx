import { type KeyboardEvent, useId, useRef, useState } from 'react';
import { useFollowing } from '../base/useOnChange.ts';
import { groupOptions, type OptionView } from '../overlays/dropdown/options.ts';
import { AutocompleteList, optionId } from './AutocompleteList.tsx';
import { FormInput } from './FormInput.tsx';
import { PlainInput } from './PlainInput.tsx';

export interface AutocompleteProps<Option extends object> {
  /** The title of what has been chosen. */
  value?: string | null;
  /** Told every typed text; the caller answers with matching `options`. */
  onChange?: (text: string) => void;
  options?: readonly Option[];
  itemSelect?: (option: Option) => void;
  /** The fields of an option that hold its identity, title, subtitle, glyph and flag. */
  optionValueKey?: string;
  optionTitleKey?: string;
  optionSubTitleKey?: string;
  optionIconKey?: string;
  optionFlagKey?: string;
  /** The options are groups, with a title and a list of options in these fields. */
  nested?: boolean;
  optionSectionKey?: string;
  optionSectionBodyKey?: string;
  label?: string;
  floatingLabel?: boolean;
  placeholder?: string;
  /** "form" draws a form field. */
  type?: 'form';
  menuHeight?: string;
  /** Which edges of list and field lie above each other: "left" the right ones, "right" the left ones. */
  menuPosition?: 'left' | 'right';
  loading?: boolean;
  color?: 'grey';
  name?: string;
}

/** A text field with a list of matches under it. The field keeps the focus; the arrow keys go through the list. */
export function Autocomplete<Option extends object>(props: AutocompleteProps<Option>) {
  const { onChange, options = [], itemSelect, optionSubTitleKey, type, menuPosition = 'left' } = props;
  const [text, setText] = useFollowing(props.value ?? '');
  const [isOpen, setIsOpen] = useState(false);
  const [marked, setMarked] = useState(-1);
  const field = useRef<HTMLDivElement>(null);
  const id = useId();
  const groups = groupOptions(options, { ...props, optionSubValueKey: optionSubTitleKey });
  const matches = groups.flatMap((group) => group.options);
  const isShown = isOpen && matches.length > 0;

  const close = () => {
    setIsOpen(false);
    setMarked(-1);
  };
  const choose = (option: OptionView) => {
    setText(option.title);
    close();
    itemSelect?.(option.item as Option);
  };
  const handleKey = (event: KeyboardEvent) => {
    const step = { ArrowDown: 1, ArrowUp: -1 }[event.key];
    const option = matches[marked];
    if (step) {
      event.preventDefault();
      setIsOpen(true);
      setMarked((marked + step + matches.length) % matches.length);
    } else if (event.key === 'Enter' && isShown && option) {
      event.preventDefault();
      choose(option);
    } else if (event.key === 'Tab') close();
  };
  const input = {
    value: text,
    onChange: (typed: string) => {
      setText(typed);
      setIsOpen(true);
      setMarked(-1);
      onChange?.(typed);
    },
    onBlur: close,
    label: props.label,
    placeholder: props.placeholder,
    color: props.color,
    name: props.name,
    attributes: {
      role: 'combobox',
      'aria-autocomplete': 'list',
      'aria-expanded': isShown,
      'aria-controls': id,
      'aria-activedescendant': isShown && matches[marked] ? optionId(id, matches[marked]) : undefined,
      autoComplete: 'off',
    },
  } as const;
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the keys come from the field inside
    <div ref={field} className="vorp-autocomplete" onKeyDown={handleKey}>
      {type === 'form' ? (
        <FormInput {...input} type="text" floatingLabel={props.floatingLabel} loading={props.loading} disabledError />
      ) : (
        <PlainInput {...input} type="default" />
      )}
      <AutocompleteList
        id={id}
        field={field}
        isOpen={isShown}
        onClose={close}
        groups={groups}
        marked={matches[marked]}
        onChoose={choose}
        menuPosition={menuPosition}
        menuHeight={props.menuHeight}
      />
    </div>
  );
}
