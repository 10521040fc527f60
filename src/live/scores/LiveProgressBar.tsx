import { useEffect, useState } from 'react';
import { Icon } from '../../ui/kit/base/Icon.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import '../../practice/shared/bars/bottomBar.css';
import './liveProgressBar.css';

interface Props {
  value: number;
  total: number;
  /** "red" for wrong answers. */
  className?: 'red';
}

/** How many players out of all. The bar grows, and its number counts up with it. */
export function LiveProgressBar({ value, total, className }: Props) {
  const growth = useGrowth();
  const share = total ? Math.min(1, value / total) : 0;
  return (
    <div className={joinClasses('live-progress-bar', className)}>
      <Icon name={className === 'red' ? 'incorrect' : 'correct'} />
      <span className="track">
        <span className="fill" style={{ width: `${100 * share * growth}%` }} />
      </span>
      <span className="count">{total ? Math.round(value * growth) : 0}</span>
    </div>
  );
}

const growMs = 500;

/** From 0 to 1 in half a second, however large the number. */
function useGrowth() {
  const [growth, setGrowth] = useState(0);
  useEffect(() => {
    const start = performance.now();
    const isStill = matchMedia('(prefers-reduced-motion: reduce)').matches;
    const grow = (now: number) => {
      const next = isStill ? 1 : Math.min(1, Math.max(0, now - start) / growMs);
      setGrowth(next);
      if (next < 1) frame = requestAnimationFrame(grow);
    };
    let frame = requestAnimationFrame(grow);
    return () => cancelAnimationFrame(frame);
  }, []);
  return growth;
}
