import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { selectQuestionExercise } from '../selectors.ts';
import { createClock } from './clock.ts';

/** Goes on from the time of the former visits, while questions are left and the page can be seen. */
export function useExerciseClock() {
  const [clock] = useState(() => createClock());
  const { elapsed_time_in_seconds, wordsToGo } = useSelector(selectQuestionExercise);
  useEffect(() => clock.set(elapsed_time_in_seconds), [clock, elapsed_time_in_seconds]);
  const hasQuestions = wordsToGo > 0;
  useEffect(() => {
    const follow = () => clock.run(hasQuestions && !document.hidden);
    follow();
    document.addEventListener('visibilitychange', follow);
    return () => document.removeEventListener('visibilitychange', follow);
  }, [clock, hasQuestions]);
  return clock;
}
