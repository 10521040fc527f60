/*
 * Keeps the state of the exercise that is played, with what the servers have said about the
 * present question. Requests raise a loading flag, and their replies or errors lower it. For
 * answer checks, rewritten questions and the request id of the AI tutor, that flag also decides
 * whether a reply is still wanted. Moving to another question resets what belongs to one question,
 * and clearing resets nearly everything. The score comes from the loaded answers first, and later
 * from setExerciseScore.
 */
import { createReducer } from '@reduxjs/toolkit';
import { QUESTION_TYPES } from '../../core/constants.ts';
import type { ExerciseStreak } from '../../practice/records.ts';
import type { TypoCheckResult } from '../../practice/shared/checking/records.ts';
import {
  catchUpWithAnswersSuccess,
  checkAnswer,
  checkAnswerError,
  checkAnswerSuccess,
  checkWordsByTypo,
  checkWordsByTypoSuccess,
  clearQuestionExerciseState,
  createExercise,
  createExerciseError,
  createExerciseSuccess,
  getAdditionalExplanationError,
  getAdditionalExplanationRequest,
  getAdditionalExplanationSuccess,
  getAiExplanation,
  getAiExplanationError,
  getAiExplanationSuccess,
  getQuestionExplanation,
  getQuestionExplanationError,
  getQuestionExplanationSuccess,
  getTopicExplanation,
  getTopicExplanationError,
  getTopicExplanationSuccess,
  handleNextExerciseTypes,
  personalizedQuestion,
  personalizedQuestionError,
  personalizedQuestionSuccess,
  resumeExerciseError,
  resumeExerciseRequest,
  sendQuestionAnswerRequest,
  sendQuestionAnswerSuccess,
  setDisclaimerShown,
  setExerciseScore,
  setFinishExercise,
  setRequestId,
} from './actions.ts';
import { countAnswers } from './countAnswers.ts';
import type {
  AnswerCheck,
  ContentExercise,
  ContentQuestion,
  QuestionDisplay,
  QuestionExplanation,
  QuestionType,
  TopicSummary,
} from './records.ts';

/** The exercise that is played: all fields of its record, and what the servers have said about the present question. */
export interface QuestionExerciseState extends Omit<ContentExercise, 'id'> {
  /**
   * Null until an exercise has been loaded, and again after clearing.
   */
  id: number | null;
  /** It is being made or loaded. */
  loading: boolean;
  /** The results are about to open. */
  exerciseDone: boolean;
  /**
   * Counted from the loaded answers first, then replaced by setExerciseScore. Skipped questions
   * count in neither number.
   */
  correctCount: number;
  incorrectCount: number;
  /** Questions that are still to be answered. */
  wordsToGo: number;
  /** The questions as the servers last had them, with answers that may come from elsewhere. */
  serverQuestions: ContentQuestion[];
  /** The server's ids of the answers that were given on this visit, by question. */
  answerIds: Record<number, number | undefined>;
  /** Of the answer that has brought one; it shows at the end. */
  streaks: ExerciseStreak | null;

  /**
   * Empty until the first question is asked. From then on it has a flag for each entry of the
   * table below, and the one of the present question is true.
   */
  exerciseTypes: Partial<Record<QuestionFlag, boolean>>;
  typoWords: TypoCheckResult[];
  answerData: AnswerCheck | null;
  /**
   * More than a spinner: checkAnswerSuccess is ignored while this is false.
   */
  checkBtnLoading: boolean;
  personalizedQuestionData: QuestionDisplay | null;
  personalizedBtnLoading: boolean;
  /** As it was sent last. */
  userAnswer: string | string[] | null;

  /** The explanations are also those of the panel beside results, where there is no player. */
  explanation: QuestionExplanation;
  /**
   * Not part of nothingSaid, so it stays when the next question comes.
   */
  topicExplanation: TopicSummary;
  explanationLoading: boolean;
  /** Paragraphs of HTML. */
  aiExplanations: string[];
  aiExplanationLoading: boolean;
  explanationBtnLoading: boolean;
  /** The explanation of the AI tutor that is waited for. */
  currentRequestId: number | string | null;
}
export interface WithQuestionExercise {
  exerciseNextReducer: QuestionExerciseState;
}

/**
 * Indexing by QuestionType makes the compiler reject a question type that has no entry in the
 * table below.
 */
