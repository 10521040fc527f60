import type { SandboxApp } from './request.ts';

/** The player of the video host. It shows the same short lesson for every video; odd numbers have chapters. */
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

/** Other sites: the service's own, and the video host. */
export function mountOutside(app: SandboxApp) {
  for (const path of [
    '/help/*',
    '/privacy-policy',
    '/algemene-voorwaarden',
    '/bijlesdocenten/',
    '/agreement.pdf',
    '/sandbox/worksheet.pdf',
  ])
    app.get(path, (c) => c.html(`<!doctype html><title>Outside</title><p>A page of another site: ${c.req.path}</p>`));
  // It knows every video whose number does not begin with 0.
  app.get('/sandbox/video/api/oembed.json', (c) => {
    const isKnown = /\/[1-9]\d{7,}[^/]*$/.test(c.req.query('url') ?? '');
    const thumbnail_url = `${new URL(c.req.url).origin}/pictures/illustration-geography.svg`;
    return isKnown ? c.json({ thumbnail_url }) : c.notFound();
  });
  app.get('/sandbox/video/player.js', (c) => c.body(player, 200, { 'Content-Type': 'text/javascript' }));
}
