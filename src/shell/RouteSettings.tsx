import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { useIsNarrowerThan } from '../core/platform.ts';
import type { PageProps } from '../core/routing.ts';
import { Redirect } from '../ui/page/Redirect.tsx';
import { toggleNotificationsMenu } from './notifications/actions.ts';

/**
 * The more menu and the notifications as pages of a narrow screen. The layout draws both; on a wide screen they belong
 * to its bar, and have no page.
 */
export default function RouteSettings({ pattern }: PageProps) {
  const dispatch = useDispatch();
  const isNarrow = useIsNarrowerThan(1024);
  useEffect(() => {
    if (isNarrow && pattern === '/notifications') dispatch(toggleNotificationsMenu({ open: true }));
  }, [isNarrow, pattern, dispatch]);
  return isNarrow ? null : <Redirect to="/" />;
}
