/*
 * Turns stored lists, words, results and visits into the records that the client reads, in the
 * viewer's language. Performance and grades are not stored but calculated from the answers on each
 * call, starting from `resultsOn`, which narrows the results to one viewer and one list.
 * `wordList` builds the full page of a list, while `listItem` and `contentItem` build the same
 * kind of short row for lists and for other content. `recentItems` joins those rows to the
 * viewer's visits. Several steps count on results being stored with the latest last.
 */
import type { ExerciseType, PracticeableItem } from '../../src/core/records.ts';
import type { ListLocale, ListResult, Word, WordList, WordPerformance } from '../../src/lists/records.ts';
import { publicUser } from '../accounts/people.ts';
import { chapters, topics } from '../content/curriculum.ts';
import { type ItemType, itemOf } from '../content/items.ts';
import { formatGrade, topicRow } from '../content/progress.ts';
import { bookCrumbs, coverOf, subjectRecord, topicsIn } from '../content/records.ts';
import { type Viewer, wordFor } from '../server/request.ts';
import { textFor } from '../server/texts.ts';
import {
  type Language,
  listsOf,
  pausedExercisesOf,
  resultsOf,
  type StoredList,
  type StoredResult,
  visitsOf,
} from './store.ts';

/**
 * Pairs a language with its speech code and its flag. The flag is that of a country, so it can
 * differ from the language, as with `en` and `gb`. The `Record` type makes a new `Language`
 * without an entry fail to compile.
 */
const speech: Record<Language, [code: string, flag: string]> = {
  nl: ['nl-NL', 'nl'],
  en: ['en-GB', 'gb'],
  de: ['de-DE', 'de'],
  fr: ['fr-FR', 'fr'],
  es: ['es-ES', 'es'],
};
/**
 * The columns are the code, the icon, the English name and the Dutch name. The order of the rows
 * is the order in which exercise types reach the client.
 */
const modes = [
  ['learn', 'academic', 'Learn', 'Leren'],
  ['full_word', 'create', 'Full word', 'Hele woord'],
  ['multiple_choice', 'list-alt', 'Multiple choice', 'Meerkeuze'],
  ['hints', 'lightbulb-on', 'Hints', 'Hints'],
  ['dictate', 'hearing', 'Dictation', 'Dictee'],
  ['timed', 'timer', 'Flash words', 'Flitswoorden'],
  ['in_your_mind', 'cloud', 'In your mind', 'In gedachten'],
] as const;

/**
 * Filters the fixed table rather than walking through `codes`. Repeated codes therefore give one
 * entry, unknown ones give none, and the order stays that of the table. Leaving `codes` out gives
 * all seven types, while an empty array gives none.
 */
export const exerciseTypes = (viewer: Viewer, codes?: string[]): ExerciseType[] =>
  modes
    .filter(([code]) => !codes || codes.includes(code))
    .map(([code, icon, inEnglish, inDutch]) => ({
      code,
      name: wordFor(viewer, inEnglish, inDutch),
      icon_name: `icon-${icon}`,
    }));

export const localeRecord = (language: Language, { locale }: Viewer): ListLocale => {
  const [code, flag_code] = speech[language];
  // Some languages write the names of languages in lower case, such as "français", hence the
  // capital that is put on afterwards.
  const name = new Intl.DisplayNames(locale, { type: 'language' }).of(language) ?? language;
  return { locale: language, code, flag_code, name: name.charAt(0).toUpperCase() + name.slice(1) };
};

/**
 * One exercise can cover several lists, so its result counts for each of them. The order of the
 * store is kept, on which `slice(-3)` and `at(-1)` elsewhere depend.
 */
export const resultsOn = (listId: number, { world, userId }: Viewer) =>
  resultsOf(world).filter((result) => result.userId === userId && result.listIds.includes(listId));

/**
 * The order carries meaning: `performanceOf` uses a position in this array as the score, from
 * weakest to best.
 */
