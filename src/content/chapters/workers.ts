/*
 * Answers the chapter's load actions with server requests and turns each reply into the matching
 * success action. Plain loads are described by a path and a function that maps the reply, while
 * the two that need more steps are written out as async functions that call put themselves. Each
 * watcher also names the action that ends it and how a failure is shown, with the error action to
 * send. The components only dispatch these actions and read the outcome from the store.
 */
import { fetchesLatest, latest, shows, until } from '../../core/workers.ts';
import type { Chapter, Paragraph, PausedTest, Summary, ToDoTopics } from '../records.ts';
import { fetchRelatedQuestions } from '../relatedQuestions.ts';
import {
  cleanChapterDetailsState,
  clearParagraphsData,
  clearSummaryData,
  clearTodoData,
  type DiagnosticTestState,
  getChapterDetails,
  getChapterDetailsError,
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
  getToDoTopics,
  getToDoTopicsError,
  getToDoTopicsSuccess,
} from './actions.ts';
import { selectChapterDetails } from './reducer.ts';

/**
 * Shared by two watchers that ask the same address: the paragraphs' own load and the test tab's
 * combined one.
 */
interface ParagraphsReply {
  paragraphs: Paragraph[];
}

/** Each ends with the tab, or page, that shows what it loads: a late reply would show in the next one. */
export const chapterWatchers = [
  until(
    cleanChapterDetailsState,
    fetchesLatest(
      getChapterDetails,
      ({ chapterId }) => [`public/chapters/${chapterId}`],
      ({ chapter, no_index }: { chapter: Chapter; no_index?: boolean }) =>
        getChapterDetailsSuccess({ ...chapter, no_index }),
      shows('page-blocking', getChapterDetailsError),
    ),
  ),

  until(
    clearParagraphsData,
    fetchesLatest(
      getChapterDetailsParagraphs,
      ({ chapterId }) => [`public/chapters/${chapterId}/paragraphs`],
      ({ paragraphs }: ParagraphsReply) => getChapterDetailsParagraphsSuccess(paragraphs),
      shows('content-blocking', getChapterDetailsParagraphsError),
    ),
  ),

  until(
    clearSummaryData,
    fetchesLatest(
      getChapterDetailsSummary,
      ({ chapterId }) => [`public/chapters/${chapterId}/summary`],
      ({ summary }: { summary: Summary }) => getChapterDetailsSummarySuccess(summary),
      shows('content-blocking', getChapterDetailsSummaryError),
    ),
  ),

  until(
    clearTodoData,
    latest(
      getPausedDiagnosticTest,
      async ({ chapterId, isPublic, loadParagraphs, exerciseId }, { apiRequest, put }) => {
        // Collects the replies so that a single success action delivers them together. If one of
        // the requests rejects, the put is not reached and the parts already fetched are not
        // delivered either.
        const loaded: DiagnosticTestState = {};
        // Without this step chapterDetailsParagraphs stays off the object altogether, rather than
        // being set to an empty list.
        if (loadParagraphs) {
          const { data } = await apiRequest<ParagraphsReply>(`public/chapters/${chapterId}/paragraphs`);
          loaded.chapterDetailsParagraphs = data.paragraphs;
        }
        // Public visitors stop here, with the paragraphs at most: the two requests below are for a
        // learner's own tests and do not use the public addresses.
        if (isPublic) return put(getPausedDiagnosticTestSuccess(loaded));

        // The reply holds null when no test is paused, and that null is passed on.
        const { data } = await apiRequest<{ paused_diagnostic_test: PausedTest | null }>(
          `chapters/${chapterId}/exercises/paused_diagnostic_test`,
        );
        loaded.pausedDiagnosticTest = data.paused_diagnostic_test;
        if (exerciseId) {
          const { data } = await apiRequest<{ to_do_topics: ToDoTopics }>(`exercises/${exerciseId}/to_do_topics`);
          loaded.toDoTopics = data.to_do_topics;
        }
        put(getPausedDiagnosticTestSuccess(loaded));
      },
      shows('ignore', getPausedDiagnosticTestError),
    ),
  ),

  until(
    clearTodoData,
    fetchesLatest(
      getToDoTopics,
      ({ exerciseId }) => [`exercises/${exerciseId}/to_do_topics`],
      ({ to_do_topics }: { to_do_topics: ToDoTopics }) => getToDoTopicsSuccess(to_do_topics),
      shows('content-blocking', getToDoTopicsError),
    ),
  ),

  until(
    cleanChapterDetailsState,
    latest(
      getChapterRelatedQuestions,
      async ({ data, chapterId }, tools) => {
        // Chapter 7, for example, gives public/chapters/7/qna_questions.
        const path = `public/chapters/${chapterId}/qna_questions`;
        // Passed as a function instead of a value, so the questions can be read from the state at
        // the moment they are needed.
        const selectShown = (state: Parameters<typeof selectChapterDetails>[0]) =>
          selectChapterDetails(state).relatedQuestions;
        // Sent only after the helper has resolved; if it rejects, no success action follows.
        tools.put(getChapterRelatedQuestionsSuccess(await fetchRelatedQuestions(path, data, selectShown, tools)));
      },
      shows('ignore', getChapterRelatedQuestionsError),
    ),
  ),
];
