import type { ReactNode } from 'react';
import type { HeaderProps } from './DropdownHeader.tsx';
import type { MenuProps } from './DropdownMenu.tsx';
import type { ListProps } from './OptionList.tsx';
import type { OptionKeys } from './options.ts';

/** What a dropdown takes, apart from the records it chooses between. */
export interface DropdownSettings extends HeaderProps, MenuProps, ListProps {
  /** The menu's content, when it is built by hand. */
  children?: ReactNode;
  foldoutCustomElements?: ReactNode;
  /** True: a click on an entry of the menu closes it. A change of this value closes it as well. */
  closeOnSelectItem?: boolean;
  /** True when the menu opens, false when it closes. */
  onActive?: (isOpen: boolean) => void;
  /** Whether a dialog around the dropdown may close: false while the menu is open. */
  handleStatus?: (mayClose: boolean) => void;
  /** The choice starts something and is not kept. */
  onlyAction?: boolean;
  /** The choice is not marked in the menu. */
  hideSelectedOption?: boolean;
  /** Gives a simple dropdown the look of a filter that is set. */
  selected?: boolean;
  small?: boolean;
  fitContent?: boolean;
  /** Clicks on the header do not reach the card around it. */
  stopPropagation?: boolean;
  color?: 'grey';
  className?: string;
}

/** The records in the lists of a group: `{ section: 'Europe', body: Country[] }` holds `Country`. */
type ItemOfGroup<Group> = {
  [Field in keyof Group]: NonNullable<Group[Field]> extends readonly (infer Item extends object)[] ? Item : never;
}[keyof Group];

/** What is chosen: an option itself, or with `nested` a record inside one. */
type ItemOf<Option, IsNested> = IsNested extends true ? ItemOfGroup<Option> : Option;

/** The field names of a record, also of one out of several kinds. */
type FieldOf<Item> = Item extends unknown ? Extract<keyof Item, string> : never;

type Choice<Item> =
  | { type?: 'form' | 'simple'; value?: Partial<Item> | null; onChange?: (chosen: Item) => void }
  /** Several choices: every change reports them all. */
  | { type: 'multi'; value?: readonly Partial<Item>[] | null; onChange?: (chosen: Item[]) => void };

export type DropdownProps<Option extends object, IsNested extends boolean = false> = DropdownSettings &
  Choice<ItemOf<Option, IsNested>> &
  OptionKeys<FieldOf<ItemOf<Option, IsNested>>> & {
    options?: readonly Option[];
    /** The options are groups: each has a title in `optionSectionKey` and its options in `optionSectionBodyKey`. */
    nested?: IsNested;
    optionSectionKey?: FieldOf<Option>;
    optionSectionBodyKey?: FieldOf<Option>;
    /** Stays offered when the search finds nothing. */
    fallbackOption?: ItemOf<Option, IsNested> | null;
  };

/** The same from inside, where all records are alike. */
export interface PlainDropdownProps extends DropdownSettings, OptionKeys {
  type?: 'form' | 'simple' | 'multi';
  value?: object | null;
  onChange?: (chosen: object) => void;
  options?: readonly object[];
  nested?: boolean;
  optionSectionKey?: string;
  optionSectionBodyKey?: string;
  fallbackOption?: object | null;
}
