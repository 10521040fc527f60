/*
 * Runs experiments in a real browser against the sandbox server, which is told beforehand how to
 * answer and afterwards asked what it received. The second run in the first test relies on what
 * the first left in localStorage.
 */
import { beforeAll, expect, test } from 'vitest';
import '../../store.ts';
import type { LoggedRequest } from '../../../sandbox/server/world.ts';
import { drawVariation, runPageExperiments } from './experiments.ts';

/**
 * Sets the answer the sandbox gives for one experiment.
 */
const answer = (name: string, status: number, body?: object) =>
  fetch('/sandbox/faults', {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ path: `public/experiments/${name}`, status, body }),
  });
const requests = async (): Promise<LoggedRequest[]> => (await fetch('/sandbox/requests')).json();

// One experiment fails outright, one lacks its weights, and `order` can only draw variation 1,
// which keeps the outcome free of chance.
beforeAll(async () => {
  localStorage.clear();
  await answer('colour', 500);
  await answer('order', 200, { experiment: { name: 'order', random_variation_weights: [0, 100] } });
  await answer('broken', 200, { experiment: { name: 'broken' } });
});

test('a page draws each of its experiments once; one that fails keeps no other from its turn', async () => {
  const registry = ['colour', 'broken', 'order', 'elsewhere'].map((name) => ({
    name,
    source: [name === 'elsewhere' ? 'chapter' : 'topic'],
  }));
  await runPageExperiments('topic', registry);
  // Compares the whole storage, so a failed draw or another page's experiment may leave no key.
  expect({ ...localStorage }).toEqual({ 'X-Experiment-order': '1' });

  await runPageExperiments('topic', [{ name: 'order', source: ['topic'] }]);
  // Polled, since nobody waits for an event to be sent.
  await expect
    .poll(async () => (await requests()).find(({ path }) => path === 'send_event')?.body)
    .toEqual({
      event_name: 'experiment_variation_assigned',
      experiment_name: 'order',
      variation: 1,
    });
  expect((await requests()).filter(({ path }) => path === 'public/experiments/order')).toHaveLength(1);
});

// A fraction on a boundary belongs to the next variation: 0.3 of 100 is 30, which uses up the
// first weight, and the zero weight is passed over, giving 2. Without any weight the result is 0.
test.each([
  [[1, 1], 0.49, 0],
  [[1, 1], 0.5, 1],
  [[0, 100], 0, 1],
  [[30, 0, 70], 0.3, 2],
  [[], 0.9, 0],
  [[0, 0], 0.9, 0],
])('weights %j at %d draw %d', (weights, fraction, index) => expect(drawVariation(weights, fraction)).toBe(index));
