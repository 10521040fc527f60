import { type ReactNode, useDeferredValue, useMemo } from 'react';
import { joinClasses } from '../kit/base/joinClasses.ts';
import './switchedView.css';

interface SwitchedViewProps {
  /** Names what is shown: another name stands for other content. */
  view: string;
  className?: string;
  children: ReactNode;
}

/**
 * One of several views of many rows. Taking a thousand rows off the page takes a while, so the former view only hides
 * until there is time for it.
 */
export function SwitchedView({ view, className, children }: SwitchedViewProps) {
  const shown = useMemo(() => ({ view, children }), [view, children]);
  const former = useDeferredValue(shown);
  const views = former.view === view ? [shown] : [former, shown];
  return views.map((entry) => (
    <div
      key={entry.view}
      className={joinClasses('switched-view', className)}
      hidden={entry.view !== view}
      inert={entry.view !== view}
    >
      {entry.children}
    </div>
  ));
}
