/*
 * Stands in for the hosts of videos and sounds. One route serves a script that defines a small
 * player in the browser, and that player loads its video from the media route. Media files are
 * read from the folder beside this module and go through sendInParts, which answers either with
 * the whole file or with the range that the browser asked for.
 */
import { existsSync, readFileSync } from 'node:fs';
import type { Context } from 'hono';
import type { SandboxApp, SandboxEnv } from './app.ts';

const types: Record<string, string> = { mp3: 'audio/mpeg', webm: 'video/webm' };

/** The video host's player: whatever video is asked for, it shows the same short lesson; odd numbers have chapters. */
const player = `{
  const events = { bufferstart: 'waiting', bufferend: 'playing' };
  const chapters = ['Evaporation', 'Condensation', 'Precipitation'].map((title, index) => ({
    index: index + 1,
    startTime: [0, 17, 31][index],
    title,
  }));
  globalThis.Vimeo = {
    Player: class {
      constructor(place, { id, controls, playsinline }) {
        this.chapters = /[13579]$/.test(id) ? chapters : [];
        this.video = document.createElement('video');
        Object.assign(this.video, { src: '/sandbox/media/water-cycle.webm', controls, playsInline: playsinline });
        place.append(this.video);
      }
      on(event, listener) { this.video.addEventListener(events[event] ?? event, listener); }
      async getChapters() { return this.chapters; }
      async play() { await this.video.play(); }
      async pause() { this.video.pause(); }
      async setCurrentTime(seconds) { this.video.currentTime = seconds; }
      async unload() { this.video.remove(); }
    },
  };
}`;

/** What stored content brings from elsewhere: the videos of the host, and sounds. */
export function mountContent(app: SandboxApp) {
  app.get('/sandbox/video/player.js', (c) => c.body(player, 200, { 'Content-Type': 'text/javascript' }));
  // The pattern allows one dot and no slash, so a name is always that of a file directly in the
  // media folder.
  app.get('/sandbox/media/:name{[\\w-]+\\.\\w+}', (c) => {
    const name = c.req.param('name');
    const file = new URL(`./media/${name}`, import.meta.url);
    if (!existsSync(file)) return c.notFound();
    return sendInParts(c, readFileSync(file), types[name.split('.')[1] ?? ''] ?? 'application/octet-stream');
  });
}

/** Browsers move about only in sounds and videos that they can fetch in parts. */
export function sendInParts(c: Context<SandboxEnv>, bytes: Uint8Array | ArrayBuffer, type: string) {
  const headers = { 'Content-Type': type, 'Accept-Ranges': 'bytes' };
  // Understands one range with a start, such as "bytes=500-" or "bytes=0-499". Other forms do not
  // match, leave from undefined and get the whole file.
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(c.req.header('Range') ?? '') ?? [];
  // Works for both input types, as each has slice, and gives everything if called without bounds.
  const part = (start?: number, end?: number) => new Uint8Array(bytes.slice(start, end));
  // from is still text here, so a range that starts at "0" counts as given.
  if (!from) return c.body(part(), 200, headers);
  // An open end becomes infinity and is cut to the last byte. For 1000 bytes, "bytes=500-" gives
  // 999 and the range "bytes 500-999/1000".
  const last = Math.min(Number(to || Number.POSITIVE_INFINITY), bytes.byteLength - 1);
  const range = `bytes ${from}-${last}/${bytes.byteLength}`;
  // The header names the last byte itself, while slice stops before its end, hence the plus one.
  return c.body(part(Number(from), last + 1), 206, { ...headers, 'Content-Range': range });
}
