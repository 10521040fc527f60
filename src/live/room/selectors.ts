import type { EnterCodeError, LiveBattleAnswerResult, LiveBattleAnswerSummary, LiveBattleRoom } from '../records.ts';

export interface WithLiveBattle {
  liveBattleReducer: {
    /** A room is being created. */
    loading: boolean;
    showError: boolean;
    /** The record of a room is on its way. */
    loadingSendCode: boolean;
    enterCodeError: EnterCodeError | null;
    battleRoomData: LiveBattleRoom | null;
    loadingUpdateSettings: boolean;
    closeRoomModalData: { open: boolean; type: string };
    roomSettingsModalData: { open: boolean; isClosingModal: boolean };
    continuePracticingModalData: { open: boolean };
    answerResults: LiveBattleAnswerResult[];
    answerResultsLoading: boolean;
    /** Of the viewer's answer to the current question. */
    answerSummary: LiveBattleAnswerSummary | null;
    loadingNextQuestion: boolean;
  };
}

export const selectLiveBattle = (state: WithLiveBattle) => state.liveBattleReducer;
/** The room that the viewer is in. */
export const selectBattleRoom = (state: WithLiveBattle) => state.liveBattleReducer.battleRoomData;
