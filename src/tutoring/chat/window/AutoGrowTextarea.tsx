/*
 * Measures the text after each change of `value` or `maxRows` and sets the height by hand. It does
 * so in a layout effect, before the browser paints, so no wrong height flashes up. The text itself
 * belongs to the parent.
 */
import { type KeyboardEvent, useLayoutEffect, useRef } from 'react';
import './autoGrowTextarea.css';

interface Props {
  value: string;
  onChange: (text: string) => void;
  onKeyDown: (event: KeyboardEvent<HTMLTextAreaElement>) => void;
  maxRows?: number;
  placeholder?: string;
  /** Says what the field is for. */
  label: string;
}

const usualLineHeight = 20;

/** A field of one row that grows with its text, up to `maxRows`. */
export function AutoGrowTextarea({ value, onChange, onKeyDown, maxRows = 1, placeholder, label }: Props) {
  const field = useRef<HTMLTextAreaElement>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the text gives the height
  useLayoutEffect(() => {
    if (!field.current) return;
    const { style } = field.current;
    // Without this reset `scrollHeight` would never fall below the former height, and the field
    // could not shrink.
    style.height = 'auto';
    const { scrollHeight } = field.current;
    const { lineHeight, paddingTop, paddingBottom } = getComputedStyle(field.current);
    // A line height of `normal` parses to NaN and falls back to 20.
    const rowHeight = Number.parseFloat(lineHeight) || usualLineHeight;
    // With rows of 20, `maxRows` 3 and paddings of 8, the limit is 76: a content height of 56 is
    // used as it is, while 96 is cut to 76 and scrolls.
    const limit = rowHeight * maxRows + Number.parseFloat(paddingTop) + Number.parseFloat(paddingBottom);
    style.height = `${Math.min(scrollHeight, limit)}px`;
    style.overflowY = scrollHeight > limit ? 'auto' : 'hidden';
  }, [value, maxRows]);
  return (
    <div className="message-input-wrap">
      <textarea
        ref={field}
        className="message-input notranslate"
        rows={1}
        value={value}
        placeholder={placeholder}
        aria-label={label}
        enterKeyHint="send"
        onChange={(event) => onChange(event.target.value)}
        onKeyDown={onKeyDown}
      />
    </div>
  );
}
