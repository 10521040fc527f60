import { createAction } from '@reduxjs/toolkit';
import { createDataAction } from '../core/createDataAction.ts';
import type {
  EnterCodeError,
  LiveBattleAnswerResult,
  LiveBattleAnswerSummary,
  LiveBattleQuestionDetails,
  LiveBattleRoom,
  LiveBattleSettings,
  LiveBattleSetUp,
} from './records.ts';

type Code = string | number;
const wrapCode = (code: Code) => ({ payload: { code } });

/** Creates a room and opens it. */
export const createLiveBattle = createDataAction<LiveBattleSetUp>('CREATE_LIVE_BATTLE');
export const createLiveBattleSuccess = createDataAction<LiveBattleRoom>('CREATE_LIVE_BATTLE_SUCCESS');
export const createLiveBattleError = createAction('CREATE_LIVE_BATTLE_ERROR');

/** Fetches a room. `withRedirect` opens it, for somebody who has typed its code. */
export const getBattleRoomData = createAction('GET_BATTLE_ROOM_DATA', (code: Code, withRedirect?: boolean) => ({
  payload: { code, withRedirect },
}));
export const getBattleRoomDataSuccess = createDataAction<LiveBattleRoom>('GET_BATTLE_ROOM_DATA_SUCCESS');
/** Why the viewer is not in a room; null forgets it. */
export const getBattleRoomDataError = createDataAction<EnterCodeError | null>('GET_BATTLE_ROOM_DATA_ERROR');

/** The viewer leaves or, with `roomUserId`, the host removes a player. */
export const checkOutBattle = createAction(
  'CHECK_OUT_BATTLE',
  (roomUserId: number | undefined, code: Code | undefined) => ({ payload: { roomUserId, code } }),
);
export const checkOutBattleSuccess = createDataAction<unknown>('CHECK_OUT_BATTLE_SUCCESS');
export const checkOutBattleError = createAction('CHECK_OUT_BATTLE_ERROR');

/** The host ends the game for everybody. */
export const closeBattle = createAction('CLOSE_BATTLE', wrapCode);
export const closeBattleSuccess = createDataAction<unknown>('CLOSE_BATTLE_SUCCESS');
export const closeBattleError = createAction('CLOSE_BATTLE_ERROR');

/** With `onlyLock` a toast confirms it; else the dialog with the settings closes. */
export const changeBattleSettings = createAction<{ code: Code; data: LiveBattleSettings; onlyLock?: boolean }>(
  'CHANGE_BATTLE_SETTINGS',
);
export const changeBattleSettingsSuccess = createDataAction<Partial<LiveBattleRoom>>('CHANGE_BATTLE_SETTINGS_SUCCESS');
export const changeBattleSettingsError = createAction('CHANGE_BATTLE_SETTINGS_ERROR');

export const startBattle = createAction('START_BATTLE', wrapCode);
export const startBattleSuccess = createDataAction<unknown>('START_BATTLE_SUCCESS');
export const startBattleError = createAction('START_BATTLE_ERROR');

export const goToNextScreen = createAction('GO_TO_NEXT_BATTLE_SCREEN', wrapCode);
/** Another screen shows, whoever has caused it, or none has come for long: the host can press again. */
export const goToNextScreenSuccess = createAction('GO_TO_NEXT_BATTLE_SCREEN_SUCCESS');
export const goToNextScreenError = createAction('GO_TO_NEXT_BATTLE_SCREEN_ERROR');
export const skipBattleQuestion = createAction('SKIP_BATTLE_QUESTION', wrapCode);

/** `type` "host" closes the room for everybody; with any other value a player leaves. */
export const toggleCloseRoomModal = createDataAction<{ open?: boolean; type?: string }>('TOGGLE_CLOSE_ROOM_MODAL');
/** `isClosingModal` is false while the question about quitting stands in front of the settings. */
export const toggleRoomSettingsModal = createDataAction<{ open?: boolean; isClosingModal?: boolean }>(
  'TOGGLE_ROOM_SETTINGS_MODAL',
);
export const toggleContinuePracticingModal = createDataAction<{ open: boolean }>('TOGGLE_CONTINUE_PRACTICING_MODAL');

/** The overview of answers, by the room's code. */
export const getAnswerResults = createAction('GET_ANSWER_RESULTS', (liveBattleRoomId: Code) => ({
  payload: { liveBattleRoomId },
}));
export const getAnswerResultsSuccess = createAction<{ answerResults: LiveBattleAnswerResult[] }>(
  'GET_ANSWER_RESULTS_SUCCESS',
);
export const getAnswerResultsError = createAction('GET_ANSWER_RESULTS_ERROR');
/** What each player has answered to one question, for the host. */
export const getQuestionAnswers = createAction(
  'GET_QUESTION_ANSWERS',
  (liveBattleRoomId: Code, questionId: number) => ({
    payload: { liveBattleRoomId, questionId },
  }),
);
export const getQuestionAnswersSuccess = createAction<{
  questionAnswers: LiveBattleQuestionDetails;
  questionId: number;
}>('GET_QUESTION_ANSWERS_SUCCESS');
export const getQuestionAnswersError = createAction<{ questionId: number }>('GET_QUESTION_ANSWERS_ERROR');

/** Another question is on, or the same one is over. What was said about the former one no longer holds. */
export const setBattleQuestion = createDataAction<{ id?: number; isOpen: boolean }>('SET_BATTLE_QUESTION');
/** The clock runs: the time that the room's record tells has been used. */
export const clearRemainingTime = createAction('CLEAR_REMAINING_TIME');
/** The server's verdict on the viewer's answer to this question. */
export const setLiveBattleAnswerSummary = createAction(
  'SET_LIVE_BATTLE_ANSWER_SUMMARY',
  (answerSummary: LiveBattleAnswerSummary | undefined, questionId: number) => ({
    payload: { answerSummary, questionId },
  }),
);
/** The server does not take the viewer's answer, who can give another one. */
export const refuseBattleAnswer = createAction('REFUSE_BATTLE_ANSWER');
/** The live page has closed. */
export const clearLiveBattleState = createAction('CLEAR_LIVE_BATTLE_STATE');
