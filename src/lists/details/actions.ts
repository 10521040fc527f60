import { createAction } from '@reduxjs/toolkit';
import type { ExerciseType } from '../../core/records.ts';
import type { ListId, ListResult, ListSong, SharedGroup, WordList } from '../records.ts';
import { createRows } from '../shared/wordRows/wordRows.ts';

export const getListDetails = createAction('GET_LIST_DETAILS_REQUEST', (id: ListId) => ({ payload: { id } }));
export const getListDetailsSuccess = createAction('GET_LIST_DETAILS_SUCCESS', (data: WordList) => ({
  payload: { data: { ...data, words_with_performance: createRows(data.words_with_performance) } },
}));
export const getListDetailsError = createAction('GET_LIST_DETAILS_ERROR');
export const clearListDetails = createAction('CLEAR_LIST_DETAILS');
/** "private" is a list that the server shows to its owner only. */
export const setListStatus = createAction('SET_LIST_STATUS', (status: string) => ({ payload: { status } }));

export interface ListResults {
  results: ListResult[];
  exercise_types: ExerciseType[];
}
/** With `fromResultsPage` a failure replaces the page; otherwise only the results tab is missing. */
export const getListResults = createAction('GET_LIST_RESULTS_REQUEST', (id: ListId, fromResultsPage = false) => ({
  payload: { id, fromResultsPage },
}));
export const getListResultsSuccess = createAction('GET_LIST_RESULTS_SUCCESS', (listResults: ListResults) => ({
  payload: { listResults },
}));
export const getListResultsError = createAction('GET_LIST_RESULTS_ERROR');

/** Puts a list or quiz into folders or groups. */
export const addList = createAction<{
  id: ListId;
  /** The folders or groups. */
  list: number[];
  type: 'folders' | 'groups';
  /** "user_quiz" for a quiz, else a list. */
  itemType?: string;
}>('ADD_LIST_REQUEST');
export const addListSuccess = createAction('ADD_LIST_SUCCESS');
export const addListError = createAction('ADD_LIST_ERROR');

interface Copying {
  id: ListId;
  /** Without it, a list shared in groups asks first. */
  force?: boolean;
  /** Called when the servers have answered. */
  callback?: () => void;
}
/** Copies a list and opens the copy in the editor. */
export const duplicateList = createAction('DUPLICATE_LIST_REQUEST', ({ force = false, ...copying }: Copying) => ({
  payload: { ...copying, force },
}));
export const duplicateListError = createAction('DUPLICATE_LIST_ERROR');

export interface CopyListDialog {
  open: boolean;
  loading: boolean;
  sharedGroups: SharedGroup[];
  listId?: ListId;
}
export const toggleCopyListModal = createAction('TOGGLE_COPY_LIST_MODAL', (data: Partial<CopyListDialog>) => ({
  payload: { data },
}));

/** Changes fields of a list. `errorCallback` is there to undo what the screen shows already. */
export const updateListRequest = createAction<{
  id: ListId;
  listData: Pick<WordList, 'shared'>;
  callback?: () => void;
  errorCallback?: () => void;
}>('UPDATE_LIST_REQUEST');
export const updateListSuccess = createAction(
  'UPDATE_LIST_SUCCESS',
  (id: ListId, listData: Pick<WordList, 'shared'>) => ({ payload: { id, listData } }),
);
export const updateListError = createAction('UPDATE_LIST_ERROR');

/**
 * Deletes a list or quiz, then does one thing: calls `callback`, or with `isFromList` takes the item off the created
 * ones and says so, or else leaves its page for the home page. After `errorCallback` it can be tried again.
 */
export const deleteList = createAction<{
  id: ListId;
  isFromList?: boolean;
  isUserQuiz?: boolean;
  callback?: () => void;
  errorCallback?: () => void;
}>('DELETE_LIST_REQUEST');
export const deleteListSuccess = createAction('DELETE_LIST_SUCCESS');
export const deleteListError = createAction('DELETE_LIST_ERROR');

export const getListSongs = createAction('GET_LIST_SONGS_REQUEST', (listId: ListId) => ({ payload: { listId } }));
export const getListSongsSuccess = createAction('GET_LIST_SONGS_SUCCESS', (songs: ListSong[]) => ({
  payload: { songs },
}));
export const getListSongsError = createAction('GET_LIST_SONGS_ERROR');

export const deleteSong = createAction('DELETE_SONG_REQUEST', (listId: ListId, songId: number) => ({
  payload: { listId, songId },
}));
export const deleteSongSuccess = createAction(
  'DELETE_SONG_SUCCESS',
  (songsData: { songs: ListSong[]; has_songs: number }) => ({ payload: { songsData } }),
);
export const deleteSongError = createAction('DELETE_SONG_ERROR');
