import type { Store } from '@reduxjs/toolkit';
import type { SubjectOption } from '../../content/subjectOptions/records.ts';
import { selectSubjects, type WithSubjectOptions } from '../../content/subjectOptions/selectors.ts';
import { selectSaveQueue, type WithSaving } from '../../core/saving/reducer.ts';
import { clearAddImageModalState } from '../images/actions.ts';
import type { WithAddImage } from '../images/reducer.ts';
import {
  closeCreateListPage,
  createList,
  deleteDraftList,
  getWordSuggestions,
  openCreateListPage,
  setListWords,
} from './actions.ts';
import { buildListData, chooseSubject, type Edits, fillForm, type ListForm } from './listForm.ts';
import type { Column, LanguageOption, ListRow } from './records.ts';
import type { WithCreateList } from './reducer.ts';
import { appendPairs, changeRow, createRow, isEmptyRow, moveRow, setWord, swapWords } from './rows.ts';

export type EditorState = WithCreateList & WithAddImage & WithSubjectOptions & WithSaving;
type Rows = readonly ListRow[];
export interface Cell {
  id: ListRow['id'];
  column: Column;
}

/** So long after it has been left, a cell commits its text; so long after it was entered, words are looked up for it. */
const cellDelayMs = 200;
/** Title and description are saved when nobody has typed for so long. */
const writingDelayMs = 200;
/** How long nobody types before ways to complete the word are looked up. */
const typingPauseMs = 4000;

export type ListEditor = ReturnType<typeof createListEditor>;

/**
 * One visit of the editor: holds what the user has changed, and sees to it that the server gets it. `show` draws it.
 *
 * Text goes from a cell into the rows only when the cell has been left, so that typing draws nothing but the cell.
 * Whatever else is done with the rows takes along what has been typed until then.
 */
