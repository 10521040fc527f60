import { loadScript } from '../../../core/requests/loadScript.ts';
import { IS_SANDBOX } from '../../../core/settings.ts';

/* The player of the service that hosts the videos, as far as it is used. Its script loads with the first video. */

export interface Chapter {
  index: number;
  /** Seconds from the start. */
  startTime: number;
  title: string;
}
const events = ['play', 'bufferstart', 'bufferend', 'pause', 'ended'] as const;
export type VideoEvent = (typeof events)[number];

interface Host {
  Player: new (
    place: HTMLElement,
    options: { id: string | number; controls: boolean; playsinline: boolean },
  ) => {
    getChapters: () => Promise<Chapter[]>;
    on: (event: VideoEvent, listener: () => void) => void;
    play: () => Promise<unknown>;
    pause: () => Promise<unknown>;
    setCurrentTime: (seconds: number) => Promise<unknown>;
    unload: () => Promise<unknown>;
  };
}
export type HostedVideo = Awaited<ReturnType<typeof openVideo>>;

const script = IS_SANDBOX ? '/sandbox/video/player.js' : 'https://player.vimeo.com/api/player.js';

/** Puts a video into an element until `leaving`. `id` is the host's number for it or the address of its page. */
export async function openVideo(
  place: HTMLElement,
  id: string | number,
  report: (event: VideoEvent) => void,
  leaving: AbortSignal,
) {
  await loadScript(script);
  leaving.throwIfAborted();
  const { Vimeo } = globalThis as unknown as { Vimeo: Host };
  const player = new Vimeo.Player(place, { id, controls: true, playsinline: true });
  for (const event of events) player.on(event, () => leaving.aborted || report(event));
  leaving.addEventListener('abort', () => ask(player.unload()));
  return {
    getChapters: () => player.getChapters().catch(() => []),
    play: () => ask(player.play()),
    pause: () => ask(player.pause()),
    moveTo: (seconds: number) => ask(player.setCurrentTime(seconds)),
  };
}

/** The host shows its own errors, inside the player. */
const ask = (request: Promise<unknown>) => void request.catch(() => {});
