/*
 * Builds a card's menu from two optional sections: exercise types to start and options that act on
 * the card's record. A click on an entry of either section passes through `choose`, which keeps
 * the event from the card, runs the action and then changes the value that closes the menu. The
 * open state is tracked here for the look of the default button and passed on to `onActive`.
 */
import { type MouseEvent, type ReactNode, useState } from 'react';
import type { ExerciseType } from '../../core/records.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { ButtonBase, type ButtonBaseProps } from '../kit/base/ButtonBase.tsx';
import { joinClasses } from '../kit/base/joinClasses.ts';
import {
  DropdownSection,
  DropdownSectionItem,
  DropdownSectionTitle,
} from '../kit/overlays/dropdown/DropdownSection.tsx';
import type { DropdownSettings } from '../kit/overlays/dropdown/dropdownProps.ts';
import { Dropdown } from './Dropdown.tsx';

export interface CardOption<Data = unknown> {
  /**
   * Also the entry's React key, so it has to be unique among the options of one menu.
   */
  name: string;
  icon_name?: string;
  /**
   * Receives an event whose default action and propagation have already been stopped.
   */
  handler: (event: MouseEvent<HTMLElement>, data: Data) => void;
  /**
   * True leaves the option out; when all options are left out, the whole section goes with its
   * heading.
   */
  notShow?: boolean;
}

interface ActionCardDropdownProps<Data = unknown>
  extends Pick<DropdownSettings, 'disabled' | 'positionedContainer' | 'stopPropagation'> {
  /** The card's record, handed to the options. */
  data?: Data;
  options?: readonly CardOption<Data>[];
  exerciseTypes?: readonly ExerciseType[];
  exerciseTypesMenuTitle?: string;
  /**
   * Without this handler the exercise entries still close the menu but start nothing.
   */
  handleStartExercise?: (type: ExerciseType) => void;
  sectionTitle?: string;
  /** Of the drawer on phones. */
  title?: string;
  /**
   * Replaces the default button entirely, so `loading` and the active look do not reach it.
   */
  customHeader?: ReactNode;
  loading?: boolean;
  onActive?: (isOpen: boolean) => void;
  className?: string;
}

/** The "more" menu of a card: ways to practise it, and what else can be done with it. */
export function ActionCardDropdown<Data>(props: ActionCardDropdownProps<Data>) {
  const { data, options = [], exerciseTypes = [], title, customHeader, loading, className, onActive, ...rest } = props;
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  // Entries stop their click events, so the menu does not see them. Any change of this value closes it.
  const [closeOnSelectItem, setCloseOnSelectItem] = useState(true);
  // The event has to be stopped before `act` runs, or the click would reach a card that opens on
  // click. The closing value changes last, so an action that throws leaves the menu open. The
  // value goes from true to false on the first choice and back to true on the second; it is the
  // change that counts, not which of the two it is.
  const choose = (event: MouseEvent<HTMLElement>, act: () => void) => {
    event.preventDefault();
    event.stopPropagation();
    act();
    setCloseOnSelectItem(!closeOnSelectItem);
  };
  const shownOptions = options.filter(({ notShow }) => !notShow);
  // Options get the general heading only when they have to be told apart from exercise types above
  // them. Because of `??`, an empty `sectionTitle` is kept and suppresses the heading even then.
  const optionsTitle = props.sectionTitle ?? (exerciseTypes.length > 0 && t('general.options'));
  return (
    <div className={joinClasses('action-card-wrapper', className)}>
      <Dropdown
        disabled={rest.disabled}
        positionedContainer={rest.positionedContainer}
        stopPropagation={rest.stopPropagation}
        menuPosition="left"
        menuHeight="auto"
        drawerTitle={title}
        closeOnSelectItem={closeOnSelectItem}
        onActive={(isOpenNow) => {
          // Both are needed: the local state for the button's `active` look, the callback for the
          // card around the menu.
          setIsOpen(isOpenNow);
          onActive?.(isOpenNow);
        }}
        customHeader={
          customHeader ?? (
            <ButtonBase
              type="icon-link"
              btnType="button"
              color="medium-grey"
              iconName="more-vert"
              title={t('general.options')}
              aria-label={title && `${t('general.options')}: ${title}`}
              active={isOpen}
              loading={loading}
            />
          )
        }
      >
        {exerciseTypes.length > 0 && (
          <DropdownSection>
            <DropdownSectionTitle>{props.exerciseTypesMenuTitle || t('general.practice_as')}</DropdownSectionTitle>
            {exerciseTypes.map((type) => (
              <Entry
                key={type.code}
                iconName={type.icon_name}
                title={type.name}
                label={type.availability_label}
                onClick={(event) => choose(event, () => props.handleStartExercise?.(type))}
              />
            ))}
          </DropdownSection>
        )}
        {shownOptions.length > 0 && (
          <DropdownSection>
            {optionsTitle && <DropdownSectionTitle>{optionsTitle}</DropdownSectionTitle>}
            {shownOptions.map(({ name, icon_name, handler }) => (
              <Entry
                key={name}
                iconName={icon_name}
                title={name}
                onClick={(event) => choose(event, () => handler(event, data as Data))}
              />
            ))}
          </DropdownSection>
        )}
      </Dropdown>
    </div>
  );
}

/**
 * The props are spread last, so an entry can override the defaults for type and label colour.
 */
const Entry = (props: ButtonBaseProps) => (
  <DropdownSectionItem>
    <ButtonBase type="link" btnType="button" labelColor="blue" {...props} />
  </DropdownSectionItem>
);
