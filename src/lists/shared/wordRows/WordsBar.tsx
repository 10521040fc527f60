/*
 * Draws the bar above a list of words: the caller's practice buttons, a menu for the selection and
 * a menu for the order. The bar keeps no state of its own. Selection and order come in as props,
 * and each choice goes back through `onClear` or `onView`, after which the caller has to pass the
 * new values.
 */
import type { ReactNode } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { MenuEntry } from '../../../ui/dropdowns/MenuEntry.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { DropdownSection, DropdownSectionTitle } from '../../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { StickyBar } from '../../../ui/longLists/StickyBar.tsx';
import './wordsBar.css';

/**
 * `View` is the caller's own union of names, so `onView` can only report one of the orders that it
 * offered.
 */
interface OrderMenuProps<View extends string> {
  view: View;
  /** The orders in which the words can be looked at. */
  views: { value: View; title: string }[];
  onView: (view: View) => void;
}

interface WordsBarProps<View extends string> extends OrderMenuProps<View> {
  className?: string;
  /** The ways to practise. */
  children: ReactNode;
  /**
   * At 0 the selection menu is not rendered at all.
   */
  selectedCount: number;
  onClear: () => void;
}

/** The buttons for practising, for the selected words and for their order. They stay visible while the words scroll. */
export function WordsBar<View extends string>(props: WordsBarProps<View>) {
  // `order` gathers what is left, `view`, `views` and `onView`, which is just what OrderMenu
  // takes.
  const { className, children, selectedCount, onClear, ...order } = props;
  return (
    <StickyBar className={joinClasses('words-bar', className)}>
      {children}
      {selectedCount > 0 && <SelectionMenu count={selectedCount} onClear={onClear} />}
      <OrderMenu {...order} />
    </StickyBar>
  );
}

function SelectionMenu({ count, onClear }: { count: number; onClear: () => void }) {
  const { t } = useTranslation();
  // `preventScroll` keeps the words where they are while the focus moves. The button is looked up
  // in the whole document by the class `words-bar`, so that name has to stay on the bar.
  const clear = () => {
    onClear();
    // This menu disappears with the selection, so the focus moves to the first button of the bar.
    document.querySelector<HTMLElement>('.words-bar button')?.focus({ preventScroll: true });
  };
  // The button shows the count beside the word for "selected", which has a class of its own to
  // hide it on the smallest size; the count remains.
  return (
    <Dropdown
      menuPosition="left"
      menuHeight="auto"
      closeOnSelectItem
      drawerTitle={t('result_details_core.selected_items', { count })}
      customHeader={
        <Button
          type="link"
          btnType="button"
          className="selection-menu-btn"
          tabIndex={0}
          title={
            <>
              {count} <span className="hide-xs">{t('general.selected')}</span>
            </>
          }
        >
          <Icon name="more-vert" />
        </Button>
      }
    >
      <DropdownSection>
        <DropdownSectionTitle>{t('general.selection_c')}</DropdownSectionTitle>
        <MenuEntry iconName="close" title={t('general.deselect_all')} onClick={clear} />
      </DropdownSection>
    </Dropdown>
  );
}

function OrderMenu<View extends string>({ view, views, onView }: OrderMenuProps<View>) {
  const { t } = useTranslation();
  // The dropdown takes the whole option as its value, not its name. If `view` is not among
  // `views`, nothing is chosen and the button has no title.
  const current = views.find(({ value }) => value === view);
  return (
    <Dropdown
      className="view-menu"
      menuPosition="left"
      menuHeight="auto"
      options={views}
      value={current}
      drawerTitle={t('general.sort_on')}
      onChange={(chosen) => onView(chosen.value)}
      customHeader={
        <Button type="link" btnType="button" tabIndex={0} iconName="arrow-downward" title={current?.title} />
      }
    />
  );
}
