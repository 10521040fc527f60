import type { Store } from '@reduxjs/toolkit';
import type { SubjectOption } from '../../content/subjectOptions/records.ts';
import { selectSubjects, type WithSubjectOptions } from '../../content/subjectOptions/selectors.ts';
import { hasParcels } from '../../core/outbox/parcels.ts';
import { selectOutbox, type WithOutbox } from '../../core/outbox/reducer.ts';
import { clearAddImageModalState } from '../images/actions.ts';
import type { WithAddImage } from '../images/reducer.ts';
import {
  closeCreateListPage,
  createList,
  deleteDraftList,
  getWordSuggestions,
  lookAtList,
  openCreateListPage,
  placeOfVisit,
  sendKeptList,
  setListWords,
} from './actions.ts';
import { keepEdits, keepVisit } from './keptDraft.ts';
import { buildListData, chooseSubject, type Edits, fillForm, type ListForm } from './listForm.ts';
import type { Column, LanguageOption, ListData, ListRow } from './records.ts';
import type { CreateListState, WithCreateList } from './reducer.ts';
import { appendPairs, changeRow, createRow, isEmptyRow, moveRow, setWord, swapWords } from './rows.ts';
import { createServerCopy } from './serverCopy.ts';

export type EditorState = WithCreateList & WithAddImage & WithSubjectOptions & WithOutbox;
type Rows = readonly ListRow[];
export interface Cell {
  id: ListRow['id'];
  column: Column;
}

