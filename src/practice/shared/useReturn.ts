import { useEffect, useEffectEvent } from 'react';

/** Calls `look` when the page comes to the front or is online again: somebody may have gone on elsewhere meanwhile. */
export function useReturn(look: () => void) {
  const lookAgain = useEffectEvent(look);
  useEffect(() => {
    const end = new AbortController();
    const hear = () => void (document.hidden || lookAgain());
    document.addEventListener('visibilitychange', hear, end);
    // Of two windows side by side, both can be seen all the time.
    for (const type of ['focus', 'online']) addEventListener(type, hear, end);
    return () => end.abort();
  }, []);
}
