import { nanoid } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { getCurrentIsoTime } from '../../../core/dates/dates.ts';
import { useOnChange } from '../../../ui/kit/base/useOnChange.ts';
import { aiConversation, aiTutorInit, getAiChatHistory } from '../actions.ts';
import { describeSource, hasFreshToken } from '../connection/token.ts';
import type { AiChat, AiMessage } from '../records.ts';
import { selectAiChat, type WithAiChat } from '../reducer.ts';
import { type AiChatMessage, addQuestion, findTutorsLastWords, readHistory, showReply } from './messages.ts';

export type Details = Omit<AiMessage, 'message' | 'aiMessage'> & { callback?: () => void };

/** One reply at a time: nothing is said before the last one has ended and the history is there. */
export const isBusy = ({ loadingAiMessageCombined, loadingAiChat, loadingChatHistory }: AiChat) =>
  loadingAiMessageCombined || loadingAiChat || loadingChatHistory;

/** What was said, and ways to say something. */
export function useMessages() {
  const dispatch = useDispatch();
  const { getState } = useStore<WithAiChat>();
  const chat = useSelector(selectAiChat);
  const [messages, setMessages] = useState<AiChatMessage[]>([]);
  useOnChange(chat.conversation, (page) => {
    if (page?.history.length) setMessages(readHistory(page.history));
  });
  useOnChange(chat.conversationHistory, (page) => {
    if (page) setMessages((shown) => [...readHistory(page.history), ...shown]);
  });
  useOnChange(chat.message, (reply) => {
    if (reply) setMessages((shown) => showReply(shown, reply));
  });

  const say = (message: string, details: Details = {}) =>
    void dispatch(aiConversation({ message, aiMessage: findTutorsLastWords(messages), ...details }));

  /** Makes sure of a token of today and of the newest page of the history. */
  const prepare = (isTopicPage: boolean) => {
    const now = selectAiChat(getState());
    if (now.loadingAiChat || now.loadingChatHistory) return;
    if (!hasFreshToken()) {
      const context = describeSource(now.source, now.chosenDepartmentTutorAvailable);
      const subject = now.source ? context.subject : (now.chosenDepartment ?? '');
      dispatch(aiTutorInit({ ...context, subject, isTopicPage }));
    } else if (!now.conversation) dispatch(getAiChatHistory({ isTopicPage }));
  };

  // What a page says for the user waits for its turn. Only the newest page has something to say.
  const [awaiting, setAwaiting] = useState<Details>();
  const sayAwaited = useEffectEvent((details: Details) => {
    setAwaiting(undefined);
    say('', details);
  });
  const canSay = !isBusy(chat);
  useEffect(() => {
    if (awaiting && canSay) sayAwaited(awaiting);
  }, [awaiting, canSay]);

  return {
    messages,
    say,
    prepare,
    show: (message: string) =>
      setMessages((shown) => addQuestion(shown, { id: nanoid(), message, added_on: getCurrentIsoTime() })),
    sayWhenReady: (details: Details, isTopicPage: boolean) => {
      prepare(isTopicPage);
      setAwaiting(details);
    },
    forgetAwaited: () => setAwaiting(undefined),
  };
}
