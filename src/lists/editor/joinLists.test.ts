/*
 * Tests joinLists and findChanges in two ways: a table of small joins, and random histories in
 * which two or three editors change one list. In a history, changes go from an editor's screen
 * into its parcels and from there, joined with the current state, into the one variable that plays
 * the servers; its state flows back to the screen once no parcel waits. The words written and
 * removed are noted along the way, and the final list is checked against them.
 */
import { expect, test } from 'vitest';
import { seedRandom } from '../../core/random.ts';
import { findChanges, joinLists } from './joinLists.ts';
import type { ListData, ListRow } from './records.ts';
import { createRow, swapWords } from './rows.ts';

/** The first column holds words with x, the second one words with y; each has languages of its own. */
const languages = { x: ['de', 'fr', 'es'], y: ['nl', 'en'] };
/**
 * A word is marked with its column: "cat" becomes the pair xcat/ycat, so a word under the wrong
 * language can be told by its first letter.
 */
const createList = (words: string): ListData => ({
  subject_id: 1,
  status: 'active',
  locales: ['de', 'nl'],
  words_collection: words.split(' ').map((word) => createRow([`x${word}`, `y${word}`])),
  description: null,
  title: 'Animals',
  shared: true,
});
const turn = ({ locales: [first, second], ...list }: ListData): ListData => ({
  ...list,
  locales: [second, first],
  words_collection: [...swapWords(list.words_collection)],
});
const readWords = ({ words_collection }: ListData) => words_collection.map(({ words }) => words[0].slice(1)).join(' ');

// Rows are known by what stands in them, so a correction counts as one row removed and another one
// added. That is why two corrections of "cat" leave both "cats" and "kitten". Equal rows are
// counted: of "cat dog cat" the second cat is missing here, so just that one goes.
test.each<[what: string, base: string, own: string, theirs: string, joined: string]>([
  ['both have added a word', 'cat dog', 'cat dog fish', 'cat cow dog', 'cat cow dog fish'],
  ['a word was added at the end', 'cat', 'cow cat', 'cat dog', 'cow cat dog'],
  ['a word was removed there', 'cat dog', 'cat dog fish', 'cat', 'cat fish'],
  ['a word was removed here', 'cat dog', 'dog', 'cat dog fish', 'dog fish'],
  ['both have corrected the same word', 'cat dog', 'cats dog', 'kitten dog', 'cats kitten dog'],
  ['words were moved here', 'cat dog cow', 'cow cat dog', 'cat dog fish cow', 'cow cat dog fish'],
  ['words were moved there', 'cat dog cow', 'cat dogs cow', 'cow cat dog', 'cow cat dogs'],
  ['one of two equal words was removed', 'cat dog cat', 'cat dog', 'cat dog cat cow', 'cat dog cow'],
])('%s', (_what, base, own, theirs, joined) => {
  const lists = [base, own, theirs].map(createList) as [ListData, ListData, ListData];
  expect(readWords(joinLists(...lists))).toBe(joined);
});

/*
 * Random histories of a list that is open in several places. What they share with the application is the joining and the
 * queue's rules: a parcel carries the state that it was changed from; only one that was never sent is joined with the next
 * one; an editor takes over what the servers have once nothing waits.
 */

interface Parcel {
  former: ListData;
  listData: ListData;
  mayHaveArrived?: boolean;
}
/**
 * What differs between screen and base has not been posted yet; a parcel holds a step that was
 * posted but not confirmed.
 */
interface Editor {
  screen: ListData;
  base: ListData;
  parcels: Parcel[];
  isOffline: boolean;
}

const historyCount = Number(process.env.HISTORIES ?? 2000);
/**
 * A failure names its seed: SEED=1234 with HISTORIES=1 plays that history alone.
 */
const firstSeed = Number(process.env.SEED ?? 1);

