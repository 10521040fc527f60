/*
 * Searches everything in the sandbox that a user can look for, divided into kinds such as lists,
 * books, exams and groups. A kind knows how to list its entries for a viewer, and an entry pairs
 * the searchable text and filter values with the result that the client gets. `findSection` hands
 * the entries of one kind to `filterRows` and then keeps only their results. The route does this
 * for the requested kind, or for every kind in turn. Entries are built anew for each search, so
 * they follow the current world.
 */
import type { Book } from '../../src/content/records.ts';
import type {
  FoundByType,
  FoundList,
  SearchReply,
  SearchResultSection,
  SearchType,
} from '../../src/lists/search/records.ts';
import {
  books,
  booksWith,
  examSets,
  exams,
  methods,
  type StoredBook,
  type StoredSubject,
  type schoolTracks,
  topics,
} from '../content/curriculum.ts';
import { itemOf } from '../content/items.ts';
import { bookCard, coverOf, filtersFor, subjectRecord } from '../content/records.ts';
import { groupRecord } from '../groups/records.ts';
import { groupsOf } from '../groups/store.ts';
import { questionRecord } from '../quizzes/communityRecords.ts';
import { visibleQuestions } from '../quizzes/communityStore.ts';
import { quizzesOf } from '../quizzes/store.ts';
import { filterRows } from '../server/filters.ts';
import { type SandboxApp, userOf, type Viewer, viewerOf, wordFor } from '../server/request.ts';
import { listItem, placeInBook } from './records.ts';
import { listsOf, type StoredList } from './store.ts';

/** Something that can be found, with all by which it can be. */
interface Entry<Result> {
  /**
   * Matched against the search text together with the subject's names, and never sent to the
   * client.
   */
  text: string;
  /**
   * Without a subject the entry offers no value to the subject filter and adds no subject name to
   * its text.
   */
  subject?: StoredSubject;
  /**
   * The school tracks for which the entry is meant; left out, they are read as an empty list.
   */
  tracks?: typeof schoolTracks;
  years?: number[];
  /**
   * Also left out of the filter values when it is 0.
   */
  edition?: number;
  /**
   * The only part of the entry that ends up in the reply.
   */
  result: Result;
}
interface Kind<Result> {
  /**
   * Spread into `wordFor`, so the order of the two languages matters.
   */
  name: [english: string, dutch: string];
  /** Searched for the user's own level and class first. */
  isForClass?: boolean;
  /**
   * Decides what the viewer may find. The filtering afterwards knows nothing of owners or sharing,
   * so private things have to be held back here.
   */
  list: (viewer: Viewer) => Entry<Result>[];
}

/**
 * Cuts a subject record down to the three fields that search results show.
 */
const icons = ({ id, icon_url, speech_locale }: ReturnType<typeof subjectRecord>) => ({ id, icon_url, speech_locale });

