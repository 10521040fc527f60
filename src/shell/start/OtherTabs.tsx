import { useEffect } from 'react';
import { startAnew } from '../../core/session/session.ts';
import { useIsLoggedIn } from '../../core/user/useIsLoggedIn.ts';

/** Signs this tab out when the user signs out in another one. It renders nothing. */
export function OtherTabs() {
  const isSignedIn = useIsLoggedIn();
  useEffect(() => {
    if (!isSignedIn) return;
    // Signing out gives the device a new id.
    const leave = ({ key }: StorageEvent) => key === 'deviceId' && startAnew();
    window.addEventListener('storage', leave);
    return () => window.removeEventListener('storage', leave);
  }, [isSignedIn]);
  return null;
}
