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
  const count = useGradualCount(rows.length, Math.max(0, firstRows - rowsAbove), nextRows);
  return count < rows.length ? rows.slice(0, count) : rows;
}

/** Begins with `first` and grows by `step`, whenever the browser has time, until it reaches `total`. */
export function useGradualCount(total: number, first: number, step: number) {
  const [count, setCount] = useState(first);
  const isComplete = count >= total;
  useEffect(() => {
    if (!isComplete) startTransition(() => setCount(count + step));
  }, [isComplete, count, step]);
  return count;
}
