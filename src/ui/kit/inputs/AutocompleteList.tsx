/*
 * Draws the matches of an autocomplete in a portal on the body, placed against the field.
 * Autocomplete holds the state and handles the keys; this part shows the marked option and reports
 * a choice or a wish to close. Cancelling the mousedown matters beyond focus: a blur of the field
 * closes the list, which would come before the click on an option.
 */
import type { RefObject } from 'react';
import { createPortal } from 'react-dom';
import { joinClasses } from '../base/joinClasses.ts';
import { useTheme } from '../base/ThemeProvider.tsx';
import { OptionPicture, OptionTitle } from '../overlays/dropdown/OptionContent.tsx';
import type { OptionGroup, OptionView } from '../overlays/dropdown/options.ts';
import { useLayer } from '../overlays/layers.ts';
import { usePlace } from '../overlays/placing/usePlace.ts';
import './autocomplete.css';

/**
 * The field names the marked option by this same id, so both must build it here. An id may not
 * hold whitespace: "New York" becomes "NewYork". Identities must therefore differ in more than
 * their spaces.
 */
export const optionId = (listId: string, { identity }: OptionView) => `${listId}${String(identity).replace(/\s/g, '')}`;

interface Props {
  id: string;
  field: RefObject<HTMLElement | null>;
  /**
   * A closed list stays in the document and only loses its `active` class, so the id that the
   * field refers to still exists.
   */
  isOpen: boolean;
  onClose: () => void;
  groups: OptionGroup[];
  /**
   * Compared by reference, so it must be an object out of `groups`, not a copy.
   */
  marked: OptionView | undefined;
  onChoose: (option: OptionView) => void;
  menuPosition: 'left' | 'right';
  menuHeight: string | undefined;
}

/** Lies over the page, so that no dialog or card around the field cuts it off. */
export function AutocompleteList(props: Props) {
  const { id, field, isOpen, onClose, groups, marked, onChoose, menuPosition, menuHeight = '300px' } = props;
  const { theme } = useTheme();
  // With "left" the right edges meet, so a list wider than the field reaches out to the left.
  const placement = menuPosition === 'left' ? 'bottom-end' : 'bottom-start';
  // The list flips above the field where there is no room below, and is at least as wide as the
  // field; longer titles may widen it.
  const { box, setBox, style } = usePlace(field.current, placement, ({ flip, size }) => [
    flip(),
    size({ apply: ({ rects, elements }) => void (elements.floating.style.minWidth = `${rects.reference.width}px`) }),
  ]);
  useLayer(isOpen, {
    onEscape: onClose,
    // The list is not inside the field's element in the document, so both have to be asked. With
    // the field alone, a press on an option would count as one outside.
    onPress: ({ target }) => {
      const isInside = [box, field.current].some((part) => part?.contains(target as Node));
      if (!isInside) onClose();
    },
  });
  return createPortal(
    <div
      ref={setBox}
      id={id}
      role="listbox"
      className={joinClasses('vorp-autocomplete-options', isOpen && 'active', theme)}
      style={{ ...style, maxHeight: menuHeight }}
      // The field keeps the focus.
      onMouseDown={(event) => event.preventDefault()}
    >
      {groups.map((group) => (
        // biome-ignore lint/a11y/useSemanticElements: a fieldset has no place in a listbox
        <div key={group.title} role="group" aria-label={group.title} className="section">
          {group.title && <div className="section-title">{group.title}</div>}
          {group.options.map((option) => (
            // biome-ignore lint/a11y: the keys belong to the field, which names the marked option
            <div
              key={String(option.identity)}
              ref={option === marked ? scrollTo : undefined}
              id={optionId(id, option)}
              role="option"
              aria-selected={option === marked}
              className={joinClasses('vorp-btn', 'vorp-btn-link', option === marked && 'active')}
              onClick={() => onChoose(option)}
            >
              <OptionPicture option={option} flagProperty={undefined} />
              <span className="option-text">
                <OptionTitle option={option} />
              </span>
            </div>
          ))}
        </div>
      ))}
    </div>,
    document.body,
  );
}

/**
 * React calls this when an option becomes the marked one, and with null when it no longer is.
 * Being one constant function, it does not run again on other renders, so it leaves the user's own
 * scrolling alone. "nearest" moves nothing while the option is in view.
 */
const scrollTo = (option: HTMLElement | null) => option?.scrollIntoView({ block: 'nearest' });
