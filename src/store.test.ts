/*
 * Guards two rules of the split into features: each action type has a single worker, and the files
 * of the first screens do without the slices of later features. Both lists are gathered from the
 * code itself.
 */
import { join, relative } from 'node:path';
import { expect, test } from 'vitest';
import { listFirstFiles } from '../scripts/firstFiles.ts';
import { listTypes, listWatchers } from './core/workerMiddleware.ts';
import { laterFeatures } from './laterFeatures.ts';
import { firstFeatures } from './store.ts';

const features = [...firstFeatures, ...laterFeatures];

test('every action type has one worker, and the actions that fetch it contain that type', async () => {
  const owned = features.flatMap(({ firstWorkers = [] }) => firstWorkers.map(({ type }) => type));
  for (const { actions, load } of features.flatMap(({ workers = [] }) => workers)) {
    const types = listWatchers(await load()).map(({ type }) => type);
    // The actions may contain more types than the workers watch, but not fewer: a watched type
    // missing there would not fetch its worker.
    expect([...listTypes(actions)]).toEqual(expect.arrayContaining(types));
    owned.push(...types);
  }
  // Keeps each repeated occurrence, so ['a', 'b', 'a'] would leave ['a'] and name the culprit.
  expect(owned.filter((type, index) => owned.indexOf(type) !== index)).toEqual([]);
});

test('the first screens read no slice of the later features', () => {
  const files = [...listFirstFiles(join(import.meta.dirname, 'main.tsx'))].map((file) =>
    relative(import.meta.dirname, file),
  );
  const reading = files.filter((file) =>
    /^(practice|content|quizzes|groups|live|tutoring).*(reducer|selectors)/.test(file),
  );
  // These do without theirs.
  expect(reading.sort()).toEqual(['content/questions/selectors.ts', 'tutoring/selectors.ts']);
});
