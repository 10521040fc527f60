/*
 * Serves the subjects, their topics and their exams, and works out which subjects belong to a
 * user. The routes find the stored subject first and then build the reply with subjectRecord and
 * the other record helpers, so names follow the viewer's language. Topics are filtered before they
 * are grouped, and exams are filtered by level and variant in subjectExams. The level and class of
 * a pupil come from filtersFor and serve as the starting choice in both places.
 */
import type { SubjectBook, SubjectExams, TopicCategory } from '../../src/content/records.ts';
import type { SuggestedSubject } from '../../src/core/records.ts';
import { filterRows } from '../server/filters.ts';
import { groupBy } from '../server/groupBy.ts';
import { type SandboxApp, userOf, type Viewer, viewerOf, wordFor } from '../server/request.ts';
import {
  booksWith,
  chapters,
  examSets,
  exams,
  type StoredBook,
  type StoredSubject,
  schoolTracks,
  subjects,
  topics,
} from './curriculum.ts';
import { examRecord } from './exams.ts';
import { questionsOfTopic } from './questions.ts';
import { bookCard, booksOf, filtersFor, find, subjectRecord } from './records.ts';

/** The languages of word lists, by the numbers that the list editor has for them. */
const listLanguages = ['nl', 'en', 'de', 'fr', 'es'];

/** Subjects with their topics and exams, and those that a user has. */
export function mountSubjects(app: SandboxApp) {
  app.get('/api/v3/subjects', (c) => {
    userOf(c);
    const isForList = c.req.query('source') === 'create_list';
    const toOption = (subject: StoredSubject) => {
      // Adding 1 turns a position into a list number, so 'en' becomes 2. A subject without a
      // listed language gives 0, and with that a null locale.
      const languageId = listLanguages.indexOf(subject.locale ?? '') + 1;
      const locale = languageId ? { language: { id: languageId } } : null;
      // For the list editor the object replaces the plain locale text of the record, so it has to
      // be spread last. Otherwise false is spread, which adds nothing.
      return { ...subjectRecord(subject, viewerOf(c)), ...(isForList && { locale }) };
    };
    return c.json({ subjects: subjects.map(toOption) });
  });
  app.get('/api/v3/users/available_subjects', (c) => {
    userOf(c);
    return c.json(subjects.map((subject) => subjectRecord(subject, viewerOf(c))));
  });
  app.get('/api/v3/subjects/suggested_subjects', (c) => {
    userOf(c);
    return c.json(suggestedSubjects(viewerOf(c)));
  });
  app.get('/api/v3/subjects/:id/user_books', (c) => {
    userOf(c);
    const viewer = viewerOf(c);
    // An unknown number ends in the 404 of find. The row it returns is the stored one, which the
    // comparisons by object elsewhere depend on.
    const subject = find(subjects, c.req.param('id'));
    const books = booksOf(viewer, subject.id).map((book) => bookCard(book, viewer));
    return c.json({ subject: subjectRecord(subject, viewer), books });
  });

  app.get('/api/v3/public/subjects/:id', (c) =>
    c.json({ subject: subjectRecord(find(subjects, c.req.param('id')), viewerOf(c)) }),
  );
  app.get('/api/v3/public/subjects/:id/topics', (c) => {
    const viewer = viewerOf(c);
    const subject = find(subjects, c.req.param('id'));
    // Taken once, as the topics on this page share their subject.
    const { speech_locale, icon_url } = subjectRecord(subject, viewer);
    const found = filterRows(
      topics.filter((topic) => topic.subject === subject),
      {
        query: c.req.query(),
        searchType: 'topics',
        // A search looks at the part as well as the title, so the name of a part finds the topics
        // in it.
        textOf: ({ title, part }) => `${title} ${part}`,
        facets: { grade_number: (topic) => booksWith(topic).map(({ year }) => year) },
        // A topic has no level of its own but takes the tracks of the books that contain it, as it
        // does the years above. A topic in no book therefore has neither.
        tracksOf: (topic) => booksWith(topic).flatMap(({ tracks }) => tracks),
        defaults: filtersFor(viewer),
      },
    );
    // Grouping comes after filtering, so a category or part without a remaining topic does not
    // appear. questions_count needs the questions themselves, so the first request also builds
    // them for the topics found.
    const results = groupBy(found.results, ({ category }) => category).map(
      ([name, inCategory]): TopicCategory => ({
        name,
        subcategories: groupBy(inCategory, ({ part }) => part).map(([part, inPart]) => ({
          name: part,
          topics: inPart.map((topic) => ({
            id: topic.id,
            title: topic.title,
            questions_count: questionsOfTopic(topic).length,
            subject: { speech_locale, icon_url },
          })),
        })),
      }),
    );
    // The tree replaces the flat results, while the other fields from filterRows are kept. This is
    // why it comes after the spread.
    return c.json({ ...found, results });
  });
  app.get('/api/v3/public/subjects/:id/exams', (c) =>
    c.json(subjectExams(find(subjects, c.req.param('id')), c.req.query(), viewerOf(c))),
  );
}

