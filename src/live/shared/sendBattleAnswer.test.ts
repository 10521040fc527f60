import { afterEach, expect, test, vi } from 'vitest';
import { RequestFailure } from '../../core/requests/api.ts';
import { sendBattleAnswer } from './sendBattleAnswer.ts';

afterEach(() => void vi.useRealTimers());

test.each([
  ['a lost line', [new RequestFailure()], 2],
  ['a refusal', [new RequestFailure({ status: 403, data: {} })], 1],
  ['a line that stays lost', Array(9).fill(new RequestFailure()), 4],
])('after %s', async (_what, failures, tries) => {
  vi.useFakeTimers();
  const apiRequest = vi.fn(async () => ({ data: 'verdict' }));
  for (const failure of failures) apiRequest.mockRejectedValueOnce(failure);
  const sent = sendBattleAnswer('exercises/9/answer', {}, '123456', { apiRequest } as never).catch((reason) => reason);
  await vi.runAllTimersAsync();
  expect(await sent).toBe(failures.length < tries ? 'verdict' : failures[0]);
  expect(apiRequest).toHaveBeenCalledTimes(tries);
});
