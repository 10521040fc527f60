import { getAuthToken } from '../../core/session/tokens.ts';
import { WSS_URL } from '../../core/settings.ts';
import { parseJsonSafely } from '../../core/text/json.ts';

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

const reconnectMs = 5000;

/** Receives the messages for the signed-in user, until the returned function is called. */
export function openUserChannel(onMessage: (message: UserChannelMessage) => void) {
  let socket: WebSocket;
  let timer: ReturnType<typeof setTimeout>;
  const connect = () => {
    socket = new WebSocket(WSS_URL);
    socket.onopen = () => socket.send(describeSubscription());
    socket.onmessage = ({ data }) => {
      const message = readMessage(data);
      if (message) onMessage(message);
    };
    // After a clean close the server does not want a new connection.
    socket.onclose = ({ wasClean }) => {
      if (!wasClean) timer = setTimeout(connect, reconnectMs);
    };
  };
  connect();
  return () => {
    clearTimeout(timer);
    socket.onopen = socket.onmessage = socket.onclose = null;
    socket.close();
  };
}

/** The server compares the identifier as a text: the order of its keys counts. Without a token its key is left out. */
function describeSubscription() {
  const identifier = JSON.stringify({ channel: 'UserChannel', x_auth_token: getAuthToken() });
  return JSON.stringify({ command: 'subscribe', identifier });
}

/** The message inside a frame. Greetings and confirmations have none, and a ping has a time in its place. */
function readMessage(frame: string): UserChannelMessage | undefined {
  const { type, message } = parseJsonSafely<{ type?: string; message?: UserChannelMessage }>(frame) ?? {};
  return type !== 'ping' && message?.data ? message : undefined;
}
