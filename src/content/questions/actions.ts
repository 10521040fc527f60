import { createAction } from '@reduxjs/toolkit';
import type { PageSource } from '../../core/events/events.ts';
import type { TypoCheckResult, TypoTuple } from '../../practice/shared/checking/records.ts';
import type {
  AnswerCheck,
  ContentExercise,
  ContentQuestion,
  ExerciseAnswerBody,
  ExerciseAnswerReply,
  NewExercise,
  QuestionDisplay,
  QuestionExplanation,
  QuestionType,
  TopicSummary,
} from './records.ts';

type Id = number | string;

/** Makes an exercise and opens it. `callback` is called once that is done, or has failed. */
export const createExercise = createAction<{
  createData: NewExercise;
  /** The exercise that starts again. */
  restartId?: Id | false;
  /** Whether the dialog that asked for it still waits. */
  isAwaited?: () => boolean;
  callback?: () => void;
}>('CREATE_EXERCISE');
/** The exercise that the player plays from now on. */
export const createExerciseSuccess = createAction('CREATE_EXERCISE_SUCCESS', (data: ContentExercise) => ({
  payload: { data },
}));
export const createExerciseError = createAction('CREATE_EXERCISE_ERROR');

/** Loads an exercise that was begun before. */
export const resumeExerciseRequest = createAction<{ id: Id; source?: PageSource | ''; exercise_type?: string }>(
  'RESUME_EXERCISE_REQUEST',
);
export const resumeExerciseError = createAction('RESUME_EXERCISE_ERROR');

/** Looks whether questions of the open exercise were answered elsewhere: in another tab, or on another device. */
export const catchUpWithAnswers = createAction<{ id: Id }>('CATCH_UP_WITH_ANSWERS');
export const catchUpWithAnswersSuccess = createAction(
  'CATCH_UP_WITH_ANSWERS_SUCCESS',
  (questions: ContentQuestion[]) => ({
    payload: { questions },
  }),
);

/** The player has closed. Word-list practice and the toasts react to the same type. */
export const clearQuestionExerciseState = createAction('CLEAR_STATE');
/** The last question is done, and the results open. */
export const setFinishExercise = createAction('SET_FINISH_EXERCISE');

/** The user has been told that the grade of a test is an estimate. */
export const setDisclaimerShown = createAction('SET_DISCLAIMER_SHOWN');

/** Ends a chapter test early. `callback` is called when that fails. */
export const stopTest = createAction<{ exerciseId: number; callback?: () => void }>('STOP_TEST');
export const stopTestError = createAction('STOP_TEST_ERROR');

/** Adds the seconds of this visit to the exercise. With `isPageClosing` it does not wait for anything. */
export const storeTime = createAction<{ id: Id; time: number; isPageClosing?: boolean }>('STORE_TIME');
/** Adds the seconds between the answer to a question and the next one to that answer. */
export const storeTimeBetween = createAction<{ id: Id; time: number; questionId: number }>('STORE_TIME_BETWEEN');

/** Another question shows. What is still on its way for the one before is dropped. */
export const handleNextExerciseTypes = createAction('HANDLE_NEXT_EXERCISE_TYPES', (exerciseType: QuestionType) => ({
  payload: { exerciseType },
}));
export const setExerciseScore = createAction<{ correctCount: number; incorrectCount: number; wordsToGo: number }>(
  'SET_EXERCISE_SCORE',
);

/** `code` is the live battle in which the answer was given. */
export const sendQuestionAnswerRequest = createAction(
  'SEND_QUESTION_ANSWER_REQUEST',
  (data: { exercise_answer: ExerciseAnswerBody; time_spent?: number }, code?: Id) => ({ payload: { data, code } }),
);
export const sendQuestionAnswerSuccess = createAction(
  'SEND_QUESTION_ANSWER_SUCCESS',
  (questionId: number, { id, streak }: ExerciseAnswerReply['exercise_answer']) => ({
    payload: { data: streak, questionId, answerId: id },
  }),
);
export const sendQuestionAnswerError = createAction('SEND_QUESTION_ANSWER_ERROR');
/** Sends what an earlier page has left on the device. */
export const sendKeptQuestionAnswers = createAction<{ subject: Id }>('SEND_KEPT_QUESTION_ANSWERS');

