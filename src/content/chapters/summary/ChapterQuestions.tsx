/*
 * Loads the questions about a chapter and shows them once there are some. The first load starts
 * here, and later ones come through getQuestions with a query of the list's own. Both dispatch the
 * same action, and the answer arrives through the chapter slice.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { selectUser } from '../../../core/user/selectors.ts';
import { RelatedQuestions } from '../../../quizzes/shared/questions/RelatedQuestions.tsx';
import { getChapterRelatedQuestions } from '../actions.ts';
import { selectChapterDetails } from '../reducer.ts';
import './chapterQuestions.css';

/** What others have asked about the chapter. Without questions there is nothing to see. */
export function ChapterQuestions({ chapterId, isPublic }: { chapterId: number; isPublic?: boolean }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { can_access_qna } = useSelector(selectUser);
  const { relatedQuestions, loadingRelatedQuestions, loadingSummary } = useSelector(selectChapterDetails);
  // Visitors may read regardless of can_access_qna; a signed-in user needs it, and without it no
  // request is made.
  const mayRead = isPublic || can_access_qna;
  useEffect(() => {
    if (mayRead) dispatch(getChapterRelatedQuestions({}, chapterId));
  }, [dispatch, chapterId, mayRead]);

  // Waits until the summary has loaded or failed, so the questions do not appear ahead of it. This
  // return must stay below the hooks, which have to run on each render.
  if (loadingSummary || !relatedQuestions.results.length) return null;
  return (
    <section className="chapter-questions">
      <h2>{t('chapter_details.summary.related_questions_title')}</h2>
      <RelatedQuestions
        data={relatedQuestions}
        loading={loadingRelatedQuestions}
        getQuestions={(query) => dispatch(getChapterRelatedQuestions(query, chapterId))}
        isPublic={isPublic}
      />
    </section>
  );
}
