import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import { PAGE_SOURCES } from '../../core/events/events.ts';
import { setAiChatModal } from '../../tutoring/actions.ts';
import { preloadRichText } from '../../ui/richText/RichText.tsx';
import type { Topic } from '../records.ts';
import { cleanTopicDetailsState, getTopicDetails } from './actions.ts';
import { selectTopic } from './reducer.ts';
import { settleTopicAddress, type TopicAddress } from './topicAddress.ts';

/** Loads the topic of the address, at its level and from its book, once for each visit. */
export function useLoadedTopic(topicId: string, queries: { stream_id?: string; book_id?: string }) {
  const dispatch = useDispatch();
  // The address changes while the page is open; only its first state counts.
  const load = useEffectEvent(() => dispatch(getTopicDetails(topicId, PAGE_SOURCES.TOPIC_DETAIL, queries)));
  // biome-ignore lint/correctness/useExhaustiveDependencies: another topic loads anew
  useEffect(() => {
    load();
    preloadRichText();
    return () => void dispatch(cleanTopicDetailsState());
  }, [dispatch, topicId]);

  const topic = useSelector(selectTopic);
  // The former topic stands until the page has said that it has gone.
  return String(topic?.id) === topicId ? topic : undefined;
}

export function useSettledAddress(address: TopicAddress, topic: Topic | undefined) {
  const settled = topic && settleTopicAddress(address, topic);
  useEffect(() => {
    if (settled) navigateReplace(settled);
  }, [settled]);
}

/** Tells the AI tutor's chat what the page shows. */
export function useTutorContext(topic: Topic | undefined) {
  const dispatch = useDispatch();
  useEffect(() => {
    if (!topic) return;
    const { id: topicId, title: topicName, selected_stream_id: streamId, book, subject } = topic;
    const source = { name: PAGE_SOURCES.TOPIC_DETAIL, topicId, topicName, streamId, bookId: book?.id, subject };
    dispatch(setAiChatModal({ source }));
  }, [dispatch, topic]);
}
