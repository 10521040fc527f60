/*
 * Keeps the state of a live battle for its screens: the room's record, the flags of requests under
 * way, the modals, the overview of answers and the current question with its verdict. Requests set
 * a flag that their success or error takes back, and a success stores what came. Opening a
 * question wipes the time and the verdict of the one before, and a reply counts only while its
 * question is still the last one asked. The handlers change an Immer draft, so assignments here
 * never touch the previous state.
 */
import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import {
  changeBattleSettings,
  changeBattleSettingsError,
  changeBattleSettingsSuccess,
  clearLiveBattleState,
  clearRemainingTime,
  createLiveBattle,
  createLiveBattleError,
  createLiveBattleSuccess,
  getAnswerResults,
  getAnswerResultsSuccess,
  getBattleRoomData,
  getBattleRoomDataError,
  getBattleRoomDataSuccess,
  getQuestionAnswers,
  getQuestionAnswersError,
  getQuestionAnswersSuccess,
  goToNextScreen,
  goToNextScreenError,
  goToNextScreenSuccess,
  refuseBattleAnswer,
  setBattleQuestion,
  setLiveBattleAnswerSummary,
  startBattle,
  startBattleError,
  startBattleSuccess,
  toggleCloseRoomModal,
  toggleContinuePracticingModal,
  toggleRoomSettingsModal,
} from '../actions.ts';
import type { LiveBattleAnswerResult } from '../records.ts';
import type { WithLiveBattle } from './selectors.ts';

type State = WithLiveBattle['liveBattleReducer'];
/**
 * Also what clearing returns to, so a field added to the state needs its empty value here to be
 * reset when the room is left.
 */
const noRoom: State = {
  loading: false,
  showError: false,
  loadingSendCode: false,
  enterCodeError: null,
  battleRoomData: null,
  loadingUpdateSettings: false,
  closeRoomModalData: { open: false, type: 'user' },
  roomSettingsModalData: { open: false, isClosingModal: true },
  continuePracticingModalData: { open: false },
  answerResults: [],
  answerResultsLoading: false,
  question: { isOpen: false },
  answerSummary: null,
  refusedAnswers: 0,
  loadingNextQuestion: false,
};

/**
 * Without a room there is no time to clear, and the action passes without effect.
 */
const clearTime = ({ battleRoomData }: State) => {
  if (battleRoomData) battleRoomData.remaining_time_to_answer_in_seconds = null;
};
/**
 * Changes one entry of the overview in place. An id that is not in the list is ignored, as when
 * details arrive after the list was replaced.
 */
const changeAnswerResult = ({ answerResults }: State, questionId: number, change: Partial<LiveBattleAnswerResult>) => {
  const result = answerResults.find(({ id }) => id === questionId);
  if (result) Object.assign(result, change);
};

/** The room that the viewer is in, and what its screens ask the servers for. */
export const liveBattleReducer = createReducer(noRoom, (on) => {
  on.addCase(createLiveBattle, (state) => {
    state.loading = true;
  });
  on.addCase(createLiveBattleSuccess, (state, { payload }) => {
    state.loading = false;
    state.battleRoomData = payload.data;
  });
  on.addCase(createLiveBattleError, (state) => {
    state.loading = false;
    state.showError = true;
  });

  on.addCase(getBattleRoomData, (state) => {
    state.loadingSendCode = true;
  });
  // The new record replaces the old one whole, including its remaining time and verdict. A verdict
  // already in `answerSummary` still goes first in `selectVerdict`.
  on.addCase(getBattleRoomDataSuccess, (state, { payload }) => {
    state.loadingSendCode = false;
    state.battleRoomData = payload.data;
  });
  on.addCase(getBattleRoomDataError, (state, { payload }) => {
    state.loadingSendCode = false;
    state.enterCodeError = payload.data;
  });

  on.addCase(changeBattleSettings, (state) => {
    state.loadingUpdateSettings = true;
  });
  on.addCase(changeBattleSettingsSuccess, (state, { payload }) => {
    state.loadingUpdateSettings = false;
    // Merged, not replaced: a payload of only `locked: true` leaves the title, the code and the
    // exercise as they were.
    if (state.battleRoomData) Object.assign(state.battleRoomData, payload.data);
  });
  on.addCase(changeBattleSettingsError, (state) => {
    state.loadingUpdateSettings = false;
  });

  // `void` matters: `Object.assign` returns the nested object, and Immer throws when a handler
  // both changes its draft and returns another value. Fields that the payload leaves out keep
  // their value.
  on.addCase(toggleCloseRoomModal, (state, { payload }) => void Object.assign(state.closeRoomModalData, payload.data));
  on.addCase(
    toggleRoomSettingsModal,
    (state, { payload }) => void Object.assign(state.roomSettingsModalData, payload.data),
  );
  // Replaced whole, unlike the two modals above.
  on.addCase(toggleContinuePracticingModal, (state, { payload }) => {
    state.continuePracticingModalData = payload.data;
  });

  // The matcher below runs for this action too, after this case, and sets `loadingNextQuestion`.
  // The verdict stays until the next question opens.
  on.addCase(goToNextScreen, clearTime);

  on.addCase(getAnswerResults, (state) => {
    state.answerResultsLoading = true;
  });
  on.addCase(getAnswerResultsSuccess, (state, { payload }) => {
    state.answerResultsLoading = false;
    state.answerResults = payload.answerResults;
  });
  on.addCase(getQuestionAnswers, (state, { payload }) =>
    changeAnswerResult(state, payload.questionId, { loading: true }),
  );
  on.addCase(getQuestionAnswersSuccess, (state, { payload }) =>
    changeAnswerResult(state, payload.questionId, { loading: false, question: payload.questionAnswers }),
  );
  // Only the flag goes back; details from an earlier fetch remain.
  on.addCase(getQuestionAnswersError, (state, { payload }) =>
    changeAnswerResult(state, payload.questionId, { loading: false }),
  );

  on.addCase(setBattleQuestion, (state, { payload }) => {
    state.question = payload.data;
    clearTime(state);
    // Closing a question stops here, so its verdict can still be shown afterwards.
    if (!payload.data.isOpen) return;
    state.answerSummary = null;
    // `selectVerdict` falls back to this field, so clearing `answerSummary` alone would let an old
    // verdict from the record show at the new question.
    if (state.battleRoomData) state.battleRoomData.current_question_or_word_summary = null;
  });
  on.addCase(clearRemainingTime, clearTime);
  on.addCase(setLiveBattleAnswerSummary, (state, { payload }) => {
    // A slow reply may come during the next question.
    if (payload.questionId === state.question.id) state.answerSummary = payload.answerSummary ?? null;
  });
  on.addCase(refuseBattleAnswer, (state) => {
    // A count, so that a second refusal in a row is a change of state too.
    state.refusedAnswers++;
  });
  on.addCase(clearLiveBattleState, () => noRoom);

  // Redux Toolkit wants matchers after all cases; an `addCase` below this line would throw in
  // development.
  on.addMatcher(isAnyOf(startBattle, goToNextScreen), (state) => {
    state.loadingNextQuestion = true;
  });
  on.addMatcher(isAnyOf(startBattleSuccess, startBattleError, goToNextScreenSuccess, goToNextScreenError), (state) => {
    state.loadingNextQuestion = false;
  });
});
