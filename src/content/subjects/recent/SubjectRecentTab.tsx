/*
 * Loads the recent lists and items of a subject and shows them once both they and the subject are
 * there. The requests need just the id, so they do not wait for the subject. Leaving the tab, or
 * moving to another subject, clears the shared lists slice before anything else is requested.
 */
import { useLayoutEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { cleanListsState, getRecentItems, getRecentLists } from '../../../lists/dashboard/actions.ts';
import { selectLists } from '../../../lists/dashboard/selectors.ts';
import { ListCardsSkeleton } from '../../../lists/shared/ListCardsSkeleton.tsx';
import { RecentLists } from '../../../lists/shared/recent/RecentLists.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import type { Subject } from '../../records.ts';
import { NothingRecent } from './NothingRecent.tsx';
import { SubjectBooksSection } from './SubjectBooksSection.tsx';
import './subjectRecentTab.css';

interface SubjectRecentTabProps {
  subjectId: number;
  /** Loads at the same time. */
  subject?: Subject;
}

/** The user's books of a subject, and what was practised last in it. */
export function SubjectRecentTab({ subjectId, subject }: SubjectRecentTabProps) {
  const dispatch = useDispatch();
  // Before the first drawing: the home page loads into the same slice.
  useLayoutEffect(() => {
    dispatch(getRecentLists({ subject_id: subjectId }));
    dispatch(getRecentItems({ subject_id: subjectId }));
    return () => void dispatch(cleanListsState());
  }, [dispatch, subjectId]);
  const { loading, loadingRecentItems } = useSelector(selectLists);
  // Three loads end in any order, and the placeholder stays until the last has ended.
  if (!subject || loading || loadingRecentItems) return <ListCardsSkeleton count={6} />;
  return (
    <>
      <HelmetWrapper title="titles.subject_detail" titleProps={{ subjectName: subject.name }} />
      <RecentContent subject={subject} />
    </>
  );
}

function RecentContent({ subject }: { subject: Subject }) {
  const { t } = useTranslation();
  const { recentItems, recentLists } = useSelector(selectLists);
  // The replies may lack either list, and a missing one counts as empty.
  const hasBooks = Boolean(recentLists.books?.length);
  const hasItems = Boolean(recentItems.recent_items?.length);
  if (!hasBooks && !hasItems) return <NothingRecent subject={subject} />;
  // At least one of the two is present here. Items without books still show the section for books,
  // which can then offer to add the first. Books without items get a short text where the items
  // would be.
  return (
    <>
      <SubjectBooksSection subject={subject} books={recentLists.books ?? []} />
      {hasItems ? (
        <RecentLists subjectId={subject.id} showTitle={hasBooks || subject.books_available} />
      ) : (
        <section className="nothing-recent">
          <h2>{t('recent_lists.recent_section_title')}</h2>
          <p>{t('subject_details.recent_placeholder')}</p>
        </section>
      )}
    </>
  );
}
