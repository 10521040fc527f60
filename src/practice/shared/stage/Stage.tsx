import type { ReactNode, Ref } from 'react';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { useVisibleArea } from './useVisibleArea.ts';
import './stage.css';

interface StageProps {
  ref?: Ref<HTMLElement>;
  className?: string;
  /** Progress and settings, above the card. */
  header: ReactNode;
  /** The question's card or, before and after the questions, one of another kind. */
  children: ReactNode;
  /** Below the card, as wide as the page. */
  footer?: ReactNode;
}

/** The page of a player. It is as high as what can be seen, also while the on-screen keyboard is open. */
export function Stage({ ref, className, header, children, footer }: StageProps) {
  useVisibleArea();
  return (
    <main ref={ref} className={joinClasses('main exercise-page', className)}>
      {header}
      <div className="container exercise-wrap waits">{children}</div>
      {footer}
    </main>
  );
}

interface StageCardProps {
  ref?: Ref<HTMLDivElement>;
  className?: string;
  /** What is asked. It takes the room that the answer leaves. */
  question?: ReactNode;
  /** Where it is answered, right above the bar. */
  children?: ReactNode;
  /** An element of class "bottom-bar", at the foot. */
  bar?: ReactNode;
  /** The question is just appearing. */
  isArriving?: boolean;
}

/** Fills the stage, so that the bar has one place for every question. */
export const StageCard = ({ ref, className, question, children, bar, isArriving }: StageCardProps) => (
  <div ref={ref} className={joinClasses('exercise', isArriving && 'fade-right', className)}>
    <div className="content">
      {question && <div className="stage-question">{question}</div>}
      {children}
    </div>
    {bar}
  </div>
);
