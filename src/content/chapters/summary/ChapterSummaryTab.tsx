/*
 * Loads a chapter's summary into the store while the tab is mounted and renders it between the
 * chapter's head and its questions. The inner component works out whether there is a summary to
 * show, hands that to a hook that dispatches the load, and reads the result back through
 * selectChapterDetails. The request itself runs in the chapter watchers, which end with
 * clearSummaryData, the action the hook sends on leaving.
 */
import { type ReactNode, useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { EVENT_NAMES } from '../../../core/events/events.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { ErrorDisplay } from '../../../ui/page/errors/ErrorDisplay.tsx';
import { pointerTestIcon } from '../../../ui/pictures/illustrations.ts';
import type { Chapter } from '../../records.ts';
import { Explanation } from '../../shared/summary/Explanation.tsx';
import { Summary } from '../../shared/summary/Summary.tsx';
import { clearSummaryData, getChapterDetailsSummary, getChapterDetailsSummaryError } from '../actions.ts';
import { ChapterHead } from '../ChapterHead.tsx';
import { selectChapterDetails } from '../reducer.ts';
import { ChapterQuestions } from './ChapterQuestions.tsx';

interface ChapterSummaryTabProps {
  chapter: Chapter;
  isPublic?: boolean;
  setIsOpenRegisterModal?: (isOpen: boolean) => void;
  /** Offers a lesson about the chapter. */
  lessonRequestBanner?: ReactNode;
}

/** What a chapter is about, in writing and as a video. */
export const ChapterSummaryTab = (props: ChapterSummaryTabProps) => (
  <ErrorDisplay errorType="content-blocking">
    <ChapterHead chapter={props.chapter} page="chapter_details_summary" />
    <SummaryTab {...props} />
    <ChapterQuestions chapterId={props.chapter.id} isPublic={props.isPublic} />
  </ErrorDisplay>
);

function SummaryTab({ chapter, lessonRequestBanner, ...view }: ChapterSummaryTabProps) {
  const { id, has_summary, user_can_only_see_lists } = chapter;
  const { t } = useTranslation();
  const { loadingSummary, chapterDetailsSummary: summary } = useSelector(selectChapterDetails);
  // Both conditions count: a chapter with has_summary set still gives false for a user who may
  // only see lists, so nothing is requested and the empty state shows.
  const hasSummary = Boolean(has_summary) && !user_can_only_see_lists;
  useSummary(id, hasSummary);
  // The skeleton wins over the empty state, so a chapter without a summary gets its message only
  // once loadingSummary is no longer set.
  if (loadingSummary) return <Skeleton className="chapter-skeleton" />;
  if (!hasSummary)
    return (
      <EmptyState
        image={pointerTestIcon}
        title={t('chapter_details.summary.empty_paragraphs.title')}
        description={t('chapter_details.summary.empty_paragraphs.description')}
      />
    );
  return (
    <>
      <Explanation
        summary={summary}
        type="chapter"
        viewed={{ event_name: EVENT_NAMES.CHAPTER_VIDEO_VIEWED, object_id: id }}
        {...view}
      >
        {summary.content && <Summary content={summary.content} itemId={id} type="chapter_summary" />}
      </Explanation>
      {lessonRequestBanner}
    </>
  );
}

function useSummary(chapterId: number, hasSummary: boolean) {
  const dispatch = useDispatch();
  useEffect(() => {
    // Without a summary no request goes out; the error action is dispatched straight away in its
    // place.
    dispatch(hasSummary ? getChapterDetailsSummary(chapterId) : getChapterDetailsSummaryError());
    // Runs on unmount and also before the effect repeats for another chapterId, so one chapter's
    // summary is cleared before the next is asked for.
    return () => void dispatch(clearSummaryData());
  }, [dispatch, chapterId, hasSummary]);
}
