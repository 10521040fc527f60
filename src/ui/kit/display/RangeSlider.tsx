/*
 * Draws a labelled range input with its number beside it. It keeps no value of its own: a drag
 * only calls `onChange`, and the thumb and the number follow once the owner passes the new `value`
 * back.
 */
import { type CSSProperties, type ReactNode, useId } from 'react';
import { joinClasses } from '../base/joinClasses.ts';
import { useTheme } from '../base/ThemeProvider.tsx';
import './RangeSlider.css';

export interface RangeSliderProps {
  minValue: number;
  maxValue: number;
  step?: number;
  value: number;
  label?: ReactNode;
  onChange: (value: number) => void;
}

export function RangeSlider({ minValue, maxValue, step = 1, value, label, onChange }: RangeSliderProps) {
  const { theme } = useTheme();
  const id = useId();
  // The position as a fraction for the stylesheet: 15 between 10 and 30 gives 5 / 20 = 0.25. The
  // two ends must differ, since their distance is the divisor.
  const share = (value - minValue) / (maxValue - minValue);
  return (
    <div className={joinClasses('vorp-range', theme)}>
      {label && <label htmlFor={id}>{label}</label>}
      <div className="vorp-range-row">
        <input
          id={id}
          type="range"
          min={minValue}
          max={maxValue}
          step={step}
          value={value}
          style={{ '--share': share } as CSSProperties}
          onChange={(event) => onChange(event.target.valueAsNumber)}
        />
        <output htmlFor={id} className="vorp-range-value">
          {value}
        </output>
      </div>
    </div>
  );
}
