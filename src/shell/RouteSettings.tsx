import { useEffect, useRef } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { goBack } from '../core/addresses/navigation.ts';
import type { PageProps } from '../core/addresses/routing.ts';
import { useIsNarrowerThan } from '../core/device/platform.ts';
import { Redirect } from '../ui/page/routes/Redirect.tsx';
import { toggleNotificationsMenu } from './notifications/actions.ts';
import { selectNotifications, type WithNotifications } from './notifications/reducer.ts';

/**
 * The more menu and the notifications as pages of a narrow screen. The layout draws both; on a wide screen they belong
 * to its bar, and have no page.
 */
export default function RouteSettings({ pattern }: PageProps) {
  const isNarrow = useIsNarrowerThan(1024);
  if (!isNarrow) return <Redirect to="/" />;
  return pattern === '/notifications' && <OpenNotifications />;
}

function OpenNotifications() {
  const dispatch = useDispatch();
  const { getState } = useStore<WithNotifications>();
  useEffect(() => {
    // They stay open while another language draws this page anew.
    if (!selectNotifications(getState()).open) dispatch(toggleNotificationsMenu({ open: true }));
  }, [dispatch, getState]);

  // Without them, as after a failure, nothing is left on this page.
  const { open } = useSelector(selectNotifications);
  const wasOpen = useRef(false);
  useEffect(() => {
    if (wasOpen.current && !open) goBack();
    wasOpen.current = open;
  }, [open]);
  return null;
}
