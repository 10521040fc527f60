import { createAction, nanoid } from '@reduxjs/toolkit';
import type { SubjectOption } from '../../content/subjectOptions/records.ts';
import type { ListId } from '../records.ts';
import type { PackedList } from './former.ts';
import type { ImportMode } from './import/importWords.ts';
import type { Edits } from './listForm.ts';
import type { Column, EditedList, LanguageOption, ListData, ListOptions, ListRow } from './records.ts';

/** An editor has opened, and begins with nothing but the subject that was chosen for it. */
export const openCreateListPage = createAction('OPEN_LIST_PAGE', (visit: string) => ({ payload: { visit } }));
export const closeCreateListPage = createAction('CLOSE_LIST_PAGE');
/** Empties the list editor, so that a new list starts blank. */
export const cleanCreateListState = createAction('DELETE_DRAFT_LIST_SUCCESS');
/** For who opens the editor of a new list next. */
export const setPreselectedOptions = createAction(
  'SET_CREATE_LIST_PRESELECTED_OPTIONS',
  (data: { subject?: Partial<SubjectOption> }) => ({ payload: { data } }),
);

export const getListOptions = createAction('LIST_OPTIONS_REQUEST');
export const getListOptionsSuccess = createAction('LIST_OPTIONS_SUCCESS', (listOptions: ListOptions) => ({
  payload: { listOptions },
}));
export const getListOptionsError = createAction('LIST_OPTIONS_ERROR');

export const getEditListData = createAction('EDIT_LIST_DATA_REQUEST', (listId: ListId) => ({ payload: { listId } }));
export const getEditListDataSuccess = createAction('EDIT_LIST_DATA_SUCCESS', (listDetails: EditedList) => ({
  payload: { listDetails: { ...listDetails, words_collection: renewIds(listDetails.words_collection) } },
}));
export const getEditListDataError = createAction('EDIT_LIST_DATA_ERROR');
/** The ids of the servers would be taken for those of the rows that a new list begins with. */
export const renewIds = (rows: ListRow[]): ListRow[] => rows.map((row) => ({ ...row, id: nanoid(8) }));

export interface SaveRequest {
  listData: ListData;
  /** What it was changed from: the list as this editor has posted it last, or as the servers had it. */
  former?: PackedList;
  /** Null until the list has been saved. */
  listId: ListId | null;
  /** The last save: it makes the list active and opens its page. */
  createList: boolean;
  /** The visit of the editor. All saves of one visit are of one list. */
  visit: string;
}
export const createList = createAction<SaveRequest>('CREATE_LIST_REQUEST');
/** Sends what an earlier page has left on the device. */
export const sendKeptList = createAction<{ subject: string | number }>('SEND_KEPT_LIST');
export const placeOfVisit = (visit: string) => ({ type: sendKeptList.type, subject: visit });
/** What the servers have of a list, whoever has changed it. */
export const listSeen = createAction('LIST_SEEN', (listId: ListId, list: ListData) => ({
  payload: { listId, list, at: Date.now() },
}));
/** The servers do not want what was changed since this state, which they have. */
export const listRefused = createAction<{ visit: string; former?: ListData }>('LIST_REFUSED');
/** An earlier page has begun a list, and perhaps not saved it yet. */
export const findFormerList = createAction<{ formerVisit: string; visit: string }>('FIND_FORMER_LIST');
/** It was never saved. What was written in it is there again. */
export const takeUpEdits = createAction<{ visit: string; edits: Edits }>('TAKE_UP_EDITS');
/** Somebody else may have changed the list that is open. */
export const lookAtList = createAction<{ listId: ListId }>('LOOK_AT_LIST');
export interface SavedList {
  id: number;
  title: string;
  words_collection: unknown[];
}
export const createListSuccess = createAction(
  'CREATE_LIST_SUCCESS',
  (createdList: SavedList, visit: string, isFinal = false) => ({ payload: { createdList, visit, isFinal } }),
);
export const createListError = createAction('CREATE_LIST_ERROR');

export const deleteDraftList = createAction('DELETE_DRAFT_LIST_REQUEST', (listId: ListId, visit: string) => ({
  payload: { listId, visit },
}));
export const deleteDraftListError = createAction('DELETE_DRAFT_LIST_ERROR');

/** What the dialogs around the editor need to know of its rows. */
export const setListWords = createAction('SET_LIST_WORDS', (listWords: readonly ListRow[]) => ({
  payload: { listWords },
}));

interface ImageOverview {
  modalStatus: boolean;
  itemId?: ListRow['id'] | null;
  image?: string | null;
  /** The row whose picture was just removed. */
  deletedItemId?: ListRow['id'] | null;
}
export const setImageOverviewModal = createAction<ImageOverview>('SET_IMAGE_OVERVIEW_MODAL');

export interface ImportedPair {
  words: [string, string];
}
/** What was pasted or written in the dialog when it was closed without importing. It is there again the next time. */
export interface UnusedImport {
  mode: ImportMode;
  text: string;
}
export const toggleImportModal = createAction(
  'TOGGLE_IMPORT_MODAL',
  (open: boolean, importedWords: ImportedPair[] | null = null, unused?: UnusedImport) => ({
    payload: { open, importedWords, ...(!open && { unused }) },
  }),
);

interface Lookup {
  word: string;
  languageFrom: LanguageOption['locale'];
  languageTo: LanguageOption['locale'];
  id: ListRow['id'];
  column: Column;
}
/** Asks for translations, or with one language twice for ways to complete the word. */
export const getWordSuggestions = createAction<Lookup>('WORD_SUGGESTION_REQUEST');
export interface WordSuggestions {
  id: ListRow['id'];
  column: Column;
  suggestions: string[];
}
export const setWordSuggestions = createAction('WORD_SUGGESTION_SUCCESS', (suggestions: WordSuggestions) => ({
  payload: { suggestions },
}));
export const getWordSuggestionsError = createAction('WORD_SUGGESTION_ERROR');
