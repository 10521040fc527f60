/*
 * Plays live battles against the app, with HTTP requests on one side and pretended devices on the
 * channel on the other. open makes a room and connects its host; connect then adds players, whose
 * device collects what is sent to it. Requests go to a host called battle and connect uses the
 * world of that name, and the tests need both to reach the same rooms. A test that moves the clock
 * fakes the timers before it opens a room, since a timer set earlier would run on real time.
 */
import { afterEach, expect, test, vi } from 'vitest';
import type { LiveBattleIncoming, LiveBattleRoom } from '../../src/live/records.ts';
import { createApp } from '../server/app.ts';
import type { Subscription } from '../server/cable.ts';
import { worldOf } from '../server/world.ts';
import { battleChannel } from './channel.ts';

const app = createApp();
// Runs after a failing test too, so that faked time does not leak into the next one.
afterEach(() => void vi.useRealTimers());

async function ask(path: string, method = 'GET', body?: object, headers: Record<string, string> = {}) {
  const init = {
    method,
    body: body && JSON.stringify(body),
    headers: { 'Content-Type': 'application/json', ...headers },
  };
  const reply = await app.request(`http://battle/api/v3/${path}`, init);
  // A 204 has no body, and parsing it as JSON would fail.
  return { status: reply.status, body: reply.status === 204 ? undefined : await reply.json() };
}

/** A device on the channel, with what it has heard so far. */
async function connect(parameters: Record<string, string>) {
  // Messages are merged into data, so a field keeps its value until a later message brings a new
  // one. events keeps the names in the order of arrival.
  const device = { data: {} as LiveBattleIncoming, events: [] as string[], reason: undefined as object | undefined };
  const subscription: Subscription = {
    identifier: '',
    parameters: { channel: 'LiveBattle::ParticipantChannel', ...parameters },
    send: (message) => {
      const { data, event_name } = message as { data?: LiveBattleIncoming; event_name?: string };
      Object.assign(device.data, data);
      if (event_name) device.events.push(event_name);
    },
    // The channel returns what this returns when it refuses someone, so false ends up in isIn.
    disconnect: (reason) => {
      device.reason = reason;
      return false;
    },
    cut: () => {},
  };
  const isIn = battleChannel.subscribe(worldOf('battle'), subscription);
  // The channel sends the first state in a microtask. Waiting one turn lets it arrive before the
  // caller looks at the device.
  await Promise.resolve();
  return { device, isIn, leave: () => battleChannel.unsubscribe?.(worldOf('battle'), subscription) };
}

const noor = { 'X-Auth-Token': 'noor-token' };

/**
 * setUp is spread after locked and can override it. The host connects with the account that opened
 * the room, as the channel takes no other on the host's line.
 */
async function open(setUp: object = { list_ids: [2], exercise_type_code: 'full_word' }) {
  const { body } = await ask('live_battle_rooms', 'POST', { live_battle_room: { locked: false, ...setUp } }, noor);
  const room: LiveBattleRoom = body.live_battle_room;
  const { code } = room;
  const step = (name: string) => ask(`live_battle_rooms/${code}/${name}`, 'POST', {}, noor);
  const host = await connect({
    channel: 'LiveBattle::HostChannel',
    live_battle_room_code: code,
    x_auth_token: 'noor-token',
  });
  return { room, code, step, host };
}

