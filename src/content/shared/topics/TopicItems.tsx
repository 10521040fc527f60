import type { TopicRow } from '../../records.ts';
import { TopicItem, type TopicItemProps } from './TopicItem.tsx';

/** Topics, one row each. */
export const TopicItems = ({ topics, ...row }: { topics: readonly TopicRow[] } & Omit<TopicItemProps, 'data'>) => (
  <ul className="topic-items">
    {topics.map((topic) => (
      <TopicItem key={topic.id} data={topic} {...row} />
    ))}
  </ul>
);
