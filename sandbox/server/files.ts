/*
 * Serves pictures and media from disk and keeps uploads in memory, apart for each world. An upload
 * takes two requests: a signed-in user first gets an address with a random name, then a PUT to it
 * stores the bytes and their content type under that name, where a GET finds them. Files from disk
 * and uploads both leave through `sendInParts`, which handles byte ranges.
 */
import { existsSync, readFileSync } from 'node:fs';
import type { Context } from 'hono';
import { type SandboxApp, type SandboxEnv, userOf } from './request.ts';
import { stateOf } from './world.ts';

const types: Record<string, string> = { svg: 'image/svg+xml', mp3: 'audio/mpeg', webm: 'video/webm' };

const uploadsOf = stateOf(() => new Map<string, { bytes: ArrayBuffer; type: string }>());

/** Pictures, sounds and videos: the school's own, and what users upload to signed addresses. */
export function mountFiles(app: SandboxApp) {
  app.get('/pictures/:name', (c) => sendStored(c, 'pictures', c.req.param('name')));
  app.get('/sandbox/media/:name', (c) => sendStored(c, 'media', c.req.param('name')));

  app.get('/api/v3/:folder{.+}/presigned_image_url', (c) => {
    userOf(c);
    const name = `${crypto.randomUUID()}.${c.req.query('file_extension') ?? 'bin'}`;
    return c.json({ signed_url: `${new URL(c.req.url).origin}/uploads/${name}?signature=${crypto.randomUUID()}` });
  });
  app.put('/uploads/:name', async (c) => {
    if (!c.req.query('signature')) return c.body(null, 403);
    const type = c.req.header('Content-Type') ?? 'application/octet-stream';
    uploadsOf(c.get('world')).set(c.req.param('name'), { bytes: await c.req.arrayBuffer(), type });
    return c.body(null, 200);
  });
  app.get('/uploads/:name', (c) => {
    const file = uploadsOf(c.get('world')).get(c.req.param('name'));
    return file ? sendInParts(c, file.bytes, file.type) : c.notFound();
  });
}

function sendStored(c: Context<SandboxEnv>, folder: 'pictures' | 'media', name: string) {
  // Drops slashes among others, so the name stays one path segment; the plus signs of
  // `Badge+Dog+New.svg` survive.
  const file = new URL(`../${folder}/${name.replace(/[^\w.+-]/g, '')}`, import.meta.url);
  // Goes by what follows the first dot: `a.b.svg` yields `b`, which has no type and ends in a 404.
  const type = types[name.split('.')[1] ?? ''];
  return type && existsSync(file) ? sendInParts(c, readFileSync(file), type) : c.notFound();
}

/** Browsers can seek only in sounds and videos that are served in parts. */
export function sendInParts(c: Context<SandboxEnv>, bytes: Uint8Array | ArrayBuffer, type: string) {
  const headers = { 'Content-Type': type, 'Accept-Ranges': 'bytes' };
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(c.req.header('Range') ?? '') ?? [];
  const part = (start?: number, end?: number) => new Uint8Array(bytes.slice(start, end));
  if (!from) return c.body(part(), 200, headers);
  // Both ends of a range are inclusive, while `slice` excludes its end. For 1000 bytes,
  // `bytes=200-` gives last = 999, so slice(200, 1000) and `bytes 200-999/1000`.
  const last = Math.min(Number(to || Number.POSITIVE_INFINITY), bytes.byteLength - 1);
  const range = `bytes ${from}-${last}/${bytes.byteLength}`;
  return c.body(part(Number(from), last + 1), 206, { ...headers, 'Content-Range': range });
}
