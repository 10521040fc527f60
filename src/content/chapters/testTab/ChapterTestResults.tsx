/*
 * Switches between two views of a finished test: the topics still to practise and the results. The
 * chosen tab is local state, and the two views get their data differently. The practice view only
 * reads the topics that the surrounding test tab has already loaded into the store, whereas the
 * results view dispatches its own load for the exercise when it mounts. Once nothing is left to
 * practise, the first view gives way to an offer of another test.
 */
import { useLayoutEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { PAGE_SOURCES } from '../../../core/events/events.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Submenu } from '../../../ui/buttons/Submenu.tsx';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { toggleShareModal } from '../../../ui/dialogs/share/actions.ts';
import { ProgressBar } from '../../../ui/kit/display/ProgressBar.tsx';
import { missionIcon, thankYouIcon } from '../../../ui/pictures/illustrations.ts';
import { getResultTabSummary } from '../../resultTab/actions.ts';
import { selectResultTab } from '../../resultTab/selectors.ts';
import { QuestionsSummary } from '../../shared/resultTab/QuestionsSummary.tsx';
import { ParagraphResults } from '../../shared/testResults/ParagraphResults.tsx';
import { useQuestionPanel } from '../../shared/testResults/useQuestionPanel.tsx';
import { TopicItems } from '../../shared/topics/TopicItems.tsx';
import { selectChapterDetails } from '../reducer.ts';
import { getChapterTestResultTabs } from './tabs.ts';

interface ChapterTestResultsProps {
  /** The finished test. */
  exerciseId: number;
  /** No topic is left. */
  isAllPractised: boolean;
  /**
   * ChapterTestTab leaves this out while a test is paused; the banner below the results then
   * offers resuming and restarting instead.
   */
  testAgain?: () => void;
}

/** After a test: what is left to practise, and how it went. */
export function ChapterTestResults({ exerciseId, isAllPractised, testAgain }: ChapterTestResultsProps) {
  const { t } = useTranslation();
  // An index into tabs, so it relies on their order there: 0 is practice and 1 is results. The
  // view is then picked by the tab's value.
  const [active, setActive] = useState(0);
  const tabs = getChapterTestResultTabs(t);
  return (
    <>
      <Submenu menuItems={tabs} focusItemIndex={active} onChange={setActive} />
      {tabs[active]?.value === 'results' ? (
        <Results exerciseId={exerciseId} />
      ) : isAllPractised ? (
        <EmptyState
          image={thankYouIcon}
          title={t('chapter_details.test_results.empty_state_title')}
          description={t('chapter_details.test_results.empty_state_desc')}
          btnColor="grey"
          btnTitle={t('chapter_details.test_results.empty_state_btn')}
          hideIcon
          handleOnClick={testAgain}
        />
      ) : (
        <ToDo />
      )}
    </>
  );
}

function ToDo() {
  const { t } = useTranslation();
  const { chapterDetails, toDoTopics } = useSelector(selectChapterDetails);
  // The defaults stand in for fields that are undefined, so the view can render with no topics at
  // all. They would not replace a null.
  const { topics = [], topics_count = 0, topics_practiced_count = 0 } = toDoTopics;
  const progress = t('chapter_details.test_results.summary_progress', {
    practicesTopicsCount: topics_practiced_count,
    topicsCount: topics_count,
  });
  // The bar is in percent: 3 practised topics of 12 give 100 * 3 / 12 = 25. A count of 0 is caught
  // first, since 0 / 0 would give NaN.
  return (
    <>
      <section className="test-summary">
        <img src={missionIcon} alt="" />
        <div className="test-summary-texts">
          <p>{t('chapter_details.test_results.test_summary_desc')}</p>
          <h2>{progress}</h2>
          <ProgressBar
            lineSize="medium"
            value={topics_count ? (100 * topics_practiced_count) / topics_count : 0}
            aria-label={progress}
          />
        </div>
      </section>
      <TopicItems topics={topics} bookId={chapterDetails.book_id} test />
    </>
  );
}

/**
 * Mounted only while its tab is active, so going back to the tab dispatches the load again.
 */
function Results({ exerciseId }: { exerciseId: number }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // Before the browser paints, since another result may still be held.
  useLayoutEffect(() => void dispatch(getResultTabSummary(exerciseId)), [dispatch, exerciseId]);
  // The selector is made for this exercise's id, the same id that the load above is dispatched
  // with.
  const { summaryData, summaryLoading } = useSelector(selectResultTab(exerciseId));
  // The hook keeps the question panel: openPanel goes to the paragraph list, which can call for
  // it, and panel has to be rendered below for it to appear.
  const { panel, openPanel } = useQuestionPanel({ exerciseId, source: PAGE_SOURCES.CHAPTER_RESULTS });
  // Opens the share dialog through the store; the dialog learns what to share from the exercise id
  // and the subtype given here.
  const share = () =>
    dispatch(toggleShareModal({ open: true, type: 'results', sharedObject: { id: exerciseId, subType: 'exercises' } }));
  return (
    <>
      <QuestionsSummary loading={summaryLoading} summaryData={summaryData} isDiagnosticTest />
      <Button
        type="link"
        btnType="button"
        color="purple"
        className="share-test"
        iconName="share"
        title={t('test_results.share_results')}
        tabIndex={0}
        onClick={share}
      />
      <ParagraphResults exerciseId={exerciseId} handleQuestionPanel={openPanel} />
      {panel}
    </>
  );
}
