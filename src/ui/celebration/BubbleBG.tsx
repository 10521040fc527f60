import { type CSSProperties, memo } from 'react';
import './bubbles.css';

const bubblesPerRow = 11;
const places = Array.from({ length: bubblesPerRow }, (_, index) => index);

/** A purple background on which bubbles grow in and drift. */
export const BubbleBG = memo(function BubbleBG() {
  return (
    <div className="bg" aria-hidden="true">
      {places.map((row) => (
        <div key={row} className="circle-row">
          {places.map((column) => (
            <div key={column} className="circle" style={getDelays(row * bubblesPerRow + column)} />
          ))}
        </div>
      ))}
    </div>
  );
});

/** Fixed for each bubble, and different enough from its neighbours' that they never move together. */
const getDelays = (bubble: number) =>
  ({
    '--drift-delay': `${((3458 + bubble * 1733) % 4001) - 2000}ms`,
    '--grow-delay': `${(34 + bubble * 211) % 501}ms`,
  }) as CSSProperties;
