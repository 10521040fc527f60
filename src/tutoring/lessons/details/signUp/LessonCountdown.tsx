import { useTranslation } from '../../../../core/translation/useTranslation.tsx';
import { useMinutes } from '../../../../ui/kit/base/useMinutes.ts';
import { countdownToTargetDate } from '../../../shared/lessonTimes.ts';

const units = ['days', 'hours', 'minutes'] as const;

/** What is left until a class, whose day and clock time are given in UTC. */
export function LessonCountdown({ date, time }: { date?: string; time?: string }) {
  const { t } = useTranslation();
  const left = countdownToTargetDate({ date, time }, useMinutes());
  return (
    <dl className="lesson-countdown">
      {units.map((unit) => (
        <div key={unit}>
          <dt>{t(`tutoring.lesson_details.scheduled_lessons.countdown_to_start.countdown_${unit}`)}</dt>
          <dd>{left[unit]}</dd>
        </div>
      ))}
    </dl>
  );
}
