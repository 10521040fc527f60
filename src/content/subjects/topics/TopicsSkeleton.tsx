import { ListCardsSkeleton } from '../../../lists/shared/ListCardsSkeleton.tsx';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { FiltersSkeleton } from '../../shared/FiltersSkeleton.tsx';
import './topicCategories.css';

/** The first topics under their headings, while they load. */
export const TopicsSkeleton = ({ withFilters }: { withFilters: boolean }) => (
  <div className="topics-skeleton" aria-hidden="true">
    {withFilters && <FiltersSkeleton />}
    <Skeleton type="title" />
    <Skeleton type="desc" />
    <ListCardsSkeleton count={3} />
    <Skeleton type="desc" />
    <ListCardsSkeleton count={3} />
  </div>
);
