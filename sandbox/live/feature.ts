/*
 * Puts the routes and cable channels of live battles on the app. A request finds its room in the
 * list that battlesOf holds for the world, by game code, by a player's exercise number or by a
 * player's id. The caller is matched to a player or to the host, the functions of the game module
 * change the room, and the describe functions turn the result into the reply. The answer routes
 * hand unknown exercises on with next(), so handlers for ordinary exercises on the same paths have
 * to be registered after these.
 */
import type { Context } from 'hono';
import type { LiveBattleSettings, LiveBattleSetUp } from '../../src/live/records.ts';
import { channels } from '../server/cable.ts';
import { refuse, type SandboxApp, type SandboxEnv, userOf, viewerOf } from '../server/request.ts';
import { battleChannel } from './channel.ts';
import { type BattleAnswer, createContent } from './content.ts';
import { describeRoom } from './frames.ts';
import { close, goOn, join, remove, sendEvent, sendState, show, skip, takeAnswer } from './game.ts';
import { describeAnswers, describeDetails } from './overview.ts';
import { battlesOf, describeLock, nextExerciseId, type Player, type Room } from './rooms.ts';
import { mountBattleSwitches } from './switches.ts';

/** Live battles. They answer for their own exercises, and leave those of ordinary practice to others. */
export function mountLive(app: SandboxApp) {
  channels['LiveBattle::HostChannel'] = battleChannel;
  channels['LiveBattle::ParticipantChannel'] = battleChannel;
  mountRooms(app);
  mountSteps(app);
  mountBattleSwitches(app);

  for (const path of ['answer', 'exercise_answers'])
    app.post(`/api/v3/exercises/:id/${path}`, async (c, next) => {
      const world = c.get('world');
      const exerciseId = Number(c.req.param('id'));
      // Each player gets an exercise number of their own on joining, so the number alone leads to
      // one player and one room. A number nobody holds, or NaN from text, finds no room and goes
      // on to the next handler.
      const room = battlesOf(world).rooms.find(({ players }) =>
        players.some((entry) => entry.exerciseId === exerciseId),
      );
      if (!room) return next();
      const player = playerOf(c, room);
      if (player?.exerciseId !== exerciseId) return refuse(403, { error: 'The exercise belongs to somebody else' });
      const body = await c.req.json<BattleAnswer & { exercise_answer: BattleAnswer }>();
      const live_battle_answer_summary = takeAnswer(world, room, player, body.exercise_answer ?? body);
      if (path === 'answer') return c.json({ live_battle_answer_summary });
      return c.json({ exercise_answer: { live_battle_answer_summary, streak: null } });
    });
}

