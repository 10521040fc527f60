/*
 * Hands out upload addresses, keeps what is put there in a map by file name, and serves it again
 * from the same path.
 */
import { type SandboxApp, userOf } from './app.ts';
import { sendInParts } from './content.ts';
import { stateOf } from './world.ts';

const filesOf = stateOf(() => new Map<string, { bytes: ArrayBuffer; type: string }>());

/** Signed addresses that really keep and serve the bytes. */
export function mountUploads(app: SandboxApp) {
  app.get('/api/v3/:folder{.+}/presigned_image_url', (c) => {
    userOf(c);
    // The folder plays no part in the name, and without an extension in the query it ends in .bin.
    const name = `${crypto.randomUUID()}.${c.req.query('file_extension') ?? 'bin'}`;
    return c.json({ signed_url: `${new URL(c.req.url).origin}/uploads/${name}?signature=${crypto.randomUUID()}` });
  });
  app.put('/uploads/:name', async (c) => {
    if (!c.req.query('signature')) return c.body(null, 403);
    const type = c.req.header('Content-Type') ?? 'application/octet-stream';
    // The type is kept with the bytes, because the download answers with it. A second upload to a
    // name replaces the first.
    filesOf(c.get('world')).set(c.req.param('name'), { bytes: await c.req.arrayBuffer(), type });
    return c.body(null, 200);
  });
  app.get('/uploads/:name', (c) => {
    const file = filesOf(c.get('world')).get(c.req.param('name'));
    return file ? sendInParts(c, file.bytes, file.type) : c.body(null, 404);
  });
}
