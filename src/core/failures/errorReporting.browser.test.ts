/*
 * Runs the reporting service itself and catches the bodies that it hands to XMLHttpRequest, to see
 * what really leaves the page.
 */
import { expect, test, vi } from 'vitest';
import { reportFailure, startErrorReporting } from './errorReporting.ts';

vi.mock('../settings.ts', async (load) => ({ ...(await load<object>()), ERROR_REPORTING_API_KEY: '0'.repeat(32) }));
// Without this the test's own browser could count as headless, and reporting would not start.
vi.mock('../device/platform.ts', async (load) => ({ ...(await load<object>()), isHeadlessChrome: () => false }));

test('a report tells the pages that were open, and no token that passed through their addresses', async () => {
  const sent: string[] = [];
  vi.spyOn(XMLHttpRequest.prototype, 'send').mockImplementation((body) => void sent.push(String(body)));
  startErrorReporting();
  reportFailure(new Error('first'));
  // The service loads late, and must be listening before the addresses change below.
  await expect.poll(() => sent.join()).toContain('first');

  history.replaceState({ resetToken: 'secret' }, '', '/nl/learn/reset-password?reset_token=secret');
  // This second change makes the reset page the `from` of a recorded step.
  history.replaceState({ resetToken: 'secret' }, '', '/nl/learn/sign-in?reset_token=secret');
  document.body.append('secret');
  document.body.click();
  reportFailure(new Error('second'));
  await expect.poll(() => sent.join()).toContain('second');
  expect(sent.join()).toContain('/nl/learn/reset-password');
  expect(sent.join()).not.toContain('secret');
});
