import { EXERCISE_TYPE_CODES } from '../../core/constants.ts';
import type { AllConfiguration } from '../records.ts';

/**
 * Answers questions about the settings of a run, for the queues and for callers elsewhere. They never change: other
 * settings are another instance. The run itself, and its page, read them from `getSettings(run)`.
 */
export class ExerciseConfig {
  private readonly settings: AllConfiguration;

  constructor(settings: Partial<AllConfiguration> = {}) {
    // A loaded run always has its two locales, and before it is loaded nobody asks for them.
    this.settings = settings as AllConfiguration;
  }

  getAllConfiguration() {
    return this.settings;
  }
  willEndOnlyWhenEverythingCorrect() {
    return this.isSelectedConfig('repeat');
  }
  getMillisecondsIntervalBetweenQuestions() {
    return this.settings.flash_word_speed;
  }
  doesAutoSwitchToNextQuestion() {
    return !this.settings.stop_timer;
  }
  doesAutoSpeakQuestion() {
    return this.isSelectedConfig('auto_speak_question');
  }
  doesAutoSpeakAnswer() {
    return this.isSelectedConfig('auto_speak_answer');
  }
  canUserSkipQuestion() {
    return this.isSelectedConfig('dont_know_answer');
  }
  canUserMarkAnswerAsCorrect() {
    return this.isSelectedConfig('is_right_answer');
  }
  showSpecialCharKeypad() {
    return this.isSelectedConfig('punctuation_marks');
  }
  isAnswerCaseSensitive() {
    return this.isSelectedConfig('capitals');
  }
  isAnswerPunctuationSensitive() {
    return this.isSelectedConfig('punctuation');
  }
  isAnswerDiacriticSensitive() {
    return this.isSelectedConfig('diacritics');
  }
  doesShuffleQuestions() {
    return this.isSelectedConfig('shuffle');
  }
  getNumberOfRounds() {
    return this.settings.num_rounds;
  }
  getAnswerSubjectIndex() {
    return this.settings.answer_subject_index;
  }
  /** Null stands for the other side of the list. */
  getQuestionSubjectIndex() {
    const { answer_subject_index = 0, question_subject_index } = this.settings;
    return question_subject_index === null ? 1 - answer_subject_index : question_subject_index;
  }
  getAnswerLanguageLocale() {
    return this.settings.answer_locale;
  }
  getQuestionLanguageLocale() {
    return this.settings.question_locale;
  }
  isMixed() {
    return this.settings.mixed;
  }
  isSelectedConfig(key: keyof AllConfiguration) {
    return Boolean(this.settings[key]);
  }
  /** The steps of the learn mode, in the order in which a word goes through them. */
  getLearnCards() {
    return [
      { type: EXERCISE_TYPE_CODES.LEARNING, value: this.isSelectedConfig('learn_flash_cards') },
      { type: EXERCISE_TYPE_CODES.MULTIPLE_CHOICE, value: this.isSelectedConfig('learn_multiple_choice') },
      { type: EXERCISE_TYPE_CODES.HINTS, value: this.isSelectedConfig('learn_hints') },
      { type: EXERCISE_TYPE_CODES.FULL_WORD, value: this.isSelectedConfig('learn_test') },
    ];
  }
}
