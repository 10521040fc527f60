import { useDispatch, useStore } from 'react-redux';
import { type AnalyticsEvent, type FEATURES, sendEventRequest } from '../../core/events/events.ts';
import { selectAiChat, type WithAiChat } from './reducer.ts';

type Feature = (typeof FEATURES)[keyof typeof FEATURES];

/** Tells the servers what is done in the chat, and on what page. */
export function useChatEvents() {
  const dispatch = useDispatch();
  const { getState } = useStore<WithAiChat>();
  const getSource = () => selectAiChat(getState()).source;
  const report = (feature: Feature, details: Omit<AnalyticsEvent, 'event_name'> = {}) =>
    void dispatch(sendEventRequest({ event_name: feature, feature, ...details }));
  const describeTopic = () => {
    const source = getSource();
    if (!source) return {};
    const { subject, topicId: topic_id, topicName: topic_name } = source;
    return { subject: subject?.name ?? '', topic_id, topic_name, ai: true };
  };
  return {
    report,
    /** With the topic that the page is about. */
    reportTopic: (feature: Feature, details = {}) => report(feature, { ...details, ...describeTopic() }),
    /** With the page as well. */
    reportPage: (feature: Feature) => {
      const { name: source = '', chapterId: chapter_id, chapterName: chapter_name, question } = getSource() ?? {};
      report(feature, { source, chapter_id, question_id: question?.id, chapter_name, ...describeTopic() });
    },
  };
}
