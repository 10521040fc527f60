/*
 * Lets the browser refuse each lock, and checks that neither the typing page nor whoever waits for
 * it gets stuck.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { holdWhileTyping, untilHandedOver } from './handOver.ts';

afterEach(() => vi.restoreAllMocks());

test('where the browser refuses locks, nobody waits for them, and they are asked for once', async () => {
  const leaving = new AbortController();
  const request = vi.spyOn(navigator.locks, 'request').mockImplementation(async () => {
    // Or a page that asks for ever would hold up this test, too.
    if (request.mock.calls.length > 50) leaving.abort();
    throw new DOMException('Access is denied', 'SecurityError');
  });
  // Nothing has aborted the signal, so this settles only because the refusal ends the loop.
  await holdWhileTyping(leaving.signal);
  expect(request).toHaveBeenCalledTimes(1);
  await expect(untilHandedOver()).resolves.toBeUndefined();
});
