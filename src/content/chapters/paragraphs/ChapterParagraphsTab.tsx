/*
 * Shows the practice tab: it asks for the paragraphs when it mounts, waits for them behind
 * placeholders and then puts together lists, topics, banner and links. What appears depends on the
 * type of book and on whether the user may see lists only. The chapter comes as a prop, while the
 * paragraphs come from the store, which the tab empties when it goes.
 */
import { type ReactNode, useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { ListCardsSkeleton } from '../../../lists/shared/ListCardsSkeleton.tsx';
import { CompactBanner } from '../../../ui/cards/CompactBanner.tsx';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { ErrorDisplay } from '../../../ui/page/errors/ErrorDisplay.tsx';
import { bookIcon, pointerTestIcon } from '../../../ui/pictures/illustrations.ts';
import type { Chapter } from '../../records.ts';
import { getChapterPath } from '../../shared/paths.ts';
import { clearParagraphsData, getChapterDetailsParagraphs } from '../actions.ts';
import { ChapterHead } from '../ChapterHead.tsx';
import { selectChapterDetails } from '../reducer.ts';
import { getChapterParts } from '../tabs.ts';
import { ChapterLists } from './ChapterLists.tsx';
import { ChapterParagraphs } from './ChapterParagraphs.tsx';

interface ChapterParagraphsTabProps {
  chapter: Chapter;
  isPublic?: boolean;
  /** Offers a lesson about the chapter. */
  lessonRequestBanner?: ReactNode;
}

/** What can be practised in a chapter: word lists, and topics by paragraph. */
export const ChapterParagraphsTab = (props: ChapterParagraphsTabProps) => (
  <ErrorDisplay errorType="content-blocking">
    <ChapterHead chapter={props.chapter} page="chapter_details" />
    <PracticeTab {...props} />
  </ErrorDisplay>
);

function PracticeTab({ chapter, isPublic, lessonRequestBanner }: ChapterParagraphsTabProps) {
  const { t } = useTranslation();
  // The test tab fills the same paragraphs field, which is why each tab clears it on leaving.
  const { loadingParagraphs, chapterDetailsParagraphs: paragraphs } = useSelector(selectChapterDetails);
  const { id, user_can_only_see_lists: hasOnlyLists, book_type, core_lists } = chapter;
  useParagraphs(id, hasOnlyLists);
  // A user with lists only never starts the load, so loadingParagraphs stays at its initial true.
  // Without the second condition the placeholders would never give way.
  if (loadingParagraphs && !hasOnlyLists) return <ListCardsSkeleton count={6} />;
  const isNext = book_type === 'next';
  // Decides between topics and the empty state. A 'next' book with 0 paragraphs gets the empty
  // state; another type with 3 core_lists shows just those, and with none it gets the empty state
  // as well.
  const hasTopics = isNext && !hasOnlyLists && paragraphs.length > 0;
  return (
    <>
      <ChapterLists chapter={chapter} isPublic={isPublic} />
      {hasTopics && <ChapterParagraphs chapter={chapter} paragraphs={paragraphs} />}
      {!hasTopics && (isNext || !core_lists?.length) && (
        <EmptyState
          image={pointerTestIcon}
          title={t('chapter_details.paragraphs.empty_paragraphs.title')}
          description={t('chapter_details.paragraphs.empty_paragraphs.description')}
        />
      )}
      {isNext && !hasOnlyLists && lessonRequestBanner}
      {isNext && !hasOnlyLists && <WaysOn chapter={chapter} />}
    </>
  );
}

function useParagraphs(chapterId: number, hasOnlyLists = false) {
  const dispatch = useDispatch();
  useEffect(() => {
    // The first render comes before this dispatch, and the placeholders show even then because the
    // flag starts as true.
    if (!hasOnlyLists) dispatch(getChapterDetailsParagraphs(chapterId));
    // Runs on unmount and also before a load for another chapter. It sets the loading flag back to
    // true, so old paragraphs do not flash up on the next visit.
    return () => void dispatch(clearParagraphsData());
  }, [dispatch, chapterId, hasOnlyLists]);
}

/** To the chapter's summary and test. */
function WaysOn({ chapter }: { chapter: Chapter }) {
  const { t } = useTranslation();
  const { hasSummary, hasTest } = getChapterParts(chapter);
  // With neither part there would be only a heading over an empty row.
  if (!hasSummary && !hasTest) return null;
  return (
    <section className="chapter-section">
      <h2>{t('chapter_details.paragraphs.banners_section_title')}</h2>
      <div className="chapter-ways-on">
        {hasSummary && (
          <CompactBanner
            image={bookIcon}
            title={t('chapter_details.paragraphs.summary_banner_title')}
            desc={t('chapter_details.paragraphs.summary_banner_desc')}
            linkTo={getChapterPath(chapter.id, chapter, 'summary')}
          />
        )}
        {hasTest && (
          <CompactBanner
            image={pointerTestIcon}
            title={t('chapter_details.paragraphs.test_banner_title')}
            desc={t('chapter_details.paragraphs.test_banner_desc')}
            linkTo={getChapterPath(chapter.id, chapter, 'test')}
          />
        )}
      </div>
    </section>
  );
}
