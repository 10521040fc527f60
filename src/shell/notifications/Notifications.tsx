import { useEffect, useEffectEvent, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { lazy } from '../../core/lazy.tsx';
import { selectUser } from '../../core/user/selectors.ts';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { useDialogFocus } from '../../ui/kit/overlays/focus.ts';
import { useLayer } from '../../ui/kit/overlays/layers.ts';
import { useIsNarrow } from '../layout/place.ts';
import { getNotifications, toggleNotificationsMenu } from './actions.ts';
import { NotificationPlaceholders } from './NotificationPlaceholders.tsx';
import { NotificationsHeader } from './NotificationsHeader.tsx';
import { selectCanLoadMore, selectNotifications } from './reducer.ts';
import './notifications.css';

/** Brings the reader of Markdown, while the first page is being asked for. */
const NotificationList = lazy(() => import('./NotificationList.tsx'), <NotificationPlaceholders />);

/** What has happened around the user: a card under the bell, or the whole of a narrow screen. */
export default function Notifications() {
  return useSelector(selectNotifications).open && <Panel />;
}

function Panel() {
  const { positionRight } = useSelector(selectNotifications);
  const panel = useRef<HTMLElement>(null);
  const isNarrow = useIsNarrow();
  useLoading();
  useClosing(isNarrow);
  useDialogFocus(panel, !isNarrow);
  return (
    <section
      ref={panel}
      className={joinClasses('notifications', 'active', 'sidebar-expanded', positionRight !== null && 'position-right')}
      style={{ right: positionRight ?? undefined }}
      role={isNarrow ? undefined : 'dialog'}
      aria-labelledby="notifications-title"
      tabIndex={-1}
    >
      <NotificationsHeader />
      <NotificationList />
    </section>
  );
}

/** The first page comes once the user is known, another one with each new count of unread notifications. */
function useLoading() {
  const dispatch = useDispatch();
  const user = useSelector(selectUser);
  const canLoadMore = useSelector(selectCanLoadMore);
  useEffect(() => {
    if (user.id) dispatch(getNotifications());
  }, [user.id, dispatch]);
  const followUser = useEffectEvent(() => canLoadMore && dispatch(getNotifications()));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the change is the message
  useEffect(() => void followUser(), [user]);
}

/** As a card it goes with a press beside it. */
function useClosing(isNarrow: boolean) {
  const dispatch = useDispatch();
  const close = () => dispatch(toggleNotificationsMenu({ open: false }));
  useLayer(!isNarrow, {
    onEscape: close,
    // The bell closes it by itself, and a toast or a dialog above it has nothing to do with it.
    onPress: ({ target }, isTopmost) => {
      const isOwn = (target as Element).closest('.notifications, .notification-btn, .notification-wrapper');
      if (isTopmost && !isOwn) close();
    },
  });
}