function playHistory(seed: number) {
  const random = seedRandom(seed);
  const below = (limit: number) => Math.floor(random() * limit);
  const pick = <T>(all: readonly T[]) => all[below(all.length)] as T;

  let server = createList('a b c d e f g h');
  const log: string[] = [];
  const written = new Set(server.words_collection.map(nameWord));
  const removed = new Set<string>();
  /** Of a word that another editor has removed before its writer knew that it had arrived, nobody can tell. */
  const doubtful = new Set<string>();
  const open = (): Editor => ({ screen: server, base: server, parcels: [], isOffline: false });
  const editors = Array.from({ length: 2 + below(2) }, open);
  let wordCount = 0;

  const post = (editor: Editor) => {
    const { screen, base, parcels } = editor;
    if (!Object.keys(findChanges(screen, base)).length) return;
    parcels.push({ former: base, listData: screen });
    editor.base = screen;
    const [, second, third] = parcels;
    // The first parcel stays apart, even if it was not sent yet; the later ones become one, so of
    // three parcels two remain.
    if (second && third && !second.mayHaveArrived) parcels.splice(1, 2, join(second, third));
  };
  const join = (older: Parcel, newer: Parcel): Parcel => ({ former: older.former, listData: newer.listData });
  const takeOver = (editor: Editor) => {
    if (editor.parcels.length) return;
    // Changes that were not posted yet stay on the screen. With the server's state as the new
    // base, the next post carries just these.
    editor.screen = joinLists(editor.base, editor.screen, server);
    editor.base = server;
  };
  const save = (changes: Partial<ListData>) => void (server = { ...server, ...changes });

  /** Sends the first parcel, with what can be joined with it. */
  const send = (editor: Editor) => {
    const { parcels } = editor;
    const [parcel] = parcels;
    if (!parcel || editor.isOffline) return;
    // A parcel that may have arrived goes out again alone and unaltered. Otherwise all that wait
    // become one, from the first former state to the last list.
    const joined = parcel.mayHaveArrived ? parcel : parcels.reduce(join);
    parcels.splice(0, parcel.mayHaveArrived ? 1 : parcels.length, joined);
    const changes = findChanges(joinLists(joined.former, joined.listData, server), server);
    // Up to 0.1 the request is lost; up to 0.2 it arrives but the reply is lost, so the parcel
    // stays and is joined a second time; above that it is done with. An outcome of 0.15 thus saves
    // the changes and sends them again later.
    const outcome = random();
    joined.mayHaveArrived = true;
    if (outcome > 0.1) save(changes);
    if (outcome > 0.2) parcels.shift();
    takeOver(editor);
  };
  // Ends only for an editor that is online, since send leaves the parcels alone otherwise. Both
  // callers see to that.
  const deliver = (editor: Editor) => {
    while (editor.parcels.length) send(editor);
  };

  const changeRows = (editor: Editor, change: (rows: ListRow[]) => ListRow[]) => {
    const { screen } = editor;
    const words_collection = change([...screen.words_collection]);
    if (words_collection.length) editor.screen = { ...screen, words_collection };
  };
  const isTurned = ({ locales }: ListData) => languages.y.includes(locales[0]);
  const createPair = ({ screen }: Editor, ending = '') => {
    // The count is shared with the titles and goes up each time, so no two new pairs have the same
    // name, and a repeated name on the server means doubling.
    const pair: [string, string] = [`x${++wordCount}${ending}`, `y${wordCount}`];
    const row = createRow(isTurned(screen) ? [pair[1], pair[0]] : pair);
    written.add(nameWord(row));
    return row;
  };
  const remove = (editor: Editor, row: ListRow) => {
    removed.add(nameWord(row));
    if (editors.some((other) => other !== editor && other.parcels.some(({ mayHaveArrived }) => mayHaveArrived)))
      doubtful.add(nameWord(row));
  };
  const steps: Record<string, (editor: Editor) => void> = {
    add: (editor) => changeRows(editor, (rows) => rows.toSpliced(below(rows.length + 1), 0, createPair(editor))),
    'add at the end': (editor) => changeRows(editor, (rows) => [...rows, createPair(editor)]),
    'write slowly': (editor) => {
      // The half word is posted and perhaps sent before the whole one replaces it under the same
      // id; the half must not come back from the server.
      const row = createPair(editor, ' half');
      changeRows(editor, (rows) => [...rows, row]);
      post(editor);
      if (random() < 0.5) send(editor);
      correct(editor, row);
    },
    correct: (editor) => correct(editor, pick(editor.screen.words_collection)),
    remove: (editor) => {
      const row = pick(editor.screen.words_collection);
      // This has to come before the word is noted as removed: a word noted but left in the list
      // would count as one that came back.
      if (editor.screen.words_collection.length < 5) return;
      remove(editor, row);
      changeRows(editor, (rows) => rows.filter((other) => other !== row));
    },
    // The place is drawn while the row is still in, then the row is taken out, then put back: of 8
    // rows, place 7 means the end of the remaining 7.
    move: (editor) =>
      changeRows(editor, (rows) => rows.toSpliced(below(rows.length), 0, ...rows.splice(below(rows.length), 1))),
    swap: (editor) => void (editor.screen = turn(editor.screen)),
    'choose another language': (editor) => {
      const locales: [string, string] = [...editor.screen.locales];
      const column = below(2);
      // Each column gets a language of its own side, or isTurned, which goes by the first
      // language, would misjudge the list.
      locales[column] = pick((column === 0) === isTurned(editor.screen) ? languages.y : languages.x);
      editor.screen = { ...editor.screen, locales };
    },
    import: (editor) => changeRows(editor, (rows) => [...rows, ...Array.from({ length: 5 }, () => createPair(editor))]),
    rename: (editor) => void (editor.screen = { ...editor.screen, title: `Animals ${++wordCount}` }),
    send,
    'send again': send,
    look: takeOver,
    'go offline': (editor) => void (editor.isOffline = random() < 0.7),
    'come back': (editor) => void (editor.isOffline = false),
    /** The page hands over what was written; its last request may arrive before the next page asks, later, or never. */
    reload: (editor) => {
      if (editor.isOffline) return;
      post(editor);
      const newest = editor.parcels.at(-1);
      if (newest && !newest.mayHaveArrived && editor.parcels.length === 1 && random() < 0.5) {
        newest.mayHaveArrived = true;
        if (random() < 0.7) save(findChanges(joinLists(newest.former, newest.listData, server), server));
      }
      deliver(editor);
      Object.assign(editor, open());
    },
  };
  function correct(editor: Editor, row: ListRow) {
    const place = editor.screen.words_collection.findIndex(({ id }) => id === row.id);
    const former = editor.screen.words_collection[place];
    if (!former) return;
    remove(editor, former);
    const pair = { ...former, words: createPair(editor).words };
    changeRows(editor, (rows) => rows.with(place, pair));
  }

  for (let count = 10 + below(30); count > 0; count--) {
    const editor = pick(editors);
    const name = pick(Object.keys(steps));
    steps[name]?.(editor);
    if (random() < 0.8) post(editor);
    log.push(`${editors.indexOf(editor)} ${name}: ${describe(editor.screen)} | ${describe(server)}`);
  }
  for (const editor of editors) {
    editor.isOffline = false;
    post(editor);
    deliver(editor);
  }
  // Needs a round of its own: the first editor has not seen what the later ones delivered after
  // it.
  for (const editor of editors) takeOver(editor);

  const names = server.words_collection.map(nameWord);
  const lost = [...written].filter((name) => !removed.has(name) && !names.includes(name));
  const doubled = names.filter((name, place) => names.indexOf(name) !== place);
  const back = names.filter((name) => removed.has(name) && !doubtful.has(name));
  const isAstray = ({ words }: ListRow) => words[0].startsWith('y') !== isTurned(server);
  const astray = server.words_collection.filter(isAstray).map(nameWord);
  const differing = editors.filter(({ screen }) => Object.keys(findChanges(screen, server)).length);
  const faults = { lost, doubled, back, astray, differing: differing.map(({ screen }) => describe(screen)) };
  return { faults, log };
}
/**
 * Sorted, so that a pair keeps its name when its columns change places.
 */
const nameWord = ({ words }: ListRow) => [...words].sort().join(' ');
const describe = ({ locales, words_collection }: ListData) =>
  `${locales} ${words_collection.map(({ words }) => words.join('/')).join(', ')}`;

test('however a list is changed in several places, nothing is lost, doubled or turned round', () => {
  const none = { lost: [], doubled: [], back: [], astray: [], differing: [] };
  for (let seed = firstSeed; seed < firstSeed + historyCount; seed++) {
    const { faults, log } = playHistory(seed);
    expect(faults, `seed ${seed}\n${log.join('\n')}`).toEqual(none);
  }
});
