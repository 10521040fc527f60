/*
 * Draws the content of an open menu: an optional search field, then a reset button, headings and
 * the options in their groups. The typed text is the only state kept here, and it narrows the
 * groups anew on each render. What is chosen comes from the parent, and a click only reports its
 * option through `onChoose`. All rows, the fallback included, are built the same way, so marking
 * and choosing work alike for them.
 */
import { type ReactNode, useState } from 'react';
import { ButtonBase } from '../../base/ButtonBase.tsx';
import { Icon } from '../../base/Icon.tsx';
import { joinClasses } from '../../base/joinClasses.ts';
import { Spinner } from '../../base/Spinner.tsx';
import { Input } from '../../inputs/Input.tsx';
import { DropdownSection, DropdownSectionTitle } from './DropdownSection.tsx';
import { OptionCover, OptionPicture, OptionTitle } from './OptionContent.tsx';
import { isSameOption, type OptionGroup, type OptionKeys, type OptionView, searchOptions } from './options.ts';

export interface ListProps {
  /**
   * Without it the typed text stays empty and the groups are shown just as they came.
   */
  withSearch?: boolean;
  searchPlaceholder?: string;
  searchFocusOnMount?: boolean;
  noResultsTitle?: string;
  /** A heading above the options or the menu's own content. */
  sectionTitle?: string;
  nestedHeader?: ReactNode;
  optionFlagProperty?: OptionKeys['optionFlagProperty'];
  /** Puts the picture beside the row instead of inside. */
  optionAvaPosition?: 'avaOutside';
  /**
   * Its presence alone makes the reset button appear, whether or not something is chosen.
   */
  resetSelectedValue?: () => void;
  resetSelectedValueBtnTitle?: string;
  /**
   * Adds a spinner below the options already there and holds back the message that nothing was
   * found.
   */
  loading?: boolean;
}

interface Props extends ListProps {
  groups: OptionGroup[];
  /** Stays offered when the search finds nothing. */
  fallback: OptionView | undefined;
  /** The options to mark. */
  chosen: OptionView[];
  isMulti: boolean;
  onChoose: (option: OptionView) => void;
}

export function OptionList({ groups, fallback, chosen, isMulti, onChoose, ...props }: Props) {
  const [typed, setTyped] = useState('');
  // The search ignores case and accents: "ecole" finds "École". Blanks alone match every title, so
  // they only drop groups that have no options.
  const found = typed ? searchOptions(groups, typed) : groups;
  // Covers both cases: a search leaves no groups at all, for which `every` is true, and without a
  // search an empty list is still one group with no options. While loading, an empty list proves
  // nothing yet.
  const isNothingFound = !props.loading && found.every(({ options }) => options.length === 0);
  // The key joins kind and identity, since records of different kinds may carry the same id:
  // "content" with 5 and "user" with 5 stay apart. An option whose identity is undefined is never
  // marked as chosen.
  const toRow = (option: OptionView) => (
    <OptionRow
      key={`${option.type}${option.identity}`}
      option={option}
      isChosen={chosen.some((other) => isSameOption(option, other))}
      isMulti={isMulti}
      onChoose={onChoose}
      {...props}
    />
  );
  // The search field stands outside the body. Reset button, `nestedHeader` and `sectionTitle` are
  // not searched and stay when nothing matches.
  return (
    <>
      {props.withSearch && (
        <div className="vorp-dropdown-search">
          <Input
            type="search"
            color="grey"
            value={typed}
            onChange={setTyped}
            delayedSearchValue={0}
            placeholder={props.searchPlaceholder}
            focusOnMount={props.searchFocusOnMount}
          />
        </div>
      )}
      <div className="vorp-dropdown-body">
        {props.resetSelectedValue && (
          <div className="clear-btn-wrap">
            <ButtonBase
              type="link"
              btnType="button"
              title={props.resetSelectedValueBtnTitle}
              onClick={props.resetSelectedValue}
            />
          </div>
        )}
        {props.nestedHeader}
        {props.sectionTitle && <DropdownSectionTitle>{props.sectionTitle}</DropdownSectionTitle>}
        {found.map((group, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: groups have no identity, and their titles may repeat
          <DropdownSection key={index}>
            {group.title && <DropdownSectionTitle>{group.title}</DropdownSectionTitle>}
            {group.options.map(toRow)}
          </DropdownSection>
        ))}
        {isNothingFound && <p className="no-results">{props.noResultsTitle}</p>}
        {isNothingFound && fallback && <DropdownSection>{toRow(fallback)}</DropdownSection>}
        {props.loading && <Spinner classname="medium" />}
      </div>
    </>
  );
}

interface RowProps extends Pick<Props, 'optionFlagProperty' | 'optionAvaPosition' | 'isMulti' | 'onChoose'> {
  option: OptionView;
  isChosen: boolean;
}

/**
 * One row whose button reports the option. A single choice and a choice among several are marked
 * through different button properties, though both get the check icon.
 */
function OptionRow({ option, isChosen, isMulti, onChoose, optionFlagProperty, optionAvaPosition }: RowProps) {
  // A book always has something in front, as `OptionCover` falls back to a glyph; other kinds may
  // have no picture at all.
  const isBook = option.type === 'content';
  const picture = isBook ? (
    <OptionCover option={option} />
  ) : (
    <OptionPicture option={option} flagProperty={optionFlagProperty} />
  );
  // The picture is drawn in exactly one of two places: before the button as its sibling, or inside
  // it ahead of the text.
  const isOutside = optionAvaPosition === 'avaOutside';
  // The handler on the row is left out for several choices: there the button of a chosen option
  // still reports its own clicks, and a click that bubbled up could report the option twice,
  // undoing the change.
  return (
    // The current choice takes no clicks. One on it arrives here, and closes the menu.
    // biome-ignore lint/a11y: the control is the button inside
    <div className="section-item" onClick={isChosen && !isMulti ? () => onChoose(option) : undefined}>
      {isOutside && picture}
      <ButtonBase
        type="link"
        btnType="button"
        className={joinClasses(isBook && 'vorp-content-item', option.className)}
        disabled={option.isDisabled}
        // In a list of several choices another click takes the choice back.
        active={isMulti && isChosen}
        activeDropDownItem={!isMulti && isChosen}
        onClick={() => onChoose(option)}
        customContentElement={() => (
          <>
            {!isOutside && picture}
            <span className="option-text">
              <OptionTitle option={option} />
              {option.description && <span className="option-desc">{option.description}</span>}
            </span>
            {isChosen && <Icon name="check" className="option-mark" />}
          </>
        )}
      />
    </div>
  );
}
