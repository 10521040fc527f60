/*
 * Requests the recommendations when it mounts and shows a skeleton until they can appear. The list
 * then starts short and can be unfolded, with the picture of the book filling in for a missing
 * one. The result in the store also tells the tab around it when the list of all lessons may show.
 */
import { useEffect, useMemo, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { selectUser } from '../../../core/user/selectors.ts';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { LessonCards } from '../../shared/LessonCards.tsx';
import { LessonCardsSkeleton } from '../../shared/LessonCardsSkeleton.tsx';
import type { LessonSummary } from '../records.ts';
import { getRecommendedLessons } from './actions.ts';
import { selectLessonOverview } from './reducer.ts';

/**
 * Also the limit for the button: three lessons show without it, a fourth brings it.
 */
const shownAtFirst = 3;

/** Lessons about the user's books. */
export function RecommendedLessons() {
  const dispatch = useDispatch();
  const { id: userId } = useSelector(selectUser);
  useEffect(() => {
    // Without a user's number there is nobody to recommend for; the effect runs again when it
    // arrives.
    if (userId) dispatch(getRecommendedLessons(userId));
  }, [dispatch, userId]);

  const { recommendedLessons: lessons, myLessons } = useSelector(selectLessonOverview);
  // Waits for the user's own lessons too, as the tab does with what follows, so both change from
  // skeleton to content in the same render.
  return lessons && myLessons ? <Lessons lessons={lessons} /> : <RecommendedSkeleton />;
}

function Lessons({ lessons }: { lessons: readonly LessonSummary[] }) {
  const { t } = useTranslation();
  /** The list that is shown whole; a new one begins with its first lessons. */
  const [expanded, setExpanded] = useState<readonly LessonSummary[]>();
  // Compares the arrays themselves, not their contents. A reply that loads again brings a new
  // array, so the list folds up without an effect to reset it.
  const isExpanded = expanded === lessons;
  // An `undefined` end makes `slice` take the whole list. Each lesson is copied before its picture
  // is set, since the records belong to the store, and `||` lets an empty address fall back to the
  // book as well as null.
  const cards = useMemo(
    () =>
      lessons
        .slice(0, isExpanded ? undefined : shownAtFirst)
        .map((lesson) => ({ ...lesson, image_url: lesson.image_url || lesson.book?.image_url })),
    [lessons, isExpanded],
  );
  // Must come after the hooks, which React needs in the same order on each render.
  if (lessons.length === 0) return null;
  return (
    <section className="recommended-lessons">
      <p className="overline">{t('tutoring.lessons_overview.recommended.desc')}</p>
      <h2>{t('tutoring.lessons_overview.recommended.title')}</h2>
      <LessonCards cards={cards} />
      {lessons.length > shownAtFirst && (
        <Button
          type="link"
          color="purple"
          tabIndex={0}
          iconName="expand-more"
          className={isExpanded ? 'active' : undefined}
          aria-expanded={isExpanded}
          title={t(`tutoring.lessons_overview.recommended.${isExpanded ? 'show_less_btn' : 'expand_more_btn'}`)}
          onClick={() => setExpanded(isExpanded ? undefined : lessons)}
        />
      )}
    </section>
  );
}

/** Stands in for all lessons: how many are recommended says where the others begin. */
const RecommendedSkeleton = () => (
  <section className="recommended-lessons">
    <Skeleton type="title" />
    <LessonCardsSkeleton count={9} />
  </section>
);
