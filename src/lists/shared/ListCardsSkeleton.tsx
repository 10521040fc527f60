import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { SkeletonList } from '../../ui/kit/base/SkeletonList.tsx';
import './listCards.css';

/** Stands in for rows that are loading. */
export const ListCardsSkeleton = ({ count }: { count: number }) => (
  <div className="list-cards" aria-hidden="true">
    <SkeletonList
      count={count}
      customEl={
        <div className="list-card">
          <Skeleton type="circle" className="medium" />
          <Skeleton type="desc" />
        </div>
      }
    />
  </div>
);
