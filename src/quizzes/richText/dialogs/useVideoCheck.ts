import { useEffect, useState } from 'react';
import { fetchThumbnail, findVideoId } from './hostedVideo.ts';

interface VideoCheck {
  phase: 'waiting' | 'checking' | 'known' | 'unknown';
  thumbnail?: string;
}
const waiting: VideoCheck = { phase: 'waiting' };
/** How long nobody must have typed. */
const pauseMs = 1000;

/** Asks the host for the video that a text names. The answer for an earlier text is ignored. */
export function useVideoCheck(text: string) {
  const [check, setCheck] = useState(waiting);
  useEffect(() => {
    setCheck(waiting);
    if (!text.trim()) return;
    const changing = new AbortController();
    const ask = async () => {
      const id = findVideoId(text);
      if (!id) return setCheck({ phase: 'unknown' });
      setCheck({ phase: 'checking' });
      const answer = await fetchThumbnail(id, changing.signal).then(
        (thumbnail): VideoCheck => ({ phase: 'known', thumbnail }),
        (): VideoCheck => ({ phase: 'unknown' }),
      );
      if (!changing.signal.aborted) setCheck(answer);
    };
    const timer = setTimeout(ask, pauseMs);
    return () => {
      clearTimeout(timer);
      changing.abort();
    };
  }, [text]);
  return check;
}
