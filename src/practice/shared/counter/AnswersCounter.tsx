import { useEffect, useState } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import './answersCounter.css';

interface AnswersCounterProps {
  type: 'correct' | 'incorrect';
  count: number;
  /** A class for the icon. */
  iconColor?: string;
}

const ROLL_MS = 200;

/** How many answers were right or wrong so far. A new number rolls in from below. */
export function AnswersCounter({ type, count, iconColor }: AnswersCounterProps) {
  const { t } = useTranslation();
  const [shownCount, setShownCount] = useState(count);
  useEffect(() => {
    const settle = setTimeout(() => setShownCount(count), ROLL_MS);
    return () => clearTimeout(settle);
  }, [count]);
  const animate = shownCount !== count && 'animate';
  const label = type === 'correct' ? t('list_details.section_titles.good') : t('list_details.section_titles.wrong');
  return (
    <div className={joinClasses('exercise-header-item counter', animate)} data-name={type}>
      <Icon name={type} className={iconColor} />
      <span className="visually-hidden">{`${label}: ${count}`}</span>
      {/* The key lets each of two quick changes roll. */}
      <span key={count} className={joinClasses('count-block', animate)} aria-hidden="true">
        <span className="count">{shownCount}</span>
        <span className="count next">{count}</span>
      </span>
    </div>
  );
}
