/*
 * Answers the actions of the list page with requests to the servers and puts the outcome back as
 * success or error actions. The loads of details, results and songs end when clearListDetails is
 * put. Adding, copying, changing and deleting are not tied to it here and can finish after the
 * page has been left, so copying and removing a song look again, once the reply is in, at where
 * the user is or which list is shown. The presses that wait for a copy are shared between runs
 * through a map outside the store.
 */
import { history } from '../../core/addresses/history.ts';
import { leaveForGood, navigate, navigateReplace } from '../../core/addresses/navigation.ts';
import { handleError } from '../../core/failures/errors.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { afterSending } from '../../core/outbox/waiting.ts';
import { RequestFailure, statusOf } from '../../core/requests/api.ts';
import { t } from '../../core/translation/translation.ts';
import { every, fetchesLatest, shows, showsToast, until, type WorkerTools } from '../../core/workers.ts';
import { getMadeListsSuccess } from '../dashboard/actions.ts';
import { selectLists } from '../dashboard/reducer.ts';
import { isSameItem } from '../itemIdentity.ts';
import type { ListId, ListSong, SharedGroup, WordList } from '../records.ts';
import { renewMadeLists } from '../shared/renewMadeLists.ts';
import { tellOfHidden } from '../shared/tellOfHidden.ts';
import {
  addList,
  addListError,
  addListSuccess,
  clearListDetails,
  deleteList,
  deleteListError,
  deleteListSuccess,
  deleteSong,
  deleteSongError,
  deleteSongSuccess,
  duplicateList,
  duplicateListError,
  getListDetails,
  getListDetailsError,
  getListDetailsSuccess,
  getListResults,
  getListResultsError,
  getListResultsSuccess,
  getListSongs,
  getListSongsError,
  getListSongsSuccess,
  type ListResults,
  setListStatus,
  toggleCopyListModal,
  updateListError,
  updateListRequest,
  updateListSuccess,
} from './actions.ts';
import { selectListDetails } from './reducer.ts';

/** What is loaded for one list must never show under the address of another: leaving the page ends its requests. */
const loads = [
  afterSending(
    fetchesLatest(
      getListDetails,
      ({ id }) => [`public/lists/${id}`],
      (list: WordList) => getListDetailsSuccess(list),
      (failure, _payload, { put }) => {
        // A 401 sets the list's status to private and is not reported as a failure. The load has
        // failed in both cases, so the error action follows either way.
        put(statusOf(failure) === 401 ? setListStatus('private') : handleError(failure));
        put(getListDetailsError());
      },
    ),
  ),

  fetchesLatest(
    getListResults,
    ({ id }) => ['results', 'GET', { list_id: id }],
    (reply: ListResults) => getListResultsSuccess(reply),
    (failure, { fromResultsPage }, tools) => {
      // Results that were asked for from elsewhere fail without a message; only the state learns
      // of it.
      if (fromResultsPage) showFailure(failure, 'results', tools);
      tools.put(getListResultsError());
    },
  ),

  fetchesLatest(
    getListSongs,
    ({ listId }) => [`lists/${listId}/songs`],
    ({ songs }: { songs: ListSong[] }) => getListSongsSuccess(songs),
    (failure, _payload, tools) => {
      tools.put(getListSongsError());
      showFailure(failure, 'study-songs', tools);
    },
  ),
].map((watcher) => until(clearListDetails, watcher));

/**
 * The slash belongs to the comparison: '/lists/12/results' is on the tab 'results',
 * '/lists/12/my-results' is not. The address is read at the moment of the call, so after a request
 * it tells where the user is now.
 */
const isOnTab = (tab: string) => history.location.pathname.endsWith(`/${tab}`);

/** In place of the tab that it concerns. Whoever has gone on to another one keeps that. */
const showFailure = (failure: unknown, tab: string, { put, isHere }: WorkerTools) =>
  put(handleError(failure, isHere() && isOnTab(tab) ? 'page-blocking' : 'notification'));

/** Who presses again while the server is slow wants one copy, and hears how it ends, too. */
const underCopy = new Map<ListId, { callback?: () => void; isHere: WorkerTools['isHere'] }[]>();

