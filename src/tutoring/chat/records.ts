import type { TutorContext } from '../actions.ts';

/** The chat with the AI tutor, as every page sees it. */
export interface AiChat {
  /** The window is open. */
  open: boolean;
  /** The page has the chat, so its launcher shows. */
  visible: boolean;
  /** Something on the page forbids help for the moment. */
  blocked: boolean;
  /** A question shows, with its own buttons at the foot of the page. */
  noMenu: boolean;
  source: TutorContext | null;
  /** The subject that the user has chosen in the chat, and whether a human tutor of it was there. */
  chosenDepartment: string | null;
  chosenDepartmentTutorAvailable: boolean;
  loadingAiChat: boolean;
  loadingChatHistory: boolean;
  loadingPrevHistory: boolean;
  /** A message was sent, and nothing of its reply is there yet. */
  loadingAiMessage: boolean;
  /** A message was sent, and its reply has not ended. */
  loadingAiMessageCombined: boolean;
  /** The newest page of what was said before, and the older one that was fetched last. */
  conversation: AiConversationPage | null;
  conversationHistory: AiConversationPage | null;
  /** The reply that is coming in. */
  message: AiStreamMessage | null;
  /** What the last reply said about the next token. */
  authCall: string | null;
  draft: AiChatDraft;
}

/** What stood in the field when the window closed or the page was left. */
export interface AiChatDraft {
  text: string;
  /** The question that could not be sent and has come back into it. */
  unsent: string;
  /** The user. On a shared computer the next one must not find it. */
  author?: number;
}

/** What has come of a reply so far. */
export interface AiStreamMessage {
  id: string;
  text: string;
  added_on: string;
  session_id: string;
  show_divider: boolean;
  is_error?: true;
}

export interface AiConversationPage {
  /** Oldest first. */
  history: AiChatLogEntry[];
  /** Leads to the page before; absent when there is none. */
  last_evaluated_key?: unknown;
}
export interface AiChatLogEntry {
  chat_log: { user?: string; assistant?: string };
  chat_log_id: number | string;
  added_on: string;
  session_id: string;
  show_divider?: boolean;
  is_error?: boolean;
}

/** What a chat token is bound to. */
export interface TokenContext {
  subject?: string;
  tutorAvailable?: boolean;
  topicId?: number;
  streamId?: number | null;
  bookId?: number;
  exerciseId?: number;
}

/** What the user says, or a button or page for them. */
export interface AiMessage {
  message: string;
  /** What the tutor said before. */
  aiMessage: string;
  topic_id?: number;
  book_id?: number;
  stream_id?: number | null;
  subject?: string;
  question?: TutorContext['question'];
  isTopicPage?: boolean;
}
