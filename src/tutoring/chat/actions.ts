import { createAction } from '@reduxjs/toolkit';
import { createDataAction } from '../../core/createDataAction.ts';
import type { AiChatDraft, AiConversationPage, AiMessage, AiStreamMessage, TokenContext } from './records.ts';

interface Init extends TokenContext {
  /** The history that loads after the token is that of topic pages. */
  isTopicPage?: boolean;
  preventLoadHistory?: boolean;
  /** Nobody has to wait for it. */
  preventLoading?: boolean;
  /** The token is there. */
  callback?: () => void;
  errorCallback?: () => void;
}
/** Binds the chat to a subject, a topic or an exercise. */
export const aiTutorInit = createDataAction<Init>('AI_CHAT_INIT');
export const aiTutorInitSuccess = createAction('AI_CHAT_INIT_SUCCESS');
export const aiTutorInitError = createAction('AI_CHAT_INIT_ERROR');

/** Loads the newest page of what was said before, or with a key an older one. */
export const getAiChatHistory = createDataAction<{
  isTopicPage: boolean;
  last_evaluated_key?: unknown;
  prevHistory?: boolean;
}>('GET_AI_CHAT_HISTORY');
export const getAiChatHistorySuccess = createDataAction<{ result: AiConversationPage; isHistory: boolean }>(
  'GET_AI_CHAT_HISTORY_SUCCESS',
);
export const getAiChatHistoryError = createAction('GET_AI_CHAT_HISTORY_ERROR');

/** Says something to the AI tutor. */
export const aiConversation = createDataAction<
  AiMessage & {
    /** The reply has ended. */
    callback?: () => void;
    /** It could not be sent, or the reply has broken off. */
    errorCallback?: () => void;
  }
>('AI_CONVERSATION');
/** The next piece of the reply. */
export const addToReply = createDataAction<AiStreamMessage>('AI_EVENT_STREAM_MESSAGE');
export const endReply = createDataAction<{ authCall: string | null }>('STOP_AI_EVENT_STREAM');

export const keepAiChatDraft = createAction<AiChatDraft>('KEEP_AI_CHAT_DRAFT');
/** Nobody waits any more for what the chat service has been asked. */
export const breakOffAiChat = createAction('BREAK_OFF_AI_CHAT');
