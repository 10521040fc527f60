import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { ListCardsSkeleton } from './ListCardsSkeleton.tsx';

/** The field, the menu and the first rows, while they load. */
export const FilteredItemsSkeleton = () => (
  <>
    <div className="filter-wrap" aria-hidden="true">
      <Skeleton type="dropdown-form" />
    </div>
    <ListCardsSkeleton count={6} />
  </>
);
