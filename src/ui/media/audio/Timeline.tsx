import { type KeyboardEvent, useEffect, useRef, useState } from 'react';
import { formatPlayingTime } from '../../../core/dates/durations.ts';
import { joinClasses } from '../../kit/base/joinClasses.ts';

interface TimelineProps {
  /** Both in seconds. */
  value: number;
  duration: number;
  disabled: boolean;
  /** Bar and knob jump to their place. */
  isStill: boolean;
  labelId: string;
  onChange: (seconds: number) => void;
}

/** Closer to the start than this, in px, the knob would stick out of the bar. */
const nearStartPx = 10;
/** How far an arrow key moves, in seconds. The input's own step is for the finger, and too small for keys. */
const keySteps: Partial<Record<string, number>> = { ArrowLeft: -5, ArrowDown: -5, ArrowRight: 5, ArrowUp: 5 };

export function Timeline({ value, duration, disabled, isStill, labelId, onChange }: TimelineProps) {
  const input = useRef<HTMLInputElement>(null);
  const width = useWidth(input);
  const percent = duration ? (value / duration) * 100 : 0;
  const isAtStart = (percent / 100) * width <= nearStartPx;
  const change = (seconds: number) => {
    if (seconds >= 0 && seconds <= duration) onChange(seconds);
  };
  const moveByKey = (event: KeyboardEvent) => {
    const step = keySteps[event.key];
    if (!step) return;
    event.preventDefault();
    onChange(Math.min(Math.max(value + step, 0), duration));
  };
  return (
    <div className={joinClasses('timeline', disabled && 'disabled', isStill && 'no-animation')}>
      <input
        ref={input}
        type="range"
        className="timeline-input"
        min={0}
        max={duration}
        step={0.1}
        value={value}
        disabled={disabled}
        aria-labelledby={labelId}
        aria-valuetext={formatPlayingTime(value)}
        onChange={({ target }) => change(target.valueAsNumber)}
        onKeyDown={moveByKey}
      />
      <div className="timeline-line-wrap">
        <div className="timeline-line" style={{ translate: `${percent - 100}%` }} />
      </div>
      <div
        className="timeline-bulb"
        style={isAtStart ? undefined : { left: `${percent}%`, translate: percent > 80 ? '-100%' : '-50%' }}
      />
    </div>
  );
}

function useWidth(element: { current: HTMLElement | null }) {
  const [width, setWidth] = useState(0);
  useEffect(() => {
    if (!element.current) return;
    const observer = new ResizeObserver(([entry]) => setWidth(entry?.contentRect.width ?? 0));
    observer.observe(element.current);
    return () => observer.disconnect();
  }, [element]);
  return width;
}
