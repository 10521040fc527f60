import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import type { PageProps } from '../../core/routing.ts';
import { ErrorDisplay } from '../../ui/page/errors/ErrorDisplay.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import { cleanListsState, setDashboardLoading } from './actions.ts';
import './listsDashboard.css';
import { RecentTab } from './RecentTab.tsx';

/** The signed-in home: the last segment of the address names its tab. */
export default function ListsDashboard({ pattern }: PageProps) {
  const dispatch = useDispatch();
  // biome-ignore lint/correctness/useExhaustiveDependencies: every tab starts from an empty slice
  useEffect(() => {
    dispatch(setDashboardLoading());
    return () => void dispatch(cleanListsState());
  }, [dispatch, pattern]);
  return (
    <PageMain className="lists-dashboard">
      {pattern === '/recent' && (
        <ErrorDisplay errorType="content-blocking">
          <RecentTab />
        </ErrorDisplay>
      )}
    </PageMain>
  );
}
