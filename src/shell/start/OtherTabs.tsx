import { useEffect } from 'react';
import { listenForOtherTabs } from '../../core/session/session.ts';
import { useIsLoggedIn } from '../../core/user/useIsLoggedIn.ts';

/** Follows when the user signs in or out in another tab. It renders nothing. */
export function OtherTabs() {
  const isSignedIn = useIsLoggedIn();
  useEffect(() => listenForOtherTabs(isSignedIn), [isSignedIn]);
  return null;
}
