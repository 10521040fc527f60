/*
 * Draws categories, parts and topics as nested headings and lists, but only as many topics as the
 * gradual rows allow so far. The nested topics are flattened to one list for the hook, and the
 * length of what it returns becomes a budget. The budget is spent from the top down, so the page
 * fills in reading order.
 */
import { memo, useMemo } from 'react';
import { ListCard } from '../../../lists/shared/ListCard.tsx';
import { useGradualRows } from '../../../ui/longLists/useGradualRows.ts';
import type { TopicCategory } from '../../records.ts';
import { getTopicPath } from '../../shared/paths.ts';
import './topicCategories.css';

type TopicPart = TopicCategory['subcategories'][number];

/** The topics of a subject, which may be hundreds, under the headings of their categories and parts. */
export const TopicCategories = memo(function TopicCategories({ categories }: { categories: TopicCategory[] }) {
  // Memoized so that the hook gets the same array until the categories change, and not a new one
  // at each render.
  const topics = useMemo(
    () => categories.flatMap(({ subcategories }) => subcategories.flatMap((part) => part.topics)),
    [categories],
  );
  let left = useGradualRows(topics).length;
  return categories.map(({ name, subcategories }) => {
    if (left <= 0) return null;
    return (
      <section key={name} className="topic-category">
        <h2>{name}</h2>
        {subcategories.map((part) => {
          // With 5 rows allowed and parts of 3 and 4 topics, the counts are 3 and 2. Nothing is
          // left then, so later parts and categories show no heading either.
          const count = Math.min(left, part.topics.length);
          left -= count;
          return count > 0 && <Part key={part.name} part={part} count={count} />;
        })}
      </section>
    );
  });
});

/** The first `count` topics of a part. */
const Part = memo(function Part({ part: { name, topics }, count }: { part: TopicPart; count: number }) {
  return (
    <>
      <h3>{name}</h3>
      <ul className="list-cards">
        {topics.slice(0, count).map(({ id, title, questions_count, subject }) => (
          <ListCard
            key={id}
            listType="topic"
            navigateTo={getTopicPath(id, title)}
            title={title}
            locale={subject.speech_locale ?? undefined}
            subjectIcon={subject.icon_url}
            wordsCount={questions_count}
            noActions
            hideInfo
            hideDateColumn
          />
        ))}
      </ul>
    </>
  );
});
