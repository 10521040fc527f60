import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const imports = /^(?:import|export) (?!type )(?:[^'";]* from )?'(\.[^']+\.(?:tsx?|css))'/gm;
const firstScreens = /ofFirstScreen\(\s*\(\) =>\s*import\('([^']+)'\)/g;

/** A module with all that it imports, styles too. */
export const listImports = (entry: string) => follow(entry, [imports]);

/** The modules that load before or with the first screens. */
export const listFirstFiles = (entry: string) => follow(entry, [imports, firstScreens]);

function follow(entry: string, references: RegExp[]) {
  const files = new Set([entry]);
  // Grows while it is read.
  for (const file of files) {
    const code = readFileSync(file, 'utf8');
    for (const reference of references)
      for (const [, found = ''] of code.matchAll(reference)) {
        const next = join(file, '..', found);
        if (existsSync(next)) files.add(next);
      }
  }
  return files;
}
