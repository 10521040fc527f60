import { useState } from 'react';

/**
 * Calls `react` when a value differs from that of the last render. This happens during rendering, before anything shows,
 * so `react` may do nothing but set state.
 */
export function useOnChange<T>(value: T, react: (value: T) => void) {
  const [last, setLast] = useState(value);
  if (last === value) return;
  setLast(value);
  react(value);
}

/** A state that takes over each new value of a property, and can change by itself in between. */
export function useFollowing<T>(property: T) {
  const [state, setState] = useState(property);
  useOnChange(property, setState);
  return [state, setState] as const;
}
