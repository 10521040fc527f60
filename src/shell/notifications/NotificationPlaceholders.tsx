/*
 * Stands in for the list while its code or its first page is loading.
 */
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { SkeletonList } from '../../ui/kit/base/SkeletonList.tsx';
import './notificationCard.css';

/**
 * `placeholder` is defined further down, which works because this function first runs at
 * rendering.
 */
export const NotificationPlaceholders = () => <SkeletonList count={10} customEl={placeholder} />;

const placeholder = (
  <div className="notifications-card">
    <Skeleton type="circle" className="medium-x" />
    <Skeleton type="desc" />
  </div>
);
