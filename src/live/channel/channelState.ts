import type { Frame } from '../../core/channel/socket.ts';
import type { LiveBattleIncoming, LiveBattleRoom, LiveBattleScreen } from '../records.ts';

/**
 * Where the viewer is, as the server tells it.
 *
 *   (no screen) ──► waiting_room ──► the screens of the game, as the server names them ──► final_scores
 *       ▲                │                          │
 *       └── refused ─────┴──────────────────────────┼──► battle_ended: the host has closed the room, or is gone for good
 *                                                   └──► kicked_out: the host has removed the player
 *
 * The line to the server comes and goes below that. It takes no screen away: the first frame on the next one tells the whole
 * state again.
 *
 *   none ──► connecting ──► open ──► subscribed
 *                ▲            └── lost ──┤
 *                └───────────────────────┘
 */
export interface ChannelState {
  /** Of the room in the page's address; empty where the code is asked for. */
  code: string;
  /** The page shows the answers after the game, which needs no line. */
  isOverview: boolean;
  /** Absent until the room is there. */
  currentScreen?: LiveBattleScreen;
  /** All data so far, the newest over the older. */
  incoming: LiveBattleIncoming;
  isHostConnected: boolean;

  /** "open": nobody has joined on it yet. */
  line: 'none' | 'connecting' | 'open' | 'subscribed';
  /** "missed": the line is gone, which may last only for a moment. "lost": the viewer is told. */
  contact: 'held' | 'missed' | 'lost';
  isOffline: boolean;
  /** The viewer looks at something else than this window. */
  isAway: boolean;
  /** As the player has typed it. */
  nickname?: string;
  hasSubscribed: boolean;
  /** The viewer has just been let in, for the first time on this page or again, and nothing has come since. */
  arrival?: 'first' | 'again';
  /** The room's record that is known here. A newer one has come with the address, and need not be fetched. */
  record: LiveBattleRoom | null;
}
export const atEntrance: ChannelState = {
  code: '',
  isOverview: false,
  incoming: {},
  isHostConnected: true,
  line: 'none',
  contact: 'held',
  isOffline: false,
  isAway: false,
  hasSubscribed: false,
  record: null,
};

export type ChannelEvent =
  | { type: 'address'; code: string; isOverview: boolean }
  /** The room's record has changed. */
  | { type: 'record' }
  /** The player joins. */
  | { type: 'name'; nickname: string }
  | { type: 'frame'; frame: Frame }
  /** The line stands, or is gone. It is tried again without being asked for. */
  | { type: 'open' | 'lost' }
  /** The contact has been missed for a while. */
  | { type: 'overdue' }
  | { type: 'offline' | 'online' }
  /** The viewer leaves the window, or comes back to it. */
  | { type: 'away' | 'back' };

export type ChannelEffect =
  /** At once, also in place of a line that stands. */
  | { type: 'connect' }
  | { type: 'subscribe'; nickname?: string }
  | { type: 'endLine' }
  /** Asks for "overdue". */
  | { type: 'waitForContact' }
  | { type: 'wakeUp' }
  /** What the room's record says is out of date. */
  | { type: 'fetchRoom' }
  /** Another question is on, or the same one is over. */
  | { type: 'setQuestion'; id?: number; isOpen: boolean }
  /** The server has let the player in, whom the room's record does not name yet. */
  | { type: 'introduce'; token: string }
  | { type: 'forgetToken' }
  | { type: 'refuse'; reason: { code?: number; message?: string } }
  | { type: 'notify'; about: 'host_lost_connection' | 'host_reconnected' | 'host_permanently_left' };

export interface ChannelStep {
  state: ChannelState;
  effects: ChannelEffect[];
}

export const isMember = (room: LiveBattleRoom | null) => Boolean(room?.host || room?.live_battle_room_user);

/** On these screens the game is over for the viewer. */
export const isOver = ({ currentScreen }: ChannelState) =>
  currentScreen === 'final_scores' || currentScreen === 'battle_ended' || currentScreen === 'kicked_out';
