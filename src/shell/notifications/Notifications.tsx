import { useEffect, useEffectEvent, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { lazy } from '../../core/lazy.tsx';
import { selectUser } from '../../core/user/selectors.ts';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { useDialogFocus } from '../../ui/kit/overlays/focus.ts';
import { useLayer } from '../../ui/kit/overlays/layers.ts';
import { useHasBottomMenu } from '../layout/place.ts';
import { getNotifications, toggleNotificationsMenu } from './actions.ts';
import { NotificationPlaceholders } from './NotificationPlaceholders.tsx';
import { NotificationsHeader } from './NotificationsHeader.tsx';
import { selectCanLoadMore, selectNotifications } from './reducer.ts';
import './notifications.css';

/** Loads the Markdown parser, in parallel with the first request. */
const NotificationList = lazy(() => import('./NotificationList.tsx'), <NotificationPlaceholders />);

/** The notifications: a card below the bell, or a whole page on a narrow screen. */
export default function Notifications() {
  return useSelector(selectNotifications).open && <Panel />;
}

function Panel() {
  const { positionRight } = useSelector(selectNotifications);
  const panel = useRef<HTMLElement>(null);
  const hasBottomMenu = useHasBottomMenu();
  useLoading();
  useClosing(hasBottomMenu);
  useDialogFocus(panel, !hasBottomMenu);
  return (
    <section
      ref={panel}
      className={joinClasses('notifications', 'active', 'sidebar-expanded', positionRight !== null && 'position-right')}
      style={{ right: positionRight ?? undefined }}
      role={hasBottomMenu ? undefined : 'dialog'}
      aria-labelledby="notifications-title"
      tabIndex={-1}
    >
      <NotificationsHeader />
      <NotificationList />
    </section>
  );
}

/** Requests the first page when the user's record has loaded, and another one when the record changes. */
function useLoading() {
  const dispatch = useDispatch();
  const user = useSelector(selectUser);
  const canLoadMore = useSelector(selectCanLoadMore);
  useEffect(() => {
    if (user.id) dispatch(getNotifications());
  }, [user.id, dispatch]);
  const followUser = useEffectEvent(() => canLoadMore && dispatch(getNotifications()));
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the record changes
  useEffect(() => void followUser(), [user]);
}

/** A press outside the card closes it. */
function useClosing(hasBottomMenu: boolean) {
  const dispatch = useDispatch();
  const close = () => dispatch(toggleNotificationsMenu({ open: false }));
  useLayer(!hasBottomMenu, {
    onEscape: close,
    // The bell closes the card by itself. Toasts, and dialogs above the card, leave it open.
    onPress: ({ target }, isTopmost) => {
      const isOwn = (target as Element).closest('.notifications, .notification-btn, .notification-wrapper');
      if (isTopmost && !isOwn) close();
    },
  });
}
