/*
 * Admits connections to a battle room and keeps track of its open lines. subscribe finds the room
 * by its code and hands over to takeHost or takePlayer, which attach the line and have the state
 * sent. When the last host line drops before the final scores, unsubscribe sets a timer that
 * closes the room, unless takeHost clears it in time.
 */
import type { Channel, Subscription } from '../server/cable.ts';
import type { World } from '../server/world.ts';
import { describeState } from './frames.ts';
import { close, join, sendEvent, sendState } from './game.ts';
import { battlesOf, describeLock, type Room } from './rooms.ts';

const longestNickname = 64;

/** Lets hosts and players into their room, and hears when they lose the line. */
export const battleChannel: Channel = {
  subscribe(world, subscription) {
    const { live_battle_room_code: code, channel, x_auth_token = '' } = subscription.parameters;
    const room = battlesOf(world).rooms.find((entry) => entry.code === code);
    if (!room) return subscription.disconnect({ code: 404, error: 'There is no such game' });
    const userId = world.tokens.get(x_auth_token)?.userId;
    if (channel === 'LiveBattle::HostChannel') return userId === room.hostId && takeHost(room, subscription);
    return takePlayer(world, room, subscription, userId);
  },
  unsubscribe(world, subscription) {
    for (const room of battlesOf(world).rooms) {
      for (const { lines } of room.players) lines.delete(subscription);
      // Skips rooms where this was no host line, where the host has another line open, or where
      // the game is over.
      if (!room.hostLines.delete(subscription) || room.hostLines.size || room.screen === 'final_scores') continue;
      sendEvent(room, 'host_connection_loss');
      room.absence = setTimeout(() => close(world, room, 'host_left'), battlesOf(world).pace.hostAbsenceMs);
    }
  },
};

function takeHost(room: Room, subscription: Subscription) {
  // A timer that is set means the players heard of the loss, so only then do they hear of the
  // return.
  if (room.absence) sendEvent(room, 'host_reconnected');
  clearTimeout(room.absence);
  room.absence = undefined;
  room.hostLines.add(subscription);
  const host = room.players.find((player) => player.host);
  queueMicrotask(() => subscription.send({ data: describeState(room, host, true) }));
  return true;
}

function takePlayer(world: World, room: Room, subscription: Subscription, userId: number | undefined) {
  const { nickname = '', x_live_battle_room_token: token } = subscription.parameters;
  // Without the checks for undefined, a guest without an account would match the first other
  // guest.
  const known =
    room.players.find((player) => token !== undefined && player.token === token) ??
    room.players.find((player) => userId !== undefined && player.userId === userId);
  if (!known && room.locked) return subscription.disconnect({ code: 409, error: describeLock(room) });
  const account = world.accounts.find(({ id }) => id === userId);
  const picture = account?.profile_image && { profile_image: account.profile_image };
  const player = known ?? join(world, room, { nickname: nickname.slice(0, longestNickname), userId, ...picture });
  // A newcomer changes what the others see, so the whole room gets the state; someone who returns
  // gets it alone.
  player.lines.add(subscription);
  // After the confirmation.
  queueMicrotask(() => (known ? subscription.send({ data: describeState(room, player, false) }) : sendState(room)));
  return true;
}
