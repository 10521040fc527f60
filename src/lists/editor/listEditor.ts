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
  listSeen,
  lookAtList,
  openCreateListPage,
  placeOfVisit,
  sendKeptList,
  setListWords,
} from './actions.ts';
import { packFormer } from './former.ts';
import { hasChanges, joinLists } from './joinLists.ts';
import { getKeptVisit, keepEdits, keepVisit } from './keptDraft.ts';
import {
  buildListData,
  chooseSubject,
  type Edits,
  editTowards,
  fillForm,
  type ListForm,
  readListData,
} from './listForm.ts';
import { findArrived, judgeNews } from './news.ts';
import type { Column, LanguageOption, ListData, ListRow } from './records.ts';
import { getListId as getIdOf, type WithCreateList } from './reducer.ts';
import { appendPairs, changeRow, createRow, isEmptyRow, moveRow, replaceRows, setWord, swapWords } from './rows.ts';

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
  /** What the list is changed from: as it was posted last, or as the servers had it. */
  let base: ListData | undefined;
  /** Also when the servers did not want it. */
  let posted: ListData | undefined;
  let lookedAt = Date.now();
  /** The row with the open cell, and when somebody last typed. */
  let openRow: ListRow['id'] | undefined;
  let typedAt = 0;
  /** What others have written would disturb whoever has the open cell. It shows after a pause, or when that is left. */
  let isNewsWaiting = false;
  /** Pairs that others have put behind an open cell. The Tab key does not lead into them: they would be typed over. */
  const arrived = new Set<ListRow['id']>();
  /** The pair that was removed just now, and where it stood. */
  let removed: { row: ListRow; place: number } | undefined;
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
    const hasChanged = (...keys: (keyof ListForm)[]) => keys.some((key) => form[key] !== former.form[key]);
    if (hasChanged('subject', 'title', 'description', 'shared', 'first', 'second', 'rows')) show(form);
    if (hasChanged('rows')) dispatch(setListWords(form.rows));
    const hasLoaded = former.slice.loading && !slice.loading;
    const isOtherLanguage = Boolean(slice.locales) && hasChanged('first', 'second');
    if (hasChanged('rows', 'shared', 'title', 'description') || isOtherLanguage || hasLoaded)
      after(saveDelayMs, 'save', save);
    if (slice.refused && slice.refused !== former.slice.refused) base = slice.refused.former;
    if (slice.formerEdits && slice.formerEdits !== former.slice.formerEdits) {
      change(slice.formerEdits);
      keep();
    }
    takeFromDialogs(former);
    if (!base) learnLoaded();
    else if (slice.seen !== former.slice.seen) takeOver();
  }

  /** Only once the languages are there, too, can a loaded list be told from a changed one. */
  function learnLoaded() {
    const { list, languages, locales, subject } = seen.slice;
    if (list.id === null || !languages.length) return;
    base = posted = readListData(
      { ...list, words_collection: [...list.words_collection], locales, subject },
      languages,
    );
    dispatch(listSeen(list.id, base));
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
    noteVisit();
    follow();
  }

  /** From the first letter on, who comes back to this page finds the list. When the page closes, another one is open. */
  function noteVisit() {
    if (getListId() === null && getKeptVisit() !== visit) keepVisit(visit);
  }

  const changeRows = (changeThem: (rows: Rows) => Rows, others: Edits = {}) => {
    const rows = changeThem(addTyped(seen.form.rows));
    typed.clear();
    removed = undefined;
    change({ ...others, rows });
  };
  const addTyped = (rows: Rows) =>
    [...typed.values()].reduce((all, { id, column, text }) => setWord(all, id, column, text), rows);

  const addRow = () => changeRows((rows) => [...rows, createRow()]);

  const getListId = () => getIdOf(getState().createListReducer);

  /** Somebody else may have changed the list. What is still to be sent takes that along by itself. */
  function look() {
    lookedAt = Date.now();
    const listId = getListId();
    if (listId !== null && !hasParcels(placeOfVisit(visit))) dispatch(lookAtList({ listId }));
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
    if (!isFinal && posted && !hasChanges(listData, posted)) return;
    const request = { former: packFormer(base, listData), listId: getListId(), createList: isFinal, visit };
    base = posted = listData;
    dispatch(createList({ ...request, listData: isFinal ? { ...listData, status: 'active' } : listData }));
  }

  /** The servers have something else than before: what was saved here, together with what others have written. */
  function takeOver() {
    const { seen: theirs, languages } = seen.slice;
    const own = describe();
    const isThisList = String(theirs?.listId) === String(getListId());
    // What is still to be sent takes theirs along by itself.
    if (!theirs || !isThisList || theirs.list === base || !base || !own || hasParcels(placeOfVisit(visit))) return;
    lookedAt = Date.now();
    const joined = joinLists(base, own, theirs.list);
    const changes = editTowards(joined, own, languages);
    const former = addTyped(seen.form.rows);
    const rows = changes.rows ? replaceRows(former, changes.rows) : former;
    const news = { changes, former, rows, openRow, isTyping: Date.now() - typedAt < typingPauseMs };
    const verdict = judgeNews(news);
    isNewsWaiting = verdict === 'waits';
    if (isNewsWaiting) return;
    // What they have refused is not sent again by itself.
    posted = posted && !hasChanges(own, posted) ? joined : theirs.list;
    base = theirs.list;
    if (verdict === 'nothing new') return;
    for (const id of findArrived(news)) arrived.add(id);
    // A pair that was just removed can still be brought back, but not after a turn: its words would be in the wrong columns.
    const undoable = changes.first || changes.second ? undefined : removed;
    changeRows(() => rows, changes);
    removed = undoable;
  }

  /** Posts the list as it stands, or keeps it on the device when it cannot be saved yet. */
  function keep() {
    if (isGivenUp || getState().createListReducer.visit !== visit) return;
    save();
    const isNew = getListId() === null;
    keepEdits(visit, isNew && hasUnsavedWords() ? { ...edits, rows: addTyped(seen.form.rows) } : undefined);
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
      change(chooseSubject(edits, subject, Boolean(seen.slice.locales)));
    },
    swapLanguages() {
      const { first = null, second = null } = seen.form;
      changeRows(swapWords, { first: second, second: first });
    },
    moveRow: (id: string, place: number) => changeRows((rows) => moveRow(rows, id, place)),
    addRow,
    /** The Tab key goes on from cell to cell. Behind the last row comes a new one; an empty one leads out of the words. */
    goOn({ id, column }: Cell) {
      const rows = addTyped(seen.form.rows);
      const place = rows.findIndex((row) => row.id === id);
      const [row, next] = [rows[place], rows[place + 1]];
      const isEnd = !next || arrived.has(next.id);
      if (column === 1 && row && !isEmptyRow(row) && isEnd) changeRows(() => rows.toSpliced(place + 1, 0, createRow()));
    },
    removeRow(id: ListRow['id']) {
      const former = addTyped(seen.form.rows);
      const place = former.findIndex((row) => row.id === id);
      changeRows((rows) => rows.filter((row) => row.id !== id));
      const row = former[place];
      removed = row && { row, place };
    },
    bringBack() {
      if (!removed) return;
      const { row, place } = removed;
      changeRows((rows) => rows.toSpliced(place, 0, { ...createRow(row.words), image_url: row.image_url }));
    },

    enterCell(cell: Cell) {
      openRow = cell.id;
      if (arrived.has(cell.id)) arrived.clear();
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
      removed = undefined;
      typedAt = Date.now();
      noteVisit();
      if (Date.now() - lookedAt > lookAgainMs) look();
      after(typingPauseMs, 'idle', () => {
        save();
        if (isNewsWaiting) look();
      });
      if (!isTyping) return;
      after(typingPauseMs, 'typing', () => {
        const { otherWord, own } = describeCell(cell);
        if (!otherWord) suggest(cell, text, own, own);
      });
    },
    commitCells: () => changeRows((rows) => rows),
    /** `isStillOpen` when only the window was left: who comes back goes on typing there. */
    leaveCell(cell: Cell, isStillOpen = false) {
      if (!isStillOpen) openRow = undefined;
      const name = nameCell(cell);
      after(cellDelayMs, name, () => {
        if (isNewsWaiting && openRow === undefined) look();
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
