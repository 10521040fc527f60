export const EXERCISE_CONSTANTS = {
  /** Milliseconds, as text like the run's own `flash_word_speed`. */
  MIN_TIME_TO_NEXT_WORD: '1000',
  VOWELS: ['a', 'e', 'i', 'o', 'u'],
};

/** The two rows of a language's special characters. */
export const LETTER_CASES = { UPPERCASE: 'uppercase', LOWERCASE: 'lowercase' } as const;
