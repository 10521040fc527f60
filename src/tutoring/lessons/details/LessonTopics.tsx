/*
 * Lists the topics of a lesson in one of three ways. Undefined topics show a skeleton, an empty
 * list shows nothing, and a filled one shows the items.
 */
import type { TopicRow } from '../../../content/records.ts';
import { TopicItems } from '../../../content/shared/topics/TopicItems.tsx';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { ListCardsSkeleton } from '../../../lists/shared/ListCardsSkeleton.tsx';
import type { TutoringLesson } from '../records.ts';

interface LessonTopicsProps {
  lesson: TutoringLesson;
  /** Absent until they have loaded. */
  topics?: readonly TopicRow[];
}

/** What the lesson treats, to be practised before it. */
export function LessonTopics({ lesson, topics }: LessonTopicsProps) {
  const { t } = useTranslation();
  // The worker asks for topics only if the lesson has chapters. Without the first check, a lesson
  // with none would keep its skeleton, since its topics stay undefined.
  if (!lesson.chapter_ids?.length || topics?.length === 0) return null;
  return (
    <section className="lesson-topics">
      <h2>{t('tutoring.lesson_details.topics.title')}</h2>
      <p>{t('tutoring.lesson_details.topics.subtitle')}</p>
      {topics ? (
        <TopicItems topics={topics} bookId={lesson.book?.id} chapterId={lesson.chapter?.id} type="lesson" />
      ) : (
        <ListCardsSkeleton count={3} />
      )}
    </section>
  );
}
