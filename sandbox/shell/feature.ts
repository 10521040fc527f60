/*
 * Answers what the frame around a page asks for: it mounts the notification routes, lists the
 * languages and acknowledges the remaining requests without storing anything.
 */
import type { SandboxApp } from '../server/request.ts';
import { mountNotifications } from './notifications.ts';

/**
 * The flag is given apart because it can differ from the language: `pt-BR` is sent with language
 * code `pt`, cut from its first two letters, and flag `br`.
 */
const languages: [code: string, name: string, flag: string][] = [
  ['nl-NL', 'Nederlands', 'nl'],
  ['en-GB', 'English', 'gb'],
  ['de-DE', 'Deutsch', 'de'],
  ['fr-FR', 'Français', 'fr'],
  ['es-ES', 'Español', 'es'],
  ['pl-PL', 'Polski', 'pl'],
  ['pt-BR', 'Português (Brasil)', 'br'],
];
/** Requests of the bars, menus and panels around every page. */
export function mountShell(app: SandboxApp) {
  mountNotifications(app);
  app.get('/api/v3/public/locales', (c) =>
    c.json({
      locales: languages.map(([code, localized_name, flag_code]) => ({
        code,
        localized_name,
        language: { code: code.slice(0, 2), flag_code },
      })),
    }),
  );
  app.get('/api/v3/public/experiments/:name', (c) => c.json({}));
  app.post('/api/v3/send_event', (c) => c.body(null, 204));
  app.post('/api/v3/users/notification_devices', (c) => c.body(null, 204));
  app.delete('/api/v3/users/notification_devices/remove', (c) => c.body(null, 204));
}
