import type { VideoEvent } from './videoHost.ts';

/** How long a video has been watched: the time in which it played, without waiting for the network. */
export interface Watching {
  isPlaying: boolean;
  isBuffering: boolean;
  changedAtMs: number;
  watchedMs: number;
}
export const notWatched: Watching = { isPlaying: false, isBuffering: false, changedAtMs: 0, watchedMs: 0 };

const changes: Record<VideoEvent, Partial<Watching>> = {
  play: { isPlaying: true },
  bufferstart: { isBuffering: true },
  bufferend: { isBuffering: false },
  pause: { isPlaying: false },
  ended: { isPlaying: false },
};

export function watch(before: Watching, event: VideoEvent, nowMs: number): Watching {
  const wasWatched = before.isPlaying && !before.isBuffering;
  const watchedMs = before.watchedMs + (wasWatched ? nowMs - before.changedAtMs : 0);
  return { ...before, ...changes[event], changedAtMs: nowMs, watchedMs };
}
