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
  return views.map((entry) => {
    const isFormer = entry.view !== view;
    return (
      <div
        key={entry.view}
        ref={isFormer ? removeSelection : undefined}
        className="switched-view"
        hidden={isFormer}
        inert={isFormer}
      >
        {entry.children}
      </div>
    );
  });
}

/** A press on a word leaves the caret there. Once the word is hidden, the browser would look for it in every frame. */
const removeSelection = (view: HTMLElement | null) => {
  if (view) getSelection()?.removeAllRanges();
};
