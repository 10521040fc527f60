import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import './liveResultBadge.css';

interface LiveResultBadgeProps {
  iconName?: string;
  title?: string;
  /** 0 does not show. */
  points?: string | number | null;
  className?: string;
}

/** A verdict: on an answer, a place in the ranking, or points. */
export const LiveResultBadge = ({ iconName, title, points, className }: LiveResultBadgeProps) => (
  <div className={joinClasses('live-result-badge', iconName !== 'incorrect' && 'bounces', className)}>
    {iconName && <i aria-hidden="true" className={`icon icon-${iconName}`} />}
    <div className="badge-texts">
      <span className="badge-title">{title}</span>
      {Boolean(points) && <span className="badge-points">{points}</span>}
    </div>
  </div>
);
