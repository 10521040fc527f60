/*
 * Decides which stage of a chapter's diagnostic test to show: loading, no test, a first test to
 * start or continue, or the results of a finished one. A hook loads paragraphs, paused test and
 * topics into the store in one go, and the tab derives its stage from these and from the chapter's
 * finished exercise id. The ways to begin a test meet in two functions, which either resume by
 * navigating or fill and open the single start dialog at the bottom.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { ErrorDisplay } from '../../../ui/page/errors/ErrorDisplay.tsx';
import { pointerTestIcon } from '../../../ui/pictures/illustrations.ts';
import type { Chapter, Paragraph, PausedTest } from '../../records.ts';
import { StartTestModal } from '../../startTest/StartTestModal.tsx';
import { clearTodoData, getPausedDiagnosticTest } from '../actions.ts';
import { ChapterHead } from '../ChapterHead.tsx';
import { selectChapterDetails } from '../reducer.ts';
import { ChapterTestBanner } from './ChapterTestBanner.tsx';
import { ChapterTestResults } from './ChapterTestResults.tsx';
import { getTestProgress, resumeTest } from './pausedTest.ts';
import './chapterTestTab.css';

interface ChapterTestTabProps {
  chapter: Chapter;
  isPublic?: boolean;
  setIsOpenRegisterModal?: (isOpen: boolean) => void;
  /** Offers a lesson about the chapter. */
  lessonRequestBanner?: ReactNode;
}

/** A chapter's test: starting it, going on with it, and what it has left to practise. */
export const ChapterTestTab = (props: ChapterTestTabProps) => (
  <ErrorDisplay errorType="content-blocking">
    <ChapterHead chapter={props.chapter} page="chapter_details_test" />
    <TestTab {...props} />
  </ErrorDisplay>
);

/** What the dialog that starts a test is opened with. */
interface Start {
  /**
   * The paragraphs offered for the test: those of the finished test when testing again, those of
   * the chapter for a first one.
   */
  items: readonly Paragraph[];
  retest?: boolean;
  restartTestId?: number;
}
/**
 * One shared array, so falling back to it hands on the same reference each time instead of a fresh
 * empty array.
 */
const noParagraphs: readonly Paragraph[] = [];

function TestTab({ chapter, isPublic, setIsOpenRegisterModal, lessonRequestBanner }: ChapterTestTabProps) {
  const state = useSelector(selectChapterDetails);
  const { pausedDiagnosticTest: paused, toDoTopics, chapterDetailsParagraphs } = state;
  const { finished_diagnostic_exercise_id: finishedId, user_can_only_see_lists } = chapter;
  useTestState(chapter, isPublic);
  // Kept apart from the open flag, so closing the dialog leaves what it was opened with in place
  // until the next openStart.
  const [start, setStart] = useState<Start>({ items: noParagraphs });
  const [isStartOpen, setIsStartOpen] = useState(false);
  const openStart = (next: Start) => {
    setStart(next);
    setIsStartOpen(true);
  };
  /** After a finished test, on the paragraphs of that test. */
  const testAgain = ({ retest, restartTestId }: Omit<Start, 'items'>) => {
    const { paragraphs: items = noParagraphs, topics = [] } = toDoTopics;
    // Has to come before the check for a paused test: a restart is asked for while one is paused,
    // and would otherwise just resume it. It counts as a retest only if topics remain, so an empty
    // list gives retest false whatever the caller passed.
    if (restartTestId) openStart({ items, retest: topics.length > 0, restartTestId });
    else if (paused) resumeTest(paused);
    else openStart({ items, retest });
  };
  // For a chapter without a finished test. A public visitor is sent to registration before
  // anything else is considered, and nothing happens if no setter was passed.
  const startFirst = () => {
    if (isPublic) setIsOpenRegisterModal?.(true);
    else if (paused) resumeTest(paused);
    else openStart({ items: chapterDetailsParagraphs });
  };

  // Equal counts mean done, such as 5 of 5, but 0 of 0 and two undefined counts are equal too.
  // What depends on this is therefore rendered only after loading.
  const isAllPractised = toDoTopics.topics_count === toDoTopics.topics_practiced_count;
  // The paragraphs arrive with the load, so an empty list says nothing until it has ended;
  // content() checks for loading first for that reason.
  const hasTest = !user_can_only_see_lists && chapterDetailsParagraphs.length > 0;
  const content = () => {
    if (state.loadingDiagnosticTest) return <Skeleton className="test-skeleton" />;
    if (!hasTest) return <NoTest />;
    if (finishedId)
      return (
        <ChapterTestResults
          exerciseId={finishedId}
          isAllPractised={isAllPractised}
          testAgain={paused ? undefined : () => testAgain({})}
        />
      );
    return (
      <FirstTest
        paused={paused}
        onStart={startFirst}
        onRestart={() => openStart({ items: chapterDetailsParagraphs, restartTestId: paused?.exercise_id })}
      />
    );
  };
  // The banner needs a finished test. With 2 of 5 topics practised it shows; with 5 of 5 it shows
  // only if a test is paused, as the results view then offers the new test itself.
  return (
    <div className="test-details">
      {content()}
      {hasTest && !state.loadingDiagnosticTest && lessonRequestBanner}
      {finishedId && !state.loadingDiagnosticTest && (!isAllPractised || paused) && (
        <ChapterTestBanner exerciseId={finishedId} paused={paused} testAgain={testAgain} />
      )}
      <StartTestModal
        {...start}
        open={isStartOpen}
        setIsTestModalOpen={setIsStartOpen}
        chapterTitle={chapter.title_display}
      />
    </div>
  );
}

