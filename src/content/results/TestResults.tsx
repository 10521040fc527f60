/*
 * The result page behind the player. The address gives the exercise, its kind and perhaps a tab;
 * an unknown kind ends in the not-found page. `useOpenedResult` is given the id and kind, and the
 * page reads title and figures from the store. The overview and the lists below it take their data
 * from the store themselves, and both lists open questions in the same panel.
 */
import { useSelector } from 'react-redux';
import type { PageProps } from '../../core/addresses/routing.ts';
import { TEST_TYPES } from '../../core/constants.ts';
import { PAGE_SOURCES } from '../../core/events/events.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { withTutorChatModal } from '../../tutoring/shared/withTutorChatModal.tsx';
import { Submenu } from '../../ui/buttons/Submenu.tsx';
import { ErrorDisplay } from '../../ui/page/errors/ErrorDisplay.tsx';
import NotFound from '../../ui/page/errors/NotFound.tsx';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import { type ExerciseKind, isExerciseKind } from '../questions/exerciseKinds.ts';
import { ParagraphResults } from '../shared/testResults/ParagraphResults.tsx';
import { useQuestionPanel } from '../shared/testResults/useQuestionPanel.tsx';
import { DisclaimerModal } from './DisclaimerModal.tsx';
import { resultKinds } from './paths.ts';
import { selectTestResults } from './reducer.ts';
import { TestAnswersList } from './TestAnswersList.tsx';
import { TestOverview } from './TestOverview.tsx';
import { TestResultsHeader } from './TestResultsHeader.tsx';
import { getTestResultsTabs } from './tabs.ts';
import { useOpenedResult } from './useOpenedResult.ts';
import './testResultsPage.css';

/**
 * The function declared below is hoisted, so it can be wrapped before its declaration.
 */
export default withTutorChatModal(TestResults, PAGE_SOURCES.RESULT_DETAIL);

/** What an exercise with questions came to. The player opens it after the last answer. */
function TestResults({ parameters: { resultsId = '', resultsType, tab } }: PageProps) {
  if (!isExerciseKind(resultsType)) return <NotFound />;
  // The key remounts everything for another result, so local state such as an open panel does not
  // carry over.
  return <Results key={resultsId} id={resultsId} kind={resultsType} tab={tab} />;
}

function Results({ id, kind, tab }: { id: string; kind: ExerciseKind; tab?: string }) {
  const { t } = useTranslation();
  const { resultsDetails: result } = useSelector(selectTestResults);
  useOpenedResult(id, kind);
  const isQuiz = kind === TEST_TYPES.QUIZ || kind === TEST_TYPES.PREVIEW;
  // Quizzes and previews share one source; every other kind brings its own from `resultKinds`.
  const { panel, openPanel } = useQuestionPanel({
    exerciseId: id,
    source: isQuiz ? PAGE_SOURCES.TOPIC_RESULT : resultKinds[kind].source,
  });

  const isTest = kind === TEST_TYPES.DIAGNOSTIC;
  const tabs = getTestResultsTabs(t);
  const active = tabs.find(({ value }) => value === tab);
  const { topic_title, user_quiz_title, full_exam_title, exam_practice_set_title } = result;
  // `||` passes over empty titles as well as missing ones, so the first of the four with any text
  // is used.
  const title = isTest
    ? result.chapter_title
    : topic_title || user_quiz_title || full_exam_title || exam_practice_set_title;
  // What stands under the overview depends on kind and tab. A chapter's test shows paragraphs on
  // "results", the full list of answers on its other tab, and neither while the tab is missing or
  // unknown. The other kinds have no tabs and show the answers at once.
  return (
    <PageMain className="test-results">
      <HelmetWrapper title="titles.result_details" titleProps={{ title: title ?? '' }} />
      <TestResultsHeader kind={kind} result={result} />
      <div className="container test-results-content">
        <TestOverview id={id} kind={kind} />
        {isTest && <Submenu menuItems={tabs} focusItemIndex={active?.index} />}
        {isTest && active?.value === 'results' ? (
          <ErrorDisplay errorType="content-blocking">
            <ParagraphResults exerciseId={id} handleQuestionPanel={openPanel} />
          </ErrorDisplay>
        ) : (
          (!isTest || active) && (
            <TestAnswersList exerciseId={id} handleQuestionPanel={openPanel} isQuizResult={isQuiz} />
          )
        )}
      </div>
      {panel}
      <DisclaimerModal />
    </PageMain>
  );
}
