/*
 * Builds the records that the interface receives for subjects, books and topics out of the stored
 * curriculum, and holds helpers that several routes share. Names are put in the viewer's language
 * by wordFor, and the flags of a subject are worked out from the curriculum at each call. bookCard
 * and the breadcrumbs build on subjectRecord, and booksOf combines the curriculum with the
 * collections kept for each world. Rows are often compared as objects, so callers should pass on
 * the stored rows themselves and not copies.
 */
import type { Book, Subject, Summary } from '../../src/content/records.ts';
import type { Crumb } from '../../src/core/records.ts';
import { refuse, type Viewer, wordFor } from '../server/request.ts';
import { stateOf } from '../server/world.ts';
import {
  books,
  exams,
  paragraphs,
  type StoredBook,
  type StoredChapter,
  type StoredSubject,
  type StoredTopic,
  schoolTracks,
  topics,
} from './curriculum.ts';
import type { StoredQuestion } from './questions.ts';
import { theory } from './theory.ts';

/** The record that an address names. */
export const find = <Row extends { id: number }>(rows: readonly Row[], id: string | number | undefined): Row =>
  rows.find((row) => row.id === Number(id)) ?? refuse(404, { error: 'This does not exist' });

/**
 * Both lists hold picture names, which do not change with the viewer's language. A picture that is
 * missing here gets no illustration_url.
 */
const illustrated = ['en', 'fr', 'de', 'biology', 'history', 'math', 'geography'];
const withFormulas = ['math', 'physics', 'chemistry'];

/**
 * The three flags for topics, books and exams follow from the curriculum, so adding a first topic
 * to a subject switches has_topics on by itself. The last three depend on the picture name, and
 * renaming a picture would change them.
 */
export const subjectRecord = ({ id, english, dutch, picture, locale }: StoredSubject, viewer: Viewer): Subject => ({
  id,
  name: wordFor(viewer, english, dutch),
  icon_url: `/pictures/${picture}.svg`,
  illustration_url: illustrated.includes(picture) ? `/pictures/illustration-${picture}.svg` : undefined,
  locale,
  speech_locale: locale,
  has_topics: topics.some(({ subject }) => subject.id === id),
  books_available: books.some(({ method }) => method.subject.id === id),
  exams_allowed: exams.some(({ subject }) => subject.id === id),
  fallback: picture === 'art',
  quick_answer: picture === 'math',
  stem_subject: withFormulas.includes(picture),
});
export const subjectCrumb = (subject: StoredSubject, viewer: Viewer): Crumb => {
  const { id, name, has_topics } = subjectRecord(subject, viewer);
  return { type: 'subject', id, name, has_content: has_topics };
};

/** Level and class of a pupil, as filters. */
export function filtersFor({ world, userId }: Viewer): { school_track_id?: number; grade_number?: number } {
  // A guest or an account without a grade ends up with an empty text, for which no filters are
  // meant to be found.
  const grade = world.accounts.find(({ id }) => id === userId)?.formatted_grade?.toLowerCase() ?? '';
  // The first level that occurs in the text wins, so the order of schoolTracks counts if one level
  // is part of another.
  const track = schoolTracks.find(({ level }) => grade.includes(level));
  // Only the last character is read as the class: 'Havo 4' gives 4 along with the track whose
  // level is 'havo'. Without a track the class is left out as well.
  return track ? { school_track_id: track.id, grade_number: Number(grade.at(-1)) } : {};
}

/** The books that each user has added, by their numbers. */
export const collectionsOf = stateOf(
  () =>
    new Map([
      [1, [1, 30, 32, 34, 44]],
      [2, [1, 48]],
      [3, [1, 10, 28]],
    ]),
);
/**
 * A guest is looked up as user 0, who has no books at the start. The result follows the order of
 * the curriculum, not the order of adding, and leaving out subjectId gives the books of all
 * subjects.
 */
export const booksOf = ({ world, userId }: Viewer, subjectId?: number) => {
  const added = collectionsOf(world).get(userId ?? 0) ?? [];
  return books.filter(({ id, method }) => added.includes(id) && (!subjectId || method.subject.id === subjectId));
};

export const coverOf = ({ cover }: { cover?: string }) => (cover ? `/pictures/${cover}.svg` : null);

/**
 * book_added compares objects, so the book must be the row from the curriculum; a copy would count
 * as not added.
 */
export function bookCard(book: StoredBook, viewer: Viewer): Book {
  const { id, name, method, edition, type, level, year } = book;
  return {
    id,
    name,
    type,
    publisher_method_name: method.name,
    cover_picture_url: coverOf(method),
    book_grade_display: `${level} ${year}`,
    grade_display: `${level} ${year}`,
    edition_display: wordFor(viewer, `edition ${edition}`, `editie ${edition}`),
    edition_number: edition,
    book_added: booksOf(viewer).includes(book),
    subject: subjectRecord(method.subject, viewer),
  };
}
export const bookCrumbs = ({ id, name, method }: StoredBook, viewer: Viewer): Crumb[] => [
  subjectCrumb(method.subject, viewer),
  { type: 'book', id, name },
];

/** The topics of a chapter, each once. */
export const topicsIn = (chapter: StoredChapter) => [
  ...new Set(paragraphs.filter((paragraph) => paragraph.chapter === chapter).flatMap((paragraph) => paragraph.topics)),
];

/** In seconds. */
export const timeFor = (questions: StoredQuestion[]) =>
  questions.reduce((sum, question) => sum + (question.time_estimate_in_seconds ?? 0), 0);

export function topicSummary({ id, part, position, subject }: StoredTopic): Summary {
  // Every third topic of a part has no video yet.
  const video = position % 3 < 2;
  // The two video fields go together: topic 5 gets identifier '1005' and a thumbnail, or neither.
  // The theory belongs to the part, so topics of one part share it.
  return {
    id,
    content: theory[part],
    video_identifier: video ? `${1000 + id}` : undefined,
    video_thumbnail_url: video ? `/pictures/thumbnail-${subject.picture}.svg` : null,
  };
}
