/*
 * Holds the word lists, finished exercises and recent visits that a world starts with, and the
 * functions that add to them. Each kind of data sits behind a state function that is called with a
 * world. Results are built from the lists of the same world, so their word numbers and texts agree
 * with it. addResult appends a finished exercise and then passes its lists to visit, which moves
 * them to the front of the user's history. Both change in place what the state functions return,
 * so they depend on getting the same array and map back at the next call.
 */
import type { ItemLink } from '../../src/lists/dashboard/actions.ts';
import type { ListSong, PausedExercise } from '../../src/lists/records.ts';
import { classmateIds } from '../accounts/people.ts';
import { chapters, type StoredChapter } from '../content/curriculum.ts';
import { numbersFrom, stateOf, type World } from '../server/world.ts';
import * as content from './vocabulary.ts';

export type Language = 'nl' | 'en' | 'de' | 'fr' | 'es';
/**
 * The two texts stand in the order of the list's languages, so the 0 or 1 from learntSideOf also
 * picks a side of words.
 */
export interface StoredWord {
  id: number;
  words: [string, string];
  image_url: string | null;
}
export interface StoredList {
  id: number;
  /** None for a publisher's list. */
  ownerId?: number;
  title: string;
  description: string;
  status: 'active' | 'draft';
  shared: boolean;
  languages: [Language, Language];
  subjectIcon?: string;
  subjectId?: number;
  /** Of the book to which a publisher's list belongs. */
  chapterId?: number;
  words: StoredWord[];
  songs: ListSong[];
  updatedAt: number;
}
/** Which side is to be written: that of the language that is learnt. */
export const learntSideOf = ([first, second]: StoredList['languages']) => (first !== 'nl' && second === 'nl' ? 0 : 1);

/** A finished exercise. Performance, results and the number of times practised all come from these. */
export interface StoredResult {
  id: number;
  userId: number;
  listIds: number[];
  exerciseTypeCode: string;
  startedAt: number;
  finishedAt: number;
  /** Every answer, in its order. */
  answers: GivenAnswer[];
}
/**
 * A word that was not asked has no entry, so the answers of a result may be fewer than the words
 * of its list.
 */
export interface GivenAnswer {
  wordId: number;
  isCorrect: boolean;
  /** As it was typed or picked. */
  text: string;
}
interface Visit extends ItemLink {
  at: number;
}

const dayMs = 86_400_000;
const [emma, sem, noor] = [1, 2, 3];

/**
 * The function uses chapterNamed and toWords, constants declared further down, so it can only run
 * once the module has loaded. In list, rest is spread last and overrides the defaults, as with the
 * draft status of list 10. The age comes from id % 100: list 10 was updated 30 days ago, list 1001
 * three.
 */