const sectionKeys = ['wrong', 'usually_wrong', 'often_wrong', 'sometimes_wrong', 'usually_good', 'good'] as const;
/** The titles of the performance sections are the same texts as the client's. */
const sectionTitle = (key: (typeof sectionKeys)[number] | 'not_practiced', viewer: Viewer) =>
  textFor(viewer, `list_details.section_titles.${key}`);

/** From the weakest words to the best, then those that were never practised. */
export const sectionOrder = (viewer: Viewer) =>
  [...sectionKeys, 'not_practiced' as const].map((key) => sectionTitle(key, viewer));

export function performanceOf(answers: { isCorrect: boolean }[], viewer: Viewer): WordPerformance {
  const correct_answers = answers.filter(({ isCorrect }) => isCorrect).length;
  // A word without answers gets a share of 0, the same as one that was always wrong. The number of
  // answers tells the two apart below.
  const share = answers.length ? correct_answers / answers.length : 0;
  // Shares above 0 fall into quarters that are rounded up: 1 of 4 gives 1, `usually_wrong`; 1 of 3
  // gives 1.33 and so 2, `often_wrong`; 4 of 5 gives 3.2 and so 4, `usually_good`. A perfect share
  // would also give 4, so `good` is chosen separately.
  const section = share === 1 ? 'good' : sectionKeys[Math.ceil(share * 4)];
  return {
    performance_category: sectionTitle((answers.length && section) || 'not_practiced', viewer),
    correctness_percentage: Math.round(share * 100),
    correct_answers,
    incorrect_answers: answers.length - correct_answers,
  };
}

export function groupAnswers(results: StoredResult[]) {
  const groups = new Map<number, StoredResult['answers']>();
  // Answers keep their order within a word. A word that was never answered has no entry at all, so
  // readers of the map need a fallback.
  for (const answer of results.flatMap(({ answers }) => answers))
    groups.set(answer.wordId, [...(groups.get(answer.wordId) ?? []), answer]);
  return groups;
}

export function wordRecords(list: StoredList, viewer: Viewer): Word[] {
  const results = resultsOn(list.id, viewer);
  // The last three results are those of the list, not of a word. A word that did not come up in
  // them counts as not practised there, even if it has older answers. Answers to words of other
  // lists in the same exercise are grouped too, but never looked up.
  const [all, latest] = [groupAnswers(results), groupAnswers(results.slice(-3))];
  return list.words.map((word) => ({
    ...word,
    list_id: list.id,
    all_results_performance: performanceOf(all.get(word.id) ?? [], viewer),
    latest_3_results_performance: performanceOf(latest.get(word.id) ?? [], viewer),
  }));
}

export function wordList(list: StoredList, viewer: Viewer): WordList {
  const { id, title, description, status, shared, songs } = list;
  const { book, chapter } = placeInBook(list);
  const related = chapter ? topicsIn(chapter) : popularTopics(list);
  // The check on `userId` is needed because a list may have no owner: for a viewer without an
  // account, `undefined` would equal `undefined` and the list would seem their own.
  const isOwn = Boolean(viewer.userId) && list.ownerId === viewer.userId;
  const locales = list.languages.map((language) => localeRecord(language, viewer));
  // The first language other than Dutch. A list in Dutch alone has none, and then has no
  // prioritized language and cannot get a song.
  const foreign = locales.find(({ locale }) => locale !== 'nl');
  // An unshared list of somebody else keeps its title and word count but gives no words. The
  // paused exercise is found under user and list together, so viewers do not see one another's.
  // The related topics are those of the chapter if there is one, and otherwise up to four that fit
  // the languages.
  return {
    id,
    title,
    description,
    status,
    shared,
    is_own_list: isOwn,
    is_from_publisher: Boolean(book),
    creator: publicUser(viewer, list.ownerId),
    subject: { icon_url: list.subjectIcon },
    book: book && { id: book.id, name: book.name, cover_picture_url: coverOf(book.method) ?? undefined },
    chapter: chapter && { id: chapter.id, title: chapter.title ?? undefined, title_number: chapter.number },
    breadcrumbs: book &&
      chapter && [
        ...bookCrumbs(book, viewer),
        { type: 'chapter', id: chapter.id, name: chapter.title ?? chapter.number },
      ],
    word_count: list.words.length,
    locales,
    subjects: locales.map(({ name }) => ({ name })),
    prioritized_language: foreign && { id: 1, name: foreign.name, locale: foreign.locale, has_topics: true },
    words_with_performance: isOwn || shared ? wordRecords(list, viewer) : [],
    times_practiced: resultsOn(id, viewer).length,
    performance_section_order: sectionOrder(viewer),
    exercise_types: exerciseTypes(viewer),
    live_battle_exercise_types: exerciseTypes(viewer, ['full_word', 'multiple_choice', 'hints', 'dictate', 'timed']),
    paused_exercise: pausedExercisesOf(viewer.world).get(`${viewer.userId}/${id}`) ?? null,
    related_topics: related.map((topic) => topicRow(topic, viewer)),
    related_topics_type: chapter ? 'linked' : 'popular',
    can_generate_song: Boolean(foreign),
    has_songs: songs.length > 0,
  };
}

