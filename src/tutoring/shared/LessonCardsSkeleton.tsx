import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { SkeletonList } from '../../ui/kit/base/SkeletonList.tsx';
import './lessonCards.css';

/** Stands in for cards that are loading. */
export const LessonCardsSkeleton = ({ count }: { count: number }) => (
  <div className="lesson-cards" aria-hidden="true">
    <SkeletonList count={count} customEl={<Skeleton type="card" className="lesson-card-skeleton" />} />
  </div>
);
