import { startTransition, useEffect, useState } from 'react';

/** More rows than a window shows. */
const FIRST_ROWS = 30;
/** So few that drawing them holds up no press, on slow devices either. */
const NEXT_ROWS = 100;

/**
 * A long list opens with the rows that are in sight; the others follow without holding up the user. `rowsAbove` are those
 * of the lists above it: they may fill the window already.
 */
export function useGradualRows<Row>(rows: readonly Row[], rowsAbove = 0): readonly Row[] {
  const [count, setCount] = useState(Math.max(0, FIRST_ROWS - rowsAbove));
  const isComplete = count >= rows.length;
  useEffect(() => {
    if (!isComplete) startTransition(() => setCount(count + NEXT_ROWS));
  }, [isComplete, count]);
  return isComplete ? rows : rows.slice(0, count);
}
