import { useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { EVENT_NAMES, sendEventRequest } from '../../../core/events/events.ts';
import { selectUser } from '../../../core/user/selectors.ts';
import { sendFeedbackRequest } from '../actions.ts';
import type { ScheduledLesson } from '../records.ts';
import { selectLesson } from '../reducer.ts';
import type { FeedbackHandlers } from './LessonFeedbackForm.tsx';

/** Sends the first choice at once, since many leave it at that. `onSent` is called when the whole form has arrived. */
export function useFeedback(onSent: () => void): FeedbackHandlers {
  const dispatch = useDispatch();
  const { id: pelmora_user_id } = useSelector(selectUser);
  // Nobody is asked before the class is known.
  const lesson = useSelector(selectLesson).lesson as ScheduledLesson;
  const { scheduled_lesson_id, lesson_id, lesson_title, lesson_date, lesson_time } = lesson;
  /** The form is sent as often as it is pressed, but not twice with the same words. */
  const underWay = useRef<string>(undefined);
  return {
    onChooseRate: (rating) => {
      dispatch(sendFeedbackRequest({ rating, scheduled_lesson_id, pelmora_user_id }));
      const about = { lesson_id, scheduled_lesson_id, lesson_title, lesson_date, lesson_time };
      const meta_data = { ...about, lesson_rating: rating };
      dispatch(sendEventRequest({ event_name: EVENT_NAMES.LIVE_CLASS_FEEDBACK_GIVEN, meta_data }));
    },
    onSubmit: (feedback) => {
      const text = JSON.stringify(feedback);
      if (text === underWay.current) return;
      underWay.current = text;
      const settle = () => void (underWay.current = undefined);
      dispatch(sendFeedbackRequest({ ...feedback, scheduled_lesson_id, pelmora_user_id }, onSent, settle));
    },
  };
}