export function createListEditor(
  { dispatch, getState, subscribe }: Pick<Store<EditorState>, 'dispatch' | 'getState' | 'subscribe'>,
  visit: string,
  show: (form: ListForm) => void,
) {
  let edits: Edits = {};
  let seen = read();
  /** The content that was sent last, so that nothing is sent twice in a row. */
  let sent = '';
  /** Stays on the server while there is none on the screen: the words are saved all the same. */
  let title = '';
  const typed = new Map<string, Cell & { text: string }>();
  const timers: Record<string, ReturnType<typeof setTimeout>> = {};
  const after = (ms: number, name: string, act: () => void) => {
    clearTimeout(timers[name]);
    timers[name] = setTimeout(act, ms);
  };

  function read() {
    const state = getState();
    const { createListReducer: slice, addImageModalReducer: image } = state;
    const form = fillForm(slice, selectSubjects('create_list')(state), edits);
    const isEnding = selectSaveQueue(visit)(state).unsaved.some(({ isStep }) => isStep);
    return { slice, image, form, isEnding };
  }

  /** Takes over whatever has changed, here or in the store. */
  function follow() {
    const former = seen;
    seen = read();
    const { slice, form, isEnding } = seen;
    // Published, deleted, or signed out.
    if (slice.visit !== visit) return;
    const hasChanged = (...keys: (keyof ListForm)[]) => keys.some((key) => form[key] !== former.form[key]);
    if (hasChanged('subject', 'title', 'description', 'shared', 'first', 'second', 'rows')) show(form);
    if (hasChanged('rows')) dispatch(setListWords(form.rows));
    // The list could not be published or deleted, so it has to be kept as it is.
    const hasStayed = former.isEnding && !isEnding;
    if (hasStayed) sent = '';
    const hasLoaded = former.slice.loading && !slice.loading;
    const isOtherLanguage = Boolean(slice.locales) && hasChanged('first', 'second');
    if (hasChanged('rows', 'shared') || isOtherLanguage || hasLoaded || hasStayed) save(form);
    if (hasChanged('title', 'description')) after(writingDelayMs, 'save', () => save(seen.form));
    takeFromDialogs(former);
  }

  function takeFromDialogs(former: typeof seen) {
    const { slice, image } = seen;
    const { deletedItemId } = slice.imageOverviewModal;
    const { importedWords } = slice.importModal;
    const { imageSrc, itemId } = image;
    if (imageSrc && itemId !== null && imageSrc !== former.image.imageSrc)
      changeRows((rows) => changeRow(rows, itemId, { image_url: imageSrc }));
    if (deletedItemId != null && deletedItemId !== former.slice.imageOverviewModal.deletedItemId)
      changeRows((rows) => changeRow(rows, deletedItemId, { image_url: null }));
    if (importedWords && importedWords !== former.slice.importModal.importedWords)
      changeRows((rows) => appendPairs(rows, importedWords));
  }

  function change(changes: Edits) {
    edits = { ...edits, ...changes };
    follow();
  }

  const changeRows = (changeThem: (rows: Rows) => Rows, others: Edits = {}) => {
    const rows = changeThem(addTyped(seen.form.rows));
    typed.clear();
    change({ ...others, rows });
  };
  const addTyped = (rows: Rows) =>
    [...typed.values()].reduce((all, { id, column, text }) => setWord(all, id, column, text), rows);

  const addRow = () => changeRows((rows) => [...rows, createRow()]);

  function save(form: ListForm, isFinal = false) {
    const { list, createdListId, visit: openVisit } = getState().createListReducer;
    title = form.title || title || list.title || '';
    const listData = buildListData({ ...form, title }, isFinal ? 'active' : list.status);
    if (!listData || openVisit !== visit) return;
    const content = JSON.stringify({ ...listData, status: undefined });
    if (content === sent && !isFinal) return;
    sent = content;
    dispatch(createList({ listData, listId: list.id ?? createdListId, createList: isFinal, visit }));
  }

  /** Also what stands in a cell that is still being written. */
  const saveAll = (isFinal = false) => save({ ...seen.form, rows: addTyped(seen.form.rows) }, isFinal);

  function suggest(cell: Cell, word: string | undefined, from: Language, to: Language) {
    if (word && from && to)
      dispatch(getWordSuggestions({ ...cell, word, languageFrom: from.locale, languageTo: to.locale }));
  }
  function describeCell({ id, column }: Cell) {
    const { rows, first, second } = seen.form;
    const words = rows.find((row) => row.id === id)?.words ?? [];
    const languages = [first, second];
    const other = 1 - column;
    return { word: words[column], otherWord: words[other], own: languages[column], other: languages[other] };
  }

  return {
    getForm: () => seen.form,
    change,
    chooseSubject(subject: SubjectOption) {
      edits = chooseSubject(edits, subject, Boolean(seen.slice.locales));
      follow();
    },
    swapLanguages() {
      const { first = null, second = null } = seen.form;
      changeRows(swapWords, { first: second, second: first });
    },
    moveRow: (id: string, place: number) => changeRows((rows) => moveRow(rows, id, place)),
    addRow,
    /** The Tab key goes on from cell to cell, without end. */
    goOn({ id, column }: Cell) {
      if (column === 1 && seen.form.rows.at(-1)?.id === id) addRow();
    },
    removeRow: (id: ListRow['id']) => changeRows((rows) => rows.filter((row) => row.id !== id)),

    enterCell(cell: Cell) {
      after(cellDelayMs, 'entered', () => {
        const { word, otherWord, own, other } = describeCell(cell);
        if (otherWord) suggest(cell, otherWord, other, own);
        else suggest(cell, word, own, own);
      });
    },
    /** Whether the cell holds text that is not in the rows yet. */
    isTyping: (cell: Cell) => typed.has(nameCell(cell)),
    typeInCell(cell: Cell, text: string, isTyping = true) {
      typed.set(nameCell(cell), { ...cell, text });
      if (!isTyping) return;
      after(typingPauseMs, 'typing', () => {
        const { otherWord, own } = describeCell(cell);
        if (!otherWord) suggest(cell, text, own, own);
      });
    },
    commitCells: () => changeRows((rows) => rows),
    leaveCell(cell: Cell) {
      const name = nameCell(cell);
      after(cellDelayMs, name, () => {
        const left = typed.get(name);
        if (!left) return;
        typed.delete(name);
        change({ rows: setWord(seen.form.rows, left.id, left.column, left.text) });
      });
    },
    /** Whether the meaning comes next. */
    chooseSuggestion({ id, column }: Cell, suggestion: string) {
      changeRows((rows) => setWord(rows, id, column, suggestion));
      return column === 0 && !describeCell({ id, column }).otherWord;
    },

    saveAll,
    /** Words that no save has taken along, since the list lacks a title or a language. */
    hasUnsavedWords() {
      const rows = addTyped(seen.form.rows);
      return !sent && rows !== seen.slice.list.words_collection && rows.some((row) => !isEmptyRow(row));
    },
    /** The server does not want the list as it stands. */
    isRefused() {
      const { isRefused, unsaved } = selectSaveQueue(visit)(getState());
      return isRefused && !unsaved.length;
    },
    publish: () => saveAll(true),
    deleteDraft() {
      const { list, createdListId } = getState().createListReducer;
      const id = list.id ?? createdListId;
      if (id !== null) dispatch(deleteDraftList(id, visit));
    },

    open() {
      dispatch(clearAddImageModalState());
      dispatch(openCreateListPage(visit));
      return subscribe(follow);
    },
    /** The list is saved as it stands; what is still under way ends by itself. */
    close() {
      // Publishing may still fail. Then the list is kept as it stands, although there is no editor left to see to it.
      if (getState().createListReducer.createListLoading) sent = '';
      saveAll();
      for (const timer of Object.values(timers)) clearTimeout(timer);
      dispatch(closeCreateListPage());
      dispatch(clearAddImageModalState());
    },
  };
}

type Language = LanguageOption | null | undefined;
const nameCell = ({ id, column }: Cell) => `${id}/${column}`;
