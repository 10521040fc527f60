/*
 * Draws progress as an SVG ring, and supplies the tooltip and ARIA attributes that the straight
 * bar spreads on itself as well. The value must lie within 0 to 100; ProgressBar clamps it before
 * handing it over.
 */
import { joinClasses } from '../base/joinClasses.ts';
import type { ProgressBarProps } from './ProgressBar.tsx';

/** The ring fills clockwise from the top. */
export function ProgressCircle(props: ProgressBarProps & { theme: string }) {
  const { value, size = 24, strokeWidth = 4, image, className, theme } = props;
  // Half the stroke lies outside the radius, so size 24 and stroke 4 give r 10 and an outer edge
  // at 12, just inside the box. With pathLength 100 the dashes count in percent: value 30 gives
  // offset 70.
  const ring = { cx: size / 2, cy: size / 2, r: (size - strokeWidth) / 2, strokeWidth, pathLength: 100 };
  return (
    <div
      className={joinClasses('vorp-progress-circle', image && 'with-image', className, theme)}
      style={{ width: size, height: size }}
      {...describeProgress(props)}
    >
      <svg aria-hidden="true" width={size} height={size}>
        <circle className="track" {...ring} />
        <circle className="arc" {...ring} strokeDasharray="100 100" strokeDashoffset={100 - value} />
      </svg>
      {image && <img src={image} alt="" />}
    </div>
  );
}

/**
 * A seekable bar spreads its own role after these, so `slider` replaces `progressbar` there.
 */
export const describeProgress = ({ value, tooltipTitle, ...props }: ProgressBarProps) => ({
  'data-tooltip-id': tooltipTitle && 'progress',
  'data-tooltip-content': tooltipTitle,
  role: 'progressbar',
  'aria-label': props['aria-label'] ?? tooltipTitle,
  'aria-valuenow': Math.round(value),
  'aria-valuemin': 0,
  'aria-valuemax': 100,
});
