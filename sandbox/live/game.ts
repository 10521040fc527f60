/*
 * Runs a game from countdown to final scores. Each change of screen goes through show, which
 * cancels the pending timer, sets the screen and sends the new state; it is set off by room.timer
 * or by a step of the host. Answers from players and puppets are stored in the player's answers
 * map and lead to finishWhenAllAnswered, which brings the end of the question forward once nobody
 * is left to answer. All of it works on the shared Room object, whose timer holds one pending step
 * at a time.
 */
import type { LiveBattleAnswerSummary } from '../../src/live/records.ts';
import type { World } from '../server/world.ts';
import { type BattleAnswer, describeQuestion, judge } from './content.ts';
import { describeState, questionOf } from './frames.ts';
import { battlesOf, describePlayer, nextExerciseId, type Player, type Room } from './rooms.ts';

/*
 * waiting_room ─► battle_start_countdown ─► question_in_progress ─► question_results ─┬─► interim_scores ─► the next question
 *                                                    │                                └─► final_scores, after the last one
 *                                                    └─► question_skipped ─► the next question, or final_scores
 */

/** The clients report their own "no answer" when the time is up. */
const graceMs = 2000;
/** The verdict reaches the last player before the results do. */
const replyMs = 200;

export function show(world: World, room: Room, screen: Room['screen']) {
  // A timer left over from the previous screen would otherwise fire in the middle of the next one.
  clearTimeout(room.timer);
  room.screen = screen;
  if (screen === 'battle_start_countdown') {
    const countdownMs = battlesOf(world).pace.countdownSeconds * 1000;
    // Has to be set before sendState, which works out the seconds to show from it.
    room.startsAt = Date.now() + countdownMs;
    room.timer = setTimeout(() => ask(world, room), countdownMs);
  }
  sendState(room);
}

function ask(world: World, room: Room) {
  room.index++;
  room.askedAt = Date.now();
  const question = questionOf(room);
  if (!question) return show(world, room, 'final_scores');
  show(world, room, 'question_in_progress');
  // Has to follow show, which clears room.timer. A question of 20 seconds ends after 22 unless
  // everybody answers sooner.
  room.timer = setTimeout(() => endQuestion(world, room), question.seconds * 1000 + graceMs);
  for (const player of room.players) if (player.isPuppet) setTimeout(() => guess(world, room, player), 1000);
}

function endQuestion(world: World, room: Room) {
  const question = questionOf(room);
  // Gives everybody an entry for this question, so an answer that arrives later meets the stored
  // verdict in takeAnswer and earns nothing.
  for (const { answers } of room.players)
    if (question && !answers.has(question.id)) answers.set(question.id, missing(room.isDutch));
  show(world, room, 'question_results');
}

const missing = (isDutch: boolean) => ({
  past: [],
  isCorrect: false,
  isMissing: true,
  seconds: 0,
  summary: { info: { message: isDutch ? 'Te laat' : 'Too late', icon_type: 'incorrect' }, points: 0 },
});

/** What the host's "Next" and "Skip" do. A second press changes nothing. */
export function goOn(world: World, room: Room) {
  // Needed after results only: after a skipped last question, ask steps past the end, finds no
  // question and shows the final scores itself.
  const isLast = room.index >= room.content.questions.length - 1;
  if (room.screen === 'question_results') show(world, room, isLast ? 'final_scores' : 'interim_scores');
  else if (room.screen === 'interim_scores' || room.screen === 'question_skipped') ask(world, room);
}
export function skip(world: World, room: Room) {
  if (room.screen === 'question_in_progress') show(world, room, 'question_skipped');
}

export function takeAnswer(world: World, room: Room, player: Player, body: BattleAnswer): LiveBattleAnswerSummary {
  const { id, isCorrect, past } = judge(room.content, body);
  const given = player.answers.get(id);
  // The first answer stands. Sending another returns the same summary and adds no points.
  if (given) return given.summary;
  if (questionOf(room)?.id !== id || room.screen !== 'question_in_progress' || body.no_answer_given) {
    // An answer to another question, outside the question screen or reported as none is stored as
    // missing. For the current question it still counts as answered, so it can bring the end
    // forward.
    player.answers.set(id, missing(room.isDutch));
    finishWhenAllAnswered(world, room);
    return missing(room.isDutch).summary;
  }
  const seconds = (Date.now() - room.askedAt) / 1000;
  // Costs 10 points a second, with a floor of 100 reached at 90 seconds: a right answer after
  // 12.34 seconds gets 877.
  const points = isCorrect ? Math.max(100, Math.round(1000 - 10 * seconds)) : 0;
  const messages = room.isDutch ? ['Goed!', 'Helaas'] : ['Right!', 'Not this time'];
  const info = { message: messages[isCorrect ? 0 : 1], icon_type: isCorrect ? 'correct' : 'incorrect' };
  player.points += points;
  player.answers.set(id, { past, isCorrect, isMissing: false, seconds, summary: { info, points } });
  finishWhenAllAnswered(world, room);
  return { info, points };
}

