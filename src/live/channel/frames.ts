/*
 * Turns one frame into a new state and a list of effects, without carrying any of them out. Data
 * are merged first, then the frame's event is judged on the result, and both can lead to a change
 * of screen. Effects keep the order in which they arose. The room's record is only read here, to
 * tell the host, a known player and a newcomer apart.
 */
import type { Frame } from '../../core/channel/socket.ts';
import { parseJsonSafely } from '../../core/text/json.ts';
import type { LiveBattleIncoming, LiveBattleRoom, LiveBattleScreen } from '../records.ts';
import { type ChannelEffect, type ChannelState, type ChannelStep, isMember, isOver } from './channelState.ts';

/** What a frame of the server changes. */
export function receiveFrame(state: ChannelState, frame: Frame, room: LiveBattleRoom | null): ChannelStep {
  if (frame.type === 'ping') return { state, effects: [] };
  // Once the game is over, or on the overview, a closed line is no refusal, so the viewer stays
  // where they are.
  if (frame.type === 'disconnect')
    return { state, effects: isOver(state) || state.isOverview ? [] : [refuse(frame.reason)] };
  const { data, event_name } = (frame.message ?? {}) as { data?: LiveBattleIncoming; event_name?: string };
  const step = data ? takeData(state, data, room) : { state, effects: [] };
  if (!event_name) return step;
  // Works on the state after the merge, because an event can depend on data of its own frame, such
  // as the id of a removed player.
  const next = takeEvent(step.state, event_name, room);
  return { state: next.state, effects: [...step.effects, ...next.effects] };
}

function refuse(reason?: string): ChannelEffect {
  // A reason that yields nothing still gives a refusal, with neither code nor message.
  const { code, error } = parseJsonSafely<{ code?: number; error?: string }>(reason) ?? {};
  return { type: 'refuse', reason: { code, message: error } };
}

function takeData(state: ChannelState, data: LiveBattleIncoming, room: LiveBattleRoom | null): ChannelStep {
  const { arrival, incoming } = state;
  const { current_screen: screen } = data;
  const effects: ChannelEffect[] = [];
  // The token is kept from earlier frames, since a later one need not repeat it.
  const token = data.live_battle_room_token ?? incoming.live_battle_room_token;
  // With every frame: when the record could not be fetched, the next one tries again.
  if (token && !isMember(room)) effects.push({ type: 'introduce', token });
  // Before the viewer was let in, the question may have changed since the record was fetched.
  else if (arrival === 'again' || (arrival && screen === 'question_in_progress')) effects.push({ type: 'fetchRoom' });
  // Fields that this frame leaves out keep their older values. Clearing `arrival` makes the fetch
  // above happen once for each time the viewer is let in.
  const next: ChannelState = {
    ...state,
    incoming: { ...incoming, ...data },
    arrival: undefined,
    contact: 'held',
  };
  return screen ? showScreen(next, screen, room, effects) : { state: next, effects };
}

function showScreen(
  state: ChannelState,
  currentScreen: LiveBattleScreen,
  room: LiveBattleRoom | null,
  effects: ChannelEffect[] = [],
): ChannelStep {
  // The server may name the same screen again; returning here keeps notices and "endLine" from
  // being repeated.
  if (currentScreen === state.currentScreen) return { state, effects };
  const next = { ...state, currentScreen };
  // A loss during a question was kept silent, so it is told on the first screen where players
  // wait.
  const notices = room?.host || state.isHostConnected ? [] : tellAboutHost(next, 'host_lost_connection');
  if (!isOver(next)) return { state: next, effects: [...effects, ...notices] };
  // The state drops the line in the same step that asks for its end.
  return { state: { ...next, line: 'none' }, effects: [...effects, ...notices, { type: 'endLine' }] };
}

/** Only where players wait for the host. */
const tellAboutHost = (
  { currentScreen = '' }: Pick<ChannelState, 'currentScreen'> | { currentScreen: '' },
  about: 'host_lost_connection' | 'host_reconnected',
): ChannelEffect[] =>
  ['waiting_room', 'interim_scores', 'question_results'].includes(currentScreen) ? [{ type: 'notify', about }] : [];

function takeEvent(state: ChannelState, event: string, room: LiveBattleRoom | null): ChannelStep {
  const isOnPodium = state.currentScreen === 'final_scores';
  const stay = { state, effects: [] };
  // Stands before the check for the host, so the host's own page ends as well.
  if (event === 'room_closed_by_host') return isOnPodium ? stay : showScreen(state, 'battle_ended', null);
  if (event === 'participant_kicked_out') {
    const own = room?.live_battle_room_user?.id;
    // Without the check for undefined, a viewer with no player record would match an event that
    // carries no id, and be shown as removed.
    if (own === undefined || own !== state.incoming.live_battle_room_user_id) return stay;
    return showScreen({ ...state, isHostConnected: true }, 'kicked_out', room, [{ type: 'forgetToken' }]);
  }
  // The events below tell players about the host, so the host's page ignores them.
  if (room?.host) return stay;
  switch (event) {
    case 'host_left': {
      const notice: ChannelEffect = { type: 'notify', about: 'host_permanently_left' };
      return isOnPodium ? stay : showScreen({ ...state, isHostConnected: true }, 'battle_ended', room, [notice]);
    }
    case 'host_connection_loss':
      // The flag is set even where no notice is due, so that `showScreen` can give it later.
      return { state: { ...state, isHostConnected: false }, effects: tellAboutHost(state, 'host_lost_connection') };
    case 'host_reconnected':
      return { state: { ...state, isHostConnected: true }, effects: tellAboutHost(state, 'host_reconnected') };
    case 'room_settings_changed':
      return { state, effects: [{ type: 'fetchRoom' }] };
    default:
      return stay;
  }
}
