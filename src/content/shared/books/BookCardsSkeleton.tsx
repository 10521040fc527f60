import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { SkeletonList } from '../../../ui/kit/base/SkeletonList.tsx';
import './bookCard.css';

/** The places of the first book cards. */
export const BookCardsSkeleton = () => (
  <div className="book-cards" aria-hidden="true">
    <SkeletonList count={6} customEl={<Skeleton type="card" className="book-skeleton" />} />
  </div>
);
