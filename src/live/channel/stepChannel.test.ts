/*
 * Runs the channel's step function on plain data: a list of events goes in, and the last state
 * comes out with the effects that were asked for. `go` carries the state from one event to the
 * next, and `receive` feeds it frames on a subscribed line. One room record serves a whole run, so
 * a test that needs a later moment starts a new run from the state an earlier one has reached.
 */
import { expect, test } from 'vitest';
import type { LiveBattleIncoming, LiveBattleRoom } from '../records.ts';
import { atEntrance, type ChannelEffect, type ChannelEvent, type ChannelState } from './channelState.ts';
import { stepChannel } from './stepChannel.ts';

const code = '123456';
const visitor: LiveBattleRoom = { code, exercise: { id: 1 } };
const host: LiveBattleRoom = { ...visitor, host: true };
const player: LiveBattleRoom = { ...visitor, live_battle_room_user: { id: 11, nickname: 'Ann' } };

/** Where these events lead a viewer, and what they made the page do. */
function go(room: LiveBattleRoom | null, events: ChannelEvent[], from: Partial<ChannelState> = {}) {
  const effects: ChannelEffect[] = [];
  // `from` is spread last, so a test can override even the code: `{ code: '' }` puts the viewer
  // outside the room.
  let state: ChannelState = { ...atEntrance, code, ...from };
  for (const event of events) {
    const step = stepChannel(state, event, room);
    state = step.state;
    effects.push(...step.effects);
  }
  return { state, effects, does: effects.map(({ type }) => type) };
}
/** Without what the store is told about each question. */
function receive(room: LiveBattleRoom, frames: object[], from: Partial<ChannelState> = {}) {
  const events = frames.map((frame) => ({ type: 'frame' as const, frame }));
  const { state, effects } = go(room, events, { line: 'subscribed', ...from });
  return { state, effects: effects.filter(({ type }) => type !== 'setQuestion') };
}
const data = (incoming: LiveBattleIncoming) => ({ message: { data: incoming } });
const event = (event_name: string, incoming?: LiveBattleIncoming) => ({ message: { event_name, data: incoming } });
const on = (current_screen: LiveBattleIncoming['current_screen']) => data({ current_screen });

test('data are merged, and only a frame that names a screen changes it', () => {
  const { state } = receive(player, [
    data({ current_screen: 'waiting_room', participants_count: 2 }),
    { type: 'ping', message: 1766517600 },
    { type: 'confirm_subscription' },
    data({ participants_count: 3 }),
  ]);
  expect(state.incoming).toEqual({ current_screen: 'waiting_room', participants_count: 3 });
  // The closing event sets a screen without naming one in its data. The last frame brings only a
  // count, so the `waiting_room` of the first frame must not come back with it.
  const closed = receive(player, [on('waiting_room'), event('room_closed_by_host'), data({ participants_count: 1 })]);
  expect(closed.state.currentScreen).toBe('battle_ended');
});

test('an event is acted on with every frame that brings it, and by those whom it concerns', () => {
  const changed = event('room_settings_changed');
  expect(receive(player, [changed, changed]).effects).toEqual([{ type: 'fetchRoom' }, { type: 'fetchRoom' }]);
  const aboutHost = ['room_settings_changed', 'host_left', 'host_connection_loss', 'host_reconnected'];
  expect(receive(host, [on('waiting_room'), ...aboutHost.map((name) => event(name))])).toMatchObject({
    state: { currentScreen: 'waiting_room', isHostConnected: true },
    effects: [],
  });
  // The player's record has id 11, so 12 is somebody else and the screen stays.
  const kick = (live_battle_room_user_id: number) =>
    receive(player, [on('waiting_room'), event('participant_kicked_out', { live_battle_room_user_id })]);
  expect(kick(12).state.currentScreen).toBe('waiting_room');
  expect(kick(11)).toMatchObject({
    state: { currentScreen: 'kicked_out' },
    effects: [{ type: 'forgetToken' }, { type: 'endLine' }],
  });
});

test('players hear about a lost host where they wait for one', () => {
  const notice = { type: 'notify', about: 'host_lost_connection' };
  // The loss is remembered through the question: it has no effect at first, and the notice comes
  // with `question_results`.
  const lost = [on('question_in_progress'), event('host_connection_loss')];
  expect(receive(player, lost).effects).toEqual([]);
  expect(receive(player, [...lost, on('question_results')]).effects).toEqual([notice]);
  expect(receive(player, [on('interim_scores'), event('host_connection_loss')]).effects).toEqual([notice]);
});

test('nothing ends the podium, and a refusal elsewhere leads back to the code', () => {
  const refusal = { type: 'disconnect', reason: '{"code":409,"error":"The game is locked"}' };
  expect(receive(player, [on('waiting_room'), refusal]).effects).toEqual([
    { type: 'refuse', reason: { code: 409, message: 'The game is locked' } },
  ]);
  // On the podium these three together give a single `endLine`, and none of them moves the screen.
  const ends = [refusal, event('host_left'), event('room_closed_by_host')];
  expect(receive(player, [on('final_scores'), ...ends])).toMatchObject({
    state: { currentScreen: 'final_scores' },
    effects: [{ type: 'endLine' }],
  });
});

const ask = (id: number) => data({ current_screen: 'question_in_progress', current_question_or_word_id: id });

