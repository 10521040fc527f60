import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import type { WithUser } from '../../core/user/reducer.ts';
import { selectUser } from '../../core/user/selectors.ts';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { ListCardsSkeleton } from '../shared/ListCardsSkeleton.tsx';
import { RecentLists } from '../shared/RecentLists.tsx';
import { getRecentItems, getRecentLists } from './actions.ts';
import { NothingRecent } from './NothingRecent.tsx';
import type { WithLists } from './reducer.ts';
import { selectLists } from './reducer.ts';

export function RecentTab() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const userId = useSelector((state: WithUser) => selectUser(state).id);
  useEffect(() => {
    if (!userId) return;
    dispatch(getRecentLists());
    dispatch(getRecentItems());
  }, [dispatch, userId]);

  return (
    <>
      <HelmetWrapper title="titles.recent_list" />
      <h1 className="visually-hidden">{t('sidebar.new_home_btn')}</h1>
      {useIsLoading() ? <RecentListsSkeleton /> : <RecentContent />}
    </>
  );
}

/**
 * True at first, and then one tick late: otherwise the tab would begin with what the former tab has left in the slice.
 */
function useIsLoading() {
  const isLoadingNow = useSelector(
    (state: WithLists) => selectLists(state).loading || selectLists(state).loadingRecentItems,
  );
  const [isLoading, setIsLoading] = useState(true);
  useEffect(() => {
    const timer = setTimeout(setIsLoading, 0, isLoadingNow);
    return () => clearTimeout(timer);
  }, [isLoadingNow]);
  return isLoading;
}

function RecentContent() {
  const { recentItems, recentLists } = useSelector(selectLists);
  return recentItems.recent_items?.length ? <RecentLists showTitle /> : <NothingRecent {...recentLists} />;
}

const RecentListsSkeleton = () => (
  <div className="recent-lists-skeleton">
    <Skeleton type="title" />
    <ListCardsSkeleton count={6} />
  </div>
);
