import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { findWorkers } from './workersBesidePages.ts';

test('every page that asks the servers for something gets its workers beside it', () => {
  const source = join(import.meta.dirname, '../src');
  const pages = [...readFileSync(join(source, 'routes.ts'), 'utf8').matchAll(/import\('(.+?)'\)/g)].map(
    ([, page]) => page,
  );
  const alone = pages.filter((page = '') => !findWorkers(join(source, page)).length);
  // These ask for nothing, or only for what everybody has from the start.
  expect(alone).toEqual(['./shell/forceUpdate/ForceUpdate.tsx', './accounts/email/EmailVerifiedScreen.tsx']);
});
