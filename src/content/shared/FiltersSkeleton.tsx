import { SkeletonList } from '../../ui/kit/base/SkeletonList.tsx';
import './filtersSkeleton.css';

/** The first filters of a list, while nobody knows yet what it can be filtered by. */
export const FiltersSkeleton = ({ count = 3 }: { count?: number }) => (
  <div className="filters-skeleton" aria-hidden="true">
    <SkeletonList count={count} />
  </div>
);
