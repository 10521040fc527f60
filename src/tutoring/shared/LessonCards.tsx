import { memo } from 'react';
import type { LessonSummary } from '../lessons/records.ts';
import { LessonCard } from './LessonCard.tsx';
import './lessonCards.css';

interface LessonCardsProps {
  cards?: readonly LessonSummary[];
  /** Without the number of further times. */
  hideLabel?: boolean;
}

export const LessonCards = memo(function LessonCards({ cards = [], hideLabel = false }: LessonCardsProps) {
  if (cards.length === 0) return null;
  return (
    <ul className="lesson-cards">
      {cards.map((lesson) => {
        const card = describeLesson(lesson);
        return (
          <li key={card.id} className="lesson-card">
            <LessonCard {...card} moreTimes={hideLabel ? undefined : card.moreTimes} />
          </li>
        );
      })}
    </ul>
  );
});

/** What a card shows of a lesson, or of a class that the user has registered for. */
export function describeLesson({ event_data, subject, ...lesson }: LessonSummary) {
  const { image_url, upcoming_scheduled_lessons_count: times = 0 } = lesson;
  return {
    id: lesson.id ?? event_data?.lesson_id ?? lesson.scheduled_lesson_id ?? 0,
    // Other pictures are not those of a book.
    cover: lesson.book_image_url || (/cover|publishermethod/.test(image_url ?? '') ? image_url : undefined),
    icon: subject?.icon_url,
    title: event_data?.lesson_title ?? lesson.title,
    time: lesson.upcoming_scheduled_lesson_start_time,
    moreTimes: times > 1 ? times - 1 : undefined,
  };
}
