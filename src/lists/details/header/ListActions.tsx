import type { ReactNode } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { navigate } from '../../../core/addresses/navigation.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { useConfirmation } from '../../../ui/dialogs/confirmation/useConfirmation.ts';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { MenuEntry } from '../../../ui/dropdowns/MenuEntry.tsx';
import type { ListAction } from '../../../ui/items/itemTexts.ts';
import { DropdownSection } from '../../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { Tooltip } from '../../../ui/tooltips/Tooltip.tsx';
import { openAddListsModal } from '../../addLists/openAddListsModal.ts';
import { getListPath } from '../../listPath.ts';
import { deleteList, duplicateList } from '../actions.ts';
import type { WithListDetails } from '../reducer.ts';
import { ShareSwitch } from './ShareSwitch.tsx';
import './listActions.css';

interface ListActionsProps {
  isPublic?: boolean;
  setIsOpenRegisterModal?: (isOpen: boolean) => void;
}
/** On phones the buttons beside the menu become entries of it. */
const phoneOnly = 'hide-s hide-m hide-l';

/** What can be done with the list that the page shows. Whatever needs an account asks a visitor to sign up. */
export function ListActions({ isPublic, setIsOpenRegisterModal }: ListActionsProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const confirm = useConfirmation();
  const list = useSelector((state: WithListDetails) => state.listDetailsReducer);
  const { id, title = '', is_own_list: isOwn } = list;
  if (id === undefined) return null;

  const isEditable = isOwn && !list.is_from_publisher;
  const forMembers = (act: () => void) => () => (isPublic ? setIsOpenRegisterModal?.(true) : act());
  const addTo = (type: ListAction) =>
    forMembers(() => {
      const { exerciseTypes, prioritized_language, subject, words_with_performance: rows } = list;
      const wordsCount = t('general.wordWithCount', { count: rows.length });
      const item = { id, title, listType: 'list', exerciseTypes, prioritized_language, small_image: subject?.icon_url };
      openAddListsModal(type, { ...item, wordsCount }, dispatch, t);
    });
  const copy = forMembers(() => dispatch(duplicateList(id)));
  const edit = () => navigate(`/edit-lists/${id}`);
  const print = forMembers(() => navigate(getListPath(id, title, 'print-table')));
  const remove = () =>
    confirm({
      title: t('list_details.delete_list_confirm.title'),
      description: t('list_details.delete_list_confirm.description'),
      onConfirm: () => dispatch(deleteList({ id })),
    });
  const addToFolder = (className?: string) => (
    <Entry
      className={className}
      icon="create-new-folder"
      title={t('list_actions.add_to_folder')}
      onClick={addTo('folders')}
    />
  );
  const addToGroup = (className?: string) => (
    <Entry className={className} icon="group-add" title={t('list_actions.add_to_group')} onClick={addTo('groups')} />
  );
  return (
    <div className="list-actions">
      <span className="hide-xs">
        <Menu icon="add" tooltip={t('list_actions.add_to_folder_or_group')} title={title}>
          <DropdownSection>
            {addToFolder()}
            {addToGroup()}
          </DropdownSection>
        </Menu>
      </span>
      {!isOwn && <IconButton className="hide-xs" icon="copy" tooltip={t('general.make_a_copy')} onClick={copy} />}
      {isEditable && <IconButton className="hide-xs" icon="create" tooltip={t('general.edit')} onClick={edit} />}
      <Menu icon="more-vert" tooltip={t('general.more_options')} title={title}>
        <DropdownSection>
          {addToFolder(phoneOnly)}
          {addToGroup(phoneOnly)}
          <Entry
            className={isOwn ? undefined : phoneOnly}
            icon="copy"
            title={t('general.make_a_copy')}
            onClick={copy}
          />
          {isEditable && <Entry className={phoneOnly} icon="create" title={t('general.edit')} onClick={edit} />}
          <Entry icon="print" title={t('list_actions.to_print')} onClick={print} />
          <Entry icon="call-merge" title={t('list_actions.practice_combined')} onClick={addTo('combine')} />
          {isEditable && <Entry icon="trash-can" title={t('list_actions.remove')} onClick={remove} />}
        </DropdownSection>
        {isOwn && (
          <DropdownSection>
            <ShareSwitch id={id} isShared={Boolean(list.shared)} />
          </DropdownSection>
        )}
      </Menu>
    </div>
  );
}

interface ActionProps {
  icon: string;
  className?: string;
  onClick: () => void;
}

const Entry = ({ icon, title, className, onClick }: ActionProps & { title: string }) => (
  <span className={className}>
    <MenuEntry iconName={icon} title={title} onClick={onClick} />
  </span>
);

const IconButton = ({
  icon,
  tooltip,
  className,
  onClick,
}: Partial<ActionProps> & { icon: string; tooltip: string }) => (
  <Tooltip title={tooltip}>
    <Button
      type="icon-link"
      btnType="button"
      tabIndex={0}
      iconName={icon}
      aria-label={tooltip}
      className={className}
      onClick={onClick}
    />
  </Tooltip>
);

const Menu = ({
  icon,
  tooltip,
  title,
  children,
}: {
  icon: string;
  tooltip: string;
  title: string;
  children: ReactNode;
}) => (
  <Dropdown
    menuPosition="left"
    menuHeight="auto"
    drawerTitle={title}
    closeOnSelectItem
    customHeader={<IconButton icon={icon} tooltip={tooltip} />}
  >
    {children}
  </Dropdown>
);
