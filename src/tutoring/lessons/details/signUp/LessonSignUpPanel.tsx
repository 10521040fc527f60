import { useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { Skeleton } from '../../../../ui/kit/base/Skeleton.tsx';
import { getScheduledLessons } from '../actions.ts';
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
  const { loadingScheduledLessons, scheduledLessons: slots } = useSelector(selectLessonDetails);
  const reload = useReload(lessonId);
  if (loadingScheduledLessons) return <Skeleton className="lesson-sign-up-skeleton" />;
  const registered = slots.find((slot) => slot.scheduled_lesson_user_id);
  if (isPublic && slots.length === 0) return null;
  return (
    <section className="lesson-sign-up">
      {registered ? (
        <RegisteredTime slot={registered} reload={reload} />
      ) : (
        <ChooseTime slots={slots} reload={reload} isPublic={isPublic} />
      )}
    </section>
  );
}

/** Fetches the times anew, unless the user has gone on to another lesson. */
function useReload(lessonId: string) {
  const dispatch = useDispatch();
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = true;
    return () => void (isShown.current = false);
  }, []);
  return () => {
    if (isShown.current) dispatch(getScheduledLessons(lessonId));
  };
}