type QuestionFlag = (typeof flags)[QuestionType];
const flags = {
  [QUESTION_TYPES.OPEN_ENDED]: 'isOpenEndedType',
  [QUESTION_TYPES.DICTATE]: 'isDictateType',
  [QUESTION_TYPES.IN_YOUR_MIND]: 'isInYourMindType',
  [QUESTION_TYPES.MULTIPLE_CHOICE]: 'isMultipleChoiceType',
  [QUESTION_TYPES.THE_BLANKS]: 'isTheBlanksType',
  [QUESTION_TYPES.OPEN_MULTIPLE]: 'isOpenMultipleType',
  [QUESTION_TYPES.DICTATE_MULTIPLE]: 'isDictateMultipleType',
  [QUESTION_TYPES.MULTIPLE_CHOICE_MULTIPLE_ANSWERS]: 'isMultipleChoiceMultipleAnswersType',
  [QUESTION_TYPES.MATCHING]: 'isMatchingType',
} as const;

/** What belongs to one question. */
const nothingSaid = {
  typoWords: [],
  answerData: null,
  checkBtnLoading: false,
  personalizedQuestionData: null,
  personalizedBtnLoading: false,
  explanation: {},
  explanationLoading: false,
  aiExplanations: [],
  aiExplanationLoading: false,
  explanationBtnLoading: false,
  currentRequestId: null,
} satisfies Partial<QuestionExerciseState>;

const initialState: QuestionExerciseState = {
  id: null,
  questions: [],
  elapsed_time_in_seconds: 0,
  time_estimate_in_seconds: 0,
  loading: false,
  exerciseDone: false,
  correctCount: 0,
  incorrectCount: 0,
  wordsToGo: 0,
  serverQuestions: [],
  answerIds: {},
  streaks: null,
  exerciseTypes: {},
  userAnswer: null,
  topicExplanation: {},
  ...nothingSaid,
};

/**
 * A missing or empty text gives an empty list, so that no empty paragraph shows and spreading it
 * adds nothing.
 */
const toParagraphs = (text: string | undefined) => (text ? [`<p>${text}</p>`] : []);

