import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { ErrorDisplay } from '../../ui/page/errors/ErrorDisplay.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import { cleanListsState, setDashboardLoading } from './actions.ts';
import './listsDashboard.css';
import { RecentTab } from './RecentTab.tsx';

/** The signed-in home. */
export default function ListsDashboard() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(setDashboardLoading());
    return () => void dispatch(cleanListsState());
  }, [dispatch]);
  return (
    <PageMain className="lists-dashboard">
      <h1 className="visually-hidden">{t('sidebar.new_home_btn')}</h1>
      <ErrorDisplay errorType="content-blocking">
        <RecentTab />
      </ErrorDisplay>
    </PageMain>
  );
}
