import type { Crumb, ExerciseType } from '../../core/records.ts';
import type { ListLocale, Word, WordPerformance, WordRow } from '../../lists/records.ts';

/** A finished run on word lists, as the server tells it. Every field may be absent. */
export interface ExerciseResult {
  exercise_type?: Pick<ExerciseType, 'name' | 'code'>;
  started_at?: string;
  finished_at?: string;
  /** Shown as it comes. */
  grade?: string | number;
  first_attempts_correctness?: { correct?: number; incorrect?: number };
  words_practiced?: number;
  practiced_words_percentage?: number;
  lists?: { id: number }[];
  /** The languages of the two columns of words. */
  locales?: ListLocale[];
  /** The order of the sections that `performance_category` names. */
  ordered_sections?: string[];
  /** Whose result it is. */
  student?: ResultStudent;
  can_generate_song?: boolean;
  breadcrumbs?: Crumb[];
  prioritized_language?: { locale?: string } | null;
  words_with_performance?: ResultWord[];
}

export interface ResultStudent {
  first_name?: string;
  is_own_profile?: boolean;
}

/** A word of the practised lists, with what became of it in this run and in those before. */
export interface ResultWord extends Word {
  first_attempt_answer?: string | null;
  count_per_word_in_result?: WordPerformance;
}

/** The same as a row that can be marked. */
export type ResultRow = ResultWord & WordRow;
