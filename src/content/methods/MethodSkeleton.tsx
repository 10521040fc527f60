import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { SkeletonList } from '../../ui/kit/base/SkeletonList.tsx';
import { FiltersSkeleton } from '../shared/FiltersSkeleton.tsx';

/** The first books, while they load. */
export const MethodSkeleton = ({ withFilters }: { withFilters: boolean }) => (
  <>
    {withFilters && <FiltersSkeleton />}
    <div className="book-cards" aria-hidden="true">
      <SkeletonList count={6} customEl={<Skeleton type="card" className="book-skeleton" />} />
    </div>
  </>
);
