import { nanoid } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { getCurrentIsoTime } from '../../../core/dates/dates.ts';
import { useOnChange } from '../../../ui/kit/base/useOnChange.ts';
import { aiConversation, aiTutorInit, breakOffAiChat, getAiChatHistory } from '../actions.ts';
import { describeSource, hasFreshToken } from '../connection/token.ts';
import type { AiMessage } from '../records.ts';
import { isBusy, selectAiChat, type WithAiChat } from '../reducer.ts';
import { type AiChatMessage, addQuestion, findTutorsLastWords, readHistory, showReply } from './messages.ts';

export type Details = Omit<AiMessage, 'message' | 'aiMessage'> & { callback?: () => void };

/** So long the tutor may think about something when the user has gone on. */
const patienceMs = 5000;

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

  // What the user has said last, until something comes of it.
  const question = useRef<{ id: string; typed?: string }>(undefined);
  useEffect(() => {
    if (chat.message) question.current = undefined;
  }, [chat.message]);
  const [unsent, setUnsent] = useState('');
  const takeBack = () => {
    const { id, typed } = question.current ?? {};
    question.current = undefined;
    setMessages((shown) => shown.filter((message) => message.id !== id));
    if (typed) setUnsent(typed);
  };

  const say = (message: string, details: Details = {}) => {
    const aiMessage = findTutorsLastWords(messages);
    dispatch(aiConversation({ message, aiMessage, errorCallback: takeBack, ...details }));
  };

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

  // An answer that is coming in goes on while the chat is closed, and on the next page; a silent request ends there.
  const newsAt = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever something is asked or comes
  useEffect(() => {
    newsAt.current = Date.now();
  }, [canSay, chat.message]);
  const leave = useEffectEvent(() => {
    if (canSay || Date.now() - newsAt.current < patienceMs) return;
    dispatch(breakOffAiChat());
    takeBack();
  });
  useEffect(() => {
    if (chat.open) return () => leave();
  }, [chat.open]);
  // Nothing reaches the next user.
  useEffect(() => () => void dispatch(breakOffAiChat()), [dispatch]);

  return {
    messages,
    /** What the user has typed and could not be sent. */
    unsent,
    say,
    prepare,
    /** Adds what the user says, in words or by a button. */
    show: (message: string, isTyped = false) => {
      const id = nanoid();
      question.current = { id, typed: isTyped ? message : undefined };
      setUnsent('');
      setMessages((shown) => addQuestion(shown, { id, message, added_on: getCurrentIsoTime() }));
    },
    takeBack,
    sayWhenReady: (details: Details, isTopicPage: boolean) => {
      prepare(isTopicPage);
      setAwaiting(details);
    },
    /** The page has gone: nobody has asked for what it says. */
    forgetPage: () => {
      setAwaiting(undefined);
      if (selectAiChat(getState()).loadingAiMessage && !question.current) dispatch(breakOffAiChat());
    },
  };
}
