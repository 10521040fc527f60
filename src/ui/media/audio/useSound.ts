import { type ReactEventHandler, useEffect, useRef, useState } from 'react';

/** How long the finger has to rest before the sound jumps to its place. */
const restMs = 500;
/** How long the sound needs to report its new place. */
const jumpMs = 300;

/** What an audio element does, and what can be done with it. It takes `ref` and `events`. */
export function useSound(canReplay: boolean) {
  const ref = useRef<HTMLAudioElement>(null);
  const [isPlaying, setIsPlaying] = useState(false);
  const [hasEnded, setHasEnded] = useState(false);
  const [currentTime, setCurrentTime] = useState(0);
  const [duration, setDuration] = useState(0);
  /** Where the finger is, while the sound is still elsewhere. */
  const [target, setTarget] = useState<number>();

  // The sound may have loaded before the player was mounted, and its event was missed.
  useEffect(() => setDuration(getDuration(ref.current)), []);
  useEffect(() => {
    if (target === undefined) return;
    const jump = setTimeout(() => {
      if (ref.current) ref.current.currentTime = target;
    }, restMs);
    const arrive = setTimeout(() => setTarget(undefined), restMs + jumpMs);
    return () => {
      clearTimeout(jump);
      clearTimeout(arrive);
    };
  }, [target]);
  // When the sound plays again, the bar jumps to its start before it moves smoothly.
  useEffect(() => {
    if (!isPlaying || !hasEnded) return;
    const restart = setTimeout(() => setHasEnded(false), jumpMs);
    return () => clearTimeout(restart);
  }, [isPlaying, hasEnded]);

  const isOver = hasEnded && !canReplay;
  const giveUp = () => ref.current?.pause();
  const events: Record<string, ReactEventHandler<HTMLAudioElement>> = {
    onDurationChange: ({ currentTarget }) => setDuration(getDuration(currentTarget)),
    onTimeUpdate: ({ currentTarget }) => setCurrentTime(currentTarget.currentTime),
    onPlay: () => setIsPlaying(true),
    onPause: () => setIsPlaying(false),
    onEnded: () => setHasEnded(true),
    onError: giveUp,
  };
  return {
    ref,
    events,
    isPlaying,
    hasEnded,
    isOver,
    currentTime,
    duration,
    target,
    toggle() {
      const { current: sound } = ref;
      if (isOver || !sound) return;
      if (isPlaying) return sound.pause();
      // The sound could not be loaded before. The device may be online again.
      if (sound.error || sound.networkState === sound.NETWORK_NO_SOURCE) sound.load();
      sound.play().catch(() => {});
    },
    move(seconds: number) {
      setTarget(seconds);
      if (canReplay) setHasEnded(false);
    },
    setSpeed(factor: number) {
      // The browser goes back to the default rate when it loads the sound again.
      if (ref.current) ref.current.defaultPlaybackRate = ref.current.playbackRate = factor;
    },
    giveUp,
  };
}

/** In seconds; 0 while it is not known. */
function getDuration(sound: HTMLAudioElement | null) {
  const { duration = 0 } = sound ?? {};
  return Number.isFinite(duration) ? duration : 0;
}
