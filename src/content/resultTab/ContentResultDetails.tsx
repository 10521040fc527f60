/*
 * Shows a finished exercise's result, found through its address: the first segment of the route
 * tells the kind, `resultId` the exercise, and the query string may add a key and a group. A
 * layout effect asks for the summary and for the questions as two separate requests. The selector
 * hands back both halves, each with its own loading flag, so the header can fill in while the
 * answers are still on their way. A chapter's test also has two tabs, and its address is completed
 * when it names neither.
 */
import { useEffect, useLayoutEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { history, selectLocation } from '../../core/addresses/history.ts';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import type { PageProps } from '../../core/addresses/routing.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { ResultHeader } from '../../practice/shared/resultHeader/ResultHeader.tsx';
import { ErrorDisplay } from '../../ui/page/errors/ErrorDisplay.tsx';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import { QuestionsSummary } from '../shared/resultTab/QuestionsSummary.tsx';
import { TestResultsView } from '../shared/testResults/TestResultsView.tsx';
import { getResultTabResults, getResultTabSummary } from './actions.ts';
import type { ExerciseSummary } from './records.ts';
import { selectResultTab } from './selectors.ts';
import './contentResultDetails.css';

/** The result of a quiz, a topic or a chapter's test: for its owner, for teachers, and for everybody with its link. */
export default function ContentResultDetails(page: PageProps) {
  // A result that does not load leaves nothing to show.
  return (
    <ErrorDisplay errorType="content-blocking">
      <ResultDetails {...page} />
    </ErrorDisplay>
  );
}

const kinds = { 'quiz-results': 'quiz', 'topic-results': 'topic', 'chapter-results': 'chapter' } as const;
/**
 * `satisfies` lets the compiler check that each value is a field of `ExerciseSummary`, while `as
 * const` keeps the exact names, so that the lookup below is typed as a string.
 */
const getTitle = { quiz: 'user_quiz_title', topic: 'topic_title', chapter: 'chapter_title' } as const satisfies Record<
  string,
  keyof ExerciseSummary
>;

function ResultDetails({ parameters: { resultId = '', tab }, pattern, isPublic }: PageProps) {
  const { t } = useTranslation();
  // Splitting "/topic-results/…" gives an empty string first, then "topic-results", so index 1 is
  // the key. The cast silences the compiler: a new route to this page needs its own entry in
  // `kinds`.
  const kind = kinds[pattern.split('/')[1] as keyof typeof kinds];
  const isTest = kind === 'chapter';
  // It holds the key of a shared result, and the group whose member's result this is.
  const { search } = useSelector(selectLocation);
  useLoadedResult(resultId);
  useEffect(() => {
    // The query goes along, or a shared result would lose its key on the way to the tab.
    if (isTest && !tab) navigateReplace(`/chapter-results/${resultId}/results${history.location.search}`);
  }, [isTest, tab, resultId]);

  // On the first render with a new id this is the initial state: no data, and both halves loading.
  const { summaryData, summaryLoading, testResultsData, testResultsLoading } = useSelector(selectResultTab(resultId));
  const title = summaryData?.[getTitle[kind]] ?? '';
  // The links keep the query too, as in "questions?resultskey=k". A `tab` that is absent or
  // unknown matches no entry, which leaves the active index undefined.
  const tabs = [
    { title: t('quiz_results.tabs.results'), value: 'results', link: `results${search}`, index: 0 },
    { title: t('quiz_results.tabs.questions'), value: 'questions', link: `questions${search}`, index: 1 },
  ];
  return (
    <PageMain className="quiz-details content-result" isPublic={isPublic}>
      <HelmetWrapper
        title="titles.quiz_results"
        titleProps={{ quizTitle: title }}
        description="meta_descriptions.quiz_details"
        descProps={{ quizTitle: title }}
      />
      <div className="container page-wrap result-tab">
        <ResultHeader
          title={title}
          type={kind}
          date={summaryData?.finished_at}
          student={summaryData?.student}
          subjectIcon={summaryData?.subject?.icon_url}
          book={summaryData?.book}
          breadcrumbs={summaryData?.breadcrumbs}
          loading={summaryLoading}
        />
        <QuestionsSummary loading={summaryLoading} summaryData={summaryData} isDiagnosticTest={isTest} />
        <TestResultsView
          testResultsData={testResultsData}
          loading={testResultsLoading}
          menuItems={isTest ? tabs : undefined}
          activeTabIndex={tabs.find(({ value }) => value === tab)?.index}
          tab={tab}
          resultId={resultId}
          isPublic={isPublic}
        />
      </div>
    </PageMain>
  );
}

function useLoadedResult(resultId: string) {
  const dispatch = useDispatch();
  // Before the browser paints, since another result may still be held.
  useLayoutEffect(() => {
    // Read here and not passed in, so that a change of the query alone, or of the tab, does not
    // load everything again. A missing parameter is null and becomes undefined.
    const query = new URLSearchParams(history.location.search);
    const resultskey = query.get('resultskey') ?? undefined;
    // Of the two, this action is the one that stores the exercise's id. Without it the selector
    // would keep answering with the initial state.
    dispatch(getResultTabSummary(resultId, query.get('groupId') ?? undefined, { resultskey }));
    dispatch(getResultTabResults(resultId, { resultskey }));
  }, [dispatch, resultId]);
}
