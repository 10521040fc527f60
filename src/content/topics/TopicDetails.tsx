/*
 * Puts together the page of a topic from the address and the store. The address gives the topic,
 * tab, exercise, level and book; the hooks load the topic and the result from these. The header
 * appears at once and fills when the topic comes. Below it stands either the results tab, or the
 * practice controls with the overview, or skeletons while the topic loads. A topic with a learning
 * path shows that path in place of the practice bar.
 */
import { useSelector } from 'react-redux';
import { selectLocation } from '../../core/addresses/history.ts';
import type { PageProps } from '../../core/addresses/routing.ts';
import { IS_NATIVE } from '../../core/device/native.ts';
import { PAGE_SOURCES } from '../../core/events/events.ts';
import type { Translate } from '../../core/translation/keys.ts';
import { localizePath } from '../../core/translation/languages.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { ListHeader } from '../../lists/shared/ListHeader.tsx';
import { withTutorChatModal } from '../../tutoring/shared/withTutorChatModal.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { LanguageSelector } from '../../ui/page/languages/LanguageSelector.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import type { Topic } from '../records.ts';
import { getTopicPath } from '../shared/paths.ts';
import { ResultTab } from '../shared/resultTab/ResultTab.tsx';
import { useResult } from '../shared/resultTab/useResult.ts';
import { LearningPathCreateModal } from './learningPath/LearningPathCreateModal.tsx';
import { LearningPathSection } from './learningPath/LearningPathSection.tsx';
import { selectTopicDetails } from './reducer.ts';
import { scrollToElement } from './scrollToElement.ts';
import { PARENT_TOPICS_ID, TopicOverview } from './TopicOverview.tsx';
import { TopicPracticeBar } from './TopicPracticeBar.tsx';
import { findStream, RESULTS_TAB } from './topicAddress.ts';
import { useLoadedTopic, useSettledAddress, useTutorContext } from './useTopicPage.ts';
import './topicDetails.css';

/**
 * Works above the function only because function declarations are hoisted; a `const` component
 * would not be ready here yet.
 */
export default withTutorChatModal(TopicDetails, PAGE_SOURCES.TOPIC_DETAIL);

/** A topic: what there is to know about it, the way to practise it, and the results. Visitors see it too. */
function TopicDetails({ parameters, isPublic, setIsOpenRegisterModal }: PageProps) {
  // The empty default keeps `topicId` a string for the hook that loads the topic.
  const { topicId = '', topicName, tab, exerciseId } = parameters;
  const query = new URLSearchParams(useSelector(selectLocation).search);
  // `get` returns null for a missing parameter, and the optional fields want undefined. An empty
  // `?stream=` stays an empty string.
  const stream = query.get('stream') ?? undefined;
  // Undefined as long as there is no topic, so what follows reads it with `?.` or behind a check.
  const topic = useLoadedTopic(topicId, { stream_id: stream, book_id: query.get('book') ?? undefined });
  // Tested apart from the topic: while a load is under way the skeletons take the place of the
  // practice controls and overview, even if a topic is there.
  const { loading } = useSelector(selectTopicDetails);
  // These hooks run at every render, with or without a topic. An early return for a missing topic
  // must not go above them, or the order of hooks would change.
  useSettledAddress({ topicName, tab, exerciseId, stream }, topic);
  useResult(exerciseId);
  useTutorContext(topic);

  const { t } = useTranslation();
  // What visitors need is handed on as one object to the header, the practice bar and the
  // overview.
  const view = { isPublic, setIsOpenRegisterModal };
  // Decides both the active tab and the content. On the results tab the menu shows even if the
  // topic has no exercises, so there is a way back to the details.
  const isOnResults = tab === RESULTS_TAB;
  return (
    <PageMain className={joinClasses('topic-details', !isPublic && !IS_NATIVE && 'beside-chat')} isPublic={isPublic}>
      <TopicHead topic={topic} />
      <ListHeader
        title={topic?.title}
        book={topic?.book}
        subject={topic?.subject}
        breadcrumbs={topic?.breadcrumbs}
        loading={!topic}
        subMenu={topic && (isOnResults || Boolean(topic.exercises?.length)) && getTopicDetailsTabs(topic, t)}
        activeTabIndex={isOnResults ? 1 : 0}
        {...view}
      >
        {topic?.difficult && (
          <Button
            type="simple-link"
            btnType="button"
            className="difficult-hint"
            iconName="lightbulb-on"
            tabIndex={0}
            title={t('topic_details.difficult_hint')}
            onClick={() => scrollToElement(document.getElementById(PARENT_TOPICS_ID))}
          />
        )}
      </ListHeader>
      {isOnResults ? (
        <ResultTab type="topics" data={topic ?? {}} exerciseId={exerciseId} />
      ) : topic && !loading ? (
        <>
          {topic.learning_path ? (
            <LearningPathSection topicId={topic.id} path={topic.learning_path} />
          ) : (
            <TopicPracticeBar topic={topic} stream={findStream(topic, stream)} {...view} />
          )}
          <TopicOverview topic={topic} {...view} />
        </>
      ) : (
        <>
          <Skeleton className="practice-skeleton" />
          <Skeleton className="summary-skeleton" />
        </>
      )}
      {isPublic && topic && <LanguageSelector className="public" showDisclaimer />}
      {!isPublic && <LearningPathCreateModal />}
    </PageMain>
  );
}

/**
 * Sets no title before the topic is there, since both texts need its name.
 */
const TopicHead = ({ topic }: { topic?: Topic }) =>
  topic && (
    <HelmetWrapper
      title="titles.topic_details"
      titleProps={{ topicName: topic.title }}
      description="meta_descriptions.topic_details"
      descProps={{ topicName: topic.title }}
      noIndex={topic.no_index}
    />
  );

/**
 * The indexes 0 and 1 must agree with `activeTabIndex` in the page, which picks the tab by number.
 */
const getTopicDetailsTabs = ({ id, title }: Topic, t: Translate) => [
  { title: t('topic_details.tabs.details'), value: '', link: localizePath(getTopicPath(id, title)), index: 0 },
  {
    title: t('topic_details.tabs.results'),
    value: RESULTS_TAB,
    link: localizePath(getTopicPath(id, title, RESULTS_TAB)),
    index: 1,
  },
];
