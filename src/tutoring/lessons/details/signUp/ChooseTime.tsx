/*
 * Lets the user pick one class of a lesson and register for it. A class is chosen from the start,
 * the first free one, until the user presses another. The sign-up button sends the chosen class to
 * the worker, which calls back after success; the panel then reloads the times and shows the
 * registration instead of this list. Visitors see the times but neither button.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { createNotification } from '../../../../core/failures/toasts.ts';
import { useTranslation } from '../../../../core/translation/useTranslation.tsx';
import { selectUser } from '../../../../core/user/selectors.ts';
import { Button } from '../../../../ui/buttons/Button.tsx';
import { joinClasses } from '../../../../ui/kit/base/joinClasses.ts';
import { toggleLessonRequestModal } from '../../../actions.ts';
import type { LessonSlot } from '../../records.ts';
import { signUpLiveLesson } from '../actions.ts';
import { selectIsSigningUp, selectLessonDetails } from '../reducer.ts';
import { LessonSlotCard } from './LessonSlotCard.tsx';

interface ChooseTimeProps {
  slots: readonly LessonSlot[];
  /** The user has registered for one. */
  reload: () => void;
  isPublic: boolean;
}

/** The classes of a lesson, one of which can be chosen. In narrow windows the first free one shows, and then all. */
export function ChooseTime({ slots, reload, isPublic }: ChooseTimeProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { show_lesson_holiday_banner: isHoliday } = useSelector(selectUser);
  const { data: page } = useSelector(selectLessonDetails);
  // Folding makes sense only with at least two free classes. The panel mounts this component once
  // the times have loaded, so the initial value is worked out from the full list.
  const [isFolded, setIsFolded] = useState(slots.filter((slot) => !slot.is_full).length > 1);
  const [pressed, setPressed] = useState<LessonSlot>();
  // With full, free, free this is 1: the second class is chosen and the third counts as later. If
  // all are full it is -1, so slots[-1] gives undefined and nothing is chosen.
  const firstFree = slots.findIndex((slot) => !slot.is_full);
  // The cards compare this in two ways: by identity for the one that is checked, and by start time
  // for those that are highlighted. Two classes at the same hour are both highlighted, yet only
  // one is checked.
  const chosen = pressed ?? slots[firstFree];
  return (
    <>
      <h2>{t(`tutoring.lesson_details.scheduled_lessons.${slots.length ? 'title' : 'no_lessons'}`)}</h2>
      {slots.length > 0 && (
        <ul className={joinClasses('lesson-slots', isFolded && 'folded')}>
          {slots.map((slot, index) => (
            <LessonSlotCard
              key={slot.scheduled_lesson_id}
              slot={slot}
              checked={slot === chosen}
              selected={slot.event_data?.lesson_start_ts === chosen?.event_data?.lesson_start_ts}
              isLater={index > firstFree}
              onSelect={() => setPressed(slot)}
            />
          ))}
        </ul>
      )}
      {isFolded && (
        <Button
          type="simple-link"
          className="more-times"
          iconName="expand-more"
          tabIndex={0}
          title={t('tutoring.lesson_details.scheduled_lessons.button.more_times')}
          onClick={() => setIsFolded(false)}
        />
      )}
      {!isPublic && !isHoliday && (
        <Button
          type="link"
          color="purple"
          className={joinClasses('other-time', isFolded && 'folded')}
          iconName="calendar-edit"
          tabIndex={0}
          title={t('tutoring.lesson_details.scheduled_lessons.lesson_request_btn')}
          onClick={() => dispatch(toggleLessonRequestModal({ open: true, lessonData: page }))}
        />
      )}
      {!isPublic && slots.length > 0 && <SignUpButton slot={chosen} reload={reload} />}
    </>
  );
}

/**
 * Sends the registration and shows a spinner while it runs. The button is disabled when no class
 * is free or the lesson itself has not arrived, since the request takes its chapter from the
 * lesson.
 */
function SignUpButton({ slot, reload }: { slot?: LessonSlot; reload: () => void }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { id: userId } = useSelector(selectUser);
  const { data: page } = useSelector(selectLessonDetails);
  const isSigningUp = useSelector(selectIsSigningUp);
  const signUp = ({ scheduled_lesson_id }: LessonSlot) => {
    const scheduled_lesson_user = {
      chapter_id: page.data?.chapter?.id,
      scheduled_lesson_id,
      pelmora_user_id: String(userId),
    };
    // Runs from the worker, maybe after the user has left the page. The reload then does nothing,
    // but the notification still appears.
    const finish = () => {
      reload();
      dispatch(createNotification({ title: t('notifications.sign_up_live_lesson_notification'), timeout: 3000 }));
    };
    dispatch(signUpLiveLesson({ requestData: { scheduled_lesson_user } }, finish));
  };
  return (
    <Button
      color="green"
      tabIndex={0}
      title={t('tutoring.lesson_details.scheduled_lessons.button.sign_up')}
      disabled={!slot || !page.data}
      loading={isSigningUp}
      onClick={() => slot && signUp(slot)}
    />
  );
}
