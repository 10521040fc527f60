/*
 * Draws topics under a list or quiz, with links onward to the chapter and the subject. Without
 * topics it falls back to a banner, if the subject is said to have some; its button opens the
 * register dialog or goes to the subject's topics. `isLinkedToTopics` steers the rest: the
 * heading, the paragraph under it, whether the chapter's link may show, and whether teachers see
 * the section.
 */
import { navigate } from '../../../core/addresses/navigation.ts';
import { Trans, useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { CustomLink } from '../../../ui/buttons/CustomLink.tsx';
import { Banner } from '../../../ui/kit/display/Banner.tsx';
import { glidingArrowIcon } from '../../../ui/pictures/illustrations.ts';
import type { TopicRow } from '../../records.ts';
import { getChapterPath, getSubjectTopicsPath } from '../paths.ts';
import { TopicItems } from './TopicItems.tsx';
import './topicList.css';

interface TopicListProps {
  topics: readonly TopicRow[];
  subject?: { id?: number; name?: string };
  chapter?: { id: number; title?: string | null; title_number?: string | number | null };
  bookId?: number;
  /** The user's class, if there is one. */
  gradeInfo?: string;
  /** They belong to the list or quiz; otherwise they are popular ones of its subject. */
  isLinkedToTopics: boolean;
  isQuiz?: boolean;
  isTeacher?: boolean;
  /**
   * Matters only while `topics` is empty: it decides between the banner and nothing.
   */
  isSubjectHasTopics?: boolean;
  isPublic?: boolean;
  setIsOpenRegisterModal?: (isOpen: boolean) => void;
}

/** The publisher's topics below a word list or quiz, or the way to those of its subject. */
export function TopicList(props: TopicListProps) {
  const { topics, subject, chapter, bookId, isLinkedToTopics, isQuiz, isTeacher, isSubjectHasTopics } = props;
  const { t } = useTranslation();
  // Stands before the check for teachers, so a teacher too gets the banner when there are no
  // topics but the subject has some.
  if (topics.length === 0) return isSubjectHasTopics ? <TopicOverviewBanner {...props} /> : null;
  if (isTeacher && !isLinkedToTopics) return null;
  // Counts for linked topics only. Those of a quiz take the heading's context `quiz`; unlinked
  // ones take `popular`, below a quiz as well as below a list.
  const context = isQuiz ? 'quiz' : 'list';
  return (
    <section className="topic-list">
      <h2>{t('topic_list.title', { context: isLinkedToTopics ? context : 'popular' })}</h2>
      {isLinkedToTopics ? <p>{t('topic_list.desc')}</p> : props.gradeInfo && <PopularWith {...props} />}
      {isLinkedToTopics && !isQuiz && chapter?.title && (
        <Button
          type="simple-link"
          tabIndex={0}
          link={getChapterPath(chapter.id, chapter)}
          title={t('topic_list.chapter_link', {
            chapterNumber: chapter.title_number ?? '',
            chapterName: chapter.title,
          })}
        />
      )}
      <TopicItems topics={topics} bookId={bookId} isFromPublisher />
      {subject?.id && (
        <Button
          type="simple-link"
          tabIndex={0}
          link={getSubjectTopicsPath(subject.id, subject.name)}
          title={t('topic_list.subject_link', { subjectName: subject.name })}
        />
      )}
    </section>
  );
}

/**
 * Is drawn only with a `gradeInfo`, which its sentence needs. The elements go to the text as an
 * array, so their order has to stay in step with the translations.
 */
const PopularWith = ({ subject, gradeInfo }: TopicListProps) => (
  <p>
    <Trans
      i18nKey="topic_list.desc"
      context="popular"
      values={{ gradeInfo, subjectName: subject?.name }}
      components={[
        <span key="text" />,
        <CustomLink key="subject" to={subject?.id ? `/subjects/${subject.id}` : undefined} />,
      ]}
    />
  </p>
);

function TopicOverviewBanner({ subject, isPublic, setIsOpenRegisterModal }: TopicListProps) {
  const { t } = useTranslation();
  // On a public page the button asks for registration and never navigates. Elsewhere it needs the
  // subject's id; without one a press does nothing.
  const open = () => {
    if (isPublic) setIsOpenRegisterModal?.(true);
    else if (subject?.id) navigate(getSubjectTopicsPath(subject.id, subject.name));
  };
  return (
    <Banner
      color="white"
      className="topic-overview-banner"
      image={glidingArrowIcon}
      title={t('quiz_details.banner.title', { subjectName: subject?.name })}
      description={t('quiz_details.banner.description')}
      primaryBtnTitle={t('quiz_details.banner.btn_title')}
      primaryBtnColor="purple"
      handleOnClick={open}
    />
  );
}
