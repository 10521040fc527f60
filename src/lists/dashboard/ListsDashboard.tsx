import { type ComponentType, useLayoutEffect } from 'react';
import { useDispatch } from 'react-redux';
import type { PageProps } from '../../core/addresses/routing.ts';
import { IS_NATIVE } from '../../core/device/native.ts';
import { DEVICE_INFO } from '../../core/device/platform.ts';
import { lazy } from '../../core/lazy.tsx';
import { withTutorChatModal } from '../../tutoring/shared/withTutorChatModal.tsx';
import { GetAppBanner } from '../../ui/cards/GetAppBanner.tsx';
import { ErrorDisplay } from '../../ui/page/errors/ErrorDisplay.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import { AppUpdateNotice } from './AppUpdateNotice.tsx';
import { cleanListsState, setDashboardLoading } from './actions.ts';
import { PhoneHeader } from './PhoneHeader.tsx';
import { RecentTab } from './RecentTab.tsx';
import './listsDashboard.css';

/** "/books" is an old address, without content of its own. */
const tabs: Record<string, ComponentType | undefined> = {
  '/recent': RecentTab,
  '/created': lazy(() => import('./CreatedTab.tsx')),
  '/subjects': lazy(() => import('../../content/shared/subjects/SuggestedSubjectsTab.tsx')),
  '/folders': lazy(() => import('./FoldersTab.tsx')),
};

export default withTutorChatModal(ListsDashboard);

/** The signed-in home. The address chooses its tab; the menu leads to them. */
function ListsDashboard({ pattern }: PageProps) {
  const dispatch = useDispatch();
  // All tabs load into one slice, so each begins with an empty one. Emptied any later, it would lose what the page of a
  // subject, which loads into it too, has asked for already.
  // biome-ignore lint/correctness/useExhaustiveDependencies: for every tab
  useLayoutEffect(() => {
    dispatch(setDashboardLoading());
    return () => void dispatch(cleanListsState());
  }, [dispatch, pattern]);
  const Tab = tabs[pattern];
  return (
    <PageMain className="lists-dashboard">
      {IS_NATIVE ? <AppUpdateNotice /> : DEVICE_INFO.touch && <GetAppBanner />}
      {pattern === '/recent' && <PhoneHeader />}
      <ErrorDisplay key={pattern} errorType="content-blocking">
        {Tab && <Tab />}
      </ErrorDisplay>
    </PageMain>
  );
}
