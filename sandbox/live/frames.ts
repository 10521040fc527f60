/*
 * Turns a room into the plain records that devices receive, without changing the room.
 * describeState makes the message for open lines: a common part, plus what describeScreen adds for
 * the screen now showing, such as standings, results or badges. describeRoom makes the reply to
 * HTTP requests, with the exercise as the asking player sees it. Both work from the current
 * question, which follows from room.index.
 */
import type {
  LiveBattleExercise,
  LiveBattleIncoming,
  LiveBattleResults,
  LiveBattleRoom,
  LiveBattleStanding,
} from '../../src/live/records.ts';
import type { Viewer } from '../server/request.ts';
import { describeQuestion } from './content.ts';
import { describePlayer, type GivenAnswer, type Player, type Room, rank } from './rooms.ts';

const topCount = 5;
const fastestCount = 3;

/**
 * Undefined before the first question, at index -1, and after ask has stepped past the last one;
 * callers have to allow for both.
 */
export const questionOf = ({ content, index }: Room) => content.questions[index];

/** The whole state of the game for one device; `player` is absent for a host who only watches. */
export function describeState(room: Room, player: Player | undefined, isHost: boolean): LiveBattleIncoming {
  const question = questionOf(room);
  // A spread of false or undefined adds nothing, so a key that doesn't apply is left out. The
  // token goes only to its own player, since describePlayer omits it. participants_with_answer
  // also includes players whose answer is marked missing.
  return {
    current_screen: room.screen,
    participants: room.players.map(describePlayer),
    participants_count: room.players.length,
    exercise_id: player?.exerciseId ?? room.exerciseId,
    ...(!isHost && { with_results: room.remote }),
    ...(!isHost && player?.token && { live_battle_room_token: player.token }),
    ...(question && {
      current_question_or_word_id: question.id,
      participants_with_answer: room.players.filter(({ answers }) => answers.has(question.id)).map(describePlayer),
    }),
    ...describeScreen(room, player),
  };
}

function describeScreen(room: Room, player: Player | undefined): LiveBattleIncoming {
  const question = questionOf(room);
  const ranked = rank(room.players);
  const top = ranked.slice(0, topCount).map((entry) => ({ ...describePlayer(entry), points: entry.points }));
  const result = player && describeStanding(ranked, player);
  switch (room.screen) {
    case 'battle_start_countdown':
      // Rounds up, so 4.2 seconds left shows as 5, and a late call gives 0 rather than a negative
      // number.
      return { seconds_count: Math.max(0, Math.ceil((room.startsAt - Date.now()) / 1000)) };
    case 'question_results':
      return { results: question && describeResults(room, question.id) };
    case 'question_skipped':
      return { current_question_title_or_word: question && describeQuestion(room.content, question.id).title };
    case 'interim_scores':
      return { result, results: { interim_scores_top_room_users: top } };
    case 'final_scores':
      return { result, results: { final_scores_top_room_users: top, badges: awardBadges(room) } };
    default:
      return {};
  }
}

function describeStanding(ranked: Player[], player: Player): LiveBattleStanding {
  // For the leader place is 0 and ranked[-1] is undefined, so preceding_room_user is undefined
  // too. With 900 points behind 1,500, the second gets position 2 and a difference of 600.
  const place = ranked.indexOf(player);
  const ahead = ranked[place - 1];
  return {
    points: player.points,
    position: place + 1,
    preceding_room_user: ahead && { nickname: ahead.nickname, points_difference: ahead.points - player.points },
  };
}

function describeResults({ content, players }: Room, questionId: number): LiveBattleResults {
  const { title, answers } = describeQuestion(content, questionId);
  const given = players.flatMap((player) => {
    const answer = player.answers.get(questionId);
    return answer ? [{ player, answer }] : [];
  });
  const right = given.filter(({ answer }) => answer.isCorrect);
  const fastest = right.toSorted((one, other) => one.answer.seconds - other.answer.seconds).slice(0, fastestCount);
  // A question with at least one wrong option gets a row per option. Otherwise there is one row
  // with all accepted answers, and whoever gave none counts as wrong: 3 right out of 5 players
  // gives 3 and 2.
  const hasOptions = answers.some(({ is_correct }) => !is_correct);
  // Counts players, not picks: someone who chose two options adds one to each of their rows.
  const chose = (text: string) =>
    given.filter(({ answer }) => answer.past.some(({ answer_text }) => answer_text === text)).length;
  return {
    title,
    summary: hasOptions
      ? answers.map(({ answer_display, is_correct }) => ({
          answer_text: answer_display,
          [is_correct ? 'correct_answers_count' : 'wrong_answers_count']: chose(answer_display),
        }))
      : [
          {
            answer_text: answers.map(({ answer_display }) => answer_display).join(', '),
            correct_answers_count: right.length,
            wrong_answers_count: players.length - right.length,
          },
        ],
    fastest_participants: fastest.map(({ player }) => describePlayer(player)),
  };
}

