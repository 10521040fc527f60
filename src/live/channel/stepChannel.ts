import type { LiveBattleRoom } from '../records.ts';
import {
  atEntrance,
  type ChannelEvent,
  type ChannelState,
  type ChannelStep,
  isMember,
  isOver,
} from './channelState.ts';
import { receiveFrame } from './frames.ts';

/** `room` is the record as it stands now. */
export function stepChannel(state: ChannelState, event: ChannelEvent, room: LiveBattleRoom | null): ChannelStep {
  const step = take(state, event, room);
  const [former, question] = [readQuestion(state), readQuestion(step.state)];
  if (former.id === question.id && former.isOpen === question.isOpen) return step;
  // Before the record is fetched, which is then known to tell about this question.
  return { state: step.state, effects: [{ type: 'setQuestion', ...question }, ...step.effects] };
}

const needsLine = (state: ChannelState) => state.code !== '' && !state.isOverview && !isOver(state);

const readQuestion = ({ currentScreen, incoming }: ChannelState) => ({
  id: incoming.current_question_or_word_id,
  isOpen: currentScreen === 'question_in_progress',
});

function take(state: ChannelState, event: ChannelEvent, room: LiveBattleRoom | null): ChannelStep {
  const stay = { state, effects: [] };
  switch (event.type) {
    case 'address':
      return moveTo(state, event, room);
    case 'record':
      return followRecord({ ...state, record: room }, room);
    case 'name': {
      const named = { ...state, nickname: event.nickname };
      // The line that is gone would still carry it later: beside the next line's, there would be two players.
      if (state.isOffline) return { state: named, effects: [] };
      return state.line === 'open' || state.line === 'subscribed' ? subscribe(named) : connect(named);
    }
    case 'frame':
      return receiveFrame(state, event.frame, room);
    case 'open':
      if (isMember(room) || state.nickname !== undefined) return subscribe(state);
      return { state: { ...state, line: 'open', contact: 'held' }, effects: [] };
    case 'lost':
      return missContact({ ...state, line: 'connecting' });
    case 'overdue':
      return state.contact === 'missed' ? { state: { ...state, contact: 'lost' }, effects: [] } : stay;
    case 'offline': {
      const offline = { ...state, isOffline: true };
      return needsLine(state) ? missContact(offline) : { state: offline, effects: [] };
    }
    case 'online': {
      const online = { ...state, isOffline: false };
      // The overview may have been opened without a line.
      if (!needsLine(state))
        return { state: online, effects: state.isOverview && !room ? [{ type: 'fetchRoom' }] : [] };
      const next = state.line === 'none' ? followRecord(online, room) : connect(online);
      // A member's record is fetched with the first frame.
      return isMember(room) ? next : { ...next, effects: [{ type: 'fetchRoom' }, ...next.effects] };
    }
    case 'away':
      return { state: { ...state, isAway: true }, effects: [] };
    case 'back': {
      const hasSlept = state.isAway && !state.isOffline && needsLine(state);
      return { state: { ...state, isAway: false }, effects: hasSlept ? [{ type: 'wakeUp' }] : [] };
    }
  }
}

function moveTo(
  state: ChannelState,
  { code, isOverview }: { code: string; isOverview: boolean },
  room: LiveBattleRoom | null,
): ChannelStep {
  if (code === state.code) return followRecord({ ...state, isOverview }, room);
  const { record, isOffline } = state;
  const entered = { ...atEntrance, code, isOverview, record, isOffline };
  const left: ChannelStep = { state: entered, effects: [{ type: 'endLine' }] };
  if (!code) return left;
  if (isOffline) return andThen(left, missContact);
  const isFresh = room !== record && room?.exercise !== undefined;
  if (isFresh && String(room.code) === code) return andThen(left, (next) => followRecord(next, room));
  return { ...left, effects: [...left.effects, { type: 'fetchRoom' }] };
}

/** The room's record tells what the viewer is there: its host, a player, or somebody who may still join. */
function followRecord(state: ChannelState, room: LiveBattleRoom | null): ChannelStep {
  const stay = { state, effects: [] };
  if (!room || String(room.code) !== state.code || !needsLine(state)) return stay;
  if (isMember(room)) {
    if (state.line === 'none') return connect(state);
    return state.line === 'open' ? subscribe(state) : stay;
  }
  if (state.hasSubscribed || state.nickname !== undefined) return stay;
  const welcomed: ChannelState = { ...state, currentScreen: 'waiting_room' };
  // The server no longer knows the player of this token.
  const next: ChannelStep = { state: welcomed, effects: [{ type: 'forgetToken' }] };
  return state.line === 'none' ? andThen(next, connect) : next;
}

const andThen = ({ state, effects }: ChannelStep, go: (state: ChannelState) => ChannelStep): ChannelStep => {
  const next = go(state);
  return { state: next.state, effects: [...effects, ...next.effects] };
};

const connect = (state: ChannelState): ChannelStep => ({
  state: { ...state, line: 'connecting' },
  effects: [{ type: 'connect' }],
});

const subscribe = (state: ChannelState): ChannelStep => ({
  state: { ...state, line: 'subscribed', hasSubscribed: true, arrival: state.hasSubscribed ? 'again' : 'first' },
  effects: [{ type: 'subscribe', nickname: state.nickname }],
});

/** Until the viewer is told, the game goes on as if nothing had happened. */
const missContact = (state: ChannelState): ChannelStep =>
  state.contact === 'held'
    ? { state: { ...state, contact: 'missed' }, effects: [{ type: 'waitForContact' }] }
    : { state, effects: [] };
