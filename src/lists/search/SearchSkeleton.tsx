import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { ListCardsSkeleton } from '../shared/ListCardsSkeleton.tsx';

/** A section while it loads. */
export const SearchSkeleton = ({ count, withFilters }: { count: number; withFilters?: boolean }) => (
  <div className="search-filter" aria-hidden="true">
    <div className="search-filter-header">
      <Skeleton type="title" />
    </div>
    {withFilters && (
      <div className="search-filter-sort">
        <Skeleton className="filter-skeleton" />
      </div>
    )}
    <ListCardsSkeleton count={count} />
  </div>
);
