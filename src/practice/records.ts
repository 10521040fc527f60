import type { ExerciseTypeCode } from '../core/constants.ts';
import type { ExerciseType } from '../core/records.ts';
import type { LiveBattleAnswerSummary } from '../live/records.ts';

/** A run of practice on word lists. The server keeps it, the practice page drives it. */
export interface WordListExercise {
  id: number;
  words: RunWord[];
  /** Absent or without a field until the first answer: the client then builds the order itself. */
  word_queue?: Partial<WordQueue>;
  list_languages: Record<string, LanguageEntry[]>;
  special_characters: Record<string, { lowercase: string[]; uppercase: string[] }>;
  all_configuration: AllConfiguration;
  configuration: ConfigurationSection[];
  logic_parameters: LogicParameters;
  exercise_types: ExerciseType[];
  exercise_type_code: ExerciseTypeCode;
  show_onboarding: boolean;
  allow_typochecker: boolean;
  combined: boolean;
}

export interface RunWord {
  id: number;
  list_id: number;
  /** The word's text for each locale. */
  data: Record<string, string>;
  image_url?: string | null;
  multiple_choice_indices?: number[];
  index?: number;
  time_estimate_in_seconds?: number;
}

export interface LanguageEntry {
  locale: string;
  name: string;
  flag_code: string;
  /** The speech language. */
  code: string;
}

/** The practice order. It goes to the servers whole with every answer, so that any device can go on from there. */
export interface WordQueue {
  /** The answered items in the order of their answers, then those still to ask. Empty in the learn mode. */
  normal: WordQueueItem[];
  /** Asked again at the end. */
  incorrect: WordQueueItem[];
  need_to_practise_words?: RunWord[];
  in_progress?: WordQueueItem[];
  block_words?: RunWord[];
  current_block_number?: number;
  learned_words_count?: number;
  progress_percentage?: number;
  /** The times of the answers and settings that it was made from, in ms. It names the newest ones only. */
  history?: number[];
  /** The answers among them that the servers were still to get when the order left. */
  under_way?: number[];
  /** The last time in its history. */
  answered_at?: number;
}

export interface WordQueueItem extends Direction {
  display_type: ExerciseTypeCode;
  word_id: number;
  /** Null until answered. */
  correct?: boolean | null;
  list_id: number;
  round_nr: number;
  /** The second direction of a word in a mixed run of rounds. */
  is_mixed?: boolean;
  /** The one card the other way round that ends a word in a mixed learn run. */
  mixed?: boolean;
  viewed?: boolean;
}

/** Which of a word's texts is shown, and which is expected. */
export interface Direction {
  answer_locale: string;
  question_locale: string;
}

/** The settings of a run. An absent switch is off. */
export interface AllConfiguration extends Direction {
  mixed?: boolean;
  num_rounds?: number;
  /** Milliseconds, as a number or as its decimal text. */
  flash_word_speed?: number | string;
  stop_timer?: boolean;
  repeat?: boolean;
  dont_know_answer?: boolean;
  is_right_answer?: boolean;
  auto_speak_question?: boolean;
  auto_speak_answer?: boolean;
  punctuation_marks?: boolean;
  capitals?: boolean;
  punctuation?: boolean;
  diacritics?: boolean;
  shuffle?: boolean;
  answer_subject_index?: number;
  question_subject_index?: number | null;
  learn_flash_cards?: boolean;
  learn_multiple_choice?: boolean;
  learn_hints?: boolean;
  learn_test?: boolean;
  subtype?: HintKind;
}

export type HintKind = 'puzzle' | 'vowels' | 'first_letter';
/** The chosen kind of hint; with its texts when it was chosen on this device. */
export interface HintType {
  value?: HintKind;
  title?: string;
  description?: string;
}

/** One answer as the servers hear of it, with the whole order that it leaves behind. */
export interface AnswerReport extends Direction {
  word_id: number;
  display_type: ExerciseTypeCode;
  is_answer_correct: boolean;
  is_exercise_finished: boolean;
  /** As it counted: typed, picked, or corrected after a typo. */
  provided_answer: string;
  round_nr: number;
  word_queue: WordQueue | Record<string, never>;
  correct_answer?: string;
  /** As typed, when the learner was asked about a typo. */
  original_answer?: string | false;
  typochecker_shown?: boolean;
  typochecker_accepted?: boolean | null;
  /** The learner's own verdict. */
  marked_as_correct_answer?: boolean | null;
  /** In a live battle: the time was up. */
  no_answer_given?: boolean;
}

export interface AnswerReply {
  /** Of a finished run. */
  result_id?: number | string;
  streak?: ExerciseStreak;
  show_app_rating?: boolean;
  live_battle_answer_summary?: LiveBattleAnswerSummary;
}

/** The practice streak as it stands after a run. */
export interface ExerciseStreak {
  streak_data?: { streak_count: number; has_started_streak: boolean };
  freeze_data?: { weekdays_played: number[]; has_earned_freeze: boolean; current_weekday: number };
}

/** The learn mode's doses: words in a block, words in progress at most, and new words at a time at most. */
export interface LogicParameters {
  block_size: number;
  max_words_in_progress: number;
  new_word_count: number;
}

export interface ConfigurationSection {
  key: string;
  name: string;
  hidden: boolean;
  subtext: string;
  settings: { key: keyof AllConfiguration; name: string; possible_values: (string | number | boolean)[] }[];
}
