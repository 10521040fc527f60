/**
 * Holds limits, colours and fixed words, with no logic of its own. The objects marked `as const`
 * keep their exact strings as types and are read-only to the compiler, though nothing freezes them
 * at run time.
 */
export const MIN_DAY = 1;
/**
 * The longest month sets this bound, so a range check alone lets 31 February through.
 */
export const MAX_DAY = 31;
export const MIN_YEAR = 1900;
export const MIN_PASSWORD_LENGTH = 5;
export const MAX_INPUT_LENGTH = 64;
export const MAX_USER_TEXT_LENGTH = 55000;
export const SEARCH_PATH = '/search';
export const PRIMARY_PURPLE = '#652EA3';
export const ACCENT_YELLOW = '#FFD600';
/**
 * The second colour repeats ACCENT_YELLOW as a literal, so changing one leaves the other as it
 * was.
 */
export const CONFETTI_COLORS = ['#20B6F8', '#FFD600', '#FD6DFC', '#29b966', '#6045FB'];
export const MULTIPLE_CHOICE_OPTION_COUNT = 4;
export const PUNCTUATION_CHARACTERS = [',', '-', '.', '!', '?', '_', '+', ':'];
export const LIST_STATUSES = { DRAFT: 'draft', CONCEPT: 'concept' } as const;

/**
 * A value cannot be derived from its key: SPELLING stands for 'timed' and LEARNING for 'learn'.
 */
export const EXERCISE_TYPE_CODES = {
  FULL_WORD: 'full_word',
  HINTS: 'hints',
  DICTATE: 'dictate',
  SPELLING: 'timed',
  IN_YOUR_MIND: 'in_your_mind',
  MULTIPLE_CHOICE: 'multiple_choice',
  LEARNING: 'learn',
} as const;
/**
 * The union of the values, not the keys: 'timed' fits, 'SPELLING' does not. An entry added above
 * joins it by itself.
 */
export type ExerciseTypeCode = (typeof EXERCISE_TYPE_CODES)[keyof typeof EXERCISE_TYPE_CODES];

export const QUESTION_TYPES = {
  OPEN_ENDED: 'Question::OpenEnded',
  DICTATE: 'Question::Dictation',
  IN_YOUR_MIND: 'Question::InYourMind',
  MULTIPLE_CHOICE: 'Question::MultipleChoiceSingleAnswer',
  THE_BLANKS: 'Question::FillInTheBlanks',
  OPEN_MULTIPLE: 'Question::OpenQuestionMultipleAnswers',
  DICTATE_MULTIPLE: 'Question::DictationMultipleChoice',
  MULTIPLE_CHOICE_MULTIPLE_ANSWERS: 'Question::MultipleChoiceMultipleAnswers',
  MATCHING: 'Question::Matching',
} as const;

/**
 * Here too a key and its word can differ: EXAM is 'full'.
 */
export const TEST_TYPES = {
  REGULAR: 'regular',
  DIAGNOSTIC: 'diagnostic',
  QUIZ: 'quiz',
  PREVIEW: 'preview',
  EXAM: 'full',
  SET: 'set',
} as const;

export const ONLINE_STATUSES = { ONLINE: 'online', OFFLINE: 'offline' } as const;

export const SUPPORT_WIDGET_SETTINGS = {
  color: '#8952DA',
  launcher: { label: { '*': 'Ik heb een vraag' }, chatLabel: { '*': 'Ik heb een vraag' } },
} as const;
export const SUPPORT_WIDGET_EVENTS = {
  GOOD_RATING: 'Chat Rating Good',
  BAD_RATING: 'Chat Rating Bad',
  OFFLINE_MESSAGE_SENT: 'Chat Offline Message Sent',
  WEB_WIDGET_OPENED: 'Web Widget Opened',
  WEB_WIDGET_MINIMISED: 'Web Widget Minimised',
} as const;
export const SUPPORT_WIDGET_LAUNCHER = 'launcher';
