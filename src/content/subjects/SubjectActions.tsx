/*
 * Draws the dropdown of one subject, with entries that make a list, a quiz or a group and, if the
 * subject has books available, one to manage them. What the entries do comes from
 * `useSubjectActions`; the code here only places them. `Opener` is handed to the dropdown as its
 * header.
 */
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { Dropdown } from '../../ui/dropdowns/Dropdown.tsx';
import { MenuEntry } from '../../ui/dropdowns/MenuEntry.tsx';
import { DropdownSection, DropdownSectionTitle } from '../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import type { Subject } from '../records.ts';
import { useSubjectActions } from './useSubjectActions.ts';

/** The menu of a subject. */
export function SubjectActions({ subject }: { subject: Subject }) {
  const { t } = useTranslation();
  const { createList, createQuiz, createGroup, goToSelectBook } = useSubjectActions(subject);
  const title = t('general.more_options');
  return (
    <Dropdown menuPosition="left" menuHeight="auto" drawerTitle={title} closeOnSelectItem customHeader={<Opener />}>
      <DropdownSection>
        <DropdownSectionTitle>{subject.name}</DropdownSectionTitle>
        <MenuEntry iconName="list-alt" title={t('subject_details.btn_crate_list')} onClick={createList} />
        <MenuEntry iconName="questions" title={t('subject_details.btn_create_quiz')} onClick={createQuiz} />
        <MenuEntry iconName="group-add" title={t('modals.add_lists_modal.create_new_group')} onClick={createGroup} />
        {subject.books_available && (
          <MenuEntry
            iconName="bookshelf"
            title={t('subject_details.manage_books_btn', { subjectName: subject.name })}
            onClick={goToSelectBook}
          />
        )}
      </DropdownSection>
    </Dropdown>
  );
}

/** On phones the menu has the sign of any menu. */
function Opener() {
  // Both buttons are rendered at every width, and their classes decide which one shows. The first
  // has only an icon, so it needs the `aria-label`. Neither has a click handler, as opening is
  // left to the dropdown around them.
  const { t } = useTranslation();
  return (
    <>
      <Button
        type="icon-link"
        btnType="button"
        className="hide-s hide-m hide-l"
        iconName="more-vert"
        tabIndex={0}
        aria-label={t('general.more_options')}
      />
      <Button color="green" btnType="button" className="hide-xs" iconName="add" tabIndex={0} title={t('general.new')} />
    </>
  );
}
