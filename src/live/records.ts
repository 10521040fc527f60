import type { ContentQuestion } from '../content/questions/records.ts';
import type { AnsweredQuestion, GivenAnswer } from '../content/resultTab/records.ts';
import type { ProfileImage } from '../core/records.ts';
import type { WordListExercise } from '../practice/records.ts';

/** A room as it stands for the one who asks: its host, a player, or somebody who may still join. */
export interface LiveBattleRoom {
  /** Six digits. */
  code: string;
  title?: string;
  subject?: { icon_url?: string };
  /** The viewer has opened the room. */
  host?: boolean;
  /** The host answers the questions too. */
  host_can_play?: boolean;
  /** The viewer's own entry; absent until the viewer has joined. */
  live_battle_room_user?: LiveBattleParticipant;
  /** Of a signed-in viewer, offered as nickname. */
  user_first_name?: string;
  /** Nobody new is let in. */
  locked?: boolean;
  /** Everybody sees and hears the questions on an own device. */
  remote?: boolean;
  remote_option_available?: boolean;
  /** Of the word lists. `code` is the speech language. */
  languages?: { locale: string; code: string; name: string }[];
  /** The language of the answers. */
  selected_language?: { locale: string };
  /** The verdict on the viewer's answer to the current question. */
  current_question_or_word_summary?: LiveBattleAnswerSummary | null;
  /** For the current question, when the record was fetched. */
  remaining_time_to_answer_in_seconds?: number | null;
  /** "user_quiz" is a quiz; any other value means word lists. */
  exercise_stage?: string;
  exercise?: LiveBattleExercise;
}

/** What is played: the words of lists, or the questions of a quiz. */
export interface LiveBattleExercise
  extends Partial<
    Pick<
      WordListExercise,
      'words' | 'exercise_type_code' | 'all_configuration' | 'allow_typochecker' | 'special_characters'
    >
  > {
  id: number;
  list_ids?: number[];
  /** For each word; questions have their own. */
  time_estimate_in_seconds?: number;
  /** The viewer's answer to the current word. */
  current_word_result?: { word_id: number; is_correct: boolean; provided_answer: string } | null;
  user_quiz_id?: number;
  questions?: ContentQuestion[];
  /** In which the questions of a quiz are dictated. */
  speech_locale?: string;
}

export interface LiveBattleParticipant {
  id: number;
  nickname: string;
  profile_image?: ProfileImage;
  /** The host's own entry. */
  host?: boolean;
  /** In score lists. */
  points?: number;
}

/** The server's verdict on one answer. */
export interface LiveBattleAnswerSummary {
  info?: { message?: string; icon_type?: string };
  points?: number | null;
}

/** The screens that the server names. */
type ServerScreen =
  | 'waiting_room'
  | 'battle_start_countdown'
  | 'question_in_progress'
  | 'question_results'
  | 'question_skipped'
  | 'interim_scores'
  | 'final_scores';
export type LiveBattleScreen = ServerScreen | 'enter_code' | 'answers_overview' | 'kicked_out' | 'battle_ended';

/** All that the server has pushed so far. A field keeps its value until a later frame carries it again. */
export interface LiveBattleIncoming {
  current_screen?: ServerScreen;
  /** The viewer's own exercise, to which the answers go. */
  exercise_id?: number;
  /** A player sees results and scores like the host. */
  with_results?: boolean;
  /** Whom the host has removed. */
  live_battle_room_user_id?: number;
  /** By which the server knows the player who has just joined. */
  live_battle_room_token?: string;
  participants?: LiveBattleParticipant[];
  participants_count?: number;
  participants_with_answer?: LiveBattleParticipant[];
  current_question_or_word_id?: number;
  /** Of a skipped question. */
  current_question_title_or_word?: string;
  results?: LiveBattleResults;
  result?: LiveBattleStanding;
  /** Length of the countdown before the first question. */
  seconds_count?: number;
}

/** Of the step that has just ended: a question, a round of scores, or the battle. */
export interface LiveBattleResults {
  /** HTML. */
  title?: string;
  footer?: LiveBattleBadge;
  summary?: { answer_text: string; correct_answers_count?: number; wrong_answers_count?: number }[];
  fastest_participants?: LiveBattleParticipant[];
  interim_scores_top_room_users?: LiveBattleParticipant[];
  final_scores_top_room_users?: LiveBattleParticipant[];
  badges?: { icon_type: string; nickname: string; description: string }[];
}

export interface LiveBattleBadge {
  icon_type?: string;
  message?: string;
  points?: number | string;
}

/** The viewer's own place. */
export interface LiveBattleStanding {
  points: number;
  /** From 1. */
  position: number;
  /** The player just ahead. */
  preceding_room_user?: { nickname: string; points_difference: number };
}

/** One question of the overview of answers. A player's entry also has the question itself, as a card shows it. */
export interface LiveBattleAnswerResult extends Partial<Pick<AnsweredQuestion, 'type' | 'answers' | 'speech_locale'>> {
  id: number;
  /** HTML. */
  title?: string;
  icon_name?: string;
  /** Of all players' answers. */
  correctness_percentage?: number;
  /** The viewer's own answer; an empty list when the question was missed. */
  exercises?: LiveBattleGivenAnswer[];
  /** A player's entry holds the question's text; the host's holds the details, once they have been fetched. */
  question?: string | LiveBattleQuestionDetails;
  /** The details are on their way. Only known here. */
  loading?: boolean;
}

/** A question with what each player has answered, for the host. */
export type LiveBattleQuestionDetails = Pick<
  AnsweredQuestion,
  'id' | 'type' | 'answers' | 'question' | 'speech_locale'
> & { exercises?: LiveBattleGivenAnswer[] };

export interface LiveBattleGivenAnswer {
  id?: number;
  creator?: { name?: string; nickname?: string; profile_image?: ProfileImage };
  /** To a question of a quiz. */
  given_answers?: GivenAnswer[] | null;
  /** To a word. */
  answer?: string;
  is_correct?: boolean;
  answered_correctly?: boolean;
  skipped?: boolean;
  answered_at?: string;
}

/** Why the viewer is not in a room. */
export interface EnterCodeError {
  /** An HTTP status, or what the server gave when it ended the connection. */
  code?: number;
  roomCode?: string;
  message?: string;
}

/** A room on lists or on a quiz. */
export interface LiveBattleSetUp {
  locked: boolean;
  list_ids?: number[];
  /** Pairs of words; without them the whole lists are played. */
  selected_words?: string[][];
  exercise_type_code?: string;
  user_quiz_id?: number;
}

export interface LiveBattleSettings {
  locked: boolean;
  remote?: boolean;
  answer_locale?: string;
}
