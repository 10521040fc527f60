/*
 * Runs the sender against a fake request, store and clock, and checks its result, its number of
 * tries and the actions it put.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { RequestFailure } from '../../core/requests/api.ts';
import { refuseBattleAnswer } from '../actions.ts';
import { sendBattleAnswer } from './sendBattleAnswer.ts';

afterEach(() => void vi.useRealTimers());

/** Answers question 7, which is open for `openMs`. */
async function send(failures: RequestFailure[], openMs = 60_000) {
  vi.useFakeTimers();
  const question = { id: 7, isOpen: true };
  setTimeout(() => (question.isOpen = false), openMs);
  const apiRequest = vi.fn(async () => ({ data: 'verdict' }));
  // Each failure is used up by one call in the order given, after which the request replies with
  // the verdict.
  for (const failure of failures) apiRequest.mockRejectedValueOnce(failure);
  const put = vi.fn();
  const tools = { apiRequest, put, select: () => ({ question }) } as never;
  // The failure is caught before the clock runs, so a refusal becomes a value to compare.
  const sent = sendBattleAnswer('exercises/9/answer', {}, 7, '123456', tools).catch((failure) => failure);
  await vi.runAllTimersAsync();
  return { sent: await sent, tries: apiRequest.mock.calls.length, actions: put.mock.calls.flat() };
}
const fault = new RequestFailure({ status: 503, data: {} });
const refusal = new RequestFailure({ status: 403, data: {} });

test('an answer is sent until it arrives, the question is over, or the server refuses it', async () => {
  const lost = new RequestFailure();
  expect(await send([...Array(9).fill(lost), fault])).toEqual({ sent: 'verdict', tries: 11, actions: [] });
  // Tries fall at 0, 1000 and 2000 ms, and the question is closed when the third pause ends at
  // 3000 ms.
  expect(await send(Array(9).fill(fault), 2500)).toEqual({ sent: undefined, tries: 3, actions: [] });
  expect(await send([lost, refusal])).toEqual({ sent: refusal, tries: 2, actions: [refuseBattleAnswer()] });
});
