import { useSelector } from 'react-redux';
import { Skeleton } from '../../../../ui/kit/base/Skeleton.tsx';
import { selectLessonDetails } from '../reducer.ts';
import { ChooseTime } from './ChooseTime.tsx';
import { RegisteredTime } from './RegisteredTime.tsx';
import './lessonSignUpPanel.css';

interface LessonSignUpPanelProps {
  /** As it stands in the address. */
  lessonId: string;
  isPublic: boolean;
}

/** The times at which a lesson is given: to choose one or, once registered, to go there. */
export function LessonSignUpPanel({ lessonId, isPublic }: LessonSignUpPanelProps) {
  const { loadingScheduledLessons, scheduledLessons: slots, signedUp } = useSelector(selectLessonDetails);
  if (loadingScheduledLessons) return <Skeleton className="lesson-sign-up-skeleton" />;
  const registered = signedUp && slots.find((slot) => slot.scheduled_lesson_user_id);
  if (isPublic && slots.length === 0) return null;
  return (
    <section className="lesson-sign-up">
      {registered ? (
        <RegisteredTime slot={registered} lessonId={lessonId} />
      ) : (
        <ChooseTime slots={slots} lessonId={lessonId} isPublic={isPublic} />
      )}
    </section>
  );
}
