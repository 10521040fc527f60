import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { SubjectOption } from '../../content/subjectOptions/records.ts';
import { LIST_STATUSES } from '../../core/constants.ts';
import type { ListId } from '../records.ts';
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
  listRefused,
  listSeen,
  openCreateListPage,
  setImageOverviewModal,
  setListWords,
  setPreselectedOptions,
  setWordSuggestions,
  takeUpEdits,
  toggleImportModal,
  type UnusedImport,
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
  /** What the servers have of the list that was loaded, saved or looked at last. */
  seen?: { listId: ListId; list: ListData; at: number };
  /** What the list was changed from, when they did not want the changes. */
  refused?: { former?: ListData };
  /** What an earlier page has left of a list that was never saved. */
  formerEdits?: Edits;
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
  importModal: { open: boolean; importedWords: ImportedPair[] | null; unused?: UnusedImport };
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
  on.addCase(openCreateListPage, ({ subject, seen }, { payload: { visit } }) => ({
    ...initialState,
    subject,
    seen,
    visit,
  }));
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

  on.addCase(getEditListDataSuccess, (state, { payload: { listDetails } }) => {
    const { locales, subject, ...list } = listDetails;
    const draftedCount = list.words_collection.length;
    // A draft goes on with as much room as a new list has.
    if (list.status === LIST_STATUSES.DRAFT)
      list.words_collection = [...list.words_collection, ...startingRows.slice(draftedCount)];
    return { ...state, loading: false, list, draftedCount, locales, subject };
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
  on.addCase(listSeen, (state, { payload }) => {
    const seen = { ...state, seen: payload };
    if (String(payload.listId) !== String(getListId(state))) return seen;
    const { status, words_collection } = payload.list;
    return { ...seen, list: { ...state.list, status }, draftedCount: words_collection.length };
  });
  on.addCase(listRefused, (state, { payload: { visit, former } }) =>
    visit === state.visit ? { ...state, refused: { former } } : state,
  );
  on.addCase(takeUpEdits, (state, { payload: { visit, edits } }) =>
    visit === state.visit ? { ...state, formerEdits: edits } : state,
  );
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
    Object.assign(state.importModal, payload);
  });
  on.addCase(setListWords, (state, { payload }) => ({ ...state, listWords: payload.listWords }));

  on.addMatcher(isAnyOf(getWordSuggestions, getEditListData, deleteDraftList), (state) => {
    state.loading = true;
  });
  on.addMatcher(isAnyOf(getListOptionsError, getWordSuggestionsError, deleteDraftListError), (state) => {
    state.loading = false;
  });
  // What was written last may still be on its way to this list.
  on.addMatcher(isAnyOf(closeCreateListPage, cleanCreateListState), ({ seen, languages }) => ({
    ...initialState,
    seen,
    languages,
  }));
});

/** Null until a new list has been saved. */
export const getListId = ({ list, createdListId }: CreateListState) => list.id ?? createdListId;

export const selectCreateList = (state: WithCreateList) => state.createListReducer;