/** So long after it has been left, a cell commits its text; so long after it was entered, words are looked up for it. */
const cellDelayMs = 200;
/** A change shows first, and several quick ones are saved at once. */
const saveDelayMs = 200;
/** Who types again after so long looks first whether the list has been changed elsewhere. */
const lookAgainMs = 10_000;
/**
 * How long nobody types before ways to complete the word are looked up, and it is saved although its cell is still open:
 * many close the page after the last word.
 */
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
  const serverCopy = createServerCopy();
  let hasLearnt = false;
  let lookedAt = Date.now();
  let isGivenUp = false;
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
    return { slice, image, form };
  }

  /** Takes over whatever has changed, here or in the store. */
  function follow() {
    const former = seen;
    seen = read();
    const { slice, form } = seen;
    // Published, deleted, or signed out.
    if (slice.visit !== visit) return;
    learnLoaded();
    const hasChanged = (...keys: (keyof ListForm)[]) => keys.some((key) => form[key] !== former.form[key]);
    if (hasChanged('subject', 'title', 'description', 'shared', 'first', 'second', 'rows')) show(form);
    if (hasChanged('rows')) dispatch(setListWords(form.rows));
    const hasLoaded = former.slice.loading && !slice.loading;
    const isOtherLanguage = Boolean(slice.locales) && hasChanged('first', 'second');
    if (hasChanged('rows', 'shared', 'title', 'description') || isOtherLanguage || hasLoaded)
      after(saveDelayMs, 'save', save);
    if (slice.seen && slice.seen !== former.slice.seen) takeOver(slice.seen);
    takeFromDialogs(former);
  }

  /** Only once the languages are there, too, can a loaded list be told from a changed one. */
  function learnLoaded() {
    const { slice } = seen;
    if (hasLearnt || slice.list.id === null) return;
    const loaded = buildListData(fillForm(slice, selectSubjects('create_list')(getState()), {}), slice.list.status);
    if (!loaded) return;
    hasLearnt = true;
    serverCopy.see(loaded, slice.seen?.at ?? 0);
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

  /** Null until a new list has been saved. */
  function getListId() {
    const { list, createdListId } = getState().createListReducer;
    return list.id ?? createdListId;
  }

  /** Somebody else may have changed the list. What is still to be sent takes that along by itself. */
  function look() {
    lookedAt = Date.now();
    const listId = getListId();
    if (listId !== null && !hasParcels(placeOfVisit(visit))) dispatch(lookAtList({ listId, visit }));
  }

  /** The list as it stands, also with what is being written in a cell. Undefined while it lacks a title or a language. */
  function describe(): ListData | undefined {
    const { list } = seen.slice;
    title = seen.form.title || title || list.title || '';
    return buildListData({ ...seen.form, title, rows: addTyped(seen.form.rows) }, list.status);
  }

  function save(isFinal = false) {
    const listData = describe();
    if (!listData || getState().createListReducer.visit !== visit) return;
    if (getListId() === null) keepVisit(visit);
    const { changed, ...known } = serverCopy.post(listData, hasParcels(placeOfVisit(visit)));
    const request = { ...known, listId: getListId(), createList: isFinal, visit };
    if (isFinal)
      dispatch(
        createList({ ...request, listData: { ...listData, status: 'active' }, changed: [...changed, 'status'] }),
      );
    else if (changed.length) dispatch(createList({ ...request, listData, changed }));
  }

  /** The servers have something else than before: what was loaded, what they have accepted, or what others have written. */
  function takeOver({ list, at, edits: former }: NonNullable<CreateListState['seen']>) {
    const { slice, form } = seen;
    // It is no edit any more, and follows what others do.
    for (const name of ['title', 'description', 'shared'] as const)
      if (edits[name] !== '' && edits[name] === slice.list[name]) edits = { ...edits, [name]: undefined };
    const own = addTyped(form.rows);
    lookedAt = at;
    const rows = list.words_collection ? serverCopy.takeOver(own, list.words_collection) : own;
    serverCopy.see(list, at);
    if (rows !== own) changeRows(() => rows);
    if (former) {
      change(former);
      keep();
    }
  }

  /** Posts the list as it stands, or keeps it on the device when it cannot be saved yet. */
  function keep() {
    if (isGivenUp || getState().createListReducer.visit !== visit) return;
    save();
    const isNew = getListId() === null;
    if (isNew && hasUnsavedWords()) {
      keepVisit(visit);
      keepEdits(visit, { ...edits, rows: addTyped(seen.form.rows) });
    } else keepEdits(visit, undefined);
  }

  /** Words that cannot be saved, since the list lacks a title or a language. */
  function hasUnsavedWords() {
    const rows = addTyped(seen.form.rows);
    return !describe() && rows !== seen.slice.list.words_collection && rows.some((row) => !isEmptyRow(row));
  }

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
    getListId,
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
    /** The Tab key goes on from cell to cell. Behind the last row comes a new one; an empty one leads out of the words. */
    goOn({ id, column }: Cell) {
      const last = addTyped(seen.form.rows).at(-1);
      if (column === 1 && last?.id === id && !isEmptyRow(last)) addRow();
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
      if (Date.now() - lookedAt > lookAgainMs) look();
      after(typingPauseMs, 'idle', save);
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

    keep,
    /** The user leaves without what cannot be saved. */
    giveUp() {
      isGivenUp = true;
      keepEdits(visit, undefined);
    },
    hasUnsavedWords,
    /** The server does not want the list as it stands. */
    isRefused: () => selectOutbox(sendKeptList, visit)(getState()) === 'refused',
    publish: () => save(true),
    look,
    deleteDraft() {
      const listId = getListId();
      if (listId !== null) dispatch(deleteDraftList(listId, visit));
    },

    open() {
      dispatch(clearAddImageModalState());
      dispatch(openCreateListPage(visit));
      return subscribe(follow);
    },
    /** The list is saved as it stands; what is still under way ends by itself. */
    close() {
      keep();
      for (const timer of Object.values(timers)) clearTimeout(timer);
      dispatch(closeCreateListPage());
      dispatch(clearAddImageModalState());
    },
  };
}

type Language = LanguageOption | null | undefined;
const nameCell = ({ id, column }: Cell) => `${id}/${column}`;