export const listsOf = stateOf((): StoredList[] => {
  const now = Date.now();
  const list = (
    id: number,
    title: string,
    languages: [Language, Language],
    pairs: string,
    rest: Partial<StoredList>,
  ) => ({
    id,
    title,
    languages,
    description: '',
    status: 'active' as const,
    shared: true,
    words: toWords(id, pairs),
    songs: [],
    updatedAt: now - (id % 100) * 3 * dayMs,
    ...rest,
  });
  // The second song sets its cover after this is spread, so its own picture wins.
  const song = { duration: 154, cover_picture_url: '/pictures/song.svg' };
  return [
    list(1, 'Unit 3: travelling', ['nl', 'en'], content.travelling, {
      ownerId: noor,
      description: 'For the test of Friday. Learn both ways!',
    }),
    list(2, 'Food and drink', ['nl', 'en'], content.food, {
      chapterId: chapterNamed('At the table'),
    }),
    list(3, 'Kapitel 4: Familie und Freunde', ['de', 'nl'], content.family, {
      ownerId: emma,
      songs: [
        { id: 31, title: 'Meine Familie', ...song },
        { id: 32, title: 'Oma und Opa', ...song, cover_picture_url: '/pictures/song-2.svg' },
      ],
    }),
    list(4, "À l'école", ['fr', 'nl'], content.atSchool, { ownerId: emma }),
    list(5, 'La playa', ['es', 'nl'], content.beach, { ownerId: emma, shared: false }),
    list(6, 'Begrippen: water', ['nl', 'nl'], content.water, {
      ownerId: sem,
      subjectIcon: '/pictures/geography.svg',
    }),
    list(7, 'Getallen van 1 tot 1000', ['nl', 'en'], content.numbersUpTo(1000), { ownerId: noor }),
    list(8, 'Irregular verbs', ['nl', 'en'], content.irregularVerbs, { ownerId: sem, shared: false }),
    list(9, 'Outdoors', ['nl', 'en'], content.outdoors, { ownerId: emma }),
    list(10, 'Sommerferien', ['de', 'nl'], content.unfinished, { ownerId: emma, status: 'draft' }),
    list(1001, 'Meeting people', ['nl', 'en'], content.meeting, { chapterId: chapterNamed('Meeting people') }),
    list(1002, 'On the road', ['nl', 'en'], content.travelling, { chapterId: chapterNamed('Travelling') }),
    list(1003, 'Irregular verbs 1', ['nl', 'en'], content.irregularVerbs, { chapterId: chapterNamed('Travelling') }),
    list(1004, 'Au marché', ['fr', 'nl'], content.market, { chapterId: chapterNamed('Au marché') }),
    list(1005, 'Wer ist das?', ['de', 'nl'], content.family, { chapterId: chapterNamed('Familie und Freunde') }),
    list(1006, 'Begrippen: water', ['nl', 'nl'], content.water, {
      chapterId: chapterNamed('Water'),
      subjectIcon: '/pictures/geography.svg',
    }),
  ];
});

/** Between the numbers of the lists above. */
export const nextListId = numbersFrom(11);
/** Above those of all words that the school begins with. */
export const nextWordId = numbersFrom(20_000_000);

/**
 * Takes the first chapter with the title, whatever its book, and gives undefined when there is
 * none.
 */
const chapterNamed = (title: string) => chapters.find((chapter) => chapter.title === title)?.id;

/** The lists of a chapter. All levels and editions of a book share them. */
export const listsInChapter = (world: World, { title, book }: StoredChapter) =>
  listsOf(world).filter(({ chapterId }) => {
    // A list stores the id of one chapter, while the same chapter in another level or edition has
    // its own id. Hence the comparison by title and book name.
    const own = chapters.find(({ id }) => id === chapterId);
    return own?.title === title && own?.book.name === book.name;
  });

/**
 * Ids are 10,000 times the list id plus the line index: the third pair of list 2 is 20002. They
 * stay unique while a list has at most 10,000 pairs. Without trim, the line break that opens a
 * vocabulary text would become an empty first word.
 */
const toWords = (listId: number, pairs: string): StoredWord[] =>
  pairs
    .trim()
    .split('\n')
    .map((line, index) => {
      const [first = '', second = '', picture] = line.split(' = ');
      return {
        id: listId * 10_000 + index,
        words: [first, second],
        image_url: picture ? `/pictures/word-${picture}.svg` : null,
      };
    });

/** New results are numbered after Emma's. */
const firstOtherResultId = 1001;

