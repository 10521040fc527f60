import { joinClasses } from './joinClasses.ts';
import { useTheme } from './ThemeProvider.tsx';
import './Skeleton.css';

export type SkeletonType = 'line' | 'title' | 'desc' | 'circle' | 'image' | 'dropdown-form' | 'card';

export interface SkeletonProps {
  type?: SkeletonType;
  className?: string;
}

/** The place of something that is still being loaded: a line of text, unless its type or class says otherwise. */
export function Skeleton({ className, type = className ? undefined : 'line' }: SkeletonProps) {
  const { theme } = useTheme();
  return <div className={joinClasses('vorp-skeleton', type, className, theme)} />;
}