/** In the order in which the client gets them. */
const kinds: { [Type in SearchType]: Kind<FoundByType[Type]> } = {
  official_lists: {
    name: ['Official study sets', 'Officiële lijsten'],
    list: (viewer) =>
      listsOf(viewer.world).flatMap((list) => {
        const { book } = placeInBook(list);
        // A list outside a book is not official, and the empty array makes `flatMap` skip it. Such
        // a list can still turn up among the lists of users.
        if (!book) return [];
        const { book_grade_display, edition_display } = bookCard(book, viewer);
        const result = {
          ...foundList(list, viewer),
          publisher_method_name: book.method.name,
          book_grade_display,
          book_edition_display: edition_display,
        };
        // The filter values come from the book, as does part of the text, so a search for the name
        // of a book also finds its lists.
        return { ...placeOf(book), text: `${list.title} ${book.name}`, result };
      }),
  },
  publisher_methods: {
    name: ['Teaching methods', 'Lesmethodes'],
    // Books are counted by comparing the method object itself, so a book must refer to the very
    // object in `methods`.
    list: (viewer) =>
      methods.map((method) => ({
        text: `${method.name} ${method.publisher}`,
        subject: method.subject,
        result: {
          id: method.id,
          name: method.name,
          book_count: books.filter((book) => book.method === method).length,
          cover_picture_url: coverOf(method),
          subject: icons(subjectRecord(method.subject, viewer)),
        },
      })),
  },
  topics: {
    name: ['Topics', 'Onderwerpen'],
    // A topic has no track or year of its own and takes them from the books in which it occurs.
    // Books often share tracks, so duplicates are removed there.
    list: (viewer) =>
      topics.map((topic) => ({
        text: `${topic.title} ${topic.part}`,
        subject: topic.subject,
        tracks: [...new Set(booksWith(topic).flatMap(({ tracks }) => tracks))],
        years: booksWith(topic).map(({ year }) => year),
        result: foundItem('topic', topic.id, viewer),
      })),
  },
  books: {
    name: ['Books', 'Boeken'],
    isForClass: true,
    list: (viewer) =>
      books.map((book) => ({
        ...placeOf(book),
        text: `${book.name} ${book.method.publisher}`,
        result: bookCard(book, viewer) as Book,
      })),
  },
  user_lists: {
    name: ['Study sets by users', 'Lijsten van gebruikers'],
    // Lists without an owner are left out. An unshared list is found by its owner and by nobody
    // else.
    list: (viewer) =>
      listsOf(viewer.world)
        .filter((list) => list.ownerId && (list.shared || list.ownerId === viewer.userId))
        .map((list) => ({
          text: list.title,
          result: { ...foundList(list, viewer), creator_name: listItem(list, viewer).creator?.name },
        })),
  },
  user_quizzes: {
    name: ['Quizzes', 'Quizzen'],
    // Follows the same rule as the lists of users: shared with others, or one's own.
    list: (viewer) =>
      quizzesOf(viewer.world)
        .filter((quiz) => quiz.shared || quiz.ownerId === viewer.userId)
        .map(({ id, title, subject, ownerId }) => {
          // The empty object lets the destructuring go through when no account has this id.
          const { username, full_name } = viewer.world.accounts.find((account) => account.id === ownerId) ?? {};
          const source = { name: full_name, public_profile_url: `/${username}` };
          return { text: title, subject, result: { ...foundItem('user_quiz', id, viewer), source } };
        }),
  },
  full_exams: {
    name: ['Exams', 'Examens'],
    // The title is only known once the item has been looked up, so the result is made first and
    // its title doubles as the text.
    list: (viewer) =>
      exams.map(({ id, subject, track }) => {
        const result = foundItem('full_exam', id, viewer);
        return { text: result.title, subject, tracks: [track], result };
      }),
  },
  exam_practice_sets: {
    name: ['Parts of exams', 'Examenonderdelen'],
    list: (viewer) =>
      examSets.map(({ id, name, subject }) => ({
        text: name,
        subject,
        result: foundItem('exam_practice_set', id, viewer),
      })),
  },
  qna_questions: {
    name: ['Questions', 'Vragen'],
    // The text is the full contents of the question, while the result shows only its title, so a
    // match can lie in words that the client does not display.
    list: (viewer) =>
      visibleQuestions(viewer).map((question) => {
        const { title = '' } = questionRecord(question, viewer);
        const subject = icons(subjectRecord(question.subject, viewer));
        return {
          text: question.contents,
          subject: question.subject,
          result: { id: question.id, title, answers_count: question.answers.length, subject },
        };
      }),
  },
  groups: {
    name: ['Groups', 'Groepen'],
    list: (viewer) =>
      groupsOf(viewer.world).map((group) => {
        // `status` becomes `null` when the record has none, since JSON would drop an `undefined`
        // field.
        const {
          id,
          name,
          image_url,
          school,
          school_track,
          grade,
          total_members,
          status = null,
        } = groupRecord(group, viewer);
        return {
          text: `${name} ${school?.name}`,
          subject: group.subject,
          result: {
            id,
            name,
            image_url,
            list_count: group.items.length,
            member_count: total_members,
            school,
            school_track: { name: school_track?.name, grade_number: grade?.short_name },
            status,
          },
        };
      }),
  },
};

