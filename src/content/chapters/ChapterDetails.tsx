/*
 * Draws the page of one chapter: its header, the banner of an announced class and the one tab that
 * the address chooses. The id in the address starts the load, the chapter comes back through the
 * store, and placeholders show until the two ids agree. The loaded chapter then drives two more
 * effects, one that corrects the address and one that informs the tutor chat. Tabs are keyed by
 * the id, so another chapter mounts a fresh tab instead of inheriting the state of the last.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import type { PageProps } from '../../core/addresses/routing.ts';
import { PAGE_SOURCES } from '../../core/events/events.ts';
import { formatChapterTitle, getChapterName, getSlug } from '../../core/text/titles.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { selectUser } from '../../core/user/selectors.ts';
import { ListCardsSkeleton } from '../../lists/shared/ListCardsSkeleton.tsx';
import { ListHeader } from '../../lists/shared/ListHeader.tsx';
import { setAiChatModal } from '../../tutoring/actions.ts';
import { withTutorChatModal } from '../../tutoring/shared/withTutorChatModal.tsx';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { LanguageSelector } from '../../ui/page/languages/LanguageSelector.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import type { Chapter } from '../records.ts';
import { getChapterPath } from '../shared/paths.ts';
import { cleanChapterDetailsState, getChapterDetails } from './actions.ts';
import { ChapterLiveBanner } from './lessonBanners/ChapterLiveBanner.tsx';
import { ChapterRequestBanner } from './lessonBanners/ChapterRequestBanner.tsx';
import { ChapterParagraphsTab } from './paragraphs/ChapterParagraphsTab.tsx';
import { selectChapter } from './reducer.ts';
import { ChapterSummaryTab } from './summary/ChapterSummaryTab.tsx';
import { getChapterTabLinks, getChapterTabs } from './tabs.ts';
import { ChapterTestTab } from './testTab/ChapterTestTab.tsx';
import './chapterDetails.css';

/**
 * The function declaration below is hoisted, so it can be wrapped here; as a const it would not
 * yet be initialised at this point.
 */
export default withTutorChatModal(ChapterDetails, PAGE_SOURCES.CHAPTER);

/** A chapter of a publisher's book: its lists and topics, its summary and its test. Visitors see it too. */
function ChapterDetails({ parameters, isPublic, setIsOpenRegisterModal }: PageProps) {
  const { id = '', chapterName, tab = '' } = parameters;
  const { t } = useTranslation();
  const chapter = useLoadedChapter(id);
  useCanonicalAddress(chapterName, chapter);
  // For a visitor the hook gets undefined and returns before it dispatches.
  useTutorContext(isPublic ? undefined : chapter);
  // A tab that is missing or unknown finds no entry and falls back to index 0. While the chapter
  // loads this index also picks the matching placeholder.
  const chosen = getChapterTabs(t).find(({ value }) => value === tab)?.index ?? 0;
  // A book that has only word lists shows them at every address.
  const activeTab = chapter && chapter.book_type !== 'next' ? 0 : chosen;
  const view = { isPublic, setIsOpenRegisterModal };
  const banner = chapter?.tutoring_banner;
  const canRequestLesson = useCanRequestLesson(chapter, isPublic);
  const tabProps = {
    ...view,
    lessonRequestBanner: chapter && canRequestLesson && <ChapterRequestBanner chapter={chapter} />,
  };
  return (
    <PageMain className="chapter-details-page" isPublic={isPublic}>
      <ListHeader
        title={chapter && formatChapterTitle(chapter.title, chapter.title_number)}
        book={chapter && { cover_picture_url: chapter.book_cover_picture_url }}
        subject={chapter?.subject}
        breadcrumbs={chapter?.breadcrumbs}
        subMenu={chapter && getChapterTabLinks(chapter, t)}
        activeTabIndex={activeTab}
        loading={!chapter}
        {...view}
      />
      {chapter && banner && <ChapterLiveBanner chapter={chapter} banner={banner} />}
      {!chapter && (activeTab === 0 ? <ListCardsSkeleton count={6} /> : <Skeleton className="chapter-skeleton" />)}
      {chapter && activeTab === 0 && <ChapterParagraphsTab key={id} {...tabProps} chapter={chapter} />}
      {chapter && activeTab === 1 && <ChapterSummaryTab key={id} {...tabProps} chapter={chapter} />}
      {chapter && activeTab === 2 && <ChapterTestTab key={id} {...tabProps} chapter={chapter} />}
      {isPublic && chapter && <LanguageSelector className="public" showDisclaimer />}
    </PageMain>
  );
}

function useLoadedChapter(id: string) {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(getChapterDetails(id));
    // When the id changes, React runs this cleanup before the next effect: the state is emptied
    // first and only then does the new load start. The other way round, the reset would come after
    // the new request.
    return () => void dispatch(cleanChapterDetailsState());
  }, [dispatch, id]);
  // The address holds text and the chapter a number, so the ids are compared as text: 12 matches
  // '12' but not '012'.
  const chapter = useSelector(selectChapter);
  // The former chapter stands until the page has said that it has gone.
  return String(chapter?.id) === id ? chapter : undefined;
}

/** While a class about the chapter is announced, no other one is asked for. */
function useCanRequestLesson(chapter: Chapter | undefined, isPublic = false) {
  const { can_see_lessons, show_lesson_holiday_banner: isHoliday } = useSelector(selectUser);
  // While the chapter loads, has_tests is undefined and the answer is false, so the last condition
  // is read only when a chapter is there.
  return !isPublic && Boolean(can_see_lessons && !isHoliday && chapter?.has_tests && !chapter.tutoring_banner);
}

/** Puts the chapter's name into the address. One with another name opens the first tab. */
function useCanonicalAddress(nameInAddress: string | undefined, chapter: Chapter | undefined) {
  // Without a chapter there is no name to compare, so the address is left alone. A missing name
  // differs from the slug and is filled in.
  const isSettled = !chapter || nameInAddress === getSlug(getChapterName(chapter.title, chapter.title_number));
  const path = chapter && getChapterPath(chapter.id, chapter);
  // The effect depends on the path and not on the chapter, so a new chapter object with the same
  // path, as after a lesson request, does not navigate again.
  useEffect(() => {
    if (!isSettled && path) navigateReplace(path);
  }, [isSettled, path]);
}

/** Tells the AI tutor's chat what the page shows. */
function useTutorContext(chapter: Chapter | undefined) {
  const dispatch = useDispatch();
  useEffect(() => {
    // The effect follows the whole chapter object, so the context is sent again whenever the store
    // replaces it.
    if (!chapter) return;
    const { id: chapterId, title } = chapter;
    dispatch(
      setAiChatModal({ source: { name: PAGE_SOURCES.CHAPTER_DETAILS, chapterId, chapterName: title ?? undefined } }),
    );
  }, [dispatch, chapter]);
}
