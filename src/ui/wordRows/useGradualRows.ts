import { startTransition, useEffect, useState } from 'react';

/** More rows than a window shows. */
export const FIRST_ROWS = 30;
/** So few that drawing them holds up no press, on slow devices either. */
const NEXT_ROWS = 100;

/**
 * A long list opens with the rows that are in sight; the others follow without holding up the user. Below other lists
 * it can open with fewer, or none.
 */
export function useGradualRows<Row>(rows: readonly Row[], firstRows = FIRST_ROWS): readonly Row[] {
  const [count, setCount] = useState(firstRows);
  const isComplete = count >= rows.length;
  useEffect(() => {
    if (!isComplete) startTransition(() => setCount(count + NEXT_ROWS));
  }, [isComplete, count]);
  return isComplete ? rows : rows.slice(0, count);
}