function finishWhenAllAnswered(world: World, room: Room) {
  const question = questionOf(room);
  if (room.screen !== 'question_in_progress' || !question) return;
  const answered = room.players.filter(({ answers }) => answers.has(question.id));
  for (const line of room.hostLines) line.send({ data: { participants_with_answer: answered.map(describePlayer) } });
  if (answered.length < room.players.length) return;
  // Replaces the question's own timer, so endQuestion runs once. A room without players also gets
  // here, as 0 is not less than 0.
  clearTimeout(room.timer);
  room.timer = setTimeout(() => endQuestion(world, room), replyMs);
}

export function join(world: World, room: Room, known: Partial<Player> & { nickname: string }): Player {
  const battles = battlesOf(world);
  // Has to come before the player is built, because id reads the counter this raises: from 6 it
  // goes to 7, which gives id 7, exercise 900007 and colors[2]. The known fields are spread last
  // and replace the defaults, even when they are undefined.
  const exerciseId = nextExerciseId(battles);
  const colors = ['#8952da', '#29b966', '#20b6f8', '#ff9900', '#ff4548'];
  const player: Player = {
    id: battles.lastId,
    profile_image: { profile_letter: [...known.nickname][0]?.toUpperCase(), profile_color: colors[exerciseId % 5] },
    exerciseId,
    token: crypto.randomUUID(),
    points: 0,
    answers: new Map(),
    lines: new Set(),
    ...known,
  };
  room.players.push(player);
  return player;
}

/** Takes a player out, and tells everybody. */
export function remove(world: World, room: Room, player: Player, isRemovedByHost: boolean) {
  room.players = room.players.filter((other) => other !== player);
  const data = { participants: room.players.map(describePlayer), participants_count: room.players.length };
  const event = { event_name: 'participant_kicked_out', data: { ...data, live_battle_room_user_id: player.id } };
  const message = isRemovedByHost ? event : { data };
  // The player is already out of room.players, so linesOf misses their lines and they are added
  // here.
  for (const line of [...linesOf(room), ...player.lines]) line.send(message);
  // The one who left may have been the last without an answer.
  finishWhenAllAnswered(world, room);
}

export function close(world: World, room: Room, event_name: 'room_closed_by_host' | 'host_left') {
  clearTimeout(room.timer);
  clearTimeout(room.absence);
  battlesOf(world).rooms = battlesOf(world).rooms.filter((other) => other !== room);
  for (const line of linesOf(room)) line.send({ event_name });
}

const linesOf = ({ players, hostLines }: Room) => [...players.flatMap(({ lines }) => [...lines]), ...hostLines];

/** Tells everybody the whole state. Players with the same device as the host, so a playing host, are told once. */
export function sendState(room: Room) {
  const host = room.players.find((player) => player.host);
  for (const line of room.hostLines) line.send({ data: describeState(room, host, true) });
  for (const player of room.players)
    for (const line of player.lines) line.send({ data: describeState(room, player, false) });
}
export const sendEvent = (room: Room, event_name: string) => {
  for (const { lines } of room.players) for (const line of lines) line.send({ event_name });
};

/** Puppets are right two times in three. */
function guess(world: World, room: Room, player: Player) {
  const question = questionOf(room);
  if (!question || player.answers.has(question.id)) return;
  // Depends only on id and index, so the outcome isn't random: puppet 7 is right at index 0 (7 % 3
  // is 1) and wrong at index 2 (9 % 3 is 0). Its time is 1.7 seconds, and a right answer earns it
  // 830 points.
  const isCorrect = (player.id + room.index) % 3 > 0;
  const points = isCorrect ? 900 - (player.id % 40) * 10 : 0;
  player.points += points;
  const seconds = 1 + (player.id % 40) / 10;
  const { answers } = describeQuestion(room.content, question.id);
  const chosen = answers.find(({ is_correct = false }) => is_correct === isCorrect);
  const past = [{ answer_text: chosen?.answer_display ?? '?', answer_id: chosen?.id, is_correct: isCorrect }];
  player.answers.set(question.id, { past, isCorrect, isMissing: false, seconds, summary: { points } });
  finishWhenAllAnswered(world, room);
}
