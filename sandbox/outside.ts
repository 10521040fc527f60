/*
 * Answers with a placeholder page for paths outside the app, and serves SVG pictures from the
 * folder beside this module.
 */
import { existsSync, readFileSync } from 'node:fs';
import type { SandboxApp } from './app.ts';

/** Pages and pictures that belong to the service's other sites. */
export function mountOutside(app: SandboxApp) {
  for (const path of ['/help/*', '/privacy-policy', '/algemene-voorwaarden', '/bijlesdocenten/', '/agreement.pdf'])
    app.get(path, (c) => c.html(`<!doctype html><title>Outside</title><p>A page of another site: ${c.req.path}</p>`));
  app.get('/pictures/:name', (c) => {
    // Characters other than letters, digits, underscores, dots and hyphens are dropped, so "my
    // cat.svg" is looked up as "mycat.svg".
    const file = new URL(`./pictures/${c.req.param('name').replace(/[^\w.-]/g, '')}`, import.meta.url);
    if (!existsSync(file)) return c.notFound();
    return c.body(readFileSync(file), 200, { 'Content-Type': 'image/svg+xml' });
  });
}