/** Loads what the tab shows, and clears it when the tab closes. */
function useTestState(chapter: Chapter, isPublic = false) {
  // Two effects on purpose: a changed chapter or finished exercise loads anew without clearing,
  // while clearing happens only on unmount. The false default makes an omitted isPublic equal to
  // false in the dependencies.
  const dispatch = useDispatch();
  const { id, user_can_only_see_lists, finished_diagnostic_exercise_id: exerciseId } = chapter;
  useEffect(() => {
    // Tells the worker to skip the paragraphs for users who see only lists, for whom hasTest is
    // false anyway.
    const loadParagraphs = !user_can_only_see_lists;
    dispatch(getPausedDiagnosticTest({ chapterId: id, isPublic, loadParagraphs, exerciseId }));
  }, [dispatch, id, isPublic, user_can_only_see_lists, exerciseId]);
  useEffect(() => () => void dispatch(clearTodoData()), [dispatch]);
}

function NoTest() {
  const { t } = useTranslation();
  return (
    <EmptyState
      image={pointerTestIcon}
      title={t('chapter_details.test_results.empty_paragraphs.title')}
      description={t('chapter_details.test_results.empty_paragraphs.description')}
    />
  );
}

interface FirstTestProps {
  paused: PausedTest | null;
  onStart: () => void;
  onRestart: () => void;
}

function FirstTest({ paused, onStart, onRestart }: FirstTestProps) {
  const { t } = useTranslation();
  // Becomes part of the translation keys: a paused test reads continue_test_title, otherwise
  // start_test_title. A renamed key has to keep this pattern.
  const mode = paused ? 'continue' : 'start';
  return (
    <EmptyState
      image={pointerTestIcon}
      title={t(`chapter_details.test_results.${mode}_test_title`)}
      description={t(`chapter_details.test_results.${mode}_test_desc`)}
      btnTitle={t(`chapter_details.test_results.${mode}_test_btn`)}
      btnIcon="icon-play-circle-filled"
      handleOnClick={onStart}
      showProgress={Boolean(paused)}
      progress={getTestProgress(paused)}
      showExtraBtn={Boolean(paused)}
      extraBtnTitle={t('test_banner.restart_test_btn')}
      extraBtnIcon="icon-replay"
      extraBtnOnClick={onRestart}
    />
  );
}