export const listDetailsWatchers = [
  ...loads,

  every(
    addList,
    async ({ id, list, type, itemType }, tools) => {
      const { apiRequest, put } = tools;
      // For a quiz with id 5 and type 'folders' this posts { folder_ids: list } to
      // user_quizzes/5/folder_user_quizzes_collections. A type other than 'folders' is treated as
      // a group.
      const target = type === 'folders' ? 'folder' : 'group';
      const items = itemType === 'user_quiz' ? 'user_quizzes' : 'lists';
      await apiRequest(`${items}/${id}/${target}_${items}_collections`, 'POST', { [`${target}_ids`]: list });
      const key = itemType === 'user_quiz' ? 'add_quiz_to' : 'add_list_to';
      const title = t(`list_details.notifications.${key}`, { context: target, count: list.length });
      put(createNotification({ title }));
      put(addListSuccess());
      if (type === 'groups') await tellOfHidden([{ id, type: itemType === 'user_quiz' ? itemType : 'list' }], tools);
    },
    shows('notification', addListError),
  ),

  every(
    duplicateList,
    async ({ id, force, callback }, tools) => {
      const { apiRequest, put, isHere } = tools;
      // The first press stores the array and sends the request, with its own value of force. A
      // later press for the same id gets that same array, adds itself and returns. The push has to
      // come before the check, or the callback of a later press would be lost.
      const presses = underCopy.get(id) ?? [];
      presses.push({ callback, isHere });
      if (underCopy.has(id)) return;
      underCopy.set(id, presses);
      try {
        const { data } = await apiRequest<{ id?: number; prompt?: boolean; shared_groups?: SharedGroup[] }>(
          `lists/${id}/duplicate`,
          'POST',
          { force },
        );
        // A usable reply has a prompt or the id of the copy. With neither there is nothing to
        // open, so it is treated as a failed request.
        if (!data.prompt && !data.id) throw new RequestFailure();
        // One press that is still here is enough to open the copy or the dialog. If there is none,
        // only the made lists are renewed and nobody is taken to another page.
        if (!presses.some((press) => press.isHere())) return renewMadeLists(tools);
        if (data.prompt) put(toggleCopyListModal({ open: true, sharedGroups: data.shared_groups ?? [], listId: id }));
        else navigate(`/edit-lists/${data.id}`);
      } finally {
        // Reached after success, failure and the early return alike. The entry goes before the
        // callbacks run, so that a callback which copies the list again starts a new request and
        // does not join a finished one.
        underCopy.delete(id);
        for (const press of presses) press.callback?.();
      }
    },
    shows('notification', duplicateListError),
  ),

  every(
    updateListRequest,
    async ({ id, listData, callback }, { apiRequest, put }) => {
      await apiRequest(`lists/${id}`, 'PATCH', { list: listData });
      put(updateListSuccess(id, listData));
      callback?.();
    },
    showsToast(updateListError),
  ),

  every(
    deleteList,
    async ({ id, isFromList, isUserQuiz, callback }, { apiRequest, put, select }) => {
      await apiRequest(`${isUserQuiz ? 'user_quizzes' : 'lists'}/${id}`, 'DELETE');
      put(deleteListSuccess());
      const pages = isUserQuiz ? ['quizzes', 'edit-quiz'] : ['lists', 'edit-lists'];
      // Names both pages of what is gone: for list 7 these are '/lists/7' and '/edit-lists/7'.
      leaveForGood(
        pages.map((page) => `/${page}/${id}`),
        '/recent',
      );
      // A callback takes over from here: no notification is shown and the made lists stay as they
      // are.
      if (callback) return callback();
      const text = isUserQuiz
        ? 'recent_lists.remove_confirm_notification_quiz'
        : 'lists.made.delete_confirm.notification';
      put(createNotification({ title: t(text) }));
      if (!isFromList) return;
      const { madeLists } = select(selectLists);
      const deleted = { type: isUserQuiz ? 'user_quiz' : 'list', id };
      const others = madeLists.filter((item) => !isSameItem(item, deleted));
      // Another tab may be loading by now.
      if (others.length < madeLists.length) put(getMadeListsSuccess(others));
    },
    showsToast(deleteListError),
  ),

  every(
    deleteSong,
    async ({ listId, songId }, { apiRequest, put, select }) => {
      await apiRequest(`rell_ix/${songId}/unfavorite_song`, 'DELETE', { list_id: listId });
      // Read only now: another song may have been removed meanwhile, and the list may have been left, or opened anew.
      const shown = select(selectListDetails);
      const songs = shown.songs.filter(({ id }) => id !== songId);
      // Ids are compared as text, so 12 and '12' are the same list. The lengths tell whether the
      // song was still there: 2 of 3 songs left updates the state, 3 of 3 leaves it alone.
      if (String(shown.id) === String(listId) && songs.length < shown.songs.length) {
        // Without songs the tab has nothing left to show, so its address gives way to that of the
        // list before the state is emptied.
        if (!songs.length && isOnTab('study-songs')) navigateReplace(`/lists/${listId}`);
        put(deleteSongSuccess({ songs, has_songs: songs.length }));
      }
      // The song is gone from the servers whichever list is shown by now, so this message does not
      // depend on the check above.
      put(createNotification({ title: t('list_details.study_songs.confirm_modal.success_notification') }));
    },
    (failure, _payload, tools) => {
      tools.put(deleteSongError());
      showFailure(failure, 'study-songs', tools);
    },
  ),
];
