import { useEffect, useEffectEvent } from 'react';

/** Calls `onTimeUp` when the time for the question runs out. */
export function useTimeUp(timeIsUp: boolean, onTimeUp: () => void): void {
  const end = useEffectEvent(onTimeUp);
  useEffect(() => {
    if (timeIsUp) end();
  }, [timeIsUp]);
}
