/*
 * Holds all that the chapter page and its tabs load, in one slice with a loading flag for most of
 * the parts. A request action raises its flag, success stores the data and lowers it, and an error
 * lowers it but keeps the data. When a tab closes, its clearing action restores the empty values
 * and raises the flag again. Closing the page resets everything, and components read the result
 * through the two selectors at the end.
 */
import { createReducer } from '@reduxjs/toolkit';
import type { Chapter, Paragraph, PausedTest, Summary, ToDoTopics } from '../records.ts';
import { noRelatedQuestions, type RelatedQuestionsPage } from '../relatedQuestions.ts';
import {
  cleanChapterDetailsState,
  clearParagraphsData,
  clearSummaryData,
  clearTodoData,
  getChapterDetailsParagraphs,
  getChapterDetailsParagraphsError,
  getChapterDetailsParagraphsSuccess,
  getChapterDetailsSuccess,
  getChapterDetailsSummary,
  getChapterDetailsSummaryError,
  getChapterDetailsSummarySuccess,
  getChapterRelatedQuestions,
  getChapterRelatedQuestionsError,
  getChapterRelatedQuestionsSuccess,
  getPausedDiagnosticTest,
  getPausedDiagnosticTestError,
  getPausedDiagnosticTestSuccess,
  getToDoTopicsSuccess,
} from './actions.ts';

/** The chapter that its page shows. What loads begins as loading, so that each tab starts with its placeholders. */
interface ChapterDetailsState {
  /** Empty until it has arrived. */
  chapterDetails: Partial<Chapter>;
  /**
   * Turns false with the first success and true again only through the full reset.
   */
  loadingChapterDetails: boolean;
  /** Of the practice tab and of the test tab. */
  chapterDetailsParagraphs: Paragraph[];
  loadingParagraphs: boolean;
  chapterDetailsSummary: Partial<Summary>;
  loadingSummary: boolean;
  pausedDiagnosticTest: PausedTest | null;
  /** What the last finished test has left to practise. */
  toDoTopics: Partial<ToDoTopics>;
  loadingDiagnosticTest: boolean;
  relatedQuestions: RelatedQuestionsPage;
  loadingRelatedQuestions: boolean;
}
export interface WithChapterDetails {
  chapterDetailsReducer: ChapterDetailsState;
}

/**
 * The flags start as true because a tab renders once before its effect can dispatch; with false,
 * that first render would show the empty state.
 */
const initialState: ChapterDetailsState = {
  chapterDetails: {},
  loadingChapterDetails: true,
  chapterDetailsParagraphs: [],
  loadingParagraphs: true,
  chapterDetailsSummary: {},
  loadingSummary: true,
  pausedDiagnosticTest: null,
  toDoTopics: {},
  loadingDiagnosticTest: true,
  relatedQuestions: noRelatedQuestions,
  loadingRelatedQuestions: true,
};

/**
 * The builder throws when a type gets a second case, so an action goes either through sets or
 * through addCase, not both.
 */
export const chapterDetailsReducer = createReducer(initialState, (on) => {
  /** What an action changes, whatever it carries. */
  const sets = ({ type }: { type: string }, change: Partial<ChapterDetailsState>) =>
    on.addCase(type, (state) => ({ ...state, ...change }));

  // The payload's key is the name of the state field, so spreading it stores the chapter. A key
  // renamed in the action would land in a field that nothing reads. ChapterRequestBanner uses this
  // case too, to mark a lesson as requested.
  on.addCase(getChapterDetailsSuccess, (state, { payload }) => ({
    ...state,
    ...payload,
    loadingChapterDetails: false,
  }));
  // Returning the initial object drops the data of the tabs along with the chapter.
  on.addCase(cleanChapterDetailsState, () => initialState);

  sets(getChapterDetailsParagraphs, { loadingParagraphs: true });
  on.addCase(getChapterDetailsParagraphsSuccess, (state, { payload }) => ({
    ...state,
    ...payload,
    loadingParagraphs: false,
  }));
  sets(getChapterDetailsParagraphsError, { loadingParagraphs: false });
  sets(clearParagraphsData, { chapterDetailsParagraphs: [], loadingParagraphs: true });

  sets(getChapterDetailsSummary, { loadingSummary: true });
  on.addCase(getChapterDetailsSummarySuccess, (state, { payload }) => ({
    ...state,
    ...payload,
    loadingSummary: false,
  }));
  sets(getChapterDetailsSummaryError, { loadingSummary: false });
  sets(clearSummaryData, { chapterDetailsSummary: {}, loadingSummary: true });

  sets(getPausedDiagnosticTest, { loadingDiagnosticTest: true });
  // Only the keys that data has are replaced. A key that is present but undefined would overwrite
  // the stored value, so parts that did not load must be left out.
  on.addCase(getPausedDiagnosticTestSuccess, (state, { payload: { data } }) => ({
    ...state,
    ...data,
    loadingDiagnosticTest: false,
  }));
  sets(getPausedDiagnosticTestError, { loadingDiagnosticTest: false });
  // Replaces the topics without touching a flag, so the rest of the tab need not fall back to
  // placeholders.
  on.addCase(getToDoTopicsSuccess, (state, { payload }) => ({ ...state, ...payload }));
  // The paragraphs go as well, since the practice tab reads the same field.
  sets(clearTodoData, { toDoTopics: {}, chapterDetailsParagraphs: [], loadingDiagnosticTest: true });

  // The earlier questions stay while others load, so ChapterQuestions keeps its section on screen.
  sets(getChapterRelatedQuestions, { loadingRelatedQuestions: true });
  on.addCase(getChapterRelatedQuestionsSuccess, (state, { payload: { data } }) => ({
    ...state,
    relatedQuestions: data,
    loadingRelatedQuestions: false,
  }));
  sets(getChapterRelatedQuestionsError, { loadingRelatedQuestions: false });
});

/**
 * Gives the whole slice, so a component that selects it renders again after any change in it.
 */
export const selectChapterDetails = (state: WithChapterDetails) => state.chapterDetailsReducer;
/** The chapter, once it has arrived. */
export const selectChapter = ({ chapterDetailsReducer: { chapterDetails } }: WithChapterDetails) =>
  chapterDetails.id === undefined ? undefined : (chapterDetails as Chapter);
