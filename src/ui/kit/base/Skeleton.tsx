import { joinClasses } from './joinClasses.ts';
import { useTheme } from './ThemeProvider.tsx';
import './Skeleton.css';

export type SkeletonType = 'title' | 'desc' | 'circle' | 'image' | 'dropdown-form';

export interface SkeletonProps {
  type?: SkeletonType;
  className?: string;
}

/** The place of something that is still being loaded. */
export function Skeleton({ type, className }: SkeletonProps) {
  const { theme } = useTheme();
  return <div className={joinClasses('vorp-skeleton', type, className, theme)} />;
}