export const exerciseNextReducer = createReducer(initialState, (on) => {
  for (const start of [createExercise, resumeExerciseRequest])
    on.addCase(start, (state) => ({ ...state, loading: true }));
  for (const end of [createExerciseError, resumeExerciseError])
    on.addCase(end, (state) => ({ ...state, loading: false }));
  // The order of the spreads matters. The diagnostic flag is lowered first, so that data without
  // this field cannot keep a former true, while data that has it wins. The counts come after the
  // data, so that they follow from its questions.
  on.addCase(createExerciseSuccess, (state, { payload: { data } }) => ({
    ...state,
    first_diagnostic_is_finished: false,
    ...data,
    ...countAnswers(data.questions),
    loading: false,
  }));
  on.addCase(catchUpWithAnswersSuccess, (state, { payload }) => ({ ...state, serverQuestions: payload.questions }));
  // The results say whether the first chapter test is done.
  on.addCase(clearQuestionExerciseState, ({ exerciseDone, first_diagnostic_is_finished }) =>
    exerciseDone ? { ...initialState, first_diagnostic_is_finished } : initialState,
  );
  // The flag outlives clearing after a finished exercise, so it needs an action of its own to go
  // down.
  on.addCase(setDisclaimerShown, (state) => ({ ...state, first_diagnostic_is_finished: false }));
  // Has to come before clearQuestionExerciseState, which otherwise drops the diagnostic flag too.
  on.addCase(setFinishExercise, (state) => ({ ...state, exerciseDone: true }));

  // Besides the flags of the type, this resets the loading flags of the former question, so that a
  // late verdict on it is ignored. Object.entries gives the keys as text, and the comparison is
  // strict. For MATCHING, isMatchingType becomes true and the other eight false.
  on.addCase(handleNextExerciseTypes, (state, { payload }) => ({
    ...state,
    ...nothingSaid,
    exerciseTypes: Object.fromEntries(
      Object.entries(flags).map(([type, flag]) => [flag, type === payload.exerciseType]),
    ),
  }));
  on.addCase(setExerciseScore, (state, { payload }) => ({ ...state, ...payload }));
  // A single text goes before several. An empty text is kept, because ?? passes over only null and
  // undefined; a skipped answer has neither field and gives null.
  on.addCase(sendQuestionAnswerRequest, (state, { payload: { data } }) => ({
    ...state,
    typoWords: [],
    userAnswer: data.exercise_answer.answer_text ?? data.exercise_answer.answer_texts ?? null,
  }));
  // Without data the former streak stays. The id is filed under its question, and a second answer
  // to the same question replaces it.
  on.addCase(sendQuestionAnswerSuccess, (state, { payload: { data, questionId, answerId } }) => ({
    ...state,
    streaks: data ?? state.streaks,
    answerIds: { ...state.answerIds, [questionId]: answerId },
  }));

  on.addCase(checkWordsByTypo, (state) => ({ ...state, typoWords: [] }));
  on.addCase(checkWordsByTypoSuccess, (state, { payload }) => ({ ...state, typoWords: payload.wordTuples }));
  on.addCase(checkAnswer, (state) => ({ ...state, checkBtnLoading: true }));
  // Once the player has closed, nobody waits for a reply. It must not reach the next exercise, nor results.
  on.addCase(checkAnswerSuccess, (state, { payload: { answerData } }) =>
    state.checkBtnLoading
      ? { ...state, answerData, checkBtnLoading: false, aiExplanations: toParagraphs(answerData.explanation) }
      : state,
  );
  on.addCase(checkAnswerError, (state) => ({ ...state, checkBtnLoading: false }));
  on.addCase(personalizedQuestion, (state) => ({ ...state, personalizedBtnLoading: true }));
  on.addCase(personalizedQuestionSuccess, (state, { payload }) =>
    state.personalizedBtnLoading ? { ...state, ...payload, personalizedBtnLoading: false } : state,
  );
  on.addCase(personalizedQuestionError, (state) => ({ ...state, personalizedBtnLoading: false }));

  on.addCase(getQuestionExplanation, (state) => ({
    ...state,
    explanationLoading: true,
    explanation: {},
    aiExplanations: [],
  }));
  on.addCase(getQuestionExplanationSuccess, (state, { payload: { explanation } }) => ({
    ...state,
    explanationLoading: false,
    explanation: explanation ?? {},
    // The AI tutor may have been faster, over the websocket.
    aiExplanations: explanation?.ai_explanation ? toParagraphs(explanation.ai_explanation) : state.aiExplanations,
  }));
  on.addCase(getQuestionExplanationError, (state) => ({ ...state, explanationLoading: false }));
  on.addCase(getTopicExplanation, (state) => ({ ...state, explanationLoading: true, topicExplanation: {} }));
  on.addCase(getTopicExplanationSuccess, (state, { payload }) => ({
    ...state,
    explanationLoading: false,
    topicExplanation: payload.data ?? {},
  }));
  on.addCase(getTopicExplanationError, (state) => ({ ...state, explanationLoading: false }));

  on.addCase(getAdditionalExplanationRequest, (state) => ({ ...state, explanationBtnLoading: true }));
  // Adds to what is there: with two paragraphs shown, a new text becomes the third.
  on.addCase(getAdditionalExplanationSuccess, (state, { payload }) => ({
    ...state,
    explanationBtnLoading: false,
    aiExplanations: [...state.aiExplanations, ...toParagraphs(payload.newExplanation)],
  }));
  on.addCase(getAdditionalExplanationError, (state) => ({ ...state, explanationBtnLoading: false }));

  // First of three steps: setRequestId then names the request that is waited for, and
  // getAiExplanationSuccess brings the text. Until the id is set, a reply that carries one matches
  // nothing.
  on.addCase(getAiExplanation, (state) => ({
    ...state,
    aiExplanationLoading: true,
    aiExplanations: [],
    currentRequestId: null,
  }));
  // Without a request in progress the id is not taken, so a reply after the player has closed
  // finds null and is dropped.
  on.addCase(setRequestId, (state, { payload }) =>
    state.aiExplanationLoading ? { ...state, currentRequestId: payload.requestId } : state,
  );
  // An answer to an earlier request has another id and cannot overwrite the present one.
  on.addCase(getAiExplanationSuccess, (state, { payload: { requestId, aiExplanation } }) =>
    requestId === state.currentRequestId
      ? { ...state, aiExplanationLoading: false, aiExplanations: toParagraphs(aiExplanation) }
      : state,
  );
  on.addCase(getAiExplanationError, (state) => ({ ...state, aiExplanationLoading: false }));
});
