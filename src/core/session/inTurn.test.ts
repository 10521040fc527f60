/*
 * Checks `inTurn` with a replaced `navigator`, both where no lock can be had and where one is
 * granted.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { inTurn } from './inTurn.ts';

afterEach(() => vi.unstubAllGlobals());

test.each([
  ['refuses locks', { request: () => Promise.reject(new DOMException('Access is denied', 'SecurityError')) }],
  ['has no locks', undefined],
])('where the browser %s, work is done once, in its order, also after some that failed', async (_case, locks) => {
  vi.stubGlobal('navigator', { locks });
  const done: string[] = [];
  const work = (name: string, ms: number) => async () => {
    await new Promise((resolve) => setTimeout(resolve, ms));
    done.push(name);
    if (name === 'first') throw new Error('No answer');
    return name;
  };
  const first = inTurn('list 1', work('first', 20));
  // Needs no time of its own, so it would finish before the first if the two ran side by side.
  const second = inTurn('list 1', work('second', 0));
  await expect(first).rejects.toThrow('No answer');
  await expect(second).resolves.toBe('second');
  expect(done).toEqual(['first', 'second']);
});

test('work that fails under its lock is not done again', async () => {
  // Grants the lock at once and passes on whatever the work returns or throws.
  vi.stubGlobal('navigator', { locks: { request: async (_name: string, begin: () => unknown) => begin() } });
  const work = vi.fn(() => Promise.reject(new Error('No answer')));
  await expect(inTurn('list 1', work)).rejects.toThrow('No answer');
  // The failure of the work comes back through `request`, just as a refused lock does. Taking one
  // for the other would run the work twice.
  expect(work).toHaveBeenCalledTimes(1);
});
