import type { PastAnswer } from '../../src/content/questions/records.ts';
import type { LiveBattleAnswerSummary, LiveBattleParticipant, LiveBattleScreen } from '../../src/live/records.ts';
import type { Subscription } from '../server/cable.ts';
import { stateOf } from '../server/world.ts';
import type { BattleContent } from './content.ts';

export interface Player extends LiveBattleParticipant {
  /** Answers go to an exercise of the player's own. */
  exerciseId: number;
  /** Of a signed-in player. */
  userId?: number;
  /** By which everybody but a playing host is known. */
  token?: string;
  points: number;
  answers: Map<number, GivenAnswer>;
  /** The open websockets: none while the line is lost. */
  lines: Set<Subscription>;
  /** Joined by a test to fill the room, and answers by itself. */
  isPuppet?: boolean;
}

export interface GivenAnswer {
  /** Each option or blank by itself. */
  past: PastAnswer[];
  isCorrect: boolean;
  isMissing: boolean;
  seconds: number;
  summary: LiveBattleAnswerSummary;
}

export interface Room {
  code: string;
  hostId: number;
  title: string;
  subject: { icon_url?: string };
  content: BattleContent;
  exerciseId: number;
  hostCanPlay: boolean;
  locked: boolean;
  remote: boolean;
  isDutch: boolean;
  players: Player[];
  hostLines: Set<Subscription>;
  screen: Exclude<LiveBattleScreen, 'enter_code' | 'answers_overview' | 'kicked_out' | 'battle_ended'>;
  /** The place of the current question; -1 before the first. */
  index: number;
  askedAt: number;
  /** Of the countdown. */
  startsAt: number;
  /** Ends the countdown or the question. */
  timer?: ReturnType<typeof setTimeout>;
  /** Closes the room when the host stays away. */
  absence?: ReturnType<typeof setTimeout>;
}

/** What tests can shorten. */
export interface Pace {
  countdownSeconds: number;
  /** In place of every question's own time. */
  questionSeconds?: number;
  hostAbsenceMs: number;
}

export const battlesOf = stateOf(() => ({
  rooms: [] as Room[],
  pace: { countdownSeconds: 5, hostAbsenceMs: 30_000 } as Pace,
  lastId: 0,
}));

/** Exercises of battles have numbers from here on, so that the answers of ordinary practice go elsewhere. */
const firstExerciseId = 900_000;
export const nextExerciseId = (battles: ReturnType<typeof battlesOf>) => firstExerciseId + ++battles.lastId;

export const describePlayer = ({ id, nickname, profile_image, host }: Player): LiveBattleParticipant => ({
  id,
  nickname,
  profile_image,
  ...(host && { host }),
});

/** The best first. */
export const rank = (players: Player[]) => players.toSorted((one, other) => other.points - one.points);

export const describeLock = ({ isDutch }: Room) => (isDutch ? 'Dit spel is gesloten' : 'The game is locked');
