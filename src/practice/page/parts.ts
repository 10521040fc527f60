import type { PracticeEngine } from '../engine/practiceEngine.ts';
import type { LanguageEntry, WordQueueItem } from '../records.ts';
import type { ExerciseTypeFlags } from '../run/exerciseTypeFlags.ts';

/*
 * The properties of the parts of the practice page. What else they need (settings, languages, special characters …)
 * they read from `exerciseReducer`.
 */

/** The word that is asked, and how. */
export interface AskedWord {
  currentItem: WordQueueItem;
  /** Counts the questions shown so far. The same word may come twice in a row, and is then another question. */
  turn: number;
  /** How this item is asked; in the learn mode they follow the card. */
  exerciseTypes: ExerciseTypeFlags;
  /** The word's text in the question language. */
  question: string;
  /** The expected answer: the word's text in the answer language. */
  answer: string;
  /** The id of the question's speaker button. It also shows the speech that the page starts by itself. */
  speakerId: string;
  /** The languages of the item's list. */
  languages: LanguageEntry[];
}

/**
 * Shows the question, and speaks it when it appears. The page itself handles Enter on a flash card and in the
 * in-your-mind mode.
 */
export interface ExerciseQuestionProps extends AskedWord {
  wordImage?: string | null;
  /** False while the spelling mode hides the word. */
  showWord: boolean;
  /** In-your-mind mode: the translation is revealed. */
  viewTranslation: boolean;
  /** A restarted run is on the screen, but the server has not replied yet: its first word is not spoken yet. */
  isRestart: boolean;
}

/** The answer field or, for multiple choice, the options. The page itself handles the digit keys. */
export interface ExerciseAnswerInputProps extends AskedWord {
  answerWord: string;
  setAnswerWord: (text: string) => void;
  /** Enter in the field. The page then sets `isBlocked` if the answer counts: the field must not lock itself. */
  handleCheckWord: () => void;
  /** No answer is accepted now: judged, a typo check is under way, the word still shows, a restart … */
  isBlocked: boolean;
  /** Empty unless the item is multiple choice. */
  options: AnswerOption[];
  pickOption: (option: AnswerOption) => void;
}

export interface AnswerOption {
  word_id: number;
  label: string;
  /** "default" until one is picked; after that only on the options that matter. */
  mark?: 'default' | 'correct' | 'incorrect';
}

/** Progress and counters; none before a run is loaded. */
export interface ExerciseHeaderProps {
  questionQueue?: PracticeEngine;
}
