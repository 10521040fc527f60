import type { ReactNode } from 'react';
import { useDispatch } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { toggleManageQuizModal } from '../../quizzes/actions.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { Dropdown } from '../../ui/dropdowns/Dropdown.tsx';
import { DropdownSection, DropdownSectionItem } from '../../ui/kit/overlays/dropdown/DropdownSection.tsx';

/** What a user can make to practise with, behind the button given. */
export function CreateMenu({ button }: { button: ReactNode }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  return (
    <Dropdown drawerTitle={t('general.more_options')} closeOnSelectItem customHeader={button}>
      <DropdownSection>
        <DropdownSectionItem>
          <Button
            type="link"
            tabIndex={0}
            iconName="list-alt"
            title={t('sidebar.create_options.list')}
            link="/create-list"
          />
        </DropdownSectionItem>
        <DropdownSectionItem>
          <Button
            type="link"
            btnType="button"
            tabIndex={0}
            iconName="questions"
            title={t('sidebar.create_options.quiz')}
            label={t('general.new')}
            labelColor="blue"
            onClick={() => dispatch(toggleManageQuizModal({ open: true }))}
          />
        </DropdownSectionItem>
      </DropdownSection>
    </Dropdown>
  );
}
