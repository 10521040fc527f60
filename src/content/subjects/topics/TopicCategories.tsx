import { memo } from 'react';
import { ListCard } from '../../../lists/shared/ListCard.tsx';
import { useGradualRows } from '../../../ui/longLists/useGradualRows.ts';
import type { TopicCategory } from '../../records.ts';
import { getTopicPath } from '../../shared/paths.ts';
import './topicCategories.css';

type TopicPart = TopicCategory['subcategories'][number];

/** The topics of a subject under the headings of their categories and parts. */
export const TopicCategories = memo(function TopicCategories({ categories }: { categories: TopicCategory[] }) {
  let topicsAbove = 0;
  return categories.map(({ name, subcategories }) => (
    <section key={name} className="topic-category">
      <h2>{name}</h2>
      {subcategories.map((part) => {
        const above = topicsAbove;
        topicsAbove += part.topics.length;
        return <Part key={part.name} part={part} topicsAbove={above} />;
      })}
    </section>
  ));
});

function Part({ part: { name, topics }, topicsAbove }: { part: TopicPart; topicsAbove: number }) {
  const rows = useGradualRows(topics, topicsAbove);
  return (
    <>
      <h3>{name}</h3>
      <ul className="list-cards">
        {rows.map(({ id, title, questions_count, subject }) => (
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
}
