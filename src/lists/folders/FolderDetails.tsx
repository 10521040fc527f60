/*
 * Shows the page of one folder, found by the id in its address. `FolderDetails` loads the folder
 * and decides between its content and a notice that it is not shared, and `FolderContent` draws
 * the header and the items. Both read the same part of the store. Adding and removing items go out
 * as actions, and the page shows what the store holds afterwards.
 */
import { useCallback, useEffect, useMemo } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { goBack } from '../../core/addresses/navigation.ts';
import type { PageProps } from '../../core/addresses/routing.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { withTutorChatModal } from '../../tutoring/shared/withTutorChatModal.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { EmptyState } from '../../ui/cards/EmptyState.tsx';
import type { BeginChange } from '../../ui/kit/base/useChange.ts';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { nameWayBack } from '../../ui/page/nameWayBack.ts';
import { PageMain } from '../../ui/page/PageMain.tsx';
import { noResultsIcon, notFoundIcon, shoeboxesIcon } from '../../ui/pictures/illustrations.ts';
import { type AddListsDialog, toggleAddListModal } from '../addLists/actions.ts';
import type { FolderItemRef } from '../records.ts';
import { FilteredItems } from '../shared/FilteredItems.tsx';
import { FilteredItemsSkeleton } from '../shared/FilteredItemsSkeleton.tsx';
import type { RemovedItem } from '../shared/ListCardMenu.tsx';
import { addFolderItems, clearFolderDetails, deleteListFromFolderRequest, getFolderDetails } from './actions.ts';
import { FolderHeader } from './FolderHeader.tsx';
import { getListSortingOptions } from './getListSortingOptions.ts';
import { selectFolderDetails } from './reducer.ts';
import './folderDetails.css';

/**
 * Works above the function because function declarations are hoisted.
 */
export default withTutorChatModal(FolderDetails);

/** A folder with its items: its owner fills and changes it, others can practise what is in it. */
function FolderDetails({ parameters: { folderId = '' } }: PageProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const folder = useSelector(selectFolderDetails);
  // The cleanup also runs when only the id changes: going from folder 5 to folder 6 first clears 5
  // and then asks for 6, so the items of 5 do not show under the new address.
  useEffect(() => {
    dispatch(getFolderDetails(folderId));
    return () => void dispatch(clearFolderDetails());
  }, [folderId, dispatch]);
  // Both flags are true until the folder has loaded, so the notice does not flash up meanwhile.
  // The key mounts the content anew for another folder, and with it whatever state its children
  // hold.
  return (
    <PageMain className="folder-details">
      <HelmetWrapper
        title={folder.name ? 'titles.folder_detail' : undefined}
        titleProps={{ folderName: folder.name }}
      />
      {folder.isShared || folder.isOwnFolder ? (
        <FolderContent key={folderId} />
      ) : (
        <EmptyState
          isWholePage
          image={notFoundIcon}
          title={t('folder_details.non_shared_state.title')}
          description={t('folder_details.non_shared_state.description')}
          btnTitle={t(nameWayBack('folder_details.non_shared_state.btn_title'))}
          hideIcon
          handleOnClick={goBack}
        />
      )}
    </PageMain>
  );
}

function FolderContent() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const folder = useSelector(selectFolderDetails);
  const { id, practiceableItems: items, isOwnFolder } = folder;
  const sortOptions = useMemo(() => getListSortingOptions(t), [t]);
  // The same function each time: a new one draws all rows again.
  const remove = useCallback(
    ({ id: itemId, listType: type }: RemovedItem, begin: BeginChange) =>
      id !== undefined && dispatch(deleteListFromFolderRequest({ id, itemId, type }, begin())),
    [id, dispatch],
  );
  // Puts the whole setup of the dialog into the store, including the functions that change, close
  // and submit it, so the dialog need not know this page. `parentList` holds the items as they are
  // at the click.
  const openAddItems = () => {
    const setOpen = (data: Partial<AddListsDialog>) => dispatch(toggleAddListModal(data));
    // Sends this one field, which the `Partial` type of `setOpen` allows.
    const closeModal = () => setOpen({ isOpenAddListModal: false });
    setOpen({
      isOpenAddListModal: true,
      subjectId: id,
      type: 'addPractiseableItems',
      modalTitle: t('modals.add_lists_modal.title'),
      parentList: items,
      submitLoading: folder.addListModalLoading,
      isCombinedPractisingModal: false,
      setOpen,
      closeModal,
      // Closes at once, without waiting for the answer. Until that comes, `addFolderItems` keeps
      // `addListModalLoading` on in the store.
      submitModal: (folderId, chosen) => {
        dispatch(addFolderItems(folderId, chosen as FolderItemRef[]));
        closeModal();
      },
    });
  };
  // Is `false` for others than the owner, which React draws as nothing. It serves twice: beside
  // the items, and in the empty state of the owner's folder.
  const addButton = isOwnFolder && (
    <Button
      btnType="button"
      tabIndex={0}
      iconName="add"
      title={t('folder_details.empty_state.btn_title')}
      onClick={openAddItems}
    />
  );
  // Items are checked before `loading`, because removing an item or changing the folder turns
  // `loading` on as well: a filled list then stays on screen, and the skeleton shows only while
  // there are no items. An empty folder offers the add button to its owner and a plain message to
  // others.
  return (
    <>
      <FolderHeader folder={folder} onAdd={openAddItems} />
      {items.length > 0 ? (
        <FilteredItems
          items={items}
          sortOptions={sortOptions}
          newestBy="added_to_folder_at_timestamp"
          dateColumnOf={(key) =>
            key === 'added_to_folder_at_timestamp' ? 'added_to_folder_at_display' : 'last_practiced_display'
          }
          trashTitle={t('folder_details.remove_from_folder')}
          removeHandler={isOwnFolder ? remove : undefined}
          action={addButton}
        />
      ) : folder.loading ? (
        <FilteredItemsSkeleton />
      ) : isOwnFolder ? (
        <EmptyState
          image={shoeboxesIcon}
          title={t('folder_details.empty_state.title')}
          description={t('folder_details.empty_state.description')}
          customAction={addButton}
        />
      ) : (
        <EmptyState image={noResultsIcon} title={t('modals.add_lists_modal.no_result')} />
      )}
    </>
  );
}
