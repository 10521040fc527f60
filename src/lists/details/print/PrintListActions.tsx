/*
 * Draws the bar of the print page, with a print button and a menu for the order of the rows and
 * the swapping of the columns. It holds no state: the order comes in as a prop, and each choice
 * goes out through onChange as a new PrintOrder that keeps the other setting. The parent has to
 * pass the new value back for the bar to show it.
 */
import { IS_NATIVE, native } from '../../../core/device/native.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { MenuEntry } from '../../../ui/dropdowns/MenuEntry.tsx';
import { MenuSwitch } from '../../../ui/dropdowns/MenuSwitch.tsx';
import { DropdownSection } from '../../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { StickyBar } from '../../../ui/longLists/StickyBar.tsx';
import { getPrintOrderOptions } from '../tabs.ts';
import type { PrintOrder } from './printSheet.ts';

interface PrintListActionsProps {
  title: string;
  order: PrintOrder;
  onChange: (order: PrintOrder) => void;
}

export function PrintListActions({ title, order, onChange }: PrintListActionsProps) {
  const { t } = useTranslation();
  const options = getPrintOrderOptions(t);
  // Serves as an index: false gives 0 and true gives 1. getPrintOrderOptions therefore has to put
  // the alphabetical order second, and the entries below rely on the same places.
  const current = Number(order.isAlphabetical);
  return (
    <StickyBar className="print-actions">
      <Button
        iconName="print"
        btnType="button"
        tabIndex={0}
        title={t('list_details.print_actions.print_btn')}
        onClick={() => print(title)}
      />
      <Dropdown
        menuPosition="left"
        menuHeight="auto"
        closeOnSelectItem
        drawerTitle={t('list_details.print_actions.sort_dd_title')}
        customHeader={
          <Button type="link" btnType="button" tabIndex={0} iconName="arrow-downward" title={options[current]} />
        }
      >
        <DropdownSection>
          {options.map((option, index) => (
            <MenuEntry
              key={option}
              title={option}
              activeDropDownItem={index === current}
              onClick={() => onChange({ ...order, isAlphabetical: index === 1 })}
            />
          ))}
        </DropdownSection>
        <DropdownSection>
          <MenuSwitch
            checked={order.isSwapped}
            title={t('list_details.print_actions.rotate_columns_switch')}
            onChange={(isSwapped) => onChange({ ...order, isSwapped })}
          />
        </DropdownSection>
      </Dropdown>
    </StickyBar>
  );
}

/**
 * The name hides the global print in this module, so the browser's has to be called through
 * window; a bare print() would call this function again. Only the native printer receives the
 * name.
 */
function print(name: string) {
  if (!IS_NATIVE) return window.print();
  // A phone shell without a printer does nothing.
  native.printer.print({ name }).catch(() => {});
}
