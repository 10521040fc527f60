import { memo } from 'react';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Icon } from '../../ui/kit/base/Icon.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import './weekBlock.css';

interface Props {
  /** Starts on Monday. Days with practice are not 0. */
  week?: readonly number[];
  currentDayIndex?: number;
  loading?: boolean;
}

const emptyWeek = [0, 0, 0, 0, 0, 0, 0];

/** The days of this week, with a mark on those that were practised. */
export const WeekBlock = memo(function WeekBlock({ week = emptyWeek, currentDayIndex = 0, loading }: Props) {
  const { t } = useTranslation();
  return (
    <ol className="week-block">
      {week.map((practised, index) => (
        <li
          // biome-ignore lint/suspicious/noArrayIndexKey: the place is the day
          key={index}
          className={joinClasses('week-block-day', !loading && index === currentDayIndex && 'current')}
        >
          <span>{t(`general.days_abbreviation.${index as 0}`)}</span>
          {loading ? (
            <Skeleton type="circle" className="medium" />
          ) : (
            <Icon name="correct" className={Number(practised) ? 'active' : undefined} />
          )}
        </li>
      ))}
    </ol>
  );
});