/** The search over everything, or over one kind of thing. */
export function mountSearch(app: SandboxApp) {
  app.get('/api/v3/search', (c) => {
    userOf(c);
    // `type` is taken out because it picks the kind; the other parameters go on to the filters.
    const { type, ...query } = c.req.query();
    const viewer = viewerOf(c);
    // String keys keep the order in which they were written, so the order of `kinds` is that of
    // the sections.
    const wanted = type ? [type as SearchType] : (Object.keys(kinds) as SearchType[]);
    const sections = wanted.map((name) => findSection(name, query, viewer));
    // A search in one kind keeps its section even when nothing was found, so the client still gets
    // its filters and name. In a search over everything, empty sections are dropped.
    const reply: SearchReply = { result_sections: type ? sections : sections.filter(({ results }) => results.length) };
    return c.json(reply);
  });
}

function findSection(type: SearchType, query: Record<string, string>, viewer: Viewer) {
  // The kinds have different results, and for a `type` known only at run time the compiler cannot
  // tell which, hence `unknown`.
  const { name, isForClass, list } = kinds[type] as Kind<unknown>;
  // Holds the subject in both languages, so a Dutch and an English search word find the same
  // entries whatever the viewer's language is.
  const subjectName = ({ subject }: Entry<unknown>) => (subject ? `${subject.english} ${subject.dutch}` : '');
  // Everything comes from the Netherlands.
  const entries = (query.country_code ?? 'nl') === 'nl' ? list(viewer) : [];
  const { subject_id } = query;
  const found = filterRows(entries, {
    query,
    searchType: type,
    textOf: (entry) => `${entry.text} ${subjectName(entry)}`,
    facets: {
      // The id is what an entry is filtered by, and the name is added in the viewer's language. An
      // entry without a subject gives an empty array.
      subject_id: ({ subject }) => (subject ? [{ id: subject.id, name: subjectRecord(subject, viewer).name }] : []),
      grade_number: ({ years = [] }) => years,
      book_edition_number: ({ edition }) => (edition ? [edition] : []),
    },
    tracksOf: ({ tracks = [] }) => tracks,
    defaults: { ...(subject_id && { subject_id }), ...(isForClass && filtersFor(viewer)) },
  });
  // The text for the viewer's grade is sent only if a school track was among the filters that were
  // applied.
  const grade = viewer.world.accounts.find(({ id }) => id === viewer.userId)?.formatted_grade;
  return {
    ...found,
    name: wordFor(viewer, ...name),
    search_type: type,
    display_type: type,
    results: found.results.map(({ result }) => result),
    applied_grade_filters_display: found.applied_filters?.school_track_id ? grade : undefined,
  } as SearchResultSection;
}

/**
 * Gives the filter values of a book. The single year becomes an array because topics can have
 * several.
 */
const placeOf = ({ method, tracks, year, edition }: StoredBook) => ({
  subject: method.subject,
  tracks,
  years: [year],
  edition,
});

/**
 * Builds on `listItem`, so a found list shows the same title, ownership and exercise types as a
 * row on the dashboard. The remaining fields are gathered in `item`, from which only the subject's
 * icon and the language are used.
 */
function foundList(list: StoredList, viewer: Viewer): FoundList {
  const { id, link, status, title, is_own_list, is_from_publisher, exercise_types, word_count, ...item } = listItem(
    list,
    viewer,
  );
  const subject = { icon_url: item.subject?.icon_url, speech_locale: item.prioritized_language?.locale };
  return {
    id,
    link,
    status,
    title,
    is_own_list,
    is_from_publisher,
    exercise_types,
    word_count,
    list_type: 'list',
    subject,
  };
}

function foundItem(type: 'topic' | 'user_quiz' | 'full_exam' | 'exam_practice_set', id: number, viewer: Viewer) {
  const item = itemOf(type, id, viewer);
  // Throws where `contentItem` would return `undefined`: the ids come straight from the lists of
  // existing content, so a missing item means that the data do not fit together.
  if (!item) throw new Error(`There is no ${type} ${id}`);
  return {
    id,
    title: item.title,
    subject: icons(subjectRecord(item.subject, viewer)),
    questions_count: item.questions.length,
  };
}
