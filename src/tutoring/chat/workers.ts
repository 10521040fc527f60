/*
 * Does the chat's work with the server in answer to dispatched actions: binding a token, loading
 * history, streaming a reply and sending analytics. Requests go through `withChatToken`, which
 * hands the current token to a function and may call it again with a renewed one. Results return
 * to the store as further actions. A finished reply can itself start a new binding, which closes
 * the circle to `aiTutorInit`.
 */
import { nanoid } from '@reduxjs/toolkit';
import { getCurrentIsoTime } from '../../core/dates/dates.ts';
import { handleError } from '../../core/failures/errors.ts';
import { AI_CHAT_API_URL } from '../../core/settings.ts';
import { every, shows, until, type WorkerTools } from '../../core/workers.ts';
import { aiTutorAnalytics } from '../actions.ts';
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
} from './actions.ts';
import { buildChatHeaders, openAiEventStream } from './connection/eventStream.ts';
import { getChatToken, obtainToken, TokenRefused, withChatToken } from './connection/token.ts';
import type { AiConversationPage, AiMessage } from './records.ts';
import { selectAiChat } from './reducer.ts';

export const chatWatchers = [
  until(
    breakOffAiChat,
    every(
      aiTutorInit,
      async ({ data }, tools) => {
        // Comes first because the history request needs the token. If it throws, neither the
        // success action nor `callback` follows.
        await obtainToken(data, tools);
        tools.put(aiTutorInitSuccess());
        if (!data.preventLoadHistory) tools.put(getAiChatHistory({ isTopicPage: Boolean(data.isTopicPage) }));
        data.callback?.();
      },
      (failure, { data }, tools) => {
        // `shows` gives a handler, called by hand here so that `errorCallback` can run after it.
        shows('notification', aiTutorInitError)(failure, undefined, tools);
        data.errorCallback?.();
      },
    ),
  ),

  until(
    breakOffAiChat,
    every(
      getAiChatHistory,
      async ({ data: { isTopicPage, last_evaluated_key } }, tools) => {
        // Without `last_evaluated_key` this asks for the newest page, and `isHistory` becomes
        // false below; with one it asks for an older page.
        const asked = { topic_page: isTopicPage, last_evaluated_key };
        const result = await postToService<AiConversationPage>('conversation-history', asked, tools);
        tools.put(getAiChatHistorySuccess({ result, isHistory: Boolean(last_evaluated_key) }));
      },
      shows('ignore', getAiChatHistoryError),
    ),
  ),

  until(
    breakOffAiChat,
    every(
      aiConversation,
      async ({ data }, tools) => {
        const { topic_id: topicId, stream_id: streamId, book_id: bookId, subject, callback } = data;
        // `receiveReply` runs a second time when the first token is refused, so it must not rely
        // on anything left from the first run.
        const authCall = await withChatToken((token) => receiveReply(data, token, tools), tools);
        tools.put(endReply({ authCall }));
        callback?.();
        // The user may have gone on to another topic meanwhile.
        const { source } = tools.select(selectAiChat);
        // After a reply on topic 3, a source with topic 5 stops the new binding, while no source
        // at all allows it. Without a `topicId` there is nothing to bind to.
        const isStillAboutIt = topicId && (!source || source.topicId === topicId);
        if (authCall !== 'immediate' || !isStillAboutIt) return;
        const context = { subject, topicId, streamId, bookId, tutorAvailable: false };
        // The history is not loaded again, as the conversation is already on the screen.
        tools.put(aiTutorInit({ ...context, isTopicPage: true, preventLoadHistory: true, preventLoading: true }));
      },
      (failure, { data }, { put }) => {
        // A refused token gets no notification from here, but the reply is ended all the same;
        // otherwise the chat would stay busy and the input locked.
        if (!(failure instanceof TokenRefused)) put(handleError(failure, 'notification'));
        put(endReply({ authCall: null }));
        data.errorCallback?.();
      },
    ),
  ),

  every(
    aiTutorAnalytics,
    async ({ data }, tools) => {
      // Checked beforehand, so that analytics alone never sets off a request for a token.
      if (getChatToken()) await postToService('analytics', data, tools);
    },
    shows('ignore'),
  ),
];

const postToService = <T>(path: string, body: Record<string, unknown>, tools: WorkerTools) =>
  withChatToken(async (token) => {
    // Built inside the callback, so a repeated call carries the renewed token.
    const options = { kind: 'raw', headers: buildChatHeaders(token) } as const;
    const { data } = await tools.apiRequest<T>(`${AI_CHAT_API_URL}/${path}`, 'POST', body, options);
    return data;
  }, tools);

/** Passes on the tutor's words as they come in. Gives what the reply says about the next token. */
async function receiveReply(data: AiMessage, token: string | undefined, { put, signal }: WorkerTools) {
  const { message, aiMessage, topic_id, book_id, subject, isTopicPage, question } = data;
  const body = {
    message: { tutor: aiMessage, visitor: message },
    topic_id,
    book_id,
    subject,
    tutorName: 'pelmoRA',
    userType: 'tutor',
    new_tutor: true,
    isTopicPage,
    question,
  };
  // Made once for each attempt: all pieces of a reply share this id and time.
  const sent = { id: nanoid(), added_on: getCurrentIsoTime() };
  const { headers, pieces } = await openAiEventStream(`${AI_CHAT_API_URL}/conversation`, body, token, signal);
  const reply = {
    ...sent,
    session_id: headers.get('session-id') ?? '',
    show_divider: headers.get('show-divider') === '1',
    is_error: headers.get('is-error') === '1' || undefined,
  };
  // A stream that breaks throws here, which leads to the failure handler of `aiConversation`.
  for await (const text of pieces) put(addToReply({ ...reply, text }));
  // Null when the header is absent, and then no new token is bound.
  return headers.get('auth-call');
}
