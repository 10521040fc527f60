import type { IncomingMessage } from 'node:http';
import { type WebSocket, WebSocketServer } from 'ws';
import { stateOf, type World, worldOf } from './world.ts';

/** A subscription of one socket to one channel, with its identifier exactly as it came. */
export interface Subscription {
  identifier: string;
  parameters: Record<string, string>;
  send: (message: object) => void;
  /** Tells the client why it is not let in. */
  disconnect: (reason: object) => false;
  /** Ends the socket like a lost line. */
  cut: () => void;
}
/** Accepts or rejects subscriptions, receives the client's messages, and is told when a subscription ends. */
export interface Channel {
  subscribe: (world: World, subscription: Subscription) => boolean;
  receive?: (world: World, subscription: Subscription, data: Record<string, unknown>) => void;
  unsubscribe?: (world: World, subscription: Subscription) => void;
}
export const channels: Record<string, Channel> = {
  UserChannel: { subscribe: (world, { parameters }) => world.tokens.has(parameters.x_auth_token ?? '') },
};

const subscriptionsOf = stateOf(() => new Map<WebSocket, Subscription[]>());
const pingMs = 3000;

/** Websockets that speak the Action Cable protocol. */
export function createCable() {
  const server = new WebSocketServer({ noServer: true });
  const accept = (socket: WebSocket, request: IncomingMessage) => {
    const world = worldOf(request.headers.host ?? '');
    const own: Subscription[] = [];
    subscriptionsOf(world).set(socket, own);
    const write = (frame: object) => socket.send(JSON.stringify(frame));
    const ping = setInterval(() => write({ type: 'ping', message: Math.floor(Date.now() / 1000) }), pingMs);
    write({ type: 'welcome' });
    socket.on('message', (text) => {
      const { command, identifier, data } = JSON.parse(String(text));
      const parameters = JSON.parse(identifier);
      const channel = channels[parameters.channel];
      const existing = own.find((entry) => entry.identifier === identifier);
      if (command === 'message' && existing) return channel?.receive?.(world, existing, JSON.parse(data));
      if (command !== 'subscribe') return;
      const subscription: Subscription = {
        identifier,
        parameters,
        send: (message) => write({ identifier, message }),
        disconnect: (reason) => {
          write({ type: 'disconnect', reason: JSON.stringify(reason) });
          return false;
        },
        cut: () => socket.terminate(),
      };
      const isAccepted = channel?.subscribe(world, subscription) ?? false;
      write({ identifier, type: isAccepted ? 'confirm_subscription' : 'reject_subscription' });
      if (isAccepted) own.push(subscription);
    });
    socket.on('close', () => {
      clearInterval(ping);
      subscriptionsOf(world).delete(socket);
      for (const entry of own) channels[entry.parameters.channel ?? '']?.unsubscribe?.(world, entry);
    });
  };
  server.on('connection', accept);
  return server;
}

/** Sends a message to everybody on a channel, or to those that `isMeant` names. */
export function broadcast(
  world: World,
  channel: string,
  message: object,
  isMeant: (parameters: Record<string, string>) => boolean = () => true,
) {
  for (const subscription of [...subscriptionsOf(world).values()].flat())
    if (subscription.parameters.channel === channel && isMeant(subscription.parameters)) subscription.send(message);
}

/** Ends every websocket: "cut" like a lost connection, "close" with a closing message. */
export function endSockets(world: World, manner: 'cut' | 'close') {
  for (const socket of subscriptionsOf(world).keys()) manner === 'cut' ? socket.terminate() : socket.close(1000);
}
