import { join } from 'node:path';
import { listFirstFiles, listImports } from './firstFiles.ts';

/*
 * Which modules share a file. By default the build makes about thirty for each of the first screens, and each of them
 * costs a slow line more than its content. Other pages find most of what they need in these files.
 */
const source = join(import.meta.dirname, '../src');
const start = listImports(`${source}/main.tsx`);
const first = listFirstFiles(`${source}/main.tsx`);
const laterEntry = `${source}/laterFeatures.ts`;
const later = listImports(laterEntry);

function nameChunk(file: string) {
  if (start.has(file)) return 'start';
  // What other pages use too lies in "common", also the selectors that a feature offers to others.
  const owner =
    /src\/(accounts(?!\/shared)|lists(?=\/(?:dashboard|shared\/recent)\/)|shell)\/(?!.*selectors\.ts$)/.exec(file)?.[1];
  if (first.has(file)) return owner ?? 'common';
  // The entry is a piece of its own, whose size is measured.
  return later.has(file) && file !== laterEntry ? 'later' : null;
}

export const chunks = [
  // With its libraries.
  { name: 'start', test: /src\/main\.tsx$/, priority: 1 },
  { name: nameChunk, includeDependenciesRecursively: false },
];
