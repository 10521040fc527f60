import { useTranslation } from '../../../../core/translation/useTranslation.tsx';
import { joinClasses } from '../../../../ui/kit/base/joinClasses.ts';
import { Checkbox } from '../../../../ui/kit/display/Checkbox.tsx';
import { formatLessonDateTime } from '../../../shared/lessonTimes.ts';
import type { LessonSlot } from '../../records.ts';

interface LessonSlotCardProps {
  slot: LessonSlot;
  checked: boolean;
  /** So are all that begin at the chosen time. */
  selected: boolean;
  /** Comes after the first free one. */
  isLater: boolean;
  onSelect: () => void;
}

/** One time at which a lesson is given. */
export function LessonSlotCard({ slot, checked, selected, isLater, onSelect }: LessonSlotCardProps) {
  const { t } = useTranslation();
  const start = formatLessonDateTime((slot.event_data?.lesson_start_ts ?? 0) * 1000);
  if (slot.is_full)
    return (
      <li className="lesson-slot full">
        <span>{start}</span>
        {t('tutoring.lesson_details.scheduled_lessons.lesson_full')}
      </li>
    );
  return (
    <li className={joinClasses('lesson-slot', selected && 'selected', isLater && 'later')}>
      <Checkbox type="radio" name="radio" rounded checked={checked} text={start} onChange={onSelect} />
    </li>
  );
}
