/*
 * Holds the one list that a page shows, with its practice results, its songs and the state of its
 * dialogs, and hands it out through `selectListDetails`. Request actions raise a loading flag, and
 * their success or error actions lower it. The record's fields are spread over the top level, so
 * whatever changes the list works on the slice itself. Clearing brings back the initial state, in
 * which `id` is absent.
 */
import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { ExerciseType } from '../../core/records.ts';
import type { ListResult, ListSong, WordList, WordRow } from '../records.ts';
import {
  addList,
  addListError,
  addListSuccess,
  type CopyListDialog,
  clearListDetails,
  deleteSongSuccess,
  getListDetails,
  getListDetailsError,
  getListDetailsSuccess,
  getListResults,
  getListResultsError,
  getListResultsSuccess,
  getListSongs,
  getListSongsError,
  getListSongsSuccess,
  setListStatus,
  toggleCopyListModal,
  updateListSuccess,
} from './actions.ts';

/** The list that a page shows: its record lies at the top level, once it has loaded. */
export interface ListDetails extends WordList {
  /** True until the list or its results have arrived, whichever is first. */
  loading: boolean;
  words_with_performance: WordRow[];
  exerciseTypes: ExerciseType[];
  live_battle_exercise_types: ExerciseType[];
  /**
   * These types came with the results and are kept apart from the list's own `exerciseTypes`.
   */
  listResults: { results: ListResult[]; exerciseTypes: ExerciseType[] };
  addListModalLoading: boolean;
  copyListModal: CopyListDialog;
  songsLoading: boolean;
  songs: ListSong[];
}
/**
 * The slice has to be mounted in the store under this key, or the selector finds nothing.
 */
export interface WithListDetails {
  listDetailsReducer: ListDetails;
}
const initialState: ListDetails = {
  loading: false,
  status: 'public',
  words_with_performance: [],
  exerciseTypes: [],
  live_battle_exercise_types: [],
  listResults: { results: [], exerciseTypes: [] },
  addListModalLoading: false,
  copyListModal: { open: false, loading: false, sharedGroups: [] },
  songsLoading: false,
  songs: [],
};

export const listDetailsReducer = createReducer(initialState, (on) => {
  // The old state is spread first, so results, songs and dialogs outlive a reload. The live battle
  // types are emptied before `data` is spread, so a record without them does not inherit the
  // former ones. Other fields that the record lacks keep their old value until the details are
  // cleared.
  on.addCase(getListDetailsSuccess, (state, { payload: { data } }) => ({
    ...state,
    live_battle_exercise_types: [],
    ...data,
    exerciseTypes: data.exercise_types ?? [],
    loading: false,
  }));
  on.addCase(getListResultsSuccess, (state, { payload: { listResults } }) => {
    state.loading = false;
    state.listResults = {
      results: listResults.results,
      exerciseTypes: listResults.exercise_types,
    };
  });
  on.addCase(setListStatus, (state, { payload }) => {
    state.status = payload.status;
  });
  // An update may concern a list other than the one shown, and then changes nothing. Ids are
  // compared as text, so 12 and '12' match.
  on.addCase(updateListSuccess, (state, { payload: { id, listData } }) => {
    if (String(state.id) === String(id)) Object.assign(state, listData);
  });
  // Merges, so a payload with only `open` leaves `loading` and `sharedGroups` as they were.
  on.addCase(toggleCopyListModal, (state, { payload }) => {
    Object.assign(state.copyListModal, payload.data);
  });
  on.addCase(getListSongs, (state) => {
    state.songsLoading = true;
  });
  on.addCase(getListSongsSuccess, (state, { payload }) => {
    state.songsLoading = false;
    state.songs = payload.songs;
  });
  on.addCase(getListSongsError, (state) => {
    state.songsLoading = false;
  });
  on.addCase(deleteSongSuccess, (state, { payload }) => ({ ...state, ...payload.songsData }));
  on.addCase(addList, (state) => {
    state.addListModalLoading = true;
  });
  on.addCase(clearListDetails, () => initialState);
  // Redux Toolkit wants every `addCase` before the first `addMatcher`, so new cases belong above
  // this line.
  on.addMatcher(isAnyOf(addListSuccess, addListError), (state) => {
    state.addListModalLoading = false;
  });
  on.addMatcher(isAnyOf(getListDetails, getListResults), (state) => {
    state.loading = true;
  });
  on.addMatcher(isAnyOf(getListDetailsError, getListResultsError), (state) => {
    state.loading = false;
  });
});

export const selectListDetails = (state: WithListDetails) => state.listDetailsReducer;
