/*
 * Chooses between placeholders, an empty state and the scrolling list, from the notifications
 * state in the store. The reducer has already split the entries into recent and old ones, so each
 * section just draws its own array. Scrolling dispatches the request for the next page, and its
 * result comes back through the same selector.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../ui/cards/EmptyState.tsx';
import { Spinner } from '../../ui/kit/base/Spinner.tsx';
import { ScrollBar } from '../../ui/kit/scrolling/ScrollBar.tsx';
import { redDotIcon } from '../../ui/pictures/illustrations.ts';
import { useHasBottomMenu } from '../layout/place.ts';
import { getNotifications, type NotificationItem } from './actions.ts';
import { NotificationCard } from './NotificationCard.tsx';
import { NotificationPlaceholders } from './NotificationPlaceholders.tsx';
import { selectCanLoadMore, selectNotifications } from './reducer.ts';

/** The new and the earlier notifications. More of them load when the user scrolls near the end. */
export default function NotificationList() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { loading, notifications, recentNotifications, oldNotifications, page } = useSelector(selectNotifications);
  // With 10 per page and a total of 25, this holds after the first page (10 < 25) and the second
  // (20 < 25), but not after the third (30).
  const canLoadMore = useSelector(selectCanLoadMore);
  const isPage = useHasBottomMenu();

  // The state starts with `loading` true, so a fresh opening shows placeholders and not a flash of
  // the empty state. Later pages keep the list and add a spinner below it.
  if (notifications.length === 0 && loading) return <NotificationPlaceholders />;
  if (notifications.length === 0)
    return (
      <EmptyState
        className="mobile"
        image={redDotIcon}
        title={t('notifications.empty_state.title')}
        description={t('notifications.empty_state.description')}
      />
    );
  // `page` is already 2 when the first response is in, so the position passed here is 20 then, and
  // 40 after the second page.
  return (
    <ScrollBar
      autoHeight={false}
      thumbColor="var(--scrollbar)"
      viewClassName={isPage ? 'page-scroller' : undefined}
      positionFromStartFetchNewDataPortion={20 * (page - 1)}
      getNewDataPortion={() => canLoadMore && dispatch(getNotifications())}
    >
      <Section title={t('general.new')} notifications={recentNotifications} />
      <Section title={t('general.earlier')} notifications={oldNotifications} />
      {loading && (
        <div className="notifications-loader">
          <Spinner classname="medium" />
        </div>
      )}
    </ScrollBar>
  );
}

function Section({ title, notifications }: { title: string; notifications: NotificationItem[] }) {
  // Leaves out the caption too, for instance when everything loaded so far is recent.
  if (notifications.length === 0) return null;
  return (
    <>
      <h3 className="notifications-caption">{title}</h3>
      <ul>
        {notifications.map((notification) => (
          <NotificationCard key={notification.id} notification={notification} />
        ))}
      </ul>
    </>
  );
}
