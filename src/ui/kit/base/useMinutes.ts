import { useEffect, useState } from 'react';

const minuteMs = 60_000;

/** The time in ms, read again each minute: what it is shown in does not stand still. */
export function useMinutes() {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), minuteMs);
    return () => clearInterval(timer);
  }, []);
  return now;
}
