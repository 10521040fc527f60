/*
 * Gives topics, chapters, exams, practice sets and quizzes one common shape, so that other code
 * needn't know their tables. A request for an exercise first goes through placeOf, which turns its
 * many optional numbers into one type and id; itemOf then looks up that pair and gathers title,
 * questions and crumbs in the viewer's language. questionsFor uses both, except for chosen
 * paragraphs, whose questions it collects itself.
 */
import type { NewExercise } from '../../src/content/questions/records.ts';
import type { Crumb } from '../../src/core/records.ts';
import { quizzesOf } from '../quizzes/store.ts';
import { type Viewer, wordFor } from '../server/request.ts';
import {
  booksWith,
  chapters,
  examSets,
  exams,
  paragraphs,
  type StoredBook,
  type StoredSubject,
  topics,
} from './curriculum.ts';
import { questionsOfTopic, type StoredQuestion } from './questions.ts';
import { bookCrumbs, subjectCrumb, subjectRecord, topicsIn } from './records.ts';

/** Something with questions: what a result, a row or an exercise shows of it. */
export interface ContentItem {
  title: string;
  subject: StoredSubject;
  questions: StoredQuestion[];
  crumbs: Crumb[];
  /**
   * For a topic the first of the newest books that treat it, if there is one; for a chapter its
   * own book. Exams and practice sets have none.
   */
  book?: StoredBook;
  /** Who made it; publishers' content has nobody. */
  ownerId?: number;
  createdAt?: number;
}

export type ItemType = 'topic' | 'chapter' | 'full_exam' | 'exam_practice_set' | 'user_quiz';

/** How many topics of its subject a full exam asks about. */
const examTopics = 6;

/**
 * Gives undefined for a number that the type doesn't have; callers decide what that means.
 */
export function itemOf(type: ItemType, id: number, viewer: Viewer): ContentItem | undefined {
  const crumbsOf = (subject: StoredSubject, kind: 'topics' | 'exams'): Crumb[] => {
    const name = kind === 'topics' ? wordFor(viewer, 'Topics', 'Onderwerpen') : wordFor(viewer, 'Exams', 'Examens');
    const crumb = subjectCrumb(subject, viewer);
    return [crumb, { type: `subject_${kind}`, id: subject.id, name, subject_name: crumb.name, has_content: true }];
  };
  const pick = <Row extends { id: number }>(rows: readonly Row[]) => rows.find((row) => row.id === id);
  // Each table has its own numbering, so one number may hit a topic, a chapter and an exam at
  // once. The type decides below which hit is used.
  const [topic, chapter, exam, set] = [pick(topics), pick(chapters), pick(exams), pick(examSets)];
  if (type === 'topic' && topic) {
    const { title, subject } = topic;
    return {
      title,
      subject,
      questions: questionsOfTopic(topic),
      crumbs: crumbsOf(subject, 'topics'),
      book: booksWith(topic)[0],
    };
  }
  if (type === 'chapter' && chapter) {
    const { title, number, book } = chapter;
    const subject = book.method.subject;
    const name = title ?? wordFor(viewer, `Chapter ${number}`, `Hoofdstuk ${number}`);
    const questions = topicsIn(chapter).flatMap(questionsOfTopic);
    return { title: name, subject, questions, crumbs: bookCrumbs(book, viewer), book };
  }
  if (type === 'full_exam' && exam) {
    const { subject, variant, track, year, term } = exam;
    const own = topics.filter((entry) => entry.subject === subject);
    const terms = term === 1 ? ['first term', 'eerste tijdvak'] : ['second term', 'tweede tijdvak'];
    // The variant may be empty; filtering it out avoids a double space in the name.
    const name = [subjectRecord(subject, viewer).name, variant, track.level, year].filter(Boolean).join(' ');
    // The start shifts with year and term, so that exams differ: 2024 gives 2025 % 3 = 0 for the
    // first term and 2026 % 3 = 1 for the second, which skips one topic. A subject with few topics
    // simply yields fewer than six.
    return {
      title: `${name}, ${wordFor(viewer, terms[0] ?? '', terms[1] ?? '')}`,
      subject,
      questions: own
        .slice((year + term) % 3)
        .slice(0, examTopics)
        .flatMap(questionsOfTopic),
      crumbs: crumbsOf(subject, 'exams'),
    };
  }
  const quiz = type === 'user_quiz' && quizzesOf(viewer.world).find((entry) => entry.id === id);
  if (quiz) return { ...quiz, crumbs: [subjectCrumb(quiz.subject, viewer)] };
  if (type === 'exam_practice_set' && set)
    return {
      title: set.name,
      subject: set.subject,
      questions: set.topics.flatMap(questionsOfTopic),
      crumbs: crumbsOf(set.subject, 'exams'),
    };
}

/** Where an exercise belongs; that of a test is a chapter. */
export function placeOf(made: NewExercise['exercise']): { type: ItemType; id: number } {
  // The first number that is set wins, in this order; paragraphs are looked at last.
  const { topic_id, user_quiz_id, full_exam_id, exam_practice_set_id, paragraph_ids = [] } = made;
  if (topic_id) return { type: 'topic', id: topic_id };
  if (user_quiz_id) return { type: 'user_quiz', id: user_quiz_id };
  if (full_exam_id) return { type: 'full_exam', id: full_exam_id };
  if (exam_practice_set_id) return { type: 'exam_practice_set', id: exam_practice_set_id };
  // Paragraphs are numbered from 1 in the order of the table, so paragraph 7 is at index 6. The
  // first one chosen decides the chapter. With none, the id becomes 0, which no chapter has.
  return { type: 'chapter', id: paragraphs[Number(paragraph_ids[0]) - 1]?.chapter.id ?? 0 };
}

/** A test asks about the chosen paragraphs only, and less in its short form. */
export function questionsFor(made: NewExercise['exercise'], viewer: Viewer): StoredQuestion[] {
  const { type, id } = placeOf(made);
  const chosen = made.paragraph_ids?.map(Number);
  const tested = paragraphs
    .filter((paragraph) => chosen?.includes(paragraph.id))
    .flatMap((paragraph) => paragraph.topics);
  // The set keeps a topic that several chosen paragraphs treat from being asked twice. An empty
  // choice is still a choice and gives no questions.
  const questions = chosen
    ? [...new Set(tested)].flatMap(questionsOfTopic)
    : (itemOf(type, id, viewer)?.questions ?? []);
  // Keeps the first, third, fifth and so on: 5 questions become 3.
  return made.is_short ? questions.filter((_, index) => index % 2 === 0) : questions;
}
