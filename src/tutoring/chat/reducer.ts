/*
 * Keeps the state of the AI chat and says how each action changes it. Requests raise loading
 * flags, and their success, failure or end lowers them; isBusy joins three of these flags, so that
 * callers can wait for their turn. A reply is put together piece by piece, while a page of the
 * history is stored as a whole.
 */
import { createReducer } from '@reduxjs/toolkit';
import { setAiChatModal } from '../actions.ts';
import {
  addToReply,
  aiConversation,
  aiTutorInit,
  aiTutorInitError,
  aiTutorInitSuccess,
  breakOffAiChat,
  endReply,
  getAiChatHistory,
  getAiChatHistoryError,
  getAiChatHistorySuccess,
  keepAiChatDraft,
} from './actions.ts';
import type { AiChat } from './records.ts';

export interface WithAiChat {
  aiChatReducer: AiChat;
}
const initialState: AiChat = {
  open: false,
  visible: false,
  blocked: false,
  noMenu: false,
  source: null,
  chosenDepartment: null,
  chosenDepartmentTutorAvailable: false,
  loadingAiChat: false,
  loadingChatHistory: false,
  loadingPrevHistory: false,
  loadingAiMessage: false,
  loadingAiMessageCombined: false,
  conversation: null,
  conversationHistory: null,
  message: null,
  authCall: null,
  draft: { text: '', unsent: '' },
};
const historyEnded = { loadingAiChat: false, loadingChatHistory: false, loadingPrevHistory: false };

export const aiChatReducer = createReducer(initialState, (on) => {
  on.addCase(setAiChatModal, (state, { payload }) => ({ ...state, ...payload.data }));
  // With preventLoading the request does not count as busy, and a flag that was up falls.
  on.addCase(aiTutorInit, (state, { payload }) => ({ ...state, loadingAiChat: !payload.data.preventLoading }));
  on.addCase(aiTutorInitSuccess, (state) => ({ ...state, loadingAiChat: false }));
  on.addCase(aiTutorInitError, (state) => ({ ...state, loadingAiChat: false }));
  // An older page raises two flags, the newest only the first. The buttons in messages go by this
  // difference.
  on.addCase(getAiChatHistory, (state, { payload }) => ({
    ...state,
    loadingChatHistory: true,
    loadingPrevHistory: Boolean(payload.data.prevHistory),
  }));
  on.addCase(getAiChatHistorySuccess, (state, { payload: { data } }) => ({
    ...state,
    ...historyEnded,
    // The older pages belong to the newest one that they were reached from.
    ...(data.isHistory
      ? { conversationHistory: data.result }
      : { conversation: data.result, conversationHistory: null }),
  }));
  on.addCase(getAiChatHistoryError, (state) => ({ ...state, ...historyEnded }));
  // The authCall of an earlier reply must go, or a later CHECK_KNOWLEDGE would still act on it.
  on.addCase(aiConversation, (state) => ({
    ...state,
    authCall: null,
    loadingAiChat: false,
    loadingAiMessage: true,
    loadingAiMessageCombined: true,
  }));
  // The first piece brings the id and the date, later ones only add their text: "Now" and " then"
  // become "Now then".
  on.addCase(addToReply, (state, { payload: { data } }) => ({
    ...state,
    loadingAiMessage: false,
    message: state.message ? { ...state.message, text: state.message.text + data.text } : data,
  }));
  // The payload comes last, so a field that it names wins over the resets. Clearing the message
  // removes no bubble, as useMessages keeps its own list.
  on.addCase(endReply, (state, { payload }) => ({
    ...state,
    message: null,
    loadingAiChat: false,
    loadingAiMessage: false,
    loadingAiMessageCombined: false,
    ...payload.data,
  }));
  on.addCase(keepAiChatDraft, (state, { payload }) => ({ ...state, draft: payload }));
  // The pages of the history and the draft stay.
  on.addCase(breakOffAiChat, (state) => ({
    ...state,
    ...historyEnded,
    message: null,
    loadingAiMessage: false,
    loadingAiMessageCombined: false,
  }));
});

export const selectAiChat = (state: WithAiChat) => state.aiChatReducer;

/**
 * The chat does one thing at a time: a token, then the history, then a reply. Each flag is set by its request and ends
 * with it, at the latest after a long silence.
 */
export const isBusy = ({ loadingAiMessageCombined, loadingAiChat, loadingChatHistory }: AiChat) =>
  loadingAiMessageCombined || loadingAiChat || loadingChatHistory;
