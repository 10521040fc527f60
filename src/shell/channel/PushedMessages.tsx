import { useIsLoggedIn } from '../../core/user/useIsLoggedIn.ts';
import { UserChannelListener } from './UserChannelListener.tsx';
import { usePushNotifications } from './usePushNotifications.ts';

/** What reaches the user unasked: over the websocket while signed in, and through the phone. It draws nothing. */
export function PushedMessages() {
  const isSignedIn = useIsLoggedIn();
  usePushNotifications(isSignedIn);
  return isSignedIn && <UserChannelListener />;
}
