import { useEffect, useEffectEvent, useRef } from 'react';

/** Calls `onTimeUp` once, when the time of the question on the screen runs out. */
export function useTimeUp(timeIsUp: boolean, onTimeUp: () => void): void {
  const hasBegun = useRef(false);
  const end = useEffectEvent(onTimeUp);
  useEffect(() => {
    // The clock of the former question may still stand at its end when this one appears.
    if (!timeIsUp) hasBegun.current = true;
    else if (hasBegun.current) end();
  }, [timeIsUp]);
}
