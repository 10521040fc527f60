import { WSS_URL } from '../settings.ts';
import { parseJsonSafely } from '../text/json.ts';

/** What the servers send. Greetings and confirmations have no message, and a ping has a time in its place. */
export interface Frame {
  type?: string;
  message?: unknown;
  reason?: string;
}

interface SocketOptions {
  /** Called whenever the line stands: the first time, and after each time that it was lost. */
  onOpen: () => void;
  onFrame: (frame: Frame) => void;
  /** Told how many times in a row the line was lost, or could not be had. */
  onLost?: (failures: number) => void;
  retryMs: number;
  /** Without a sign of life for so long the line counts as lost. The browser may notice that minutes later. */
  silenceMs?: number;
}

export type ChannelSocket = ReturnType<typeof openSocket>;

/** A websocket to the servers that connects again when the line is lost, until it is closed. */
export function openSocket({ onOpen, onFrame, onLost, retryMs, silenceMs }: SocketOptions) {
  let socket: WebSocket;
  let retry: ReturnType<typeof setTimeout>;
  let silence: ReturnType<typeof setTimeout>;
  let failures = 0;

  function connect() {
    socket = new WebSocket(WSS_URL);
    awaitSign();
    socket.onopen = onOpen;
    socket.onmessage = ({ data }) => {
      failures = 0;
      awaitSign();
      const frame = parseJsonSafely<Frame>(data);
      if (frame) onFrame(frame);
    };
    // After a clean close the server does not want a new connection.
    socket.onclose = ({ wasClean }) => (wasClean ? clearTimeout(silence) : lose());
  }
  function awaitSign() {
    clearTimeout(silence);
    if (silenceMs) silence = setTimeout(lose, silenceMs);
  }
  function lose() {
    close();
    retry = setTimeout(connect, retryMs);
    onLost?.(++failures);
  }
  function close() {
    clearTimeout(retry);
    clearTimeout(silence);
    socket.onopen = socket.onmessage = socket.onclose = null;
    socket.close();
  }

  connect();
  return {
    isOpen: () => socket.readyState === WebSocket.OPEN,
    /** The server compares the identifier as a text: the order of its keys counts. Keys without a value are left out. */
    subscribe: (identifier: Record<string, unknown>) =>
      socket.send(JSON.stringify({ command: 'subscribe', identifier: JSON.stringify(identifier) })),
    /** Does not wait for the next try. */
    connectNow() {
      close();
      connect();
    },
    close,
  };
}
