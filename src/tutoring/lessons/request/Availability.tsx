/*
 * Lets the user pick the day of the test and then tick the times that suit. A picked day goes into
 * the form, an effect requests the slots for that day, and the answer decides what appears: a
 * skeleton while loading, a list of checkboxes, or a banner when there are none. A failed fetch
 * leaves the list empty too, so it ends at the same banner. The ticked slots live in the form that
 * the parent holds, not here.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { WarningBanner } from '../../../ui/cards/WarningBanner.tsx';
import { DatePicker } from '../../../ui/forms/datePicker/DatePicker.tsx';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { Checkbox } from '../../../ui/kit/display/Checkbox.tsx';
import { formatLessonTimeSlot } from '../../shared/lessonTimes.ts';
import { getAvailableSlots } from './actions.ts';
import type { FormPartProps } from './ChapterChoice.tsx';
import { selectLessonRequest } from './reducer.ts';

interface AvailabilityProps extends Pick<FormPartProps, 'form' | 'change'> {
  /** Absent where there is no chat. */
  askTutor?: () => void;
}

/** The day of the test, and when the user has time before it. */
export function Availability({ form: { testDate, slots: chosen }, change, askTutor }: AvailabilityProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // These slots are the ones on offer, while chosen holds the ticked ones. Picking another day
  // empties chosen at once, because those times came from the previous day's list.
  const { slots, loadingSlots } = useSelector(selectLessonRequest);
  // The effect depends on the number, not on the Date: two Date objects for the same day differ
  // for React and would fetch the slots again.
  const day = testDate?.getTime();
  useEffect(() => {
    if (day) dispatch(getAvailableSlots(new Date(day)));
  }, [dispatch, day]);
  return (
    <section>
      <h3>{t('modals.lesson_request_modal.sections.test_date.title')}</h3>
      <DatePicker value={testDate} onChange={(date) => change({ testDate: date, slots: [] })} />
      {testDate && loadingSlots && <Skeleton className="request-skeleton" />}
      {testDate && !loadingSlots && slots.length > 0 && (
        // A new list begins with its first times.
        <TimeChoice
          key={testDate.getTime()}
          slots={slots}
          chosen={chosen}
          onChange={(next) => change({ slots: next })}
        />
      )}
      {testDate && !loadingSlots && slots.length === 0 && (
        <WarningBanner
          icon=""
          classname="ask-in-chat"
          textContent={
            <>
              {askTutor && <h3>{t('modals.lesson_request_modal.sections.ask_in_chat.title')}</h3>}
              <p>{t('modals.lesson_request_modal.sections.ask_in_chat.desc')}</p>
              {askTutor && (
                <Button
                  type="flat"
                  color="white"
                  iconName="chat"
                  tabIndex={0}
                  title={t('modals.lesson_request_modal.sections.ask_in_chat.btn')}
                  onClick={askTutor}
                />
              )}
            </>
          }
        />
      )}
    </section>
  );
}

type Slots = AvailabilityProps['form']['slots'];
const shownAtFirst = 5;

/**
 * Ticks are compared by object identity, so chosen must hold the very objects of slots. The
 * reducer sees to that when a list arrives, swapping kept slots for the offered ones with the same
 * starts_at. A newly ticked slot goes to the end: with a chosen, ticking b gives a, b, and
 * unticking a then leaves b.
 */
function TimeChoice({ slots, chosen, onChange }: { slots: Slots; chosen: Slots; onChange: (chosen: Slots) => void }) {
  const { t } = useTranslation();
  // The starting value is read only on mount, hence the key on the day above. With 5 slots all are
  // shown and there is no button; with 8 the first 5 are shown until it is clicked.
  const [isWhole, setIsWhole] = useState(slots.length <= shownAtFirst);
  return (
    <>
      <h3>{t('modals.lesson_request_modal.sections.availability.title')}</h3>
      <p>{t('modals.lesson_request_modal.sections.availability.desc')}</p>
      <ul className="requested-times">
        {slots.slice(0, isWhole ? undefined : shownAtFirst).map((slot) => {
          const { text, subText } = formatLessonTimeSlot(slot);
          return (
            <li key={String(slot.starts_at)}>
              <Checkbox
                rounded
                checked={chosen.includes(slot)}
                text={
                  <>
                    <strong>{text}</strong>
                    {subText}
                  </>
                }
                onChange={(isChosen) =>
                  onChange(isChosen ? [...chosen, slot] : chosen.filter((other) => other !== slot))
                }
              />
            </li>
          );
        })}
      </ul>
      {!isWhole && (
        <Button
          type="link"
          color="purple"
          iconName="expand-more"
          tabIndex={0}
          title={t('tutoring.lessons_overview.recommended.expand_more_btn')}
          onClick={() => setIsWhole(true)}
        />
      )}
    </>
  );
}
