import type { FocusEvent, InputHTMLAttributes, KeyboardEvent, MouseEvent, ReactElement, ReactNode } from 'react';
import { FormInput } from './FormInput.tsx';
import type { FormatCharacters } from './mask.ts';
import { PlainInput } from './PlainInput.tsx';
import { SearchInput } from './SearchInput.tsx';

export type FormInputType = 'text' | 'password' | 'email' | 'copy' | 'editable' | 'delete' | 'number' | 'tel';
export type InputType = 'default' | 'simple' | FormInputType | 'search';

export interface InputProps {
  /** "default" and "simple" are bare fields, "search" searches, all others are form fields. */
  type?: InputType;
  value?: string | number | null;
  onChange?: (text: string) => void;
  name?: string;
  dataName?: string;
  /** Of the bare fields and the search field; a form field's is its `label`. */
  placeholder?: string;
  /** The caption of a form field: its placeholder or, with `floatingLabel`, a label that makes room for the text. */
  label?: string;
  floatingLabel?: boolean;
  /** The text under a form field, or `true` for its red look alone. */
  error?: string | boolean | ReactElement;
  /** Leaves out the line that is kept free for an error. */
  disabledError?: boolean;
  /** The most characters that the field takes. */
  inputLength?: number;
  color?: 'grey' | 'light-grey';
  className?: string;
  /** A bare field's width in characters, or "small" for the search field. */
  size?: number | 'small';
  disabled?: boolean;
  readonly?: boolean;
  loading?: boolean;
  /** Takes the focus after every drawing. */
  focus?: boolean;
  /** Takes the focus when this turns true. */
  focusOnMount?: boolean;
  /** Locks the field when it turns true, frees it when it turns false. */
  isSetDisabled?: boolean;
  /** A bare field keeps its text as it stands, but also the focus: a phone closes its keyboard for a locked one. */
  isHeld?: boolean;
  /** Enter leaves a bare field free and focused. */
  noBlurWithoutValue?: boolean;
  /** A bare field calls it for Enter alone, without an event; a form field for every key. */
  onKeyDown?: (event?: KeyboardEvent<HTMLInputElement>) => void;
  /** Called when Enter is let go in a bare field. */
  onKeyUp?: () => void;
  onTabClick?: () => void;
  onFocus?: (event: FocusEvent<HTMLInputElement>) => void;
  onBlur?: (event: FocusEvent<HTMLInputElement>) => void;
  /** Of form and search fields. */
  onClick?: (event: MouseEvent<HTMLInputElement>) => void;
  preventPaste?: boolean;
  autoComplete?: string;
  /** For answers: the browser neither capitalises nor corrects, completes or spell-checks. */
  withoutTypingHelp?: boolean;
  /** Stands before the text of a form field, followed by "/". */
  url?: string;
  /** Told whether copying failed, and the text. */
  onCopy?: (hasFailed: boolean, text: string) => void;
  onEdit?: (name: string | undefined) => void;
  /** What the button for editing is called. */
  editTitle?: string;
  onDelete?: (name: string | undefined) => void;
  deletable?: boolean;
  actionNode?: ReactNode;
  mask?: string;
  formatCharacters?: FormatCharacters;
  goBack?: () => void;
  showClearBtn?: boolean;
  /** How long the search field waits for further typing before `onChange`, in ms. */
  delayedSearchValue?: number;
  /** A change of it lets a search that is still waiting wait anew. */
  searchToggle?: unknown;
}

/** What a component that is built around a field adds to the element itself. */
export interface FieldAttributes {
  attributes?: InputHTMLAttributes<HTMLInputElement>;
}

export function Input(props: InputProps) {
  switch (props.type) {
    case undefined:
    case 'default':
    case 'simple':
      return <PlainInput {...props} />;
    case 'search':
      return <SearchInput {...props} />;
    default:
      return <FormInput {...props} type={props.type} />;
  }
}
