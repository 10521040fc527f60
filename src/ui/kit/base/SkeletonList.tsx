import { Fragment, type ReactNode } from 'react';
import { Skeleton, type SkeletonProps } from './Skeleton.tsx';

export interface SkeletonListProps extends SkeletonProps {
  count: number;
  /** Class of a block around each row, such as a grid cell. */
  wrapperClassName?: string;
  /** Drawn in place of a `Skeleton`. */
  customEl?: ReactNode;
}

export function SkeletonList({ count, type, className, wrapperClassName, customEl }: SkeletonListProps) {
  const row = customEl ?? <Skeleton type={type} className={className} />;
  const keys = Array.from({ length: count }, (_, index) => index);
  if (!wrapperClassName) return keys.map((key) => <Fragment key={key}>{row}</Fragment>);
  return keys.map((key) => (
    <div key={key} className={wrapperClassName}>
      {row}
    </div>
  ));
}
