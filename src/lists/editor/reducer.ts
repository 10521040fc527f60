import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { SubjectOption } from '../../content/subjectOptions/records.ts';
import { LIST_STATUSES } from '../../core/constants.ts';
import {
  cleanCreateListState,
  closeCreateListPage,
  createList,
  createListError,
  createListSuccess,
  deleteDraftList,
  deleteDraftListError,
  getEditListData,
  getEditListDataSuccess,
  getListOptions,
  getListOptionsError,
  getListOptionsSuccess,
  getWordSuggestions,
  getWordSuggestionsError,
  type ImportedPair,
  listSeen,
  openCreateListPage,
  setImageOverviewModal,
  setListWords,
  setPreselectedOptions,
  setWordSuggestions,
  toggleImportModal,
  type WordSuggestions,
} from './actions.ts';
import type { Edits } from './listForm.ts';
import type { EditedList, ListData, ListOptions, ListRow } from './records.ts';
import { startingRows } from './rows.ts';
import { mergeWordSuggestions } from './wordSuggestions.ts';

/** What the open editor starts from and is told; what is being written lies with the page. */
export interface CreateListState extends ListOptions {
  /** The open editor; none while no editor is open. */
  visit?: string;
  /** Options, suggestions or the list are loading, or the draft is being deleted. */
  loading: boolean;
  /** The list is being published. Nobody waits for the saves before that. */
  createListLoading: boolean;
  listOptionsLoading: boolean;
  suggestions: WordSuggestions[];
  /** The languages of a loaded list. */
  locales: EditedList['locales'];
  /** Of a loaded list, or chosen before the editor opened. */
  subject?: Partial<SubjectOption> | null;
  /** What the first save of a new list has brought. */
  createdListId: number | null;
  /** How many pairs the server has. */
  draftedCount?: number;
  /** What the server has been seen to have since the list was loaded, and when. */
  seen?: { list: Partial<ListData>; at: number; edits?: Edits };
  list: Omit<EditedList, 'id' | 'words_collection'> & {
    id: EditedList['id'] | null;
    words_collection: readonly ListRow[];
  };
  imageOverviewModal: {
    open: boolean;
    itemId?: ListRow['id'] | null;
    deletedItemId?: ListRow['id'] | null;
    image?: string | null;
  };
  importModal: { open: boolean; importedWords: ImportedPair[] | null };
  listWords: readonly ListRow[];
}
export interface WithCreateList {
  createListReducer: CreateListState;
}

const initialState: CreateListState = {
  loading: false,
  createListLoading: false,
  listOptionsLoading: false,
  languages: [],
  suggestions: [],
  locales: null,
  createdListId: null,
  list: { id: null, status: 'draft', shared: true, words_collection: startingRows },
  imageOverviewModal: { open: false, itemId: null, deletedItemId: null, image: null },
  importModal: { open: false, importedWords: null },
  listWords: [],
};

export const createListReducer = createReducer(initialState, (on) => {
  on.addCase(openCreateListPage, ({ subject }, { payload: { visit } }) => ({ ...initialState, subject, visit }));
  on.addCase(setPreselectedOptions, (state, { payload }) => ({ ...state, ...payload.data }));

  on.addCase(getListOptions, (state) => {
    state.loading = true;
    state.listOptionsLoading = true;
  });
  on.addCase(getListOptionsSuccess, (state, { payload: { listOptions } }) => ({
    ...state,
    ...listOptions,
    loading: false,
    listOptionsLoading: false,
  }));

  on.addCase(getEditListDataSuccess, (state, { payload: { listDetails, at } }) => {
    const { locales, subject, ...list } = listDetails;
    const draftedCount = list.words_collection.length;
    // A draft goes on with as much room as a new list has.
    if (list.status === LIST_STATUSES.DRAFT)
      list.words_collection = [...list.words_collection, ...startingRows.slice(draftedCount)];
    return { ...state, loading: false, list, draftedCount, locales, subject, seen: { list: {}, at } };
  });

  on.addCase(createList, (state, { payload }) => {
    if (payload.createList) state.createListLoading = true;
  });
  on.addCase(createListSuccess, (state, { payload: { createdList, visit, isFinal } }) => {
    // The reply to an editor that has closed since must not name the next new list.
    if (visit !== state.visit) return;
    state.createdListId = createdList.id;
    state.draftedCount = createdList.words_collection.length;
    if (isFinal) state.createListLoading = false;
  });
  on.addCase(listSeen, (state, { payload: { visit, ...seen } }) => {
    // Read before the last save, it would take back what that has brought.
    const isOutdated = seen.at < (state.seen?.at ?? 0);
    if (visit !== state.visit || isOutdated) return state;
    const { title = state.list.title, description = state.list.description, shared = state.list.shared } = seen.list;
    return { ...state, list: { ...state.list, title, description, shared }, seen };
  });
  on.addCase(createListError, (state) => {
    state.createListLoading = false;
  });

  on.addCase(setWordSuggestions, (state, { payload }) => {
    state.loading = false;
    state.suggestions = mergeWordSuggestions(state.suggestions, payload.suggestions);
  });
  on.addCase(setImageOverviewModal, (state, { payload: { modalStatus, itemId, image, deletedItemId } }) => {
    state.imageOverviewModal = { open: modalStatus, itemId, image, deletedItemId };
  });
  on.addCase(toggleImportModal, (state, { payload }) => {
    state.importModal = payload;
  });
  on.addCase(setListWords, (state, { payload }) => ({ ...state, listWords: payload.listWords }));

  on.addMatcher(isAnyOf(getWordSuggestions, getEditListData, deleteDraftList), (state) => {
    state.loading = true;
  });
  on.addMatcher(isAnyOf(getListOptionsError, getWordSuggestionsError, deleteDraftListError), (state) => {
    state.loading = false;
  });
  on.addMatcher(isAnyOf(closeCreateListPage, cleanCreateListState), () => initialState);
});

export const selectCreateList = (state: WithCreateList) => state.createListReducer;