function awardBadges({ players, isDutch }: Room): LiveBattleResults['badges'] {
  const answersOf = (player: Player) => [...player.answers.values()].filter(({ isMissing }) => !isMissing);
  // Ties go to whoever joined first, because toSorted is stable and players are in joining order.
  // A best score of 0 earns no badge.
  const best = (score: (answers: GivenAnswer[]) => number) => {
    const [first] = players
      .map((player) => ({ nickname: player.nickname, score: score(answersOf(player)) }))
      .toSorted((one, other) => other.score - one.score);
    return first && first.score > 0 ? [first.nickname] : [];
  };
  const secondsOf = (answers: GivenAnswer[]) =>
    answers.filter(({ isCorrect }) => isCorrect).map(({ seconds }) => seconds);
  // The quickest time must become the highest score, hence the inverse: 2 seconds gives about 0.50
  // and 4 seconds about 0.25. The 0.01 prevents division by zero at 0 seconds.
  return [
    ...best((answers) => secondsOf(answers).length).map((nickname) => ({
      icon_type: 'trophy',
      nickname,
      description: isDutch ? 'Meeste antwoorden goed' : 'Most answers right',
    })),
    ...best((answers) => (secondsOf(answers).length ? 1 / (0.01 + Math.min(...secondsOf(answers))) : 0)).map(
      (nickname) => ({
        icon_type: 'speedometer',
        nickname,
        description: isDutch ? 'Snelste goede antwoord' : 'Quickest right answer',
      }),
    ),
    ...best((answers) => answers.length).map((nickname) => ({
      icon_type: 'fire',
      nickname,
      description: isDutch ? 'Gaf nooit op' : 'Never gave up',
    })),
  ];
}

/** The record of a room as one viewer sees it. */
export function describeRoom(room: Room, player: Player | undefined, { world, userId }: Viewer): LiveBattleRoom {
  const { content } = room;
  const isHost = userId !== undefined && userId === room.hostId;
  // Set only while the question runs, so the remaining time is undefined on other screens. That
  // time never falls below 1: with 20 seconds allowed and 18.5 gone it is 2, and in the grace
  // period it stays 1.
  const question = room.screen === 'question_in_progress' ? questionOf(room) : undefined;
  const answer = player?.answers.get(questionOf(room)?.id ?? 0);
  return {
    code: room.code,
    title: room.title,
    subject: room.subject,
    exercise_stage: content.exercise.user_quiz_id === undefined ? 'vocabulary' : 'user_quiz',
    host: isHost,
    host_can_play: room.hostCanPlay,
    live_battle_room_user: player && describePlayer(player),
    user_first_name: world.accounts.find(({ id }) => id === userId)?.first_name,
    locked: room.locked,
    remote: room.remote,
    remote_option_available: true,
    languages: content.languages,
    selected_language: content.exercise.all_configuration && {
      locale: content.exercise.all_configuration.answer_locale,
    },
    current_question_or_word_summary: answer?.summary,
    remaining_time_to_answer_in_seconds:
      question && Math.max(1, Math.ceil(secondsFor(room) - (Date.now() - room.askedAt) / 1000)),
    exercise: describeExercise(room, player),
  };
}

/** How long the current question may be answered. */
export const secondsFor = (room: Room) => questionOf(room)?.seconds ?? 0;

function describeExercise(room: Room, player: Player | undefined): LiveBattleExercise {
  const { exercise } = room.content;
  const currentId = questionOf(room)?.id ?? 0;
  const answer = player?.answers.get(currentId);
  // The id is the player's own exercise number, by which the answer routes find the player.
  // Spreading makes a copy, so answers added below don't end up in the exercise the whole room
  // shares.
  const own = { ...exercise, id: player?.exerciseId ?? room.exerciseId };
  if (!answer || answer.isMissing) return own;
  if (exercise.words) {
    const provided_answer = answer.past[0]?.answer_text ?? '';
    return { ...own, current_word_result: { word_id: currentId, is_correct: answer.isCorrect, provided_answer } };
  }
  return {
    ...own,
    questions: exercise.questions?.map((question) =>
      question.id === currentId ? { ...question, exercise_answers: answer.past } : question,
    ),
  };
}
