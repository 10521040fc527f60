/*
 * Answers the folder actions with API requests and puts the outcome back into the store as further
 * actions. The workers that change something await their request first, so a rejected one skips
 * the steps after it, and then refresh what may show the folder. Since the user can move on during
 * the wait, the state is read again before a dialog or an open page is touched.
 */
import { getPublicFolders } from '../../accounts/profile/actions.ts';
import { selectPublicProfile } from '../../accounts/profile/selectors.ts';
import { leaveForGood, navigate } from '../../core/addresses/navigation.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { getUserCollections } from '../../core/shared/actions.ts';
import { t } from '../../core/translation/translation.ts';
import { getUserData } from '../../core/user/actions.ts';
import { selectUser } from '../../core/user/selectors.ts';
import { every, fetchesLatest, shows, showsToast, until, type WorkerTools } from '../../core/workers.ts';
import { targetMade } from '../addLists/actions.ts';
import { getFolders } from '../dashboard/actions.ts';
import type { Folder } from '../records.ts';
import * as actions from './actions.ts';
import { selectFolderDetails, selectFolderDialog } from './reducer.ts';

/**
 * The shape in which the replies to reading a folder, updating it and adding items to it are read.
 */
interface FolderReply {
  folder: Folder;
}

/** Whether the page of this folder is still open: what is done in one folder must not show under another. */
const isShown = (id: number | string, { select }: WorkerTools) => String(select(selectFolderDetails).id) === String(id);

/**
 * Only the fetching of details is tied to `clearFolderDetails`. The changes go on after the page
 * is left, which is why some of them ask `isShown` before they touch the details.
 */
export const folderWatchers = [
  until(
    actions.clearFolderDetails,
    fetchesLatest(
      actions.getFolderDetails,
      ({ id }) => [`folders/${id}`],
      ({ folder }: FolderReply) => actions.getFolderDetailsSuccess(folder),
      shows('page-blocking', actions.getFolderDetailsError),
    ),
  ),

  every(
    actions.createFolder,
    async ({ options, noRedirect }, { apiRequest, put, select }) => {
      // Taken before the request, to be compared by identity after it: a replaced dialog object
      // counts as another dialog, even with equal fields.
      const dialog = select(selectFolderDialog);
      const { data } = await apiRequest<{ folder: Folder & { id: number } }>('folders', 'POST', { folder: options });
      // It may have been closed meanwhile, and be open for another folder.
      const isAwaited = dialog.loading && select(selectFolderDialog) === dialog;
      // `isAwaited` has to be settled before this line, as the action may itself change the
      // dialog's state.
      put(actions.createFolderSuccess(isAwaited));
      // A folder that is no longer awaited only refreshes the list. An awaited one is either
      // handed on as the target, with `noRedirect`, or opened: id 12 leads to /folders/12.
      if (!isAwaited) put(getFolders(true));
      else if (noRedirect) put(targetMade(data.folder));
      else navigate(`/folders/${data.folder.id}`);
      put(getUserCollections('folders'));
      put(createNotification({ title: t('lists.create_folder_notification') }));
    },
    shows('notification', actions.createFolderError),
  ),

  every(
    actions.updateFolder,
    async ({ folderId, options, openFrom, showNotification, callback }, { apiRequest, put, select }) => {
      const { data } = await apiRequest<FolderReply>(`folders/${folderId}`, 'PATCH', { folder: options });
      // Read after the request, like the open profile below, so that both are as they are now.
      const { username } = select(selectUser);
      // Another profile may be open by then.
      const isOnProfile =
        openFrom === 'profile' && select(selectPublicProfile).publicFolders.some(({ id }) => id === folderId);
      // If folder 5 was opened from a profile and is among the public folders shown at present,
      // those are fetched again. Otherwise, or without a username, the folders of the dashboard
      // are.
      put(isOnProfile && username ? getPublicFolders(username) : getFolders(true));
      put(getUserData());
      // The id that the caller gave is written over the one in the reply, so the action names the
      // folder by the very value that was asked for.
      put(actions.updateFolderSuccess({ ...data.folder, id: folderId }));
      if (showNotification) put(createNotification({ title: t('general.saved_changes') }));
      // Runs last, so the caller can count on the update having succeeded and its actions having
      // been put.
      callback?.();
    },
    showsToast(actions.updateFolderError),
  ),

  every(
    actions.deleteFolder,
    async ({ folderId }, { apiRequest, put }) => {
      await apiRequest(`folders/${folderId}`, 'DELETE');
      put(getUserData());
      put(getFolders(true));
      leaveForGood([`/folders/${folderId}`], '/folders');
      put(createNotification({ title: t('components.folder_card.removed_notification') }));
    },
    showsToast(actions.deleteFolderError),
  ),

  every(
    actions.addFolderItems,
    async ({ id, practiceableItems }, tools) => {
      const { data } = await tools.apiRequest<FolderReply>(`folders/${id}/add_practiceable_items`, 'POST', {
        practiceable_items: practiceableItems,
      });
      tools.put(actions.addFolderItemsSuccess());
      // The folder in the reply spares a second request. Items added to folder 4 while folder 9 is
      // open do not put the details of folder 4 on that page.
      if (isShown(id, tools)) tools.put(actions.getFolderDetailsSuccess(data.folder));
      const title = t('folder_details.add_exercise_to_folder', { count: practiceableItems.length });
      tools.put(createNotification({ title }));
    },
    shows('notification', actions.addFolderItemsError),
  ),

  every(
    actions.deleteListFromFolderRequest,
    async ({ data: { id, itemId, type } }, tools) => {
      // The kind goes along with the id, because a quiz and a list may have the same number.
      await tools.apiRequest(`folders/${id}/remove_practiceable_item`, 'POST', {
        practiceable_item: { type, id: itemId },
      });
      tools.put(createNotification({ title: t('folder_details.delete_list_from_map') }));
      // The reply is not used here, so the details are requested anew, through the first watcher.
      if (isShown(id, tools)) tools.put(actions.getFolderDetails(id));
    },
    showsToast(actions.deleteListFromFolderError),
  ),
];
