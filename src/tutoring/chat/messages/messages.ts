import { formatDay } from '../../../core/dates/dates.ts';
import type { AiChatLogEntry, AiStreamMessage } from '../records.ts';

/** One bubble of the chat. */
export interface AiChatMessage {
  id: string;
  type: 'user' | 'ai';
  message: string;
  added_on: string;
  session_id: string;
  show_divider?: boolean;
  is_error?: boolean;
  /** It comes out of the history. */
  isPast?: boolean;
}

/** What was said before: each entry holds a question, an answer or both. */
export const readHistory = (history: AiChatLogEntry[]): AiChatMessage[] =>
  history.flatMap(({ chat_log: { user, assistant }, chat_log_id, show_divider, is_error, ...said }) => {
    const past = { ...said, isPast: true };
    return [
      ...(user ? [{ ...past, id: `user${chat_log_id}`, type: 'user' as const, message: user }] : []),
      ...(assistant
        ? [{ ...past, id: `ai${chat_log_id}`, type: 'ai' as const, message: assistant, show_divider, is_error }]
        : []),
    ];
  });

/** The reply as it has come in so far, in its own bubble. */
export function showReply(messages: AiChatMessage[], { text, ...reply }: AiStreamMessage): AiChatMessage[] {
  const before = messages.at(-1)?.id === reply.id ? messages.slice(0, -1) : messages;
  return [...before, { ...reply, type: 'ai', message: text }];
}

export const addQuestion = (
  messages: AiChatMessage[],
  question: Pick<AiChatMessage, 'id' | 'message' | 'added_on'>,
): AiChatMessage[] => [...messages, { ...question, type: 'user', session_id: messages.at(-1)?.session_id ?? '' }];

/** What the tutor has said last, apart from errors. */
export const findTutorsLastWords = (messages: AiChatMessage[]) =>
  messages.findLast(({ type, is_error }) => type === 'ai' && !is_error)?.message ?? '';

export const offers = (message: AiChatMessage | undefined, type: 'CHECK_KNOWLEDGE' | 'PRACTICE_TOPIC') =>
  message?.type === 'ai' && message.message.includes(type);

/** What stands above a message: the name of a new day, a line, or nothing. */
export function getDivider(message: AiChatMessage, before: AiChatMessage | undefined, now: Date) {
  if (!before) return undefined;
  const day = startOfDay(message.added_on);
  if (!message.added_on || !before.added_on || day === startOfDay(before.added_on))
    return message.show_divider ? 'line' : undefined;
  if (day === startOfDay(now)) return 'today';
  // Days are not all of the same length.
  const yesterday = new Date(now).setDate(now.getDate() - 1);
  return day === startOfDay(yesterday) ? 'yesterday' : formatDay(message.added_on, 'year');
}

const startOfDay = (date: string | number | Date) => new Date(date).setHours(0, 0, 0, 0);
