/*
 * Draws the row of icon buttons and the menu of a list, and turns each press into a store action,
 * a navigation or a dialog. The list comes from the store, and its ownership decides which entries
 * exist. Actions that are also offered on other users' lists go through forMembers, so that a
 * visitor's press opens the sign-up dialog instead.
 */
import type { ReactNode } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { navigate } from '../../../core/addresses/navigation.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { IconButton } from '../../../ui/buttons/IconButton.tsx';
import { useConfirmation } from '../../../ui/dialogs/confirmation/useConfirmation.ts';
import { IconMenu } from '../../../ui/dropdowns/IconMenu.tsx';
import { MenuEntry } from '../../../ui/dropdowns/MenuEntry.tsx';
import { useChange } from '../../../ui/kit/base/useChange.ts';
import { DropdownSection } from '../../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { getListPath } from '../../listPath.ts';
import type { ListAction } from '../../shared/items/itemTexts.ts';
import { openAddListsModal } from '../../shared/openAddListsModal.ts';
import { ShareSwitch } from '../../shared/ShareSwitch.tsx';
import { deleteList, duplicateList, updateListRequest } from '../actions.ts';
import { selectListDetails } from '../reducer.ts';
import './listActions.css';

interface ListActionsProps {
  isPublic?: boolean;
  setIsOpenRegisterModal?: (isOpen: boolean) => void;
}

/** The buttons and the menu of a list. Visitors are asked to sign up for whatever needs an account. */
export function ListActions({ isPublic, setIsOpenRegisterModal }: ListActionsProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const confirm = useConfirmation();
  // What begin() returns is handed to the store actions as their callback, and isChanging shows as
  // loading on the menu's button.
  const { isChanging, begin } = useChange();
  const list = useSelector(selectListDetails);
  const { id, title = '', is_own_list: isOwn } = list;
  // No list has loaded yet. The return stands below the hooks, since React needs them to run in
  // the same order at every render; the code after it can rely on an id.
  if (id === undefined) return null;

  // A publisher's own list cannot be edited or removed here, while copying it from the menu and
  // sharing it depend on isOwn alone.
  const isEditable = isOwn && !list.is_from_publisher;
  // Wraps an action in a handler that chooses between sign-up and action at the press. Without
  // setIsOpenRegisterModal a visitor's press does nothing. edit, share and remove are not wrapped,
  // because they are drawn only for an own list.
  const forMembers = (act: () => void) => () => (isPublic ? setIsOpenRegisterModal?.(true) : act());
  const addTo = (type: ListAction) =>
    forMembers(() => {
      const { exerciseTypes, prioritized_language, subject, words_with_performance: rows } = list;
      const wordsCount = t('general.wordWithCount', { count: rows.length });
      const item = { id, title, listType: 'list', exerciseTypes, prioritized_language, small_image: subject?.icon_url };
      openAddListsModal(type, { ...item, wordsCount }, dispatch, t);
    });
  // begin() runs at the press, so each press has its own callback. duplicateList calls it even for
  // a press that it ignores because the same copy is under way.
  const copy = forMembers(() => dispatch(duplicateList({ id, callback: begin() })));
  const edit = () => navigate(`/edit-lists/${id}`);
  const print = forMembers(() => navigate(getListPath(id, title, 'print-table')));
  // settle is called on success and on refusal alike, so the switch learns either way that this
  // request is over.
  const share = (shared: boolean, settle: () => void) =>
    dispatch(updateListRequest({ id, listData: { shared }, callback: settle, errorCallback: settle }));
  const remove = () =>
    confirm({
      title: t('list_details.delete_list_confirm.title'),
      description: t('list_details.delete_list_confirm.description'),
      // begin() runs only after the user has confirmed, so nothing looks busy while the dialog is
      // still open.
      onConfirm: () => dispatch(deleteList({ id, errorCallback: begin() })),
    });
  // Used in the add menu and again in the phone part of the other menu, so that both offer the
  // same.
  const entriesToAdd = (
    <>
      <MenuEntry iconName="create-new-folder" title={t('list_actions.add_to_folder')} onClick={addTo('folders')} />
      <MenuEntry iconName="group-add" title={t('list_actions.add_to_group')} onClick={addTo('groups')} />
    </>
  );
  // An own list has this entry at every width. Another user's list has it only on phones, because
  // the copy button in the row does the same elsewhere.
  const copyEntry = <MenuEntry iconName="copy" title={t('general.make_a_copy')} onClick={copy} />;
  return (
    <div className="list-header-actions">
      <span className="hide-xs">
        <IconMenu icon="add" tooltip={t('list_actions.add_to_folder_or_group')} title={title}>
          <DropdownSection>{entriesToAdd}</DropdownSection>
        </IconMenu>
      </span>
      {!isOwn && <IconButton className="hide-xs" icon="copy" tooltip={t('general.make_a_copy')} onClick={copy} />}
      {isEditable && <IconButton className="hide-xs" icon="create" tooltip={t('general.edit')} onClick={edit} />}
      <IconMenu icon="more-vert" tooltip={t('general.more_options')} title={title} loading={isChanging}>
        <DropdownSection>
          <PhoneOnly>
            {entriesToAdd}
            {!isOwn && copyEntry}
          </PhoneOnly>
          {isOwn && copyEntry}
          {isEditable && (
            <PhoneOnly>
              <MenuEntry iconName="create" title={t('general.edit')} onClick={edit} />
            </PhoneOnly>
          )}
          <MenuEntry iconName="print" title={t('list_actions.to_print')} onClick={print} />
          <MenuEntry iconName="call-merge" title={t('list_actions.practice_combined')} onClick={addTo('combine')} />
          {isEditable && <MenuEntry iconName="trash-can" title={t('list_actions.remove')} onClick={remove} />}
        </DropdownSection>
        {isOwn && (
          <DropdownSection>
            <ShareSwitch title={t('list_actions.visible_to_others')} isShared={Boolean(list.shared)} save={share} />
          </DropdownSection>
        )}
      </IconMenu>
    </div>
  );
}

/** Wider screens have these as buttons beside the menu. */
const PhoneOnly = ({ children }: { children: ReactNode }) => <div className="hide-s hide-m hide-l">{children}</div>;
