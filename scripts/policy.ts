import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import type { Plugin } from 'vite';

/**
 * The preview sends the policy that the README gives to those who deploy, so that every browser flow runs under it. Here
 * the servers are at the origin of the application.
 */
export function policy(): Plugin {
  return {
    name: 'policy',
    configurePreviewServer(server) {
      const { root, build } = server.config;
      const [, value = ''] =
        /^ +Content-Security-Policy: (.+)$/m.exec(readFileSync(resolve(root, 'README.md'), 'utf8')) ?? [];
      const [, style = ''] =
        /<style>(.*?)<\/style>/.exec(readFileSync(resolve(root, build.outDir, 'index.html'), 'utf8')) ?? [];
      const hash = createHash('sha256').update(style).digest('base64');
      if (!value.includes(hash))
        throw new Error(`The policy in the README lacks the style of the page: 'sha256-${hash}'`);
      server.middlewares.use((request, response, next) => {
        if (request.headers.accept?.includes('text/html'))
          response.setHeader('Content-Security-Policy', value.replace(' <your servers>', ''));
        next();
      });
    },
  };
}
