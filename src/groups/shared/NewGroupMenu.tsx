/*
 * Puts a dropdown with two entries behind whatever button the caller passes in. The first
 * dispatches the action that opens the dialog for a new group, along with the subject if there is
 * one; the second is a link to the search for groups. Neither entry needs a handler for closing,
 * since the dropdown is told to close on a choice.
 */
import type { ReactNode } from 'react';
import { useDispatch } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Dropdown } from '../../ui/dropdowns/Dropdown.tsx';
import { MenuEntry } from '../../ui/dropdowns/MenuEntry.tsx';
import { DropdownSection } from '../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { toggleCreateGroupModal } from '../actions.ts';

interface NewGroupMenuProps {
  /** Opens the menu. */
  button: ReactNode;
  /**
   * Handed on unchanged; when it is left out, the placing is up to the dropdown.
   */
  position?: 'left' | 'right';
  /** The subject of a new group. */
  subjectId?: number | string;
}

/** A menu for making a group, or finding one to join. */
export function NewGroupMenu({ button, position, subjectId }: NewGroupMenuProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  return (
    <Dropdown
      drawerTitle={t('general.more_options')}
      menuPosition={position}
      menuHeight="auto"
      closeOnSelectItem
      customHeader={button}
    >
      <DropdownSection>
        <MenuEntry
          iconName="add"
          title={t('group_overview.actions.create_new_group')}
          onClick={() => dispatch(toggleCreateGroupModal(true, subjectId))}
        />
        <MenuEntry iconName="search" title={t('group_overview.actions.search_group')} link="/search/groups" />
      </DropdownSection>
    </Dropdown>
  );
}
