import { getSlug } from '../../core/text/titles.ts';
import type { Topic } from '../records.ts';
import { getTopicPath } from '../shared/paths.ts';

/** What the address says besides the topic's number. */
export interface TopicAddress {
  topicName?: string;
  tab?: string;
  exerciseId?: string;
  /** The level of the book. */
  stream?: string;
}

export const RESULTS_TAB = 'results';

/** The level that shows: that of the address, else the one for which the server has chosen. */
export const findStream = ({ streams, selected_stream_id }: Topic, stream?: string) =>
  streams && streams.length > 1
    ? streams.find(({ id }) => String(id) === String(stream ?? selected_stream_id))
    : undefined;

/** The address to open in place of one that lacks the topic's name, its level or the first result. */
export function settleTopicAddress(address: TopicAddress, topic: Topic): string | undefined {
  const stream = findStream(topic, address.stream);
  const overview = getTopicPath(topic.id, topic.title) + (stream ? `?stream=${stream.id}` : '');
  if (address.topicName !== getSlug(topic.title)) return overview;

  if (address.tab === RESULTS_TAB) {
    const [latest] = topic.exercises ?? [];
    const results = getTopicPath(topic.id, topic.title, RESULTS_TAB);
    return latest && !address.exerciseId ? `${results}/${latest.id}` : undefined;
  }
  return stream && !address.stream ? overview : undefined;
}
