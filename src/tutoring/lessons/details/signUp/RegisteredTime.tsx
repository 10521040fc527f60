/*
 * Shows the class that the user is registered for, in one of two states. Until the room opens
 * there is a countdown, a disabled link to the lesson and a way to sign out; from then on the link
 * works and signing out is no longer offered. The sign-out asks for confirmation, and the worker
 * calls back once the registration is gone, so that the times are loaded again.
 */
import { useDispatch } from 'react-redux';
import { getAbsoluteUrl } from '../../../../core/addresses/links.ts';
import { createNotification } from '../../../../core/failures/toasts.ts';
import { useTranslation } from '../../../../core/translation/useTranslation.tsx';
import { Button } from '../../../../ui/buttons/Button.tsx';
import { useConfirmation } from '../../../../ui/dialogs/confirmation/useConfirmation.ts';
import { formatLessonDateTime } from '../../../shared/lessonTimes.ts';
import type { LessonSlot } from '../../records.ts';
import { deleteScheduledLesson } from '../actions.ts';
import { LessonCountdown } from './LessonCountdown.tsx';

/** The room opens so many minutes before a class. */
const roomOpensMinutes = 10;

interface RegisteredTimeProps {
  slot: LessonSlot;
  /** The user has taken the registration back. */
  reload: () => void;
}

/** The class that the user has registered for. Before its room opens, it shows how long that takes. */
export function RegisteredTime({ slot, reload }: RegisteredTimeProps) {
  const { t } = useTranslation();
  const { event_data, user_schedule, scheduled_lesson_id } = slot;
  // With 10 minutes left the room counts as open, with 11 it doesn't, and a class already under
  // way, with a negative number, does. A missing value becomes infinity and so leaves the
  // countdown up.
  const isStarting = (user_schedule?.minutes_until_start ?? Number.POSITIVE_INFINITY) <= roomOpensMinutes;
  return (
    <>
      <h2>
        {isStarting
          ? t('tutoring.lesson_details.scheduled_lessons.lesson_starting.title')
          : t('tutoring.lesson_details.scheduled_lessons.countdown_to_start.countdown_title')}
      </h2>
      <p className="lesson-start">{formatLessonDateTime((event_data?.lesson_start_ts ?? 0) * 1000)}</p>
      {!isStarting && (
        <>
          <p>{t('tutoring.lesson_details.scheduled_lessons.countdown_to_start.countdown_text')}</p>
          <LessonCountdown date={event_data?.lesson_date} time={event_data?.lesson_start_time} />
        </>
      )}
      <Button
        color="green"
        tabIndex={0}
        title={t('tutoring.lesson_details.scheduled_lessons.lesson_starting.to_lesson_btn')}
        linkOutside={getAbsoluteUrl(`/lesson/attend/${scheduled_lesson_id}`)}
        disabled={!isStarting}
      />
      {!isStarting && <SignOutButton slot={slot} reload={reload} />}
    </>
  );
}

/**
 * Dispatching the deletion raises the loading flag, so the panel swaps this button for its
 * skeleton while the request runs. The callback lives on in the action, and reload belongs to the
 * panel, which stays mounted.
 */
function SignOutButton({ slot, reload }: RegisteredTimeProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const confirm = useConfirmation();
  const signOut = () => {
    const callback = () => {
      reload();
      dispatch(createNotification({ title: t('notifications.sign_out_live_lesson_notification'), timeout: 3000 }));
    };
    const { scheduled_lesson_user_id: scheduledLessonUserId } = slot;
    // Without a registration id there is nothing to delete, and no request is made.
    if (scheduledLessonUserId) dispatch(deleteScheduledLesson({ scheduledLessonUserId, callback }));
  };
  return (
    <Button
      type="link"
      color="purple"
      tabIndex={0}
      title={t('tutoring.lesson_details.scheduled_lessons.lesson_starting.unsubscribe_lesson_btn')}
      onClick={() =>
        confirm({
          title: t('notifications.sign_out_live_lesson_confirmation.title'),
          description: t('notifications.sign_out_live_lesson_confirmation.description'),
          submitBtnTitle: t('notifications.sign_out_live_lesson_confirmation.submit_btn'),
          classnames: 'lesson-confirmation',
          onConfirm: signOut,
        })
      }
    />
  );
}
