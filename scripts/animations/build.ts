// Writes the animations of the streak cards to src/streaks/shared/animations/.
import { writeFileSync } from 'node:fs';
import { composeFlame, flames } from './flames.ts';
import { composeThaw, thawParts } from './thaw.ts';

/**
 * The keys become file names, so the two sets may not share one: the later would replace the
 * earlier.
 */
const animations = {
  ...Object.fromEntries(Object.entries(flames).map(([file, flame]) => [file, composeFlame(flame)])),
  ...Object.fromEntries(Object.entries(thawParts).map(([file, part]) => [file, composeThaw(part)])),
};
// The path is relative, so this has to run from the root of the project.
for (const [file, animation] of Object.entries(animations))
  writeFileSync(`src/streaks/shared/animations/${file}.json`, JSON.stringify(animation));