/**
 * A list without a chapter matches nothing, so both values are `undefined`. The book is only
 * reached through the chapter.
 */
export function placeInBook({ chapterId }: StoredList) {
  const chapter = chapters.find(({ id }) => id === chapterId);
  return { chapter, book: chapter?.book };
}

/** The first topics of the language that a list teaches. */
const popularTopics = ({ languages }: StoredList) =>
  topics.filter(({ subject }) => subject.locale && languages.some((code) => code === subject.locale)).slice(0, 4);

/** The first answer to each word counts. */
const firstAttemptsOf = ({ answers }: StoredResult) => [
  ...new Map(answers.toReversed().map((answer) => [answer.wordId, answer.isCorrect])).values(),
];
/** From 1 to 10. */
export function listGradeOf(result: StoredResult) {
  // `firstAttemptsOf` fills its map with the answers in reverse, so the earliest answer to a word
  // is written last and replaces the later ones.
  const firstAttempts = firstAttemptsOf(result);
  // The share is scaled to 10 to 100, rounded and divided by 10, which leaves one decimal. With 7
  // of 10 words right, 0.7 * 90 + 10 = 73 gives 7.3. Nothing right gives 1, and so does a result
  // without answers, since the divisor is then 1 instead of 0.
  return Math.round((firstAttempts.filter(Boolean).length / (firstAttempts.length || 1)) * 90 + 10) / 10;
}

export const listResult = (run: StoredResult, words: number, viewer: Viewer): ListResult => {
  const firstAttempts = firstAttemptsOf(run);
  const correct = firstAttempts.filter(Boolean).length;
  // Kept as a number for the comparison with 5.5; only the copy for display is formatted. Half of
  // the words right gives exactly 5.5, which reaches the target.
  const grade = listGradeOf(run);
  return {
    id: run.id,
    exercise_type_code: run.exerciseTypeCode,
    started_at: new Date(run.startedAt).toISOString(),
    finished_at: new Date(run.finishedAt).toISOString(),
    words_practiced: firstAttempts.length,
    practiced_words_percentage: Math.round((firstAttempts.length / (words || 1)) * 100),
    first_attempts_correctness: { correct, incorrect: firstAttempts.length - correct },
    grade: formatGrade(grade, viewer),
    target_grade_reached: grade >= 5.5,
  };
};

/**
 * A missing time gives an empty text, so a list that was never practised needs no special case.
 */
const dateText = (time: number | undefined, { locale }: Viewer) =>
  time ? new Intl.DateTimeFormat(locale, { day: 'numeric', month: 'short' }).format(time) : '';