test('a room goes from the lobby to the podium, for guests too', async () => {
  vi.useFakeTimers();
  const { room, code, step, host } = await open({ list_ids: [2], exercise_type_code: 'full_word', selected_words: [] });
  const ann = await connect({ live_battle_room_code: code, nickname: 'Ann' });
  const bo = await connect({ live_battle_room_code: code, nickname: 'Bo' });
  // Ann joins without an account, so the token she got on the channel is what identifies her in
  // requests.
  const token = { 'X-Live-Battle-Room-Token': ann.device.data.live_battle_room_token ?? '' };
  const { body } = await ask(`live_battle_rooms/${code}`, 'GET', undefined, token);
  expect(body.live_battle_room.live_battle_room_user).toMatchObject({ nickname: 'Ann' });
  expect(host.device.data.participants).toMatchObject([{ nickname: 'Ann' }, { nickname: 'Bo' }]);

  await step('start');
  expect(bo.device.data.current_screen).toBe('battle_start_countdown');
  const words = room.exercise?.words ?? [];
  // A question is open within 5 seconds. The 22 seconds that follow are more than the 20 a word
  // gets, so time runs out for whoever has not answered.
  for (const [index] of words.entries()) {
    vi.advanceTimersByTime(5000);
    expect(ann.device.data).toMatchObject({ current_screen: 'question_in_progress', participants_with_answer: [] });
    const answer = {
      answer_locale: 'nl',
      question_locale: 'en',
      word_id: ann.device.data.current_question_or_word_id,
      is_answer_correct: true,
      is_exercise_finished: false,
      provided_answer: 'x',
      word_queue: {},
      round_nr: 1,
      display_type: 'full_word',
      marked_as_correct_answer: false,
    };
    const sent = await ask(`exercises/${ann.device.data.exercise_id}/answer`, 'POST', answer, token);
    expect(sent.body.live_battle_answer_summary.info.icon_type).toBe('correct');
    expect(host.device.data.participants_with_answer).toMatchObject([{ nickname: 'Ann' }]);
    // Bo lets the time run out.
    vi.advanceTimersByTime(22_000);
    // One right answer and one silence: not answering counts as wrong.
    expect(host.device.data).toMatchObject({
      current_screen: 'question_results',
      results: { summary: [{ correct_answers_count: 1, wrong_answers_count: 1 }] },
    });
    await step('go_to_next_screen');
    // Between two words, a step leads from the results to the players' positions and another to
    // the next word. After the last word the first step already ends in final_scores.
    if (index < words.length - 1) {
      expect(bo.device.data.result).toMatchObject({ position: 2, preceding_room_user: { nickname: 'Ann' } });
      await step('go_to_next_screen');
    }
  }
  expect(ann.device.data).toMatchObject({ current_screen: 'final_scores', result: { position: 1 } });
  const questions = await ask(`live_battle_rooms/${code}/questions`, 'GET', undefined, token);
  expect(questions.body.questions).toHaveLength(words.length);
  // One of two players was right, hence 50. The array must match in length too, so only the answer
  // that was sent is listed.
  expect(questions.body.questions[0]).toMatchObject({ correctness_percentage: 50, exercises: [{ answer: 'x' }] });
});

test('whoever comes back has the old place; a locked room lets nobody else in', async () => {
  const { code } = await open();
  const ann = await connect({ live_battle_room_code: code, nickname: 'Ann' });
  const x_live_battle_room_token = ann.device.data.live_battle_room_token ?? '';
  ann.leave();
  await ask(`live_battle_rooms/${code}`, 'PATCH', { live_battle_room: { locked: true } }, noor);
  // The channel looks for a known player before it checks the lock, so the token lets her in. A
  // count of 1 shows that she did not join as a second player.
  const again = await connect({ live_battle_room_code: code, nickname: 'Ann', x_live_battle_room_token });
  expect([again.isIn, again.device.data.participants_count]).toEqual([true, 1]);
  const late = await connect({ live_battle_room_code: code, nickname: 'Bo' });
  expect([late.isIn, late.device.reason]).toEqual([false, { code: 409, error: 'The game is locked' }]);
  // A request without a token comes from a stranger, whom the lock keeps out here too.
  expect((await ask(`live_battle_rooms/${code}`)).status).toBe(409);
});

test('players hear when the host is away, back, and gone for good', async () => {
  vi.useFakeTimers();
  const { code, host } = await open();
  const { device } = await connect({ live_battle_room_code: code, nickname: 'Ann' });
  // This was the only line of the host, so a timer starts that will close the room. No time passes
  // before the host is back, and coming back clears it.
  host.leave();
  const back = await connect({
    channel: 'LiveBattle::HostChannel',
    live_battle_room_code: code,
    x_auth_token: 'noor-token',
  });
  back.leave();
  // This time nobody comes back. The wait for a host must be no longer than these 30 seconds, or
  // host_left would not be heard yet.
  vi.advanceTimersByTime(30_000);
  expect(device.events).toEqual(['host_connection_loss', 'host_reconnected', 'host_connection_loss', 'host_left']);
  expect((await ask(`live_battle_rooms/${code}`)).status).toBe(404);
});