/** First the subjects of the user's books, then all others. */
export function suggestedSubjects(viewer: Viewer) {
  // Methods are counted as distinct objects: two books of one method leave multiple_methods false,
  // and a book of a second method makes it true.
  const all = subjects.map((subject): SuggestedSubject => {
    const own = booksOf(viewer, subject.id);
    const { id, name, icon_url } = subjectRecord(subject, viewer);
    return {
      id,
      name,
      icon_url,
      active: own.length > 0,
      multiple_methods: new Set(own.map(({ method }) => method)).size > 1,
      selected_books: own.map((book) => ({ name: book.name })),
    };
  });
  // Each subject lands in exactly one of the lists, and both keep the order of the curriculum.
  return {
    primary_subjects: all.filter(({ active }) => active),
    default_subjects: all.filter(({ active }) => !active),
  };
}

/** A book on the page of its subject, with its first chapters. */
export const subjectBook = (book: StoredBook, viewer: Viewer): SubjectBook => ({
  ...bookCard(book, viewer),
  chapters: chapters
    .filter((chapter) => chapter.book === book && !chapter.isDraft)
    .slice(0, 3)
    .map(({ id, title, number }) => ({
      id,
      title,
      title_number: number,
      title_display: title ?? wordFor(viewer, `Chapter ${number}`, `Hoofdstuk ${number}`),
    })),
});

function subjectExams(subject: StoredSubject, query: Record<string, string>, viewer: Viewer): SubjectExams {
  // The level in the query goes before that of the pupil. An explicit '0' counts as given, so a
  // pupil can ask for all levels in spite of having one.
  const ownTrack = filtersFor(viewer).school_track_id;
  // 0 stands for all levels.
  const trackId = Number(query.school_track_id ?? ownTrack ?? 0);
  const all = exams.filter((exam) => exam.subject === subject);
  // Track 3 gives 32 for variant B and 31 otherwise, also when there is no variant. The filter and
  // the list of variants below both use this function, so a number from the list can come back in
  // the query.
  const variantIdOf = ({ track, variant }: (typeof all)[number]) => track.id * 10 + (variant === 'B' ? 2 : 1);
  const { icon_url } = subjectRecord(subject, viewer);
  // The level and the variant narrow down the full exams only; practice sets are shown for the
  // whole subject.
  return {
    full_exams: all
      .filter((exam) => !trackId || exam.track.id === trackId)
      .filter((exam) => !query.subject_variant_id || variantIdOf(exam) === Number(query.subject_variant_id))
      .map((exam) => examRecord('full_exam', exam.id, viewer)),
    exam_practice_set_groups: groupBy(
      examSets.filter((set) => set.subject === subject),
      ({ group }) => group,
    ).map(([name, sets], index) => {
      const records = sets.map((set) => examRecord('exam_practice_set', set.id, viewer));
      // A set counts as practised at exactly 100 percent, so one that is partly done is left out.
      const practised = records.filter((record) => record.exercise_progress_percentage === 100);
      // The group number is its place in this reply, and it can change when sets are added.
      return { id: index + 1, name, practiced_exam_sets_count: practised.length, exam_practice_sets: records };
    }),
    school_tracks: schoolTracks.map(({ id, name }) => {
      // Exams without a variant are left out, so a track that has no variants gets an empty list.
      const variants = groupBy(
        all.filter(({ track, variant }) => track.id === id && variant),
        variantIdOf,
      );
      // The selected track is the pupil's own, even when the query asks for another; without an
      // own track none is selected. The first exam of a group supplies the letter for the name.
      return {
        id,
        name,
        selected: id === ownTrack,
        subject_variants: variants.map(([variantId, [first]]) => ({
          id: variantId,
          name: `${subjectRecord(subject, viewer).name} ${first?.variant}`,
          subject: { icon_url },
        })),
      };
    }),
  };
}
