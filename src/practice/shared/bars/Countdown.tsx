import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';

/** A line that has run out when the next question comes. */
export const Countdown = ({ ms, className }: { ms: number; className?: string }) => (
  <div className={joinClasses('indicator', className)} style={{ animation: `fadeInLeft linear ${ms}ms` }} />
);
