/*
 * Stacks the sections about a topic: explanation, banner for visitors, topics it builds on,
 * questions and books. Each section depends on its own data or on the kind of viewer, and drops
 * out alone. A topic with `method` set has neither parent topics nor questions here. Clicks on the
 * summary and on parent topics are reported as events through the store.
 */
import { useDispatch } from 'react-redux';
import { UpsellBanner } from '../../accounts/shared/UpsellBanner.tsx';
import { IS_NATIVE } from '../../core/device/native.ts';
import { EVENT_NAMES, PAGE_SOURCES, sendEventRequest } from '../../core/events/events.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Banner } from '../../ui/kit/display/Banner.tsx';
import { glidingArrowIcon } from '../../ui/pictures/illustrations.ts';
import type { Book, Topic, TopicRow } from '../records.ts';
import { BookCard } from '../shared/books/BookCard.tsx';
import { Explanation } from '../shared/summary/Explanation.tsx';
import { Summary } from '../shared/summary/Summary.tsx';
import { TopicItems } from '../shared/topics/TopicItems.tsx';
import { TopicQuestions } from './TopicQuestions.tsx';

interface TopicOverviewProps {
  topic: Topic;
  /**
   * Left out, it counts as a signed-in user: the banner is missing and unfolding the summary is
   * reported.
   */
  isPublic?: boolean;
  setIsOpenRegisterModal?: (isOpen: boolean) => void;
}

/**
 * Shared with the topic page, whose hint for difficult topics scrolls to the section with this id.
 * That section exists only when there are parent topics to show.
 */
export const PARENT_TOPICS_ID = 'topicParentsList';

/** What there is to know about a topic, and where else to look. */
export function TopicOverview({ topic, ...view }: TopicOverviewProps) {
  // Lengths are tested with a ternary because `0 && …` would print a 0 on the page.
  return (
    <>
      <TopicExplanation topic={topic} {...view} />
      {view.isPublic && <UpsellBanner type="topic" data={topic} />}
      {!topic.method && topic.parent_topics?.length ? (
        <ParentTopics topic={topic} parents={topic.parent_topics} />
      ) : null}
      {!topic.method && !IS_NATIVE && <TopicQuestions topic={topic} isPublic={view.isPublic} />}
      {topic.books?.length ? <TopicBooks books={topic.books} /> : null}
    </>
  );
}

function TopicExplanation({ topic, ...view }: TopicOverviewProps) {
  const dispatch = useDispatch();
  const { id: topic_id, title: topic_name, subject, summary, book } = topic;
  // One of the three is enough. A thumbnail alone still shows the explanation, though without the
  // text summary, which needs `content`.
  if (!summary?.video_identifier && !summary?.video_thumbnail_url && !summary?.content) return null;

  // The fields that both video events share; only the name of the event differs between opening
  // and closing.
  const video = { object_id: topic_id, book_id: book?.id, source: PAGE_SOURCES.TOPIC_DETAIL };
  const reportUnfolding = () => {
    // Unfolding by visitors is not reported.
    if (view.isPublic) return;
    const event_name = EVENT_NAMES.EXPAND_TOPIC_SUMMARY_CLICKED;
    dispatch(sendEventRequest({ event_name, topic_id, topic_name, subject: subject.name }));
  };
  return (
    <Explanation
      summary={summary}
      type="topic"
      viewed={{ ...video, event_name: EVENT_NAMES.TOPIC_VIDEO_VIEWED }}
      closed={{ ...video, event_name: EVENT_NAMES.TOPIC_VIDEO_CLOSED }}
      {...view}
    >
      {summary.content && (
        <Summary title={topic_name} content={summary.content} itemId={topic_id} onShowClick={reportUnfolding} />
      )}
    </Explanation>
  );
}

/**
 * Expects at least one book, as the heading is drawn in any case; the overview checks this before.
 */
function TopicBooks({ books }: { books: Book[] }) {
  const { t } = useTranslation();
  return (
    <section className="topic-books">
      <h2>{t('topic_details.books_title')}</h2>
      <div className="book-cards">
        {books.map((book) => (
          <BookCard key={book.id} book={book} withoutActions />
        ))}
      </div>
    </section>
  );
}

/** The topics on which this one builds. */
function ParentTopics({ topic, parents }: { topic: Topic; parents: TopicRow[] }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // Picks the key of the banner's text: a difficult topic gets `banner.description_difficult`,
  // others `banner.description`.
  const description = topic.difficult ? 'description_difficult' : 'description';
  // In this event the topic of the page is the parent and the clicked one the child, the reverse
  // of the names in the props. Swapping the ids to match the props would change what is reported.
  const report = (parent: TopicRow) =>
    dispatch(
      sendEventRequest({
        event_name: EVENT_NAMES.CHILD_TOPIC_CLICKED,
        topic_id: parent.id,
        topic_name: parent.title,
        parent_topic_id: topic.id,
        parent_topic_name: topic.title,
        subject: topic.subject.name,
      }),
    );
  return (
    <section id={PARENT_TOPICS_ID} className="parent-topics">
      <h2>{t('topic_details.parent_topics.title')}</h2>
      <Banner
        color="white"
        image={glidingArrowIcon}
        imageDimensions={{ height: 96 }}
        title={t('topic_details.parent_topics.banner.title')}
        description={t(`topic_details.parent_topics.banner.${description}`, { topicName: topic.title })}
      />
      <TopicItems topics={parents} onClick={report} />
    </section>
  );
}
