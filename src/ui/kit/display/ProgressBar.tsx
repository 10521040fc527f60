import type { CSSProperties, KeyboardEvent, MouseEvent } from 'react';
import { joinClasses } from '../base/joinClasses.ts';
import { useTheme } from '../base/ThemeProvider.tsx';
import { describeProgress, ProgressCircle } from './ProgressCircle.tsx';
import './ProgressBar.css';

export interface ProgressBarProps {
  /** The filled share in percent. */
  value: number;
  /** A second share in percent, drawn under the first. */
  secondValue?: number;
  lineSize?: 'medium' | 'small';
  /** Draws a ring, `size` px wide and with a line of `strokeWidth` px, around `image`. */
  circle?: boolean;
  size?: number;
  strokeWidth?: number;
  image?: string;
  /** Shown by the anchored tooltip named "progress". */
  tooltipTitle?: string;
  /** Seconds in which the bar runs empty. */
  animationTime?: number;
  /** Makes the bar a place to seek in: told the chosen position in percent. */
  getSelectedPosition?: (percent: number) => void;
  defaultTheme?: string;
  className?: string;
  'aria-label'?: string;
}

export function ProgressBar(props: ProgressBarProps) {
  const { secondValue, lineSize, animationTime, getSelectedPosition, className } = props;
  const { theme } = useTheme();
  const themeClass = props.defaultTheme ?? theme;
  const value = toPercent(props.value);
  if (props.circle) return <ProgressCircle {...props} value={value} theme={themeClass} />;
  return (
    <div
      className={joinClasses(
        'vorp-progress-bar',
        lineSize,
        animationTime && 'with-animation',
        getSelectedPosition && 'seekable',
        className,
        themeClass,
      )}
      {...describeProgress({ ...props, value })}
      {...(getSelectedPosition && seeking(value, getSelectedPosition))}
    >
      {secondValue !== undefined && <span className="fill transparent" style={fillTo(toPercent(secondValue))} />}
      {/* The key lets a new countdown begin from the start. */}
      <span
        key={animationTime && `${animationTime} ${value}`}
        className="fill"
        style={{ ...fillTo(value), animationDuration: animationTime ? `${animationTime}s` : undefined }}
      />
    </div>
  );
}

const toPercent = (value: number) => Math.min(100, Math.max(0, value || 0));

const fillTo = (percent: number) => ({ '--fill': `${percent}%` }) as CSSProperties;

const steps: Record<string, number> = { ArrowLeft: -5, ArrowDown: -5, ArrowRight: 5, ArrowUp: 5, Home: -100, End: 100 };

function seeking(value: number, seek: (percent: number) => void) {
  return {
    role: 'slider',
    tabIndex: 0,
    onClick({ currentTarget, clientX }: MouseEvent<HTMLElement>) {
      const { left, width } = currentTarget.getBoundingClientRect();
      seek(toPercent(((clientX - left) / width) * 100));
    },
    onKeyDown(event: KeyboardEvent) {
      const step = steps[event.key];
      if (step === undefined) return;
      event.preventDefault();
      seek(toPercent(value + step));
    },
  };
}
