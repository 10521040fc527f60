import type { BookType } from '../../src/content/records.ts';
import * as plan from './plan.ts';

/* The plan as tables of linked records. Records are numbered in their order from 1 on. */

const number = <Row extends object>(rows: Row[]) => rows.map((row, index) => ({ ...row, id: index + 1 }));

/** Finds by name; a name that is nowhere is a slip in the plan. */
function indexBy<Row>(rows: readonly Row[], nameOf: (row: Row) => string) {
  const index = new Map(rows.map((row) => [nameOf(row), row]));
  return (name: string) => {
    const found = index.get(name);
    if (!found) throw new Error(`The plan has no "${name}"`);
    return found;
  };
}

export type StoredSubject = (typeof subjects)[number];
export const subjects = number(
  plan.subjects.map(([english, dutch, picture, locale]) => ({ english, dutch, picture, locale })),
);
const subjectNamed = indexBy(subjects, ({ english }) => english);

/** Between them they have every kind of question. They keep the first numbers, which tests use. */
const firstTopics = ['Photosynthesis', 'Quadratic equations', 'Travelling by train'];
let lastTopicId = firstTopics.length;

export type StoredTopic = (typeof topics)[number];
export const topics = Object.entries(plan.topics).flatMap(([subject, categories]) =>
  Object.entries(categories).flatMap(([category, parts]) =>
    Object.entries(parts).flatMap(([part, titles]) =>
      titles.map((title, position) => ({
        id: firstTopics.indexOf(title) + 1 || ++lastTopicId,
        title,
        category,
        part,
        position,
        subject: subjectNamed(subject),
      })),
    ),
  ),
);
const topicNamed = indexBy(topics, ({ title }) => title);

/** The levels of Dutch schools for which there are books and exams, under their numbers of accounts/schoolSystems.ts. */
export const schoolTracks = [
  { id: 113, name: 'Vmbo-t / mavo', level: 'vmbo-t' },
  { id: 114, name: 'Havo', level: 'havo' },
  { id: 115, name: 'Vwo / gymnasium', level: 'vwo' },
];

export type StoredMethod = (typeof methods)[number];
export const methods = number(plan.methods.map((method) => ({ ...method, subject: subjectNamed(method.subject) })));

const bookTypes: BookType[] = ['next', 'core', 'lists'];
export type StoredBook = (typeof books)[number];
export const books = number(
  methods.flatMap((method) =>
    method.years.flatMap(([year, chapterPlans]) =>
      method.levels.flatMap((level) =>
        method.editions.map((edition, age) => ({
          name: `${method.name} ${year}`,
          method,
          year,
          level,
          edition,
          type: bookTypes[age] ?? 'lists',
          tracks: schoolTracks.filter((track) => level.split('/').includes(track.level)),
          chapterPlans,
        })),
      ),
    ),
  ),
);

export type StoredChapter = (typeof chapters)[number];
export const chapters = number(
  books.flatMap((book) =>
    book.chapterPlans.map(([title, paragraphs = {}], index) => ({
      title,
      number: `${index + 1}`,
      book,
      /** The newest books for the third year are still being written. */
      isDraft: book.type === 'next' && book.year === 3 && index === book.chapterPlans.length - 1,
      paragraphPlans: Object.entries(paragraphs),
    })),
  ),
);

export type StoredParagraph = (typeof paragraphs)[number];
export const paragraphs = number(
  chapters.flatMap((chapter) =>
    chapter.paragraphPlans.map(([title, titles], index) => ({
      title,
      number: `${chapter.number}.${index + 1}`,
      chapter,
      topics: titles.map(topicNamed),
    })),
  ),
);

export type StoredExam = (typeof exams)[number];
export const exams = number(
  plan.exams.flatMap(([subject, variants = ['']]) =>
    schoolTracks
      .toReversed()
      .flatMap((track) =>
        [2024, 2025].flatMap((year) =>
          [1, 2].flatMap((term) =>
            variants.map((variant) => ({ subject: subjectNamed(subject), variant, track, year, term })),
          ),
        ),
      ),
  ),
);

/** A set practises one part of a subject's exams, with the questions of its topics. */
export type StoredExamSet = (typeof examSets)[number];
export const examSets = number(
  plan.exams.flatMap(([subject]) =>
    Object.entries(plan.topics[subject] ?? {}).flatMap(([group, parts]) =>
      Object.entries(parts).map(([name, titles]) => ({
        name,
        group,
        subject: subjectNamed(subject),
        topics: titles.map(topicNamed),
      })),
    ),
  ),
);

/** The newest books that treat a topic. */
export const booksWith = (topic: StoredTopic): StoredBook[] => [
  ...new Set(
    paragraphs.flatMap(({ chapter, topics: own }) =>
      chapter.book.type === 'next' && own.includes(topic) ? [chapter.book] : [],
    ),
  ),
];
