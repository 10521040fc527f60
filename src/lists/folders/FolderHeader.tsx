/*
 * Draws the head of a folder's page: the way back, the name, the maker, the number of items and
 * the owner's actions. Skeletons stand in for name and maker until the folder has an id.
 * `OwnerActions` dispatches what the owner chooses, and the changed folder comes back from the
 * store through the `folder` prop.
 */
import { useDispatch } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { IconButton } from '../../ui/buttons/IconButton.tsx';
import { useConfirmation } from '../../ui/dialogs/confirmation/useConfirmation.ts';
import { IconMenu } from '../../ui/dropdowns/IconMenu.tsx';
import { MenuEntry } from '../../ui/dropdowns/MenuEntry.tsx';
import { Icon } from '../../ui/kit/base/Icon.tsx';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { useChange } from '../../ui/kit/base/useChange.ts';
import { DropdownSection } from '../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { BackButton } from '../../ui/page/BackButton.tsx';
import { Maker } from '../shared/Maker.tsx';
import { ShareSwitch } from '../shared/ShareSwitch.tsx';
import { deleteFolder, handleCreateFolderModal, updateFolder } from './actions.ts';
import type { WithFolderDetails } from './reducer.ts';

interface FolderHeaderProps {
  folder: WithFolderDetails['folderDetailsReducer'];
  /**
   * Comes from the page, so that the button here and the one beside the items open the same
   * dialog.
   */
  onAdd: () => void;
}

export function FolderHeader({ folder, onAdd }: FolderHeaderProps) {
  const { t } = useTranslation();
  const { id, name, creator, practiceableItems: items, isOwnFolder } = folder;
  // Ownership alone would not do for showing the actions, since the state before loading has
  // `isOwnFolder` true and no id.
  const isLoading = id === undefined;
  return (
    <header className="folder-header">
      <BackButton />
      <div className="folder-header-main">
        <Icon name="folder" className="folder-header-icon" />
        <div className="folder-header-texts">
          {isLoading ? <Skeleton type="title" /> : <h1>{name}</h1>}
          <div className="folder-header-facts">
            {isLoading ? (
              <>
                <Skeleton type="circle" />
                <Skeleton type="desc" />
              </>
            ) : (
              creator && <Maker creator={creator} />
            )}
            {items.length > 0 && (
              <span className="hide-xs">{t('general.listsWithCount', { count: items.length })}</span>
            )}
          </div>
        </div>
        {!isLoading && isOwnFolder && <OwnerActions folder={folder} id={id} onAdd={onAdd} />}
      </div>
    </header>
  );
}

/**
 * Takes `id` beside `folder` because `folder.id` may be undefined, while changing and deleting
 * need a number. It is mounted only once the id is known.
 */
function OwnerActions({ folder, id, onAdd }: FolderHeaderProps & { id: number }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const confirm = useConfirmation();
  const { isChanging, begin } = useChange();
  // The reducer of the dialog spreads the options over its state, so an undefined name would
  // replace its empty title.
  const { name = '', shared } = folder;
  // The id makes the dialog send `updateFolder` rather than `createFolder`.
  const edit = () =>
    dispatch(handleCreateFolderModal({ open: true, edit: true, folderTitle: name, folderShared: shared, id }));
  const remove = () =>
    confirm({
      title: t('general.are_you_sure'),
      description: t('modals.confirmation_modal.folder_details.description'),
      // `begin` is called on confirming and not before, so that cancelling leaves the menu as it
      // was. What it returns goes along as the error callback, which ends the loading state if the
      // deletion fails.
      onConfirm: () => dispatch(deleteFolder(id, begin())),
    });
  // The switch sends `shared` alone, so the name is no part of that change. It gets `settle`
  // called after success and failure alike, as it has to stop waiting in both cases.
  return (
    <div className="folder-header-actions">
      <IconButton icon="add" tooltip={t('folder_details.header.add_list_tooltip')} onClick={onAdd} />
      <IconMenu icon="more-vert" tooltip={t('general.more_options')} title={name} loading={isChanging}>
        <DropdownSection>
          <MenuEntry iconName="create" title={t('general.edit')} onClick={edit} />
          <MenuEntry iconName="trash-can" title={t('folder_details.header.options.remove')} onClick={remove} />
        </DropdownSection>
        <DropdownSection>
          <ShareSwitch
            title={t('folder_details.header.options.visible_to_others')}
            isShared={Boolean(shared)}
            save={(isShared, settle) =>
              dispatch(
                updateFolder({
                  folderId: id,
                  options: { shared: isShared },
                  callback: settle,
                  errorCallback: settle,
                }),
              )
            }
          />
        </DropdownSection>
      </IconMenu>
    </div>
  );
}
