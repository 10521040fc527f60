/*
 * Draws the closed part of a dropdown in one of three forms, picked by `type`. The parent owns all
 * state: `chosen` and `isOpen` come in, and clicks go back out through `onToggle` and `onRemove`.
 * The simple and field forms draw their own button, while the custom form wraps whatever the
 * caller passes and marks the control it finds there.
 */
import { type MouseEvent, type ReactNode, useEffect, useRef } from 'react';
import { ButtonBase } from '../../base/ButtonBase.tsx';
import { Icon } from '../../base/Icon.tsx';
import { Spinner } from '../../base/Spinner.tsx';
import { OptionPicture } from './OptionContent.tsx';
import type { OptionKeys, OptionView } from './options.ts';
import './dropdownHeader.css';

export interface HeaderProps {
  /** Without a type `customHeader` opens the menu. */
  type?: 'form' | 'simple' | 'multi';
  customHeader?: ReactNode;
  label?: string;
  /** The label floats up once something is chosen. */
  floatingLabel?: boolean;
  /** Stands in place of the chosen option's title. */
  headerTitle?: string;
  customValue?: ReactNode;
  showPlaceholderIcon?: boolean;
  hideHeaderIcon?: boolean;
  optionFlagProperty?: OptionKeys['optionFlagProperty'];
  loading?: boolean;
  disabled?: boolean;
  /**
   * Written to the button as `data-name`, so it is not a form field name; a custom header ignores
   * it.
   */
  name?: string;
}

interface Props extends HeaderProps {
  chosen: OptionView[];
  isOpen: boolean;
  onToggle: (event: MouseEvent) => void;
  onRemove: (option: OptionView) => void;
}

export function DropdownHeader(props: Props) {
  if (props.type === 'simple') return <SimpleHeader {...props} />;
  if (props.type === 'form' || props.type === 'multi') return <FieldHeader {...props} />;
  return <CustomHeader {...props} />;
}

/**
 * `inert` stands in for `disabled` here, since the caller's content has no common property for it:
 * neither pointer nor keyboard gets through.
 */
function CustomHeader({ customHeader, disabled, isOpen, onToggle }: Props) {
  const header = useRef<HTMLDivElement>(null);
  // Runs after every render, without a dependency list, because a new `customHeader` may bring a
  // new button that lacks the attribute. Only the first match in document order is marked.
  useEffect(() => {
    header.current?.querySelector('button, a, [role="button"]')?.setAttribute('aria-expanded', String(isOpen));
  });
  return (
    // The button inside is the control; its click arrives here, from the keyboard too.
    // biome-ignore lint/a11y/noStaticElementInteractions: as above
    // biome-ignore lint/a11y/useKeyWithClickEvents: as above
    <div ref={header} className="vorp-dropdown-header custom" inert={disabled} onClick={onToggle}>
      {customHeader}
    </div>
  );
}

/**
 * Shows only the first chosen option; an empty list leaves `chosen` undefined and the text falls
 * through to `label`. With "Paris" chosen and a `headerTitle` of "Where", the text is "Where" but
 * the picture is still that of Paris.
 */
function SimpleHeader({ chosen: [chosen], label, headerTitle, disabled, isOpen, onToggle, ...props }: Props) {
  return (
    <button
      type="button"
      className="vorp-dropdown-header"
      data-name={props.name}
      disabled={disabled}
      aria-expanded={isOpen}
      onClick={onToggle}
    >
      {chosen && <OptionPicture option={chosen} flagProperty={props.optionFlagProperty} />}
      <span className="header-title">{headerTitle || props.customValue || chosen?.title || label}</span>
      {!props.hideHeaderIcon && <Icon name="expand-more" className="expand-icon" />}
    </button>
  );
}

function FieldHeader({ type, chosen, label, disabled, isOpen, onToggle, ...props }: Props) {
  // Only a form takes its text from the choice; with several choices the titles appear as chips
  // instead.
  const value = props.headerTitle || props.customValue || (type === 'form' && chosen[0]?.title);
  // The second test is for `multi`: two chips without any `value` still count as filled.
  const hasValue = Boolean(value) || chosen.length > 0;
  // An unfloated label gives way once there is a value, yet stays in the button visually hidden,
  // so that the button keeps its name for screen readers.
  const showsLabel = label && (props.floatingLabel || !hasValue);
  // The chips stand beside the button, not in it, because buttons may not be nested; so removing
  // one does not toggle the menu.
  return (
    <div className={`vorp-dropdown-header ${hasValue ? 'with-value' : ''} ${showsLabel ? '' : 'without-label'}`}>
      <button
        type="button"
        className="header-btn"
        data-name={props.name}
        disabled={disabled}
        aria-expanded={isOpen}
        onClick={onToggle}
      >
        {type === 'form' && <FieldPicture chosen={chosen[0]} {...props} />}
        <span className="header-text">
          {label && <span className={showsLabel ? 'header-label' : 'visually-hidden'}>{label}</span>}
          {value && (
            <span className="header-title">
              {value}
              {type === 'form' && chosen[0]?.subValues.map((text) => <small key={text}>{` • ${text}`}</small>)}
            </span>
          )}
        </span>
        {props.loading ? <Spinner /> : !props.hideHeaderIcon && <Icon name="expand-more" className="expand-icon" />}
      </button>
      {type === 'multi' && <Chips chosen={chosen} disabled={disabled} onRemove={props.onRemove} />}
    </div>
  );
}

function FieldPicture({
  chosen,
  showPlaceholderIcon,
  optionFlagProperty,
}: HeaderProps & { chosen: OptionView | undefined }) {
  // A chosen option without a picture shows nothing here; the placeholder is only for an empty
  // choice.
  if (chosen) return <OptionPicture option={chosen} flagProperty={optionFlagProperty} />;
  return showPlaceholderIcon ? <Icon name="image" className="placeholder-icon" /> : null;
}

/**
 * Keys are identities as strings, the same form in which `isSameOption` compares them, so two
 * chosen options must not share one.
 */
const Chips = ({ chosen, disabled, onRemove }: Pick<Props, 'chosen' | 'disabled' | 'onRemove'>) => (
  <ul className="vorp-dropdown-chips">
    {chosen.map((option) => (
      <li key={String(option.identity)}>
        {option.title}
        <ButtonBase
          type="icon-link"
          iconName="close"
          btnType="button"
          disabled={disabled}
          onClick={() => onRemove(option)}
        />
      </li>
    ))}
  </ul>
);
