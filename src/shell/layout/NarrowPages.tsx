import { useEffect, useRef } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { goBack } from '../../core/addresses/navigation.ts';
import type { PageProps } from '../../core/addresses/routing.ts';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { Redirect } from '../../ui/page/routes/Redirect.tsx';
import { toggleNotificationsMenu } from '../notifications/actions.ts';
import { selectNotifications, type WithNotifications } from '../notifications/reducer.ts';
import { useHasBottomMenu } from './place.ts';

/**
 * On a narrow screen the more menu and the notifications are pages. This is their route; the layout renders their
 * content. On a wide screen they open from the menu bar, and these addresses lead to the home page.
 */
export default function NarrowPages({ pattern }: PageProps) {
  const hasBottomMenu = useHasBottomMenu();
  if (!hasBottomMenu) return <Redirect to="/" />;
  const isNotifications = pattern === '/notifications';
  return (
    <>
      <HelmetWrapper title={isNotifications ? 'sidebar.notifications_btn' : 'sidebar.more_btn'} />
      {isNotifications && <OpenNotifications />}
    </>
  );
}

function OpenNotifications() {
  const dispatch = useDispatch();
  const { getState } = useStore<WithNotifications>();
  useEffect(() => {
    // They are open already when this page is mounted again in another language.
    if (!selectNotifications(getState()).open) dispatch(toggleNotificationsMenu({ open: true }));
  }, [dispatch, getState]);

  // When they close, for example after a failure, this page is empty.
  const { open } = useSelector(selectNotifications);
  const wasOpen = useRef(false);
  useEffect(() => {
    if (wasOpen.current && !open) goBack();
    wasOpen.current = open;
  }, [open]);
  return null;
}
