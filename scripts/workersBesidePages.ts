import { existsSync, readFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import type { Plugin } from 'vite';

/**
 * A page or dialog, and the workers that will answer its actions, are fetched side by side, not one after the other. In
 * `routes.ts` and `overlays.ts` this adds to the import of a page those of its workers, so nobody has to name them.
 */
export function workersBesidePages(): Plugin {
  return {
    name: 'workers-beside-pages',
    transform(code, id) {
      if (!/\/src\/(routes|overlays)\.ts$/.test(id)) return;
      const folder = dirname(id);
      const withWorkers = code.replace(/import\((['"])(\.\/.+?\.tsx)\1\)/g, (load, _quote, page: string) => {
        const workers = findWorkers(join(folder, page)).map((file) => `./${relative(folder, file)}`);
        // When they do not load, the first action tries again.
        return `(${[...workers.map((file) => `import('${file}').catch(() => {})`), load].join(', ')})`;
      });
      return { code: withWorkers, map: null };
    },
  };
}

/** The workers beside the actions that the page and its own parts import, unless they are there from the start. */
export function findWorkers(page: string) {
  const feature = page.replace(/(\/src\/\w+\/).*/, '$1');
  const lateWorkers = readFileSync(`${feature}feature.ts`, 'utf8');
  const found = new Set<string>();
  const seen = new Set<string>();
  const follow = (file: string) => {
    if (seen.has(file) || !file.startsWith(feature) || file.includes('/shared/') || !existsSync(file)) return;
    seen.add(file);
    const workers = join(dirname(file), 'workers.ts');
    if (file.endsWith('/actions.ts') && lateWorkers.includes(`import('./${relative(feature, workers)}')`))
      found.add(workers);
    for (const [, next = ''] of readFileSync(file, 'utf8').matchAll(/^(?:import|\}) .*from '(\.[^']+\.tsx?)';$/gm))
      follow(join(dirname(file), next));
  };
  follow(page);
  return [...found];
}
