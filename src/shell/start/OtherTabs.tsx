import { useEffect } from 'react';
import { startAnew } from '../../core/session/session.ts';
import { useIsLoggedIn } from '../../core/user/useIsLoggedIn.ts';

/** Whoever signs out in one tab is gone from all, before somebody else signs in. It draws nothing. */
export function OtherTabs() {
  const isSignedIn = useIsLoggedIn();
  useEffect(() => {
    if (!isSignedIn) return;
    // The device is given another name whenever a user goes.
    const leave = ({ key }: StorageEvent) => key === 'deviceId' && startAnew();
    window.addEventListener('storage', leave);
    return () => window.removeEventListener('storage', leave);
  }, [isSignedIn]);
  return null;
}
