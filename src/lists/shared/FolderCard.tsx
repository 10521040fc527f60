/*
 * Shows a folder as a card that links to its page, with a menu to edit or remove it. The place it
 * is opened from selects what the second option does: on a profile the folder is merely no longer
 * shared, elsewhere it is deleted after a confirmation. Both ways call begin() as the request is
 * dispatched and pass on what it returns, while isChanging goes to the card.
 */
import { useDispatch } from 'react-redux';
import { createNotification } from '../../core/failures/toasts.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Card } from '../../ui/cards/Card.tsx';
import { useConfirmation } from '../../ui/dialogs/confirmation/useConfirmation.ts';
import { useChange } from '../../ui/kit/base/useChange.ts';
import { folderIcon } from '../../ui/pictures/illustrations.ts';
import { deleteFolder, type FolderPlace, handleCreateFolderModal, updateFolder } from '../folders/actions.ts';
import type { Folder } from '../records.ts';
import './folderCard.css';

interface FolderCardProps {
  folder: Folder;
  /** On a profile "remove" only hides the folder from others; among the user's own folders it deletes it. */
  openFrom: FolderPlace;
}

export function FolderCard({ folder, openFrom }: FolderCardProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const confirm = useConfirmation();
  const { isChanging, begin } = useChange();
  const { id = 0, shared } = folder;
  // The name wins over the title, and the result also fills the edit dialog.
  const title = folder.name ?? folder.title ?? '';
  const isOnProfile = openFrom === 'profile';
  // A folder that does not say whether it is shared counts as shared on a profile and as not
  // shared elsewhere; an explicit false is kept.
  const edit = () =>
    dispatch(
      handleCreateFolderModal({
        open: true,
        edit: true,
        folderTitle: title,
        folderShared: shared ?? isOnProfile,
        id,
        openFrom,
      }),
    );
  // Needs no confirmation, since the folder itself stays. The general notification is turned off
  // because the callback shows one worded for this case.
  const hide = () => {
    const callback = () => dispatch(createNotification({ title: t('components.folder_card.remove_notification') }));
    dispatch(
      updateFolder({
        folderId: id,
        options: { shared: false },
        openFrom,
        showNotification: false,
        callback,
        errorCallback: begin(),
      }),
    );
  };
  const remove = () =>
    confirm({
      title: t('components.folder_card.remove_confirm_modal_title'),
      description: t('components.folder_card.remove_confirm_modal_description'),
      // begin() is called only on confirming, so a cancelled dialog does not mark the card as
      // changing.
      onConfirm: () => dispatch(deleteFolder(id, begin())),
    });
  // The count prefers total_items_count, even when it is 0, over lists_count. The menu is offered
  // only for the user's own folders.
  return (
    <Card
      classname="folder-card"
      link={`/folders/${id}`}
      title={title}
      drawerTitle={title}
      infoContent={t('general.listsWithCount', { count: folder.total_items_count ?? folder.lists_count ?? 0 })}
      cardContent={
        <span className="folder-picture">
          <img src={folderIcon} width="160" height="112" alt="" />
        </span>
      }
      displayActions={folder.is_own_folder}
      isChanging={isChanging}
      options={[
        { icon_name: 'icon-create', name: t('general.edit'), handler: edit },
        {
          icon_name: 'icon-trash-can',
          name: t(`components.folder_card.options.${isOnProfile ? 'delete_from_profile' : 'remove'}`),
          handler: isOnProfile ? hide : remove,
        },
      ]}
    />
  );
}
