import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { WithUser } from '../../core/user/reducer.ts';
import { selectUser } from '../../core/user/selectors.ts';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { HelmetWrapper } from '../../ui/page/PageHead.tsx';
import { ListCardsSkeleton } from '../shared/ListCardsSkeleton.tsx';
import { RecentLists } from '../shared/RecentLists.tsx';
import { getRecentItems, getRecentLists } from './actions.ts';
import type { WithLists } from './reducer.ts';

export function RecentTab() {
  const dispatch = useDispatch();
  const userId = useSelector((state: WithUser) => selectUser(state).id);
  const { loading, loadingRecentItems, recentItems } = useSelector((state: WithLists) => state.listsReducer);
  useEffect(() => {
    if (!userId) return;
    dispatch(getRecentLists());
    dispatch(getRecentItems());
  }, [dispatch, userId]);

  return (
    <>
      <HelmetWrapper title="titles.recent_list" />
      {loading || loadingRecentItems ? (
        <RecentListsSkeleton />
      ) : (
        Boolean(recentItems.recent_items?.length) && <RecentLists showTitle />
      )}
    </>
  );
}

const RecentListsSkeleton = () => (
  <div className="recent-lists-skeleton">
    <Skeleton type="title" />
    <ListCardsSkeleton count={6} />
  </div>
);