function mountRooms(app: SandboxApp) {
  app.post('/api/v3/live_battle_rooms', async (c) => {
    const { live_battle_room: setUp } = await c.req.json<{ live_battle_room: LiveBattleSetUp }>();
    const { id, is_teacher, first_name = '', profile_image } = userOf(c);
    const viewer = viewerOf(c);
    const battles = battlesOf(viewer.world);
    // The index starts at -1 because ask adds one before it reads the question, which makes the
    // first question number 0. The result of createContent is spread first, so the fields below
    // win over any of the same name.
    const room: Room = {
      ...createContent(setUp, viewer),
      code: createCode(battles.rooms),
      hostId: id,
      exerciseId: nextExerciseId(battles),
      hostCanPlay: !is_teacher,
      locked: setUp.locked,
      remote: false,
      isDutch: viewer.locale === 'nl-NL',
      players: [],
      hostLines: new Set(),
      screen: 'waiting_room',
      index: -1,
      askedAt: 0,
      startsAt: 0,
    };
    const { questionSeconds } = battles.pace;
    if (questionSeconds) setTime(room, questionSeconds);
    battles.rooms.push(room);
    // The playing host joins with token undefined, which replaces the random token join would
    // give. From then on playerOf knows this player by account.
    if (room.hostCanPlay)
      join(viewer.world, room, { nickname: first_name, profile_image, userId: id, host: true, token: undefined });
    return c.json({ live_battle_room: describeRoom(room, playerOf(c, room), viewer) });
  });

  app.get('/api/v3/live_battle_rooms/:code', (c) => {
    const room = roomOf(c);
    const player = playerOf(c, room);
    const isHost = c.get('user')?.id === room.hostId;
    // Locking turns away newcomers only: someone already in players, and the host, can still load
    // the room.
    if (room.locked && !player && !isHost) refuse(409, { error: describeLock(room) });
    return c.json({ live_battle_room: describeRoom(room, player, viewerOf(c)) });
  });

  app.patch('/api/v3/live_battle_rooms/:code', async (c) => {
    const room = hostedRoomOf(c);
    const { live_battle_room } = await c.req.json<{ live_battle_room: LiveBattleSettings }>();
    const { locked, remote = room.remote, answer_locale } = live_battle_room;
    const settings = room.content.exercise.all_configuration;
    // The old answer language becomes the question language: with answers in nl and questions in
    // en, choosing en gives answers in en and questions in nl. The new object is built before
    // Object.assign writes, so it still reads the old answer_locale.
    if (settings && answer_locale && answer_locale !== settings.answer_locale)
      Object.assign(settings, { answer_locale, question_locale: settings.answer_locale });
    Object.assign(room, { locked, remote });
    sendState(room);
    sendEvent(room, 'room_settings_changed');
    return c.json({ live_battle_room: describeRoom(room, playerOf(c, room), viewerOf(c)) });
  });

  app.delete('/api/v3/live_battle_room_users/:id', (c) => {
    const world = c.get('world');
    const wanted = Number(c.req.param('id'));
    const room = battlesOf(world).rooms.find(({ players }) => players.some(({ id }) => id === wanted));
    const player = room?.players.find(({ id }) => id === wanted);
    if (!room || !player) return refuse(404, { error: 'There is no such player' });
    const isOwn = playerOf(c, room) === player;
    if (!isOwn && c.get('user')?.id !== room.hostId) refuse(403, { error: 'Only the host removes players' });
    remove(world, room, player, !isOwn);
    return c.body(null, 204);
  });

  app.get('/api/v3/live_battle_rooms/:code/questions', (c) => {
    const room = roomOf(c);
    const isHost = c.get('user')?.id === room.hostId;
    return c.json({ questions: describeAnswers(room, isHost ? undefined : playerOf(c, room), isHost) });
  });
  app.get('/api/v3/live_battle_rooms/:code/questions/:questionId', (c) =>
    c.json({ question: describeDetails(hostedRoomOf(c), Number(c.req.param('questionId'))) }),
  );
}

/** What the host does with a running game. */
function mountSteps(app: SandboxApp) {
  const steps: Record<string, (world: ReturnType<typeof viewerOf>['world'], room: Room) => void> = {
    start: (world, room) => room.screen === 'waiting_room' && show(world, room, 'battle_start_countdown'),
    close: (world, room) => close(world, room, 'room_closed_by_host'),
    go_to_next_screen: goOn,
    skip_current_question_or_word: skip,
  };
  for (const [name, take] of Object.entries(steps))
    app.post(`/api/v3/live_battle_rooms/:code/${name}`, (c) => {
      // hostedRoomOf runs before the step, so a refused caller changes nothing. The reply is 204
      // even when the step ignored the press, such as start outside the waiting room.
      take(c.get('world'), hostedRoomOf(c));
      return c.body(null, 204);
    });
}

/**
 * The time is kept in two places: the exercise is what devices are sent, and content.questions is
 * what the timer in ask reads. Both have to change together.
 */
function setTime({ content }: Room, seconds: number) {
  content.exercise = {
    ...content.exercise,
    time_estimate_in_seconds: seconds,
    questions: content.exercise.questions?.map((question) => ({ ...question, time_estimate_in_seconds: seconds })),
  };
  content.questions = content.questions.map(({ id }) => ({ id, seconds }));
}

function createCode(rooms: Room[]): string {
  // Gives 100000 up to 999999, so six digits without a leading zero; 0.5 from Math.random gives
  // 550000. A code in use is drawn again.
  const code = String(100_000 + Math.floor(Math.random() * 900_000));
  return rooms.some((room) => room.code === code) ? createCode(rooms) : code;
}

function roomOf(c: Context<SandboxEnv>): Room {
  const room = battlesOf(c.get('world')).rooms.find(({ code }) => code === c.req.param('code'));
  return room ?? refuse(404, { error: 'There is no such game' });
}

function hostedRoomOf(c: Context<SandboxEnv>): Room {
  const room = roomOf(c);
  return room.hostId === userOf(c).id ? room : refuse(403, { error: 'Only the host can do this' });
}

/** Known by the token of the room or, signed in, by the account. */
function playerOf(c: Context<SandboxEnv>, { players }: Room): Player | undefined {
  // The undefined checks below matter: a playing host has no token and a puppet has no userId, so
  // without them a request lacking both would match the first such player.
  const token = c.req.header('X-Live-Battle-Room-Token');
  const userId = c.get('user')?.id;
  return (
    players.find((player) => token !== undefined && player.token === token) ??
    players.find((player) => userId !== undefined && player.userId === userId)
  );
}
