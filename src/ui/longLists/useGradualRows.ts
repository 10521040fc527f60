import { startTransition, useEffect, useState } from 'react';

/** Enough rows to fill a window. */
const firstRows = 30;
/** Few enough to render without delaying a press, even on slow devices. */
const nextRows = 25;

/**
 * A long list first renders the rows that are visible; the others follow without blocking the user. `rowsAbove` is the
 * number of rows in the lists above it, which may fill the window already.
 */
export function useGradualRows<Row>(rows: readonly Row[], rowsAbove = 0): readonly Row[] {
  const [count, setCount] = useState(Math.max(0, firstRows - rowsAbove));
  const isComplete = count >= rows.length;
  useEffect(() => {
    if (!isComplete) startTransition(() => setCount(count + nextRows));
  }, [isComplete, count]);
  return isComplete ? rows : rows.slice(0, count);
}
