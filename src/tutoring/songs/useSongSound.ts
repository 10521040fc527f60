import { useEffect, useRef, useState } from 'react';

/** The song begins after three seconds of its sound. */
const introSeconds = 3;
const reportMs = 100;
const resetMs = 100;

/** Plays the song, and tells how far it is. 0 before it begins and after it has ended. */
export function useSongSound() {
  const sound = useRef<HTMLAudioElement>(null);
  const [isPlaying, setIsPlaying] = useState(false);
  const [position, setPosition] = useState(0);
  useEffect(() => {
    if (!isPlaying) return;
    const timer = setInterval(() => setPosition(sound.current?.currentTime ?? 0), reportMs);
    return () => clearInterval(timer);
  }, [isPlaying]);
  const jump = (seconds: number) => {
    if (sound.current) sound.current.currentTime = seconds;
  };
  const end = () => {
    setIsPlaying(false);
    setTimeout(() => {
      setPosition(0);
      jump(introSeconds);
    }, resetMs);
  };
  return {
    isPlaying,
    position,
    element: {
      ref: sound,
      preload: 'auto',
      onLoadedMetadata: () => jump(introSeconds),
      onPlay: () => setIsPlaying(true),
      onPause: () => setIsPlaying(false),
      onEnded: end,
      onError: end,
    },
    toggle: () => {
      if (isPlaying) return sound.current?.pause();
      // The sound could not be loaded before. The device may be online again.
      if (sound.current?.error) sound.current.load();
      // Paused again before the sound has come: it goes on from there.
      sound.current?.play().catch(({ name }) => name !== 'AbortError' && end());
    },
    /** There is nothing to seek in before the song has begun. */
    seek: (seconds: number) => {
      if (!position) return;
      jump(seconds + 0.1);
      setPosition(seconds + 0.1);
    },
  };
}
