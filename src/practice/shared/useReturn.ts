import { useEffect, useEffectEvent } from 'react';

/** Whoever does nothing for longer may have gone on elsewhere, also when this page can be seen all the time. */
const silenceMs = 10_000;

/** Calls `look` when somebody may have come back from another place: the page is in front, online or touched again. */
export function useReturn(look: () => void) {
  const lookAgain = useEffectEvent(look);
  useEffect(() => {
    const end = new AbortController();
    let touchedAt = Date.now();
    const returnTo = () => void (document.hidden || lookAgain());
    const touch = () => {
      if (Date.now() - touchedAt > silenceMs) returnTo();
      touchedAt = Date.now();
    };
    document.addEventListener('visibilitychange', returnTo, end);
    // Of two windows side by side, both can be seen all the time.
    for (const type of ['focus', 'online']) addEventListener(type, returnTo, end);
    for (const type of ['pointerdown', 'keydown']) addEventListener(type, touch, { signal: end.signal, capture: true });
    return () => end.abort();
  }, []);
}
