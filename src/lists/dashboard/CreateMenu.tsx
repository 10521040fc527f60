/*
 * Offers two ways to make something, behind a button that the caller supplies. The list entry is a
 * link to a page, while the quiz entry dispatches an action that opens a dialog; this menu does
 * not render that dialog itself.
 */
import type { ReactNode } from 'react';
import { useDispatch } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { toggleManageQuizModal } from '../../quizzes/actions.ts';
import { Dropdown } from '../../ui/dropdowns/Dropdown.tsx';
import { MenuEntry } from '../../ui/dropdowns/MenuEntry.tsx';
import { DropdownSection } from '../../ui/kit/overlays/dropdown/DropdownSection.tsx';

/** A menu for making a list or a quiz. The button opens it. */
export function CreateMenu({ button }: { button: ReactNode }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // The caller's button becomes the header of the dropdown and needs no click handler for opening
  // it. Choosing an entry closes the menu.
  return (
    <Dropdown drawerTitle={t('general.more_options')} closeOnSelectItem customHeader={button}>
      <DropdownSection>
        <MenuEntry iconName="list-alt" title={t('sidebar.create_options.list')} link="/create-list" />
        <MenuEntry
          iconName="questions"
          title={t('sidebar.create_options.quiz')}
          label={t('general.new')}
          labelColor="blue"
          onClick={() => dispatch(toggleManageQuizModal({ open: true }))}
        />
      </DropdownSection>
    </Dropdown>
  );
}
