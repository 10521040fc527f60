import type { ContentQuestion } from '../../content/questions/records.ts';
import type { LiveBattleExercise, LiveBattleIncoming, LiveBattleRoom } from '../records.ts';
import type { WordQuestion } from '../room/battleQuestions.ts';

/** What the live page hands to the screen that the server names. */
export interface ScreenProps {
  incomingData: LiveBattleIncoming;
}
export interface ResultsScreenProps extends ScreenProps {
  /** Overwrites these fields of `incomingData`. */
  setIncomingData: (change: Partial<LiveBattleIncoming>) => void;
  /** The host has skipped the question. */
  skippedQuestion?: boolean;
}

/** What both kinds of questions are given. */
export interface QuestionProps {
  battleRoomCode: string;
  /** What is spoken can be heard on this device. */
  displayPlayButton: boolean;
  /** The question is over, and the viewer sees the verdict. */
  displayResults: boolean;
  isHost: boolean;
  hostCanPlay: boolean;
  /** The host looks at the question once more. */
  isHostResult: boolean;
  withoutTitle: boolean;
  timeIsUp: boolean;
}
export interface BattleWordQuestionProps extends QuestionProps {
  questionData: WordQuestion;
  exerciseId: number;
  currentQuestionOrWordId: number;
  allConfiguration: NonNullable<LiveBattleExercise['all_configuration']>;
  specialCharacters: LiveBattleExercise['special_characters'];
  currentWordResult: LiveBattleExercise['current_word_result'];
  /** The options of a multiple-choice word, in their order. */
  answerVariantsForMC: WordQuestion[];
  languages: NonNullable<LiveBattleRoom['languages']>;
}
export interface BattleQuizQuestionProps extends QuestionProps {
  questionData: ContentQuestion;
  /** Of the exercise to which the answer goes. */
  id: number;
}
