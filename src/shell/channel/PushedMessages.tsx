import { useIsLoggedIn } from '../../core/user/useIsLoggedIn.ts';
import { UserChannelListener } from './UserChannelListener.tsx';
import { usePushNotifications } from './usePushNotifications.ts';

/** Receives what the server pushes: over the websocket while signed in, and as push messages. It renders nothing. */
export function PushedMessages() {
  const isSignedIn = useIsLoggedIn();
  usePushNotifications(isSignedIn);
  return isSignedIn && <UserChannelListener />;
}
