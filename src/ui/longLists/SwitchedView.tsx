import { type ReactNode, useDeferredValue, useMemo } from 'react';
import './switchedView.css';

interface SwitchedViewProps {
  /** The name of the view that shows. */
  view: string;
  children: ReactNode;
}

/**
 * One of several views with many rows. Removing a thousand rows takes a while, so the old view is first only hidden,
 * and removed when the browser has time.
 */
export function SwitchedView({ view, children }: SwitchedViewProps) {
  const shown = useMemo(() => ({ view, children }), [view, children]);
  const former = useDeferredValue(shown);
  const views = former.view === view ? [shown] : [former, shown];
  return views.map((entry) => (
    <div key={entry.view} className="switched-view" hidden={entry.view !== view} inert={entry.view !== view}>
      {entry.children}
    </div>
  ));
}