export const resultsOf = stateOf((world): StoredResult[] => {
  const own: [listId: number, daysAgo: number, code: string][] = [
    [1, 12, 'learn'],
    [1, 9, 'full_word'],
    [1, 6, 'multiple_choice'],
    [1, 2, 'full_word'],
    [1, 0, 'hints'],
    [2, 1, 'full_word'],
    [3, 4, 'dictate'],
    [7, 8, 'full_word'],
  ];
  // Some of the class have not begun, and some have practised more than once.
  const others = classmateIds
    .filter((userId) => userId % 4)
    .flatMap((userId) =>
      [1, 2, 1].slice(userId % 3).map((listId, time) => ({ userId, listId, daysAgo: (userId % 9) + time * 20 })),
    );
  // Classmates whose id divides by 4 have no runs. For the rest, the remainder by 3 cuts lists
  // from the front: id 6 gets lists 1, 2 and 1, at 6, 26 and 46 days ago, while id 5 gets just
  // list 1, 5 days ago.
  const runs = [
    ...own.map(([listId, daysAgo, code], index) => ({ id: index + 1, userId: emma, listId, daysAgo, code })),
    ...others.map((run, index) => ({ ...run, id: firstOtherResultId + index, code: 'full_word' })),
  ];
  return runs.map(({ id: resultId, userId, listId, daysAgo, code: exerciseTypeCode }) => {
    const run = resultId % 10;
    // An unknown list gives no words, and so a result without answers instead of a failure.
    const { words = [], languages = ['nl', 'en'] } = listsOf(world).find(({ id }) => id === listId) ?? {};
    const side = learntSideOf(languages);
    // The extra hour keeps an exercise of today in the past: list 1 has 24 words at four seconds
    // each, so it ends 96 seconds after this.
    const startedAt = Date.now() - daysAgo * dayMs - 3_600_000;
    return {
      id: resultId,
      userId,
      listIds: [listId],
      exerciseTypeCode,
      startedAt,
      finishedAt: startedAt + words.length * 4_000,
      // Some words are never asked, some always wrong, and each exercise goes better than the one before.
      answers: words.flatMap(({ id: wordId, words: pair }, index) => {
        if (index % 7 === 6) return [];
        const isHard = index % 5 === 0 && (userId === emma || (userId + index) % 3 > 0);
        // In result 1 the test is index * 3 % 11 < 5: index 1 gives 3 and is right, index 2 gives
        // 6 and is wrong. From run 7 the limit is at least 11, which no remainder reaches, so only
        // hard words still go wrong.
        const isCorrect = !isHard && (index * 3 + (run - 1) * 5) % 11 < 4 + run;
        // A wrong answer is the text of the word before it. For index 0, at(-1) takes the last
        // word of the list.
        return [{ wordId, isCorrect, text: isCorrect ? pair[side] : (words.at(index - 1)?.words[side] ?? '') }];
      }),
    };
  });
});

/** What each user opened or practised last, newest first. */
export const visitsOf = stateOf(() => {
  const now = Date.now();
  // Hides the exported visit within this function. Nothing sorts the entries, so they have to be
  // written newest first.
  const visit = (type: Visit['type'], id: number, daysAgo: number): Visit => ({ type, id, at: now - daysAgo * dayMs });
  return new Map([
    [sem, [visit('list', 6, 0), visit('list', 1, 0), visit('topic', 15, 1), visit('list', 8, 6)]],
    [noor, [visit('list', 7, 0), visit('list', 1, 3)]],
    [
      emma,
      [
        visit('list', 1, 0),
        visit('user_quiz', 7, 0),
        visit('list', 2, 1),
        visit('topic', 15, 1),
        visit('list', 10, 2),
        visit('list', 3, 4),
        visit('chapter', 5, 5),
        visit('list', 7, 8),
        visit('list', 4, 9),
        visit('list', 5, 12),
        visit('full_exam', 3, 15),
        visit('list', 6, 18),
        visit('list', 9, 27),
      ],
    ],
  ]);
});

/**
 * Removes an earlier entry for the same item before putting the new one in front, so that an item
 * is not listed twice. Type and id must both match: list 7 and user_quiz 7 are different items.
 */
export function visit(world: World, userId: number, { type, id }: ItemLink) {
  const others = (visitsOf(world).get(userId) ?? []).filter((entry) => entry.type !== type || entry.id !== id);
  visitsOf(world).set(userId, [{ type, id, at: Date.now() }, ...others]);
}

/** Stores a finished exercise, which counts from now on wherever its lists are shown. */
export function addResult(world: World, result: Omit<StoredResult, 'id'>): StoredResult {
  // Counts the results below 1001, at first 8, so the first new one gets 9. The ids stay unique as
  // long as no result is removed and fewer than 1,000 stand below that limit.
  const id = resultsOf(world).filter((other) => other.id < firstOtherResultId).length + 1;
  const stored = { ...result, id };
  resultsOf(world).push(stored);
  for (const id of result.listIds) visit(world, result.userId, { type: 'list', id });
  return stored;
}

/** The unfinished exercise of a user on a list, under `<user id>/<list id>`. */
export const pausedExercisesOf = stateOf(() => new Map<string, PausedExercise>());
