/*
 * Draws a title in a span styled by classes alone: colour, the caller's class and the theme are
 * joined, and a colour or class not given adds nothing.
 */
import type { ReactNode } from 'react';
import { joinClasses } from './joinClasses.ts';
import { useTheme } from './ThemeProvider.tsx';
import './Label.css';

export type LabelColor = 'purple' | 'grey' | 'orange' | 'red' | 'green' | 'yellow' | 'blue' | 'white';

export interface LabelProps {
  title: ReactNode;
  color?: LabelColor;
  /** "with-dot" puts a dot before the title. */
  className?: string;
}

export function Label({ title, color, className }: LabelProps) {
  const { theme } = useTheme();
  return <span className={joinClasses('vorp-label-wrapper', color, className, theme)}>{title}</span>;
}
