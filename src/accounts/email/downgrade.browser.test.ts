/*
 * Checks that the wait for a downgrade stops when the user leaves the page or signs out. Real
 * workers run against the whole store, with fake timers and a stubbed `fetch` that counts the
 * polls.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clearUserData } from '../../core/session/session.ts';
import { completeStore, store } from '../../store.ts';
import { downgradeTeacher, downgradeTeacherError } from './actions.ts';

await completeStore();

let polls = 0;
beforeEach(() => {
  polls = 0;
  vi.useFakeTimers();
  // The record stays unconfirmed in each answer, so the polling loop cannot finish by itself and
  // only the dispatched action can end it.
  vi.spyOn(window, 'fetch').mockImplementation(async (address) => {
    if (String(address).endsWith('get_user_data')) polls++;
    return Response.json({ id: 1, needs_to_verify_email: true });
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test.each([
  ['leaves the page', downgradeTeacherError],
  ['signs out', clearUserData],
])('a teacher who %s no longer waits to become a student', async (_title, end) => {
  store.dispatch(downgradeTeacher());
  await expect.poll(() => vi.advanceTimersByTime(1000) && polls).toBeGreaterThan(1);
  store.dispatch(end());
  const pollsSoFar = polls;
  // Five seconds would leave room for several more polls at one per second.
  await vi.advanceTimersByTimeAsync(5000);
  expect(polls).toBe(pollsSoFar);
  expect(store.getState().signUpReducer.downgradeLoading).toBe(false);
});
