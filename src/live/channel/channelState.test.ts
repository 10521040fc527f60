/*
 * Feeds frames one after another to `receiveFrame` and checks the state they end in and the
 * effects they ask for. Nothing is carried out here: effects are plain records, so their order and
 * number can be compared. The viewer stands in for the room's record and stays the same throughout
 * a run, even after an effect that would fetch a newer one.
 */
import { expect, test } from 'vitest';
import type { LiveBattleIncoming } from '../records.ts';
import { atEntrance, type ChannelEffect, type ChannelState, receiveFrame, type Viewer } from './channelState.ts';

const host: Viewer = { host: true };
const player: Viewer = { live_battle_room_user: { id: 11, nickname: 'Ann' } };

/** What a viewer sees after these frames, and what they made the page do. */
function receive(viewer: Viewer, frames: object[], from: Partial<ChannelState> = {}) {
  // Effects of all frames pile up in order, while only the last state is kept.
  const effects: ChannelEffect[] = [];
  let state: ChannelState = { ...atEntrance, ...from };
  for (const frame of frames) {
    const step = receiveFrame(state, frame, viewer);
    state = step.state;
    effects.push(...step.effects);
  }
  return { state, effects };
}
const data = (incoming: LiveBattleIncoming) => ({ message: { data: incoming } });
const event = (event_name: string, incoming?: LiveBattleIncoming) => ({ message: { event_name, data: incoming } });
const on = (current_screen: LiveBattleIncoming['current_screen']) => data({ current_screen });

test('data are merged, and only a frame that names a screen changes it', () => {
  // The ping and the confirmation carry no message data, so they leave the merged data alone. The
  // last frame replaces the count and keeps the screen.
  const { state } = receive(player, [
    data({ current_screen: 'waiting_room', participants_count: 2 }),
    { type: 'ping', message: 1766517600 },
    { type: 'confirm_subscription' },
    data({ participants_count: 3 }),
  ]);
  expect(state.incoming).toEqual({ current_screen: 'waiting_room', participants_count: 3 });
  // The count that arrives after the closing names no screen, so "battle_ended" stays.
  const closed = receive(player, [on('waiting_room'), event('room_closed_by_host'), data({ participants_count: 1 })]);
  expect(closed.state.currentScreen).toBe('battle_ended');
});

test('an event is acted on with every frame that brings it, and by those whom it concerns', () => {
  const changed = event('room_settings_changed');
  // Repeats are not filtered: two equal events ask for two fetches.
  expect(receive(player, [changed, changed]).effects).toEqual([{ type: 'fetchRoom' }, { type: 'fetchRoom' }]);
  const aboutHost = ['room_settings_changed', 'host_left', 'host_connection_loss', 'host_reconnected'];
  expect(receive(host, [on('waiting_room'), ...aboutHost.map((name) => event(name))])).toMatchObject({
    state: { currentScreen: 'waiting_room', isHostConnected: true },
    effects: [],
  });
  // The event's data are merged before the event is judged, so the id to compare with the viewer's
  // own, 11, is already in the state.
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
  // During a question the loss is only remembered in `isHostConnected`; the notice follows when
  // "question_results" shows.
  const lost = [on('question_in_progress'), event('host_connection_loss')];
  expect(receive(player, lost).effects).toEqual([]);
  expect(receive(player, [...lost, on('question_results')]).effects).toEqual([notice]);
  expect(receive(player, [on('interim_scores'), event('host_connection_loss')]).effects).toEqual([notice]);
});

test('nothing ends the podium, and a refusal elsewhere leads back to the code', () => {
  const refusal = { type: 'disconnect', reason: '{"code":409,"error":"The game is locked"}' };
  // The reason comes as JSON text; its `error` becomes the `message` of the effect.
  expect(receive(player, [on('waiting_room'), refusal]).effects).toEqual([
    { type: 'refuse', reason: { code: 409, message: 'The game is locked' } },
  ]);
  const ends = [refusal, event('host_left'), event('room_closed_by_host')];
  // The single "endLine" comes from reaching the final scores. The refusal and both events after
  // it add nothing.
  expect(receive(player, [on('final_scores'), ...ends])).toMatchObject({
    state: { currentScreen: 'final_scores' },
    effects: [{ type: 'endLine' }],
  });
});

test('what the room says about a question ends with it', () => {
  const ask = (id: number) => data({ current_screen: 'question_in_progress', current_question_or_word_id: id });
  expect(receive(player, [ask(1), ask(1)]).effects).toEqual([]);
  expect(receive(player, [ask(1), ask(2)]).effects).toEqual([{ type: 'forgetQuestion' }]);
  // Whoever comes in during a question asks for the time that is left once the question is known.
  expect(receive(player, [ask(1), ask(1)], { arrival: 'first' }).effects).toEqual([{ type: 'fetchRoom' }]);
  // On "again" the record is fetched whatever the screen; on "first" only when a question is in
  // progress.
  expect(receive(player, [on('interim_scores')], { arrival: 'again' }).effects).toEqual([{ type: 'fetchRoom' }]);
});

test('whoever joins is introduced on any screen, until the room knows the player', () => {
  const frames = [
    data({ current_screen: 'question_in_progress', live_battle_room_token: 'T' }),
    on('question_results'),
  ];
  const introduction = { type: 'introduce', token: 'T' };
  // The second frame brings no token; the one kept from the first is used. The introduction also
  // takes the place of the fetch that this arrival would otherwise cause.
  expect(receive({ host: false }, frames, { arrival: 'first' }).effects).toEqual([introduction, introduction]);
  expect(receive(player, frames).effects).toEqual([]);
});
