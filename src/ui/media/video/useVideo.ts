import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type Chapter, type HostedVideo, openVideo, type VideoEvent } from './videoHost.ts';
import { notWatched, watch } from './watching.ts';

export interface VideoReports {
  /** The video plays for the first time. */
  sendEventRequest?: () => void;
  /** Called when the player is unmounted, with the number of whole seconds that were watched. */
  sendCloseVideoEvent?: (watchedSeconds: number) => void;
  startedCallback?: () => void;
  stoppedCallback?: () => void;
  endedCallback?: () => void;
  /** Gives the screen a way to stop the video. */
  registerMethods?: (methods: { stopPlay: () => void }) => void;
}

/** Plays a video in the element `place`, and reports what happens to it until the player is unmounted. */
export function useVideo(id: string | number, reports: VideoReports, onEnd: () => void) {
  const place = useRef<HTMLDivElement>(null);
  const video = useRef<HostedVideo>(null);
  const [chapters, setChapters] = useState<Chapter[]>([]);
  const watching = useRef(notWatched);
  const hasPlayed = useRef(false);

  const hear = useEffectEvent((event: VideoEvent) => {
    watching.current = watch(watching.current, event, performance.now());
    if (event === 'play') {
      reports.startedCallback?.();
      if (!hasPlayed.current) reports.sendEventRequest?.();
      hasPlayed.current = true;
    } else if (event === 'pause') reports.stoppedCallback?.();
    else if (event === 'ended') {
      onEnd();
      reports.endedCallback?.();
    }
  });
  const leave = useEffectEvent(() => {
    const { watchedMs } = watch(watching.current, 'pause', performance.now());
    reports.sendCloseVideoEvent?.(Math.floor(watchedMs / 1000));
  });
  useEffect(() => {
    const leaving = new AbortController();
    const open = async () => {
      video.current = await openVideo(place.current as HTMLElement, id, (event) => hear(event), leaving.signal);
      setChapters(await video.current.getChapters());
    };
    // When the host cannot be reached, the place stays black.
    open().catch(() => {});
    return () => {
      leave();
      leaving.abort();
    };
  }, [id]);

  const [methods] = useState(() => ({ stopPlay: () => video.current?.pause() }));
  const { registerMethods } = reports;
  useEffect(() => registerMethods?.(methods));
  return { place, video, chapters };
}
