import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import type { PageProps } from '../../core/addresses/routing.ts';
import { lazy } from '../../core/lazy.tsx';
import { ErrorDisplay } from '../../ui/page/errors/ErrorDisplay.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import { cleanListsState, setDashboardLoading } from './actions.ts';
import './listsDashboard.css';
import { RecentTab } from './RecentTab.tsx';

/** "/books" is an old address, without content of its own. */
const contents: Record<string, React.ComponentType | undefined> = {
  '/recent': RecentTab,
  '/folders': lazy(() => import('./FoldersTab.tsx')),
};

/** The signed-in home. The address chooses its tab; the menu leads to them. */
export default function ListsDashboard({ pattern }: PageProps) {
  const dispatch = useDispatch();
  // All tabs load into one slice, so each begins with an empty one.
  // biome-ignore lint/correctness/useExhaustiveDependencies: for every tab
  useEffect(() => {
    dispatch(setDashboardLoading());
    return () => void dispatch(cleanListsState());
  }, [dispatch, pattern]);
  const Content = contents[pattern];
  return (
    <PageMain className="lists-dashboard">
      <ErrorDisplay key={pattern} errorType="content-blocking">
        {Content && <Content />}
      </ErrorDisplay>
    </PageMain>
  );
}
