import { type KeyboardEvent, useRef } from 'react';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { codeLength, typeDigit } from './codeDigits.ts';

interface CodeBoxesProps {
  digits: string[];
  hasError: boolean;
  onChange: (digits: string[]) => void;
}

/** Six fields that behave as one. */
export function CodeBoxes({ digits, hasError, onChange }: CodeBoxesProps) {
  const boxes = useRef<HTMLFieldSetElement>(null);
  /** What stands in a box is selected, so that typing replaces it. */
  const focus = (place: number) => {
    const box = boxes.current?.querySelectorAll('input')[place];
    box?.focus();
    box?.select();
  };

  const type = (place: number, text: string) => {
    const next = typeDigit(digits, place, text);
    onChange(next);
    const isComplete = text.length >= codeLength && next.every(Boolean);
    if (isComplete || (next[place] && place === codeLength - 1)) (document.activeElement as HTMLElement | null)?.blur();
    else if (next[place]) focus(place + 1);
  };
  const erase = (event: KeyboardEvent, place: number) => {
    if (event.key !== 'Backspace' || digits[place] || place === 0) return;
    event.preventDefault();
    focus(place - 1);
    if (digits[place - 1]) onChange(digits.with(place - 1, ''));
  };
  const move = ({ key }: KeyboardEvent, place: number) => {
    if (key === 'ArrowLeft') focus(place - 1);
    if (key === 'ArrowRight' || (key === 'Enter' && digits[place])) focus(place + 1);
  };

  return (
    <fieldset ref={boxes} className={joinClasses('code-boxes', hasError && 'error')}>
      {digits.map((digit, place) => (
        <input
          // biome-ignore lint/suspicious/noArrayIndexKey: a box is its place
          key={place}
          // A number field would show letters that it does not report.
          type="text"
          inputMode="numeric"
          pattern="[0-9]*"
          autoComplete="off"
          placeholder="0"
          aria-label={`${place + 1} / ${codeLength}`}
          aria-invalid={hasError}
          value={digit}
          // A digit that replaces the same one is no change, and goes on to the next box as well.
          onInput={({ currentTarget }) => type(place, currentTarget.value)}
          onFocus={({ target }) => target.select()}
          onKeyDown={(event) => erase(event, place)}
          onKeyUp={(event) => move(event, place)}
        />
      ))}
    </fieldset>
  );
}
