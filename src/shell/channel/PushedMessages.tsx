import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { IS_NATIVE } from '../../core/device/native.ts';
import { useIsLoggedIn } from '../../core/user/useIsLoggedIn.ts';
import { UserChannelListener } from './UserChannelListener.tsx';

/** Receives what the server pushes: over the websocket while signed in, and as push messages. It renders nothing. */
export function PushedMessages() {
  const dispatch = useDispatch();
  const isSignedIn = useIsLoggedIn();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a user who has just signed in is asked too
  useEffect(() => {
    if (!IS_NATIVE) return;
    import('./pushNotifications.ts')
      .then(({ receivePushNotifications }) => receivePushNotifications(dispatch))
      .catch(() => {});
  }, [isSignedIn, dispatch]);
  return isSignedIn && <UserChannelListener />;
}
