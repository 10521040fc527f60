import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { selectLocation } from '../../core/addresses/history.ts';
import { PAGE_SOURCES } from '../../core/events/events.ts';
import { getSessionStorageItem, setSessionStorageItem } from '../../core/session/storage.ts';
import { parseJsonSafely } from '../../core/text/json.ts';
import { setAiChatModal, type TutorContext } from '../actions.ts';
import { aiTutorInit } from './actions.ts';
import { describeSource } from './connection/token.ts';
import type { useMessages } from './messages/useMessages.ts';
import { selectAiChat, type WithAiChat } from './reducer.ts';

/** From this width on there is room for the chat beside the page. */
const roomyWidth = 1264;

/** What the chat does by itself with the page at hand. */
export function usePageContext({ sayWhenReady, forgetPage }: ReturnType<typeof useMessages>) {
  const dispatch = useDispatch();
  const { getState } = useStore<WithAiChat>();
  const { source, loadingAiChat } = useSelector(selectAiChat);
  const { pathname } = useSelector(selectLocation);
  const [greetedTopic, setGreetedTopic] = useState<number>();

  const bind = (page: TutorContext, callback?: () => void) => {
    const context = describeSource(page, selectAiChat(getState()).chosenDepartmentTutorAvailable);
    dispatch(aiTutorInit({ ...context, preventLoadHistory: true, callback }));
  };
  /** The page may have gone by the time the token is there. */
  const bindWhileShown = (page: TutorContext, callback: () => void) =>
    bind(page, () => {
      if (isSamePage(page, selectAiChat(getState()).source)) callback();
    });
  const open = () => dispatch(setAiChatModal({ open: true }));
  /** Whoever has closed the chat meanwhile hears nothing more. */
  const greet = (topicId?: number) => listHiddenTopics().includes(String(topicId)) || setGreetedTopic(topicId);

  const follow = useEffectEvent((page: TutorContext) => {
    const { topicId, bookId: book_id, streamId: stream_id, subject, question } = page;
    const topic = { topic_id: topicId, book_id, stream_id, subject: subject?.name };
    if (page.callback) {
      bind(page, page.callback);
      dispatch(setAiChatModal({ source: { ...page, callback: undefined } }));
    }
    switch (page.name) {
      case PAGE_SOURCES.TOPIC_DETAIL:
        return bindWhileShown(page, () => {
          const isOpen = selectAiChat(getState()).open;
          if (!isOpen && listHiddenTopics().includes(String(topicId))) return;
          if (!isOpen && window.innerWidth >= roomyWidth) open();
          sayWhenReady({ ...topic, callback: () => greet(topicId) }, true);
        });
      case PAGE_SOURCES.RESULT_DETAIL:
        return bindWhileShown(page, () => sayWhenReady({ ...topic, isTopicPage: false }, false));
      case PAGE_SOURCES.TOPIC_QUESTION:
        open();
        return sayWhenReady({ question }, true);
    }
  });
  const former = useRef<TutorContext>(null);
  useEffect(() => {
    const isKnown = source && isSamePage(source, former.current);
    former.current = source;
    if (isKnown) return;
    forget();
    if (source) follow(source);
  }, [source]);
  const forget = useEffectEvent(() => {
    forgetPage();
    setGreetedTopic(undefined);
  });
  const openedTopic = /\/topics\/(\d+)/.exec(pathname)?.[1];
  return {
    /** The page of a topic has just been opened, and the chat is going to open beside it. */
    isExpected: openedTopic !== undefined && (!source || loadingAiChat) && !listHiddenTopics().includes(openedTopic),
    /** The topic about which the tutor has said hello. */
    greetedTopic,
    /** The tutor says nothing more about this topic by itself. */
    hideTopic: (topicId: number) => {
      setGreetedTopic(undefined);
      const topics = new Set([...listHiddenTopics(), String(topicId)]);
      setSessionStorageItem(hiddenTopicsKey, JSON.stringify([...topics]));
    },
  };
}

/** A page says the same again when its record changes. A question is asked as often as the learner wants. */
const isSamePage = (page: TutorContext, former: TutorContext | null) =>
  page.name !== PAGE_SOURCES.TOPIC_QUESTION &&
  (['name', 'topicId', 'streamId', 'bookId', 'exerciseId'] as const).every(
    (field) => page[field] === former?.[field],
  ) &&
  page.question?.id === former?.question?.id;

/** The topics on whose pages the user has closed the chat, for as long as the tab lives. */
const hiddenTopicsKey = 'hiddenTopicsChat';
const listHiddenTopics = () => parseJsonSafely<string[]>(getSessionStorageItem(hiddenTopicsKey)) ?? [];
