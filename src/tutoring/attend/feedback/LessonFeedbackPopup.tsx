import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { setShowSuccessFeedback } from '../actions.ts';
import { selectLesson } from '../reducer.ts';
import { minutesUntil } from '../welcome/welcomeText.ts';
import { LessonFeedbackForm } from './LessonFeedbackForm.tsx';
import { useFeedback } from './useFeedback.ts';
import './lessonFeedbackPopup.css';

const checkEveryMs = 60_000;
/** So many minutes before the end of the class. */
const asksBefore = 5;

/** Asks how the class was while it comes to its end, until the answer has been sent. */
export function LessonFeedbackPopup() {
  const dispatch = useDispatch();
  const { lesson, showSuccessFeedback: isAnswered } = useSelector(selectLesson);
  const { end_time } = lesson;
  const [isDue, setIsDue] = useState(false);
  useEffect(() => {
    const timer = setInterval(() => {
      if (!end_time || minutesUntil(end_time) <= asksBefore) setIsDue(true);
    }, checkEveryMs);
    return () => clearInterval(timer);
  }, [end_time]);
  const handlers = useFeedback(() => dispatch(setShowSuccessFeedback(true)));
  if (!isDue || isAnswered) return null;
  return (
    <aside className="lesson-feedback-popup">
      <LessonFeedbackForm {...handlers} />
    </aside>
  );
}
