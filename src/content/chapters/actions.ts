import { createAction } from '@reduxjs/toolkit';
import type { Chapter, Paragraph, PausedTest, Summary, ToDoTopics } from '../records.ts';
import type { RelatedQuestionsPage, RelatedQuestionsQuery } from '../relatedQuestions.ts';

type Id = number | string;

export const getChapterDetails = createAction('GET_CHAPTER_DETAILS', (chapterId: Id) => ({ payload: { chapterId } }));
/** Also changes the chapter that shows. */
export const getChapterDetailsSuccess = createAction('GET_CHAPTER_DETAILS_SUCCESS', (chapterDetails: Chapter) => ({
  payload: { chapterDetails },
}));
export const getChapterDetailsError = createAction('GET_CHAPTER_DETAILS_ERROR');
/** The page has closed. */
export const cleanChapterDetailsState = createAction('CLEAN_CHAPTER_DETAILS_STATE');

export const getChapterDetailsParagraphs = createAction('GET_CHAPTER_DETAILS_PARAGRAPHS', (chapterId: Id) => ({
  payload: { chapterId },
}));
export const getChapterDetailsParagraphsSuccess = createAction(
  'GET_CHAPTER_DETAILS_PARAGRAPHS_SUCCESS',
  (chapterDetailsParagraphs: Paragraph[]) => ({ payload: { chapterDetailsParagraphs } }),
);
export const getChapterDetailsParagraphsError = createAction('GET_CHAPTER_DETAILS_PARAGRAPHS_ERROR');
/** The practice tab has closed. */
export const clearParagraphsData = createAction('CLEAR_PARAGRAPHS_DATA');

export const getChapterDetailsSummary = createAction('GET_CHAPTER_DETAILS_SUMMARY', (chapterId: Id) => ({
  payload: { chapterId },
}));
export const getChapterDetailsSummarySuccess = createAction(
  'GET_CHAPTER_DETAILS_SUMMARY_SUCCESS',
  (chapterDetailsSummary: Summary) => ({ payload: { chapterDetailsSummary } }),
);
/** Nothing is loading any more; also said of a chapter without a summary. */
export const getChapterDetailsSummaryError = createAction('GET_CHAPTER_DETAILS_SUMMARY_ERROR');
/** The summary tab has closed. */
export const clearSummaryData = createAction('CLEAR_SUMMARY_DATA');

/** Loads what the test tab shows: a test that waits to be finished, and what the last one has left to practise. */
export const getPausedDiagnosticTest = createAction<{
  chapterId: Id;
  /** A visitor has no tests: only the paragraphs load. */
  isPublic?: boolean;
  loadParagraphs?: boolean;
  /** The last finished test. */
  exerciseId?: number;
}>('GET_PAUSED_DIAGNOSTIC_TEST');
/** What has loaded; the rest stays as it was. */
export interface DiagnosticTestState {
  chapterDetailsParagraphs?: Paragraph[];
  pausedDiagnosticTest?: PausedTest | null;
  toDoTopics?: ToDoTopics;
}
export const getPausedDiagnosticTestSuccess = createAction(
  'GET_PAUSED_DIAGNOSTIC_TEST_SUCCESS',
  (data: DiagnosticTestState) => ({ payload: { data } }),
);
export const getPausedDiagnosticTestError = createAction('GET_PAUSED_DIAGNOSTIC_TEST_ERROR');

/** Loads the topics that a chapter test has left to practise. */
export const getToDoTopics = createAction('GET_TO_DO_TOPICS', (exerciseId: number) => ({ payload: { exerciseId } }));
export const getToDoTopicsSuccess = createAction('GET_TO_DO_TOPICS_SUCCESS', (toDoTopics: ToDoTopics) => ({
  payload: { toDoTopics },
}));
export const getToDoTopicsError = createAction('GET_TO_DO_TOPICS_ERROR');
/** The test tab has closed. */
export const clearTodoData = createAction('CLEAR_TODO_DATA');

export const getChapterRelatedQuestions = createAction(
  'GET_CHAPTER_RELATED_QUESTIONS',
  (data: RelatedQuestionsQuery, chapterId: Id) => ({ payload: { data, chapterId } }),
);
export const getChapterRelatedQuestionsSuccess = createAction(
  'GET_CHAPTER_RELATED_QUESTIONS_SUCCESS',
  (data: RelatedQuestionsPage) => ({ payload: { data } }),
);
export const getChapterRelatedQuestionsError = createAction('GET_CHAPTER_RELATED_QUESTIONS_ERROR');
