/*
 * Joins a dropdown's header and its menu. The caller's value and options are turned into views,
 * which header and list draw, and a choice goes back to the caller as the views' items. The choice
 * is not stored here: it shows only once the caller passes a new `value`. Whether the menu is open
 * is held here, in `useOpenState`.
 */
import { type MouseEvent, type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { joinClasses } from '../../base/joinClasses.ts';
import { useTheme } from '../../base/ThemeProvider.tsx';
import { useOnChange } from '../../base/useOnChange.ts';
import { usePresence } from '../presence.ts';
import { DropdownHeader } from './DropdownHeader.tsx';
import { DropdownMenu } from './DropdownMenu.tsx';
import { DropdownSectionTitle } from './DropdownSection.tsx';
import type { DropdownProps, PlainDropdownProps } from './dropdownProps.ts';
import { OptionList } from './OptionList.tsx';
import { groupOptions, isSameOption, type OptionView, viewOption } from './options.ts';

/** A select field and an action menu in one. */
export const DropdownBase = PlainDropdown as <Option extends object, IsNested extends boolean = false>(
  props: DropdownProps<Option, IsNested>,
) => ReactNode;

function PlainDropdown(props: PlainDropdownProps) {
  const {
    type,
    options = [],
    onChange,
    closeOnSelectItem,
    children,
    foldoutCustomElements,
    resetSelectedValue,
  } = props;
  const { theme } = useTheme();
  const root = useRef<HTMLDivElement>(null);
  const { isOpen, setIsOpen } = useOpenState(props);
  // The menu is drawn by `isMounted`, not by `isOpen`: it is asked to stay for 200 ms after
  // closing.
  const { isMounted } = usePresence(isOpen, { showAfterMs: 0, removeAfterMs: 200 });
  const close = () => setIsOpen(false);

  const chosen = props.onlyAction ? [] : viewValue(props);
  // Only the list goes without the mark; the header still gets `chosen`.
  const marked = props.hideSelectedOption ? [] : chosen;
  const report = (views: OptionView[]) => onChange?.(views.map(({ item }) => item));
  // Serves the list and the header's `onRemove` alike, so for "multi" it has to work as a switch.
  const choose = (option: OptionView) => {
    if (type === 'multi') {
      // With A and B chosen, B leaves [A], which is shorter, so [A] is reported. C leaves both, so
      // [A, B, C] is reported. The menu stays open for further choices.
      const others = chosen.filter((other) => !isSameOption(option, other));
      return report(others.length < chosen.length ? others : [...chosen, option]);
    }
    // Picking the marked option again reports nothing but still closes the menu. Here the caller
    // gets a single item, not an array.
    if (!marked.some((other) => isSameOption(option, other))) onChange?.(option.item);
    // A missing `closeOnSelectItem` closes too; among custom entries, below, it closes for links
    // only.
    if (closeOnSelectItem !== false) close();
  };
  // `detail` is 0 for a click made by keyboard, so keys open and close the menu as well.
  const toggle = (event: MouseEvent) => {
    if (props.stopPropagation) event.stopPropagation();
    // The second press of a double click would take back what the first has done.
    if (!props.disabled && event.detail < 2) setIsOpen(!isOpen);
  };
  const closeAfterEntry = ({ target }: MouseEvent) => {
    // The click may land on an icon or text inside the entry, hence the search upwards. Disabled
    // buttons and plain content do not count.
    const entry = (target as Element).closest('a[href], button:enabled');
    if (entry && (closeOnSelectItem || entry.matches('a'))) close();
  };
  // Closes the menu even when `closeOnSelectItem` is false.
  const reset = () => {
    resetSelectedValue?.();
    close();
  };

  const className = joinClasses(
    'vorp-dropdown',
    type && `vorp-dropdown-${type === 'simple' ? 'simple' : 'form'}`,
    type === 'multi' && 'multi',
    isOpen && 'open',
    props.selected && 'selected',
    props.disabled && 'disabled',
    props.small && 'small',
    props.fitContent && 'fit-content',
    props.color,
    props.className,
    theme,
  );
  return (
    <div ref={root} className={className}>
      <DropdownHeader {...props} chosen={chosen} isOpen={isOpen} onToggle={toggle} onRemove={choose} />
      {isMounted && (
        <DropdownMenu {...props} isOpen={isOpen} header={root} onClose={close}>
          {!children && (
            <OptionList
              {...props}
              groups={groupOptions(options, props)}
              fallback={props.fallbackOption ? viewOption(props.fallbackOption, props) : undefined}
              chosen={marked}
              isMulti={type === 'multi'}
              onChoose={choose}
              resetSelectedValue={resetSelectedValue && reset}
            />
          )}
          {(children || foldoutCustomElements) && (
            // biome-ignore lint/a11y: the entries inside are the controls
            <div className="vorp-dropdown-body" onClick={closeAfterEntry}>
              {children && props.sectionTitle && <DropdownSectionTitle>{props.sectionTitle}</DropdownSectionTitle>}
              {children}
              {foldoutCustomElements && <div className="foldout">{foldoutCustomElements}</div>}
            </div>
          )}
        </DropdownMenu>
      )}
    </div>
  );
}

function viewValue(props: PlainDropdownProps): OptionView[] {
  // Takes one value, several or none. None becomes an empty object, and views with neither title
  // nor identity are dropped below. An identity of 0 stays, as it is compared with undefined.
  const values: object[] = Array.isArray(props.value) ? props.value : [props.value ?? {}];
  return values
    .map((value) => viewOption(value, props))
    .filter(({ identity, title }) => title || identity !== undefined);
}

function useOpenState({ closeOnSelectItem, onActive, handleStatus }: PlainDropdownProps) {
  const [isOpen, setIsOpen] = useState(false);
  useOnChange(closeOnSelectItem, () => setIsOpen(false));
  // Calls the callbacks of the latest drawing without making the effect depend on them.
  // `handleStatus` gets the opposite value: on opening, `onActive` hears true and `handleStatus`
  // hears false.
  const report = useEffectEvent((isOpenNow: boolean) => {
    onActive?.(isOpenNow);
    handleStatus?.(!isOpenNow);
  });
  useEffect(() => {
    // A dropdown that starts closed reports nothing, so each report of closing follows one of
    // opening.
    if (!isOpen) return;
    report(true);
    // Also when the dropdown goes while it is open: a dialog that waits for this could never be closed again.
    return () => report(false);
  }, [isOpen]);
  return { isOpen, setIsOpen };
}
