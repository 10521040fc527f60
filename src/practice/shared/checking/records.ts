/** The settings of a practice run that answers are judged by. True: the answer must match in that respect. */
export interface AnswerRules {
  capitals?: boolean;
  punctuation?: boolean;
  diacritics?: boolean;
}

export interface WordCheckResult {
  isCorrect: boolean;
  /** Wrong only because of the run's answer rules. */
  isCausedByCheckOnRules: boolean;
  /** Wrong, but as long as the expected answer: worth a question to the typo checker. */
  typoError: boolean;
}

/** What the typo checker is asked. */
export interface TypoTuple {
  input_string: string;
  correct_strings: string[];
}

/** What the typo checker replies for one of the correct strings. */
export interface TypoCheckResult {
  input_string: string;
  correct_string: string;
  typo: boolean;
}
