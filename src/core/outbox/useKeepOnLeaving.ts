import { useEffect, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';
import { isLoggedIn } from '../session/tokens.ts';
import { nameUser } from '../user/actions.ts';
import { handOverEvent, holdWhileTyping } from './handOver.ts';

/**
 * Calls `keep` whenever what is being typed has to be posted at once: the tab is closed, reloaded or left for another one,
 * which on phones is the last that a page hears, or the session ends. The browser asks whether to leave only when
 * something cannot be kept.
 */
export function useKeepOnLeaving(keep: () => void, isUnkept = () => false) {
  const dispatch = useDispatch();
  useEffect(() => void dispatch(nameUser()), [dispatch]);
  const keepNow = useEffectEvent(keep);
  const cannotKeep = useEffectEvent(isUnkept);
  useEffect(() => {
    const end = new AbortController();
    const { signal } = end;
    const leave = (event: Event) => {
      // The session has ended, and everything was handed over then.
      if (!isLoggedIn()) return;
      keepNow();
      if (event.type === 'beforeunload' && cannotKeep()) event.preventDefault();
    };
    addEventListener(handOverEvent, () => keepNow(), { signal });
    void holdWhileTyping(signal);
    addEventListener('beforeunload', leave, { signal });
    document.addEventListener('visibilitychange', (event) => document.hidden && leave(event), { signal });
    return () => end.abort();
  }, []);
}
