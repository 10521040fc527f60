import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { ErrorDisplay } from '../../ui/page/errors/ErrorDisplay.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import { cleanListsState, setDashboardLoading } from './actions.ts';
import './listsDashboard.css';
import { RecentTab } from './RecentTab.tsx';

/** The signed-in home. */
export default function ListsDashboard() {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(setDashboardLoading());
    return () => void dispatch(cleanListsState());
  }, [dispatch]);
  return (
    <PageMain className="lists-dashboard">
      <ErrorDisplay errorType="content-blocking">
        <RecentTab />
      </ErrorDisplay>
    </PageMain>
  );
}
