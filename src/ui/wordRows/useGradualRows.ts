import { startTransition, useEffect, useState } from 'react';

/** More rows than a window shows. */
const FIRST_ROWS = 30;

/** A long list opens with the rows that are in sight; the others follow without holding up the user. */
export function useGradualRows<Row>(rows: readonly Row[]): readonly Row[] {
  const [isComplete, setIsComplete] = useState(rows.length <= FIRST_ROWS);
  useEffect(() => startTransition(() => setIsComplete(true)), []);
  return isComplete ? rows : rows.slice(0, FIRST_ROWS);
}
