import { openSocket } from '../../core/channel/socket.ts';
import { getAuthToken } from '../../core/session/tokens.ts';

/** The kinds of messages that the server pushes to a user. */
export type UserChannelMessage =
  | {
      type: 'notification';
      data: {
        text: string;
        image_url?: string;
        link?: { url: string; title?: string };
        type?: 'achievement';
        achievement_id?: number;
      };
    }
  | { type: 'notification_count'; data: { new_notifications_count?: number } }
  | { type: 'ai_explanation'; data: { request_id: string | number; ai_response?: string } };

const retryMs = 5000;

/** Receives the messages for the signed-in user, until the returned function is called. */
export function openUserChannel(onMessage: (message: UserChannelMessage) => void) {
  const socket = openSocket({
    onOpen: () => socket.subscribe({ channel: 'UserChannel', x_auth_token: getAuthToken() }),
    onFrame: ({ type, message }) => {
      const received = message as UserChannelMessage | undefined;
      if (type !== 'ping' && received?.data) onMessage(received);
    },
    retryMs,
  });
  return socket.close;
}
