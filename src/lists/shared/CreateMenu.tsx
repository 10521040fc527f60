import type { ReactNode } from 'react';
import { useDispatch } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { toggleManageQuizModal } from '../../quizzes/actions.ts';
import { Dropdown } from '../../ui/dropdowns/Dropdown.tsx';
import { MenuEntry } from '../../ui/dropdowns/MenuEntry.tsx';
import { DropdownSection } from '../../ui/kit/overlays/dropdown/DropdownSection.tsx';

interface CreateMenuProps {
  /** Opens the menu. */
  button: ReactNode;
  /** Of the drawer on phones. */
  title?: string;
  /** Called with either choice, to close what the menu stands in. */
  onChoose?: () => void;
  /** In place of the editor, and of the dialog for a new quiz. */
  createList?: () => void;
  createQuiz?: () => void;
}

/** A menu for making a list or a quiz. */
export function CreateMenu({ button, title, onChoose, createList, createQuiz }: CreateMenuProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const openQuizDialog = () => {
    onChoose?.();
    dispatch(toggleManageQuizModal({ open: true }));
  };
  return (
    <Dropdown drawerTitle={title ?? t('general.more_options')} closeOnSelectItem customHeader={button}>
      <DropdownSection>
        <MenuEntry
          iconName="list-alt"
          title={t('sidebar.create_options.list')}
          link={createList ? undefined : '/create-list'}
          onClick={createList ?? onChoose}
        />
        <MenuEntry
          iconName="questions"
          title={t('sidebar.create_options.quiz')}
          label={t('general.new')}
          labelColor="blue"
          onClick={createQuiz ?? openQuizDialog}
        />
      </DropdownSection>
    </Dropdown>
  );
}