test('the store hears when a question begins and ends, before the record is asked about it', () => {
  // The first frame opens question 1 and, being the first after arrival, also fetches the room.
  // Its repetition changes neither id nor screen, so nothing follows. The results name no
  // question, yet id 1 is closed, because the id is still in the merged data. Then question 2
  // opens, without another fetch.
  const frames = [ask(1), ask(1), on('question_results'), ask(2)];
  const { effects } = go(
    player,
    frames.map((frame) => ({ type: 'frame', frame })),
    { arrival: 'first' },
  );
  expect(effects).toEqual([
    { type: 'setQuestion', id: 1, isOpen: true },
    { type: 'fetchRoom' },
    { type: 'setQuestion', id: 1, isOpen: false },
    { type: 'setQuestion', id: 2, isOpen: true },
  ]);
  expect(receive(player, [on('interim_scores')], { arrival: 'again' }).effects).toEqual([{ type: 'fetchRoom' }]);
});

test('whoever joins is introduced on any screen, until the room knows the player', () => {
  const frames = [
    data({ current_screen: 'question_in_progress', live_battle_room_token: 'T' }),
    on('question_results'),
  ];
  // The second frame carries no token: the one in the second introduction was kept from the first
  // frame.
  const introduction = { type: 'introduce', token: 'T' };
  expect(receive(visitor, frames, { arrival: 'first' }).effects).toEqual([introduction, introduction]);
  expect(receive(player, frames).effects).toEqual([]);
});

const enter = { type: 'address', code, isOverview: false } as const;
const playing = { line: 'subscribed', currentScreen: 'question_in_progress', hasSubscribed: true } as const;

test('the room is fetched unless its record has come with the address', () => {
  // The default state already has this code, and an address with the same code would not count as
  // a move. The empty code makes `enter` end the old line first.
  const outside = { code: '' };
  expect(go(null, [enter], outside).does).toEqual(['endLine', 'fetchRoom']);
  // The address alone connects here. The `record` event then finds the line connecting and adds
  // nothing, and `open` subscribes.
  expect(go(host, [enter, { type: 'record' }, { type: 'open' }], outside).does).toEqual([
    'endLine',
    'connect',
    'subscribe',
  ]);
  // A record from the last visit tells nothing about now.
  expect(go(host, [enter], { ...outside, record: host }).does).toEqual(['endLine', 'fetchRoom']);
  for (const isOverview of [false, true]) {
    // Both addresses give the same effects by different ways: the room needs a line but has no
    // record to follow, while the overview needs no line and fetches only because the record is
    // absent.
    const offline = go(null, [{ ...enter, isOverview }, { type: 'online' }], { ...outside, isOffline: true });
    expect(offline.does).toEqual(['endLine', 'waitForContact', 'fetchRoom']);
  }
});

test('a visitor waits on an open line for a name, and joins with it once, on the next line too', () => {
  const arrived = go(visitor, [{ type: 'record' }, { type: 'open' }]);
  expect(arrived).toMatchObject({ state: { currentScreen: 'waiting_room' }, does: ['forgetToken', 'connect'] });
  const name = { type: 'name', nickname: 'Ann' } as const;
  const subscribe = { type: 'subscribe', nickname: 'Ann' };
  expect(go(visitor, [name], arrived.state).effects).toEqual([subscribe]);
  // The name comes while the line is connecting, so it is stored and a connection asked for. Only
  // `open` subscribes with it, which keeps the player from joining twice.
  const late = go(visitor, [{ type: 'lost' }, name, { type: 'open' }], arrived.state);
  expect(late.effects).toEqual([{ type: 'waitForContact' }, { type: 'connect' }, subscribe]);
  // Without a network the name is only stored. Coming back online fetches the record before
  // connecting, since this viewer is not a member yet.
  const offline = go(visitor, [{ type: 'offline' }, name, { type: 'online' }, { type: 'open' }], arrived.state);
  expect(offline.effects).toEqual([{ type: 'waitForContact' }, { type: 'fetchRoom' }, { type: 'connect' }, subscribe]);
});

test('a lost line takes no screen away, and the viewer hears of it only when it stays lost', () => {
  for (const loss of ['lost', 'offline'] as const) {
    // The second loss finds the contact already missed, so the wait is not started again.
    const missed = go(player, [{ type: loss }, { type: loss }], playing);
    expect(missed).toMatchObject({ state: { currentScreen: 'question_in_progress', contact: 'missed' } });
    expect(missed.does).toEqual(['waitForContact']);
    const frame = { type: 'frame', frame: ask(1) } as const;
    // The frame restores the contact, not the opening of the line. That is why the `overdue` that
    // follows no longer tells the viewer anything.
    const back = go(player, [{ type: 'online' }, { type: 'open' }, frame, { type: 'overdue' }], missed.state);
    expect(back.state.contact).toBe('held');
    expect(back.does).toEqual(['connect', 'subscribe', 'setQuestion', 'fetchRoom']);
    const told = go(player, [{ type: 'overdue' }], missed.state);
    expect(told.state.contact).toBe('lost');
    expect(go(player, [{ type: 'open' }, frame], told.state).state.contact).toBe('held');
  }
});

test('nobody joins again from the overview of answers, or after the game', () => {
  const events: ChannelEvent[] = ['record', 'offline', 'online', 'away', 'back'].map(
    (type) => ({ type }) as ChannelEvent,
  );
  expect(go(player, events, { isOverview: true }).does).toEqual([]);
  expect(go(player, events, { currentScreen: 'final_scores' }).does).toEqual([]);
  // While playing, `record` finds a subscribed line and `away` only sets a flag, so three of the
  // five events have an effect.
  expect(go(player, events, playing).does).toEqual(['waitForContact', 'connect', 'wakeUp']);
});