export const checkWordsByTypo = createAction('CHECK_WORDS_BY_TYPO', (wordTuples: TypoTuple[]) => ({
  payload: { wordTuples },
}));
export const checkWordsByTypoSuccess = createAction('CHECK_WORDS_BY_TYPO_SUCCESS', (wordTuples: TypoCheckResult[]) => ({
  payload: { wordTuples },
}));

/** Lets the server judge an answer. */
export const checkAnswer = createAction<{
  exerciseId: number;
  questionId: number;
  userAnswer: string;
  expectedAnswer: string;
}>('CHECK_ANSWER_REQUEST');
export const checkAnswerSuccess = createAction('CHECK_ANSWER_SUCCESS', (answerData: AnswerCheck) => ({
  payload: { answerData },
}));
export const checkAnswerError = createAction('CHECK_ANSWER_ERROR');

/** Rewrites a question to the learner's interests. */
export const personalizedQuestion = createAction<{
  exerciseId: number;
  questionId: number;
  interests: string;
  question: QuestionDisplay;
  expectedAnswer: string;
}>('PERSONALIZED_QUESTION_REQUEST');
export const personalizedQuestionSuccess = createAction(
  'PERSONALIZED_QUESTION_SUCCESS',
  (personalizedQuestionData: QuestionDisplay) => ({ payload: { personalizedQuestionData } }),
);
export const personalizedQuestionError = createAction('PERSONALIZED_QUESTION_ERROR');

export const getQuestionExplanation = createAction<{
  questionId: number;
  source?: PageSource | '';
  exerciseId?: Id;
  userAnswers?: string[];
  isPreview?: boolean;
}>('GET_QUESTION_EXPLANATION');
export const getQuestionExplanationSuccess = createAction(
  'GET_QUESTION_EXPLANATION_SUCCESS',
  (explanation?: QuestionExplanation) => ({ payload: { explanation } }),
);
export const getQuestionExplanationError = createAction('GET_QUESTION_EXPLANATION_ERROR');

export const getTopicExplanation = createAction('GET_TOPIC_EXPLANATION', (topicId: Id, streamId?: Id | null) => ({
  payload: { topicId, streamId },
}));
export const getTopicExplanationSuccess = createAction('GET_TOPIC_EXPLANATION_SUCCESS', (data?: TopicSummary) => ({
  payload: { data },
}));
export const getTopicExplanationError = createAction('GET_TOPIC_EXPLANATION_ERROR');

/** Another explanation than those before. No button asks for one. */
export const getAdditionalExplanationRequest = createAction(
  'GET_ADDITIONAL_EXPLANATION_REQUEST',
  (questionId: number, previousExplanations: string[]) => ({ payload: { questionId, previousExplanations } }),
);
export const getAdditionalExplanationSuccess = createAction(
  'GET_ADDITIONAL_EXPLANATION_SUCCESS',
  (newExplanation: string) => ({ payload: { newExplanation } }),
);
export const getAdditionalExplanationError = createAction('GET_ADDITIONAL_EXPLANATION_ERROR');

/** Asks the AI tutor what is wrong with an answer. The reply names the request, whose text comes over the websocket. */
export const getAiExplanation = createAction<{ exerciseId: number; questionId: number; userAnswer: string[] }>(
  'GET_AI_EXPLANATION_REQUEST',
);
export const setRequestId = createAction('SET_REQUEST_ID', (requestId: Id | null) => ({ payload: { requestId } }));
export const getAiExplanationSuccess = createAction(
  'GET_AI_EXPLANATION_SUCCESS',
  (requestId: Id, aiExplanation?: string) => ({ payload: { requestId, aiExplanation } }),
);
export const getAiExplanationError = createAction('GET_AI_EXPLANATION_ERROR');
