/*
 * Sends what happens in the room along two paths. describeEvent turns most events into a log entry
 * at once, while followVisit holds a leave back until its reason is known and then has it counted,
 * logged and, after a removal, followed by a ban. The returned function needs the events in their
 * order, since followVisit remembers the join and the end of the meeting.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { formatDate, formatTime } from '../../../core/dates/dates.ts';
import { dayjs } from '../../../core/dates/dayjs.ts';
import { EVENT_NAMES, sendEventRequest } from '../../../core/events/events.ts';
import { selectUser } from '../../../core/user/selectors.ts';
import { manageStudentStatus, sendLogsRequest } from '../actions.ts';
import { LIVE_CLASS_EVENTS, type ScheduledLesson, type ScheduledLessonLog } from '../records.ts';
import { selectLesson } from '../reducer.ts';
import { describeEvent } from './describeEvent.ts';
import { followVisit } from './followVisit.ts';
import type { RoomEvent } from './videoRoom.ts';

/** Tells the servers what happens in the room. Who is removed while the class goes on cannot come back to it. */
export function useVisit(onLeft: () => void) {
  const dispatch = useDispatch();
  const { id: userId } = useSelector(selectUser);
  // The room opens once the class is known.
  const lesson = useSelector(selectLesson).lesson as ScheduledLesson;
  const { scheduled_lesson_id, subject, tutor, start_time } = lesson;
  const log = (entry: Omit<ScheduledLessonLog, 'scheduled_lesson_id' | 'user_id'>) =>
    dispatch(sendLogsRequest({ ...entry, scheduled_lesson_id, user_id: userId }));
  const count = (event_name: string, details: object) =>
    dispatch(sendEventRequest({ event_name, meta_data: { ...describeLesson(lesson), ...details } }));

  // Made once, so that the time of joining survives later renders. Its callbacks therefore keep
  // the class, the user and the onLeft of the first render.
  const [follow] = useState(() =>
    followVisit({
      joined: () =>
        count(EVENT_NAMES.LIVE_CLASS_CALL_JOINED, {
          subject,
          is_tutor: tutor,
          weekday: dayjs(start_time).format('dddd'),
        }),
      left: (visit) => {
        count(EVENT_NAMES.LIVE_CLASS_CALL_LEFT, visit);
        const { removed, time_in_call } = visit;
        log({ log_type: LIVE_CLASS_EVENTS.LIVE_CLASS_CALL_LEFT, message: `removed: ${removed}`, time_in_call });
        // False when the meeting has ended as well, so nobody is banned for staying until the end.
        if (removed) dispatch(manageStudentStatus({ userId, scheduled_lesson_id }, 'ban'));
        onLeft();
      },
    }),
  );
  return (event: RoomEvent) => {
    follow(event);
    const entry = describeEvent(event);
    // A leave has no entry here; it is logged above, once its reason is known.
    if (entry) log(entry);
  };
}

/**
 * With no chapter_id and chapterIds of [7, 9] the chapter is 7. The lesson_id sent is the
 * tutoring_lesson_id, not the field of the same name.
 */
const describeLesson = ({ chapter_id, chapterIds, start_time, ...lesson }: ScheduledLesson) => ({
  chapter_id: chapter_id ?? chapterIds?.[0],
  lesson_id: lesson.tutoring_lesson_id,
  scheduled_lesson_id: lesson.scheduled_lesson_id,
  lesson_title: lesson.lesson_title,
  lesson_date: formatDate(start_time),
  lesson_time: formatTime(start_time),
});
