/*
 * Builds the addresses that a result leads back to, and ties each kind of exercise to its origin
 * and page source. The helpers take a partial result, so they can be called before it has loaded.
 * The record is typed by ExerciseKind, so a new kind does not compile until it has an entry here.
 */
import { PAGE_SOURCES, type PageSource } from '../../core/events/events.ts';
import { getSlug } from '../../core/text/titles.ts';
import type { ExerciseKind } from '../questions/exerciseKinds.ts';
import type { TestResult } from '../records.ts';
import { getChapterPath, getExamPath, getTopicPath } from '../shared/paths.ts';

type Result = Partial<TestResult>;

/**
 * The default replaces an undefined id only, so a result without a topic gives the path of topic
 * 0.
 */
export const toTopic = ({ topic_id = 0, topic_title }: Result) => getTopicPath(topic_id, topic_title);
export const toChapterTest = ({ chapter_id = 0, chapter_title }: Result) =>
  getChapterPath(chapter_id, { title: chapter_title }, 'test');
/**
 * Needs user_quiz_id: it has no default, and an absent one would be written into the path as the
 * word undefined.
 */
export const toQuiz = ({ user_quiz_id, user_quiz_title }: Result) =>
  encodeURI(`/quizzes/${user_quiz_id}/${getSlug(user_quiz_title)}`);

/** Where each kind of exercise was started, and what the servers are told about where its result shows. */
export const resultKinds: Record<ExerciseKind, { getOriginPath: (result: Result) => string; source: PageSource }> = {
  regular: { getOriginPath: toTopic, source: PAGE_SOURCES.TOPIC_RESULT },
  diagnostic: { getOriginPath: toChapterTest, source: PAGE_SOURCES.DIAGNOSTIC_TEST_RESULT },
  full: {
    getOriginPath: ({ full_exam_id = 0, full_exam_title }) =>
      getExamPath('full', full_exam_id, full_exam_title, 'results'),
    source: PAGE_SOURCES.EXAM_RESULT,
  },
  set: {
    getOriginPath: ({ exam_practice_set_id = 0, exam_practice_set_title }) =>
      getExamPath('set', exam_practice_set_id, exam_practice_set_title, 'results'),
    source: PAGE_SOURCES.SET_RESULT,
  },
  quiz: { getOriginPath: toQuiz, source: PAGE_SOURCES.QUIZ_RESULT },
  preview: { getOriginPath: toQuiz, source: PAGE_SOURCES.QUIZ_RESULT },
};
