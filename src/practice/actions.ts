import { createAction } from '@reduxjs/toolkit';
import type { PracticeSelection } from '../core/addresses/openPages.ts';
import { createDataAction } from '../core/createDataAction.ts';
import type { AllConfiguration, AnswerReply, AnswerReport, HintType, WordListExercise, WordQueue } from './records.ts';
import type { TypoCheckResult, TypoTuple } from './shared/checking/records.ts';

/** What the next run starts from. */
export const setSelectedWords = createDataAction<PracticeSelection>('SET_SELECTED_ITEMS');

/** Creates a run from the selection. It replaces the one that is open. */
export const startExercise = createAction('START_EXERCISE_REQUEST');
/** A start or a restart has failed. */
export const startExerciseError = createAction('START_EXERCISE_REQUEST_ERROR');

export const resumeExercise = createAction<{ id: number | string }>('RESUME_PAUSED_EXERCISE_REQUEST');
export const resumeExerciseSuccess = createDataAction<WordListExercise & { word_queue: WordQueue }>(
  'RESUME_PAUSED_EXERCISE_SUCCESS',
);
export const resumeExerciseError = createAction('RESUME_PAUSED_EXERCISE_ERROR');

/** Looks whether somebody has gone on with the open run elsewhere: in another tab, or on another device. */
export const catchUp = createAction<{ id: number | string }>('CATCH_UP_WITH_EXERCISE');
/** Somebody has. */
export const catchUpSuccess = createDataAction<Partial<WordListExercise> & { word_queue: WordQueue }>(
  'CATCH_UP_WITH_EXERCISE_SUCCESS',
);

/** Starts the run again as a new one, with these settings and this order. */
export const restartExercise = createDataAction<{
  configuration: AllConfiguration;
  word_queue: WordQueue;
}>('RESTART_EXERCISE_REQUEST');
export const restartExerciseSuccess = createDataAction<WordListExercise>('RESTART_EXERCISE_REQUEST_SUCCESS');

/** Continues the run with other settings, and with the order that fits them. */
export const saveSettingsRequest = createDataAction<{
  allConfiguration: AllConfiguration;
  exerciseId: number | string;
  word_queue: WordQueue;
}>('SAVE_SETTINGS_REQUEST');
export const saveSettingsError = createAction('SAVE_SETTINGS_ERROR');
export const toggleSettingsModal = createDataAction<{ open: boolean }>('TOGGLE_SETTINGS_MODAL');

/** Goes on from the explanation of the mode to the first question. */
export const setStartExercise = createAction('SET_START_EXERCISE');
/** Switches the explanation of a mode off for next time, or on again. */
export const skipOnboarding = createDataAction<{ exercise_type_code: string }>('SKIP_ONBOARDING_REQUEST');
export const skipOnboardingError = createAction('SKIP_ONBOARDING_ERROR');
export const setHintType = createDataAction<{ hint_type: HintType }>('SET_HINT_TYPE');
export const saveHintTypeAndStart = createAction('SAVE_SUBTYPE_REQUEST');
export const saveHintTypeError = createAction('SAVE_SUBTYPE_ERROR');

export interface SentAnswer {
  requestData: AnswerReport;
  exerciseId: number | string;
  /** The run is over, and there is no streak to show. */
  callback?: (resultId?: number | string, showAppRating?: boolean) => void;
  /** The server has refused the answer. */
  errorCallback?: () => void;
}
/** `code` is the live battle in which the answer was given. */
export const sendAnswerRequest = createAction('SEND_ANSWER_REQUEST', (data: SentAnswer, code?: string | number) => ({
  payload: { data, code },
}));
/** Sends what an earlier page has left on the device. */
export const sendKeptAnswers = createAction<{ subject: number | string }>('SEND_KEPT_ANSWERS');
/** The run is over, and there is a streak to show. */
export const sendAnswerSuccess = createAction('SEND_ANSWER_SUCCESS', (data: AnswerReply) => ({
  payload: { data, streaks: data.streak },
}));
export const sendAnswerError = createAction('SEND_ANSWER_ERROR');

export const handleWordsTypoChecker = createAction('HANDLE_WORDS_TYPO_CHECKER', (wordTuples: TypoTuple) => ({
  payload: { wordTuples },
}));
export const handleWordsTypoCheckerSuccess = createAction(
  'HANDLE_WORDS_TYPO_CHECKER_SUCCESS',
  (checkedWords: TypoCheckResult[]) => ({ payload: { checkedWords } }),
);

/** Tells the slice how the present word is asked. */
export const handleExerciseTypes = createAction('HANDLE_EXERCISE_TYPES', (displayType: string) => ({
  payload: { displayType },
}));

/** The results page offers to rate the application. */
export const openRatingModal = createAction('OPEN_RATING_MODAL');

/** The practice page has closed. The question player's slice and the toasts react to the same type. */
export const clearExerciseState = createAction('CLEAR_STATE');
