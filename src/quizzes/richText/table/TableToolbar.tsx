/*
 * Draws the toolbar of a table being edited, with menus that add and remove rows, columns and the
 * header, and buttons for a formula and a copy. A change of shape runs one of the table rules on
 * the table as read at the click, then passes the new table and the new focused place to
 * onReshape. The toolbar holds no state of its own: inserting formulas and removing the whole
 * table are left to callbacks.
 */
import type { ReactNode } from 'react';
import { useDispatch } from 'react-redux';
import { copyToClipboard } from '../../../core/device/clipboard.ts';
import { createNotification } from '../../../core/failures/toasts.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { MenuEntry } from '../../../ui/dropdowns/MenuEntry.tsx';
import { ButtonBase } from '../../../ui/kit/base/ButtonBase.tsx';
import { DropdownSection, DropdownSectionTitle } from '../../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import type { TableData } from '../../../ui/richText/pageContent/documentFormat.ts';
import { writeTableCopy } from '../document/tableCopy.ts';
import { FloatingToolbar } from '../field/FloatingToolbar.tsx';
import {
  addColumnLeft,
  addColumnRight,
  addHeader,
  addRowAbove,
  addRowBelow,
  type CellPlace,
  type Reshape,
  removeColumn,
  removeRow,
} from './tableRules.ts';

interface TableToolbarProps {
  isVisible: boolean;
  /** The table, with what has just been typed. */
  readTable: () => TableData;
  /**
   * Null while no cell is remembered. Row and column entries then do nothing, unless the table is
   * empty.
   */
  focused: CellPlace | null;
  /**
   * The place can lie outside the new table: removing the only row gives row -1.
   */
  onReshape: (table: TableData, focused: CellPlace) => void;
  onAddFormula: () => void;
  onRemove: () => void;
}

export function TableToolbar({ isVisible, readTable, focused, onReshape, ...props }: TableToolbarProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // Read here only for what the menus show. A click reads the table again, since cells can have
  // been typed in meanwhile.
  const { body, withHeader } = readTable();
  // True for a table without rows and for one whose rows have lost all cells, so both [] and [[],
  // []] count as empty.
  const isEmpty = !body[0]?.length;

  /** Without a cell that has the focus, only a table without any cells can change. */
  const reshape = (change: Reshape, place = isEmpty ? { row: 0, column: 0 } : focused) => {
    // A rule returns a pair, which fills both arguments of onReshape. In an empty table, adding a
    // row below the assumed place 0, 0 gives a single blank cell, and the focus lands in it.
    if (place) onReshape(...change(readTable(), place));
  };
  const copy = () => {
    const text = writeTableCopy(readTable());
    void copyToClipboard(text, (failure) => {
      // When copying fails, the prompt shows the same text, so that it can be copied by hand.
      if (failure) window.prompt(t('notifications.copied_to_clipboard'), text);
      else dispatch(createNotification({ title: t('notifications.copied_table_to_clipboard') }));
    });
  };
  // Removing row 0 of a table with a header also sets withHeader to false, so the entry names the
  // header instead of a row.
  const isHeader = withHeader && focused?.row === 0;
  // Adding a header is offered only while there is none. Without a focused cell it starts from row
  // -1, which the rule raises to 0, so the focus goes to the first cell of the new header.
  const items = [
    <Menu key="add" title={t('general.add')} iconName="add">
      <DropdownSection>
        <DropdownSectionTitle>{t('custom_table.row_options.title')}</DropdownSectionTitle>
        <MenuEntry
          title={t('custom_table.row_options.add_before_btn')}
          iconName="table-row-add-top"
          onClick={() => reshape(addRowAbove)}
        />
        <MenuEntry
          title={t('custom_table.row_options.add_after_btn')}
          iconName="table-row-add-bottom"
          onClick={() => reshape(addRowBelow)}
        />
      </DropdownSection>
      <DropdownSection>
        <DropdownSectionTitle>{t('custom_table.col_options.title')}</DropdownSectionTitle>
        <MenuEntry
          title={t('custom_table.col_options.add_before_btn')}
          iconName="table-column-add-left"
          onClick={() => reshape(addColumnLeft)}
        />
        <MenuEntry
          title={t('custom_table.col_options.add_after_btn')}
          iconName="table-column-add-right"
          onClick={() => reshape(addColumnRight)}
        />
      </DropdownSection>
      {!withHeader && (
        <DropdownSection>
          <DropdownSectionTitle>{t('custom_table.header_options.title')}</DropdownSectionTitle>
          <MenuEntry
            title={t('custom_table.header_options.add_header_btn')}
            iconName="table-header"
            onClick={() => reshape(addHeader, focused ?? { row: -1, column: 0 })}
          />
        </DropdownSection>
      )}
    </Menu>,
    <ButtonBase
      key="formula"
      type="icon-link"
      btnType="button"
      iconName="math"
      title={t('modals.add_wysiwyg_formula_modal.title')}
      onClick={props.onAddFormula}
    />,
    <Menu key="remove" title={t('general.remove')} iconName="trash-can">
      <DropdownSection>
        <DropdownSectionTitle>{t('general.remove')}</DropdownSectionTitle>
        <MenuEntry
          title={t(isHeader ? 'general.header' : 'general.row')}
          iconName="table-row-remove"
          onClick={() => reshape(removeRow)}
        />
        <MenuEntry title={t('general.col')} iconName="table-column-remove" onClick={() => reshape(removeColumn)} />
        <MenuEntry title={t('custom_table.remove_table_btn')} iconName="table-remove" onClick={props.onRemove} />
      </DropdownSection>
    </Menu>,
    <ButtonBase
      key="copy"
      type="icon-link"
      btnType="button"
      iconName="copy"
      title={t('components.wysiwyg.copy_table')}
      onClick={copy}
    />,
  ];
  // Rendered while hidden too; isVisible is passed on instead of leaving the toolbar out.
  return (
    <FloatingToolbar
      label={t('components.wysiwyg.table_toolbar')}
      isVisible={isVisible}
      className="table-toolbar"
      items={items}
    />
  );
}

/**
 * The frame shared by the menus for adding and removing, which differ in title, icon and sections.
 */
const Menu = ({ title, iconName, children }: { title: string; iconName: string; children: ReactNode }) => (
  <Dropdown
    closeOnSelectItem
    drawerTitle={title}
    menuHeight="auto"
    customHeader={<ButtonBase type="link" btnType="button" iconName={iconName} title={title} />}
  >
    {children}
  </Dropdown>
);
