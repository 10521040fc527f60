/*
 * Watches the chat's messages and turns two changes into analytics events through `useChatEvents`:
 * an answer that ends and a turn that passes to the user. Both effects depend on a boolean, so
 * streamed pieces of a reply don't trigger them again.
 */
import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';
import { FEATURES } from '../../core/events/events.ts';
import { getSessionStorageItem, setSessionStorageItem } from '../../core/session/storage.ts';
import { type AiChatMessage, offers } from './messages/messages.ts';
import { selectAiChat } from './reducer.ts';
import { useChatEvents } from './useChatEvents.ts';

/** Reports what the tutor has offered, and once for each tab that the user has begun to chat. */
export function useMessageEvents(messages: AiChatMessage[]) {
  const { reportPage, reportTopic } = useChatEvents();
  const last = messages.at(-1);

  const { loadingAiMessageCombined: isAnswering } = useSelector(selectAiChat);
  const reportOffers = useEffectEvent(() => {
    if (offers(last, 'CHECK_KNOWLEDGE')) reportTopic(FEATURES.TUTOR_TOPIC_PROMPT_SHOWN);
    if (offers(last, 'PRACTICE_TOPIC')) reportTopic(FEATURES.TUTOR_TOPIC_PRACTICE_BUTTON_SHOWN);
  });
  useEffect(() => {
    // The cleanup runs when the answering stops, or when the component goes meanwhile. As an
    // effect event it reads `last` from the latest render, so it sees the finished message.
    if (isAnswering) return () => reportOffers();
  }, [isAnswering]);

  const reportStart = useEffectEvent(() => {
    // Session storage outlives a remount, which a ref would not.
    if (getSessionStorageItem('chatInitiated')) return;
    reportPage(FEATURES.TUTOR_CHAT_STARTED);
    setSessionStorageItem('chatInitiated', true);
  });
  const isUsersTurn = last?.type === 'user';
  useEffect(() => {
    if (isUsersTurn) reportStart();
  }, [isUsersTurn]);
}
