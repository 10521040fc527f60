import type { Context } from 'hono';
import type { ShareLink } from '../../src/ui/dialogs/share/records.ts';
import { type SandboxApp, type SandboxEnv, userOf, viewerOf, wordFor } from './request.ts';
import { stateOf } from './world.ts';

const resultMessage: [english: string, dutch: string] = [
  'Look at my result on Pelmora',
  'Bekijk mijn resultaat op Pelmora',
];

/** Links to songs, to explanation videos and to the results of questions. */
export function mountSharing(app: SandboxApp) {
  app.get('/api/v3/public/rell_ix/:id/song_sharing_options', (c) =>
    c.json(
      sharingOptions(c, `study-songs/${c.req.param('id')}`, [
        'Listen to this song on Pelmora',
        'Luister naar dit liedje op Pelmora',
      ]),
    ),
  );
  app.get('/api/v3/summaries/:id/video_sharing_options', (c) => {
    userOf(c);
    return c.json(
      sharingOptions(c, `topics/${c.req.param('id')}`, ['Watch this video on Pelmora', 'Bekijk deze video op Pelmora']),
    );
  });
}

const keysOf = stateOf(() => new Map<string, string>());

/** The page of a result with the key that opens it to everybody. */
export function shareResult(c: Context<SandboxEnv>, path: string) {
  const keys = keysOf(c.get('world'));
  const key = keys.get(path) ?? crypto.randomUUID();
  keys.set(path, key);
  return sharingOptions(c, `${path}?resultskey=${key}`, resultMessage);
}
/** Whether the request holds the key of a result. */
export const hasKeyOf = (c: Context<SandboxEnv>, path: string) => {
  const key = c.req.query('resultskey');
  return key !== undefined && key === keysOf(c.get('world')).get(path);
};

/** A page of the application with the ways to send it. */
export function sharingOptions(c: Context<SandboxEnv>, path: string, [english, dutch]: [string, string]): ShareLink {
  const viewer = viewerOf(c);
  const language = viewer.locale.slice(0, 2);
  const shared_url = `http://${c.req.header('host')}/${language}/learn/${path}`;
  const message = wordFor(viewer, english, dutch);
  return {
    shared_url,
    message,
    mediums: [
      { icon: 'icon-whatsapp', url: `https://wa.me/?text=${message} ${shared_url}` },
      { icon: 'icon-mail', url: `mailto:?subject=${message}&body=${shared_url}` },
    ],
  };
}