/** A list as a row of dashboards, folders and profiles. */
export function listItem(list: StoredList, viewer: Viewer): PracticeableItem {
  const { id, languages, title, status, subjectIcon, words } = list;
  const { book, chapter } = placeInBook(list);
  const practicedAt = resultsOn(id, viewer).at(-1)?.finishedAt;
  const isOwn = Boolean(viewer.userId) && list.ownerId === viewer.userId;
  const count = words.length;
  const countText = textFor(viewer, 'general.wordWithCount', { count });
  // Multiple choice is left out below four words: a list of 3 offers six exercise types, a list of
  // 4 all seven. The prioritized language falls back to Dutch here, whereas `wordList` leaves it
  // out.
  return {
    id,
    type: 'list',
    link: { type: 'list', id },
    title,
    status,
    is_own_list: isOwn,
    is_from_current_user: isOwn,
    is_from_publisher: Boolean(book),
    creator: publicUser(viewer, list.ownerId),
    book: book && { id: book.id, name: book.name },
    paragraph_display: chapter?.title ?? undefined,
    subject: subjectIcon ? { icon_url: subjectIcon } : undefined,
    prioritized_language: { locale: languages.find((language) => language !== 'nl') ?? 'nl' },
    locales: languages.map((locale) => ({ locale })),
    exercise_types: exerciseTypes(
      viewer,
      count < 4 ? modes.map(([code]) => code).filter((code) => code !== 'multiple_choice') : undefined,
    ),
    item_count_display: countText,
    word_count: count,
    word_count_display: countText,
    last_updated_at_display: dateText(list.updatedAt, viewer),
    last_updated_at_timestamp: list.updatedAt,
    last_practiced_display: dateText(practicedAt, viewer),
    last_practiced_timestamp: practicedAt,
  };
}

/** A quiz, topic, chapter or exam as the same kind of row. */
export function contentItem(type: ItemType, id: number, viewer: Viewer): PracticeableItem | undefined {
  const item = itemOf(type, id, viewer);
  // The item may be gone while a visit still points to it, so callers must expect `undefined`.
  if (!item) return;
  const { title, subject, questions, book, ownerId, createdAt } = item;
  const { icon_url } = subjectRecord(subject, viewer);
  // Content without an owner counts as the publisher's. Without the first test it would seem to
  // belong to a viewer who has no account.
  const isOwn = ownerId !== undefined && ownerId === viewer.userId;
  return {
    id,
    type,
    link: { type, id },
    title,
    status: 'active',
    is_own_list: isOwn,
    is_from_current_user: isOwn,
    is_from_publisher: ownerId === undefined,
    creator: publicUser(viewer, ownerId),
    book: book && { id: book.id, name: book.name },
    source: book && { id: book.id, type: 'book', name: book.name },
    subject: { icon_url },
    prioritized_language: subject.locale ? { locale: subject.locale } : undefined,
    exercise_types: [],
    item_count_display: textFor(viewer, 'general.questionWithCount', { count: questions.length }),
    last_updated_at_display: dateText(createdAt, viewer),
    last_updated_at_timestamp: createdAt,
  };
}

export function recentItems(viewer: Viewer): PracticeableItem[] {
  // Counts spans of 24 hours, not calendar days: a visit 30 hours ago gives 1, one of 23 hours ago
  // gives 0 even if it was yesterday.
  const daysAgo = (time: number) => Math.floor((Date.now() - time) / 86_400_000);
  // With `numeric: 'auto'` the formatter says "today" and "yesterday" in place of "in 0 days" and
  // "1 day ago".
  const day = new Intl.RelativeTimeFormat(viewer.locale, { numeric: 'auto' });
  return (visitsOf(viewer.world).get(viewer.userId ?? 0) ?? []).flatMap(({ type, id, at }) => {
    const list = type === 'list' ? listsOf(viewer.world).find((entry) => entry.id === id) : undefined;
    // A visited list that was deleted must end as `undefined` here and not reach `contentItem`,
    // which does not know the type `list`.
    const item = list ? listItem(list, viewer) : type === 'list' ? undefined : contentItem(type, id, viewer);
    // An empty array makes `flatMap` drop the visit, so things that no longer exist vanish from
    // the page without being removed from the visits.
    if (!item) return [];
    // Only 0 and 1 days ago get a heading of their own; from 2 days on everything falls under one
    // text for earlier.
    return {
      ...item,
      link: { type, id },
      last_touched: { display: dateText(at, viewer) },
      added_on_category: daysAgo(at) < 2 ? day.format(-daysAgo(at), 'day') : textFor(viewer, 'general.earlier'),
    };
  });
}
