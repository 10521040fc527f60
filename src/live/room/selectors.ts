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
    /** The question that was asked last. It can be answered while it is open. */
    question: { id?: number; isOpen: boolean };
    /** The reply to the viewer's answer to this question. */
    answerSummary: LiveBattleAnswerSummary | null;
    /** How many answers the server has refused. */
    refusedAnswers: number;
    /** The host has asked for the next screen, or for the first. */
    loadingNextQuestion: boolean;
  };
}

export const selectLiveBattle = (state: WithLiveBattle) => state.liveBattleReducer;
/** The room that the viewer is in. */
export const selectBattleRoom = (state: WithLiveBattle) => state.liveBattleReducer.battleRoomData;

/**
 * The server's verdict on the viewer's answer to this question: the only one that shows. It comes with the reply to the answer
 * or, after a reload, with the room's record.
 */
export const selectVerdict = ({ liveBattleReducer: { answerSummary, battleRoomData } }: WithLiveBattle) =>
  answerSummary ?? battleRoomData?.current_question_or_word_summary ?? undefined;
