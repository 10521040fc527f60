import type { Frame } from '../../core/channel/socket.ts';
import { parseJsonSafely } from '../../core/text/json.ts';
import type { EnterCodeError, LiveBattleIncoming, LiveBattleRoom, LiveBattleScreen } from '../records.ts';

/**
 * Where the viewer is, as the server tells it.
 *
 *   enter_code ──► waiting_room ──► the screens of the game, as the server names them ──► final_scores
 *       ▲                │                          │
 *       └── refused ─────┴──────────────────────────┼──► battle_ended: the host has closed the room, or is gone for good
 *                                                   └──► kicked_out: the host has removed the player
 *
 * A lost line changes nothing here. The first frame on the next one tells the whole state again.
 */
export interface ChannelState {
  currentScreen: LiveBattleScreen;
  /** A spinner stands in place of the screen, until a frame names one. */
  loading: boolean;
  /** The line has been lost for a while, which is told beside the spinner. */
  isLost: boolean;
  /** All data so far, the newest over the older. */
  incoming: LiveBattleIncoming;
  isHostConnected: boolean;
  /** The viewer has just been let in, for the first time on this page or again, and nothing has come since. */
  arrival?: 'first' | 'again';
}
export const atEntrance: ChannelState = {
  currentScreen: 'enter_code',
  loading: false,
  isLost: false,
  incoming: {},
  isHostConnected: true,
};

export type ChannelEffect =
  /** What the room's record says is out of date. */
  | { type: 'fetchRoom' }
  /** What the record says about the question belongs to the one before. */
  | { type: 'forgetQuestion' }
  /** The server has let the player in, whom the room's record does not name yet. */
  | { type: 'introduce'; token: string }
  | { type: 'forgetToken' }
  | { type: 'refuse'; reason: Pick<EnterCodeError, 'code' | 'message'> }
  | { type: 'endLine' }
  | { type: 'notify'; about: 'host_lost_connection' | 'host_reconnected' | 'host_permanently_left' };

export interface ChannelStep {
  state: ChannelState;
  effects: ChannelEffect[];
}

/** The room's record tells what the viewer is. */
export type Viewer = Pick<LiveBattleRoom, 'host' | 'live_battle_room_user'> | null;

/** On these screens the game is over for the viewer, and no line is needed. */
export const isOver = ({ currentScreen }: ChannelState) =>
  currentScreen === 'final_scores' || currentScreen === 'battle_ended' || currentScreen === 'kicked_out';

export function receiveFrame(state: ChannelState, frame: Frame, viewer: Viewer): ChannelStep {
  if (frame.type === 'ping') return { state, effects: [] };
  if (frame.type === 'disconnect') return { state, effects: isOver(state) ? [] : [refuse(frame.reason)] };
  const { data, event_name } = (frame.message ?? {}) as { data?: LiveBattleIncoming; event_name?: string };
  const step = data ? takeData(state, data, viewer) : { state, effects: [] };
  if (!event_name) return step;
  const next = takeEvent(step.state, event_name, viewer);
  return { state: next.state, effects: [...step.effects, ...next.effects] };
}

function refuse(reason?: string): ChannelEffect {
  const { code, error } = parseJsonSafely<{ code?: number; error?: string }>(reason) ?? {};
  return { type: 'refuse', reason: { code, message: error } };
}

function takeData(state: ChannelState, data: LiveBattleIncoming, viewer: Viewer): ChannelStep {
  const { arrival, incoming } = state;
  const { current_screen: screen, current_question_or_word_id: question } = data;
  const effects: ChannelEffect[] = [];
  const former = incoming.current_question_or_word_id;
  if (question !== undefined && former !== undefined && question !== former) effects.push({ type: 'forgetQuestion' });
  const token = data.live_battle_room_token ?? incoming.live_battle_room_token;
  // With every frame: when the record could not be fetched, the next one tries again.
  if (token && !viewer?.host && !viewer?.live_battle_room_user) effects.push({ type: 'introduce', token });
  // Before the viewer was let in, the question may have changed since the record was fetched.
  else if (arrival === 'again' || (arrival && screen === 'question_in_progress')) effects.push({ type: 'fetchRoom' });
  const next = { ...state, incoming: { ...incoming, ...data }, arrival: undefined };
  return screen
    ? showScreen({ ...next, loading: false, isLost: false }, screen, viewer, effects)
    : { state: next, effects };
}

function showScreen(
  state: ChannelState,
  currentScreen: LiveBattleScreen,
  viewer: Viewer,
  effects: ChannelEffect[] = [],
): ChannelStep {
  if (currentScreen === state.currentScreen) return { state, effects };
  const next = { ...state, currentScreen };
  const notices = viewer?.host || state.isHostConnected ? [] : tellAboutHost(next, 'host_lost_connection');
  return { state: next, effects: [...effects, ...notices, ...(isOver(next) ? [{ type: 'endLine' as const }] : [])] };
}

/** Only where players wait for the host. */
const tellAboutHost = (
  { currentScreen }: ChannelState,
  about: 'host_lost_connection' | 'host_reconnected',
): ChannelEffect[] =>
  ['waiting_room', 'interim_scores', 'question_results'].includes(currentScreen) ? [{ type: 'notify', about }] : [];

function takeEvent(state: ChannelState, event: string, viewer: Viewer): ChannelStep {
  const isOnPodium = state.currentScreen === 'final_scores';
  const stay = { state, effects: [] };
  if (event === 'room_closed_by_host') return isOnPodium ? stay : showScreen(state, 'battle_ended', null);
  if (event === 'participant_kicked_out') {
    const own = viewer?.live_battle_room_user?.id;
    if (own === undefined || own !== state.incoming.live_battle_room_user_id) return stay;
    return showScreen({ ...state, isHostConnected: true }, 'kicked_out', viewer, [{ type: 'forgetToken' }]);
  }
  if (viewer?.host) return stay;
  switch (event) {
    case 'host_left': {
      const notice: ChannelEffect = { type: 'notify', about: 'host_permanently_left' };
      return isOnPodium ? stay : showScreen({ ...state, isHostConnected: true }, 'battle_ended', viewer, [notice]);
    }
    case 'host_connection_loss':
      return { state: { ...state, isHostConnected: false }, effects: tellAboutHost(state, 'host_lost_connection') };
    case 'host_reconnected':
      return { state: { ...state, isHostConnected: true }, effects: tellAboutHost(state, 'host_reconnected') };
    case 'room_settings_changed':
      return { state, effects: [{ type: 'fetchRoom' }] };
    default:
      return stay;
  }
}
