/*
 * Checks where a notification switch ends up when changes fail, overlap or are answered late. Each
 * case replays actions on top of loaded preferences in which the one switch is on, and compares
 * its final position.
 */
import { expect, test } from 'vitest';
import {
  getNotificationPreferencesSuccess,
  updateNotificationPreferences,
  updateNotificationPreferencesError,
  updateNotificationPreferencesSuccess,
} from './actions.ts';
import { profileSettingsReducer } from './reducer.ts';

const action = { term: 'news', description: 'News and tips', category: 'other' } as const;
const loaded = getNotificationPreferencesSuccess([{ channel: 'email', enabled: true, action }]);
const change = (status: boolean) => ({ status, term: 'news', section: 'email' }) as const;
const turn = (status: boolean) => updateNotificationPreferences(status, 'news', 'email');
const save = (status: boolean) => updateNotificationPreferencesSuccess(change(status));
const fail = (status: boolean) => updateNotificationPreferencesError(change(status));

// In the third case, off is saved first and becomes the position to return to. Turning the switch
// on then fails, so it goes back to off, not to the on that was loaded.
test.each([
  ['both changes have failed', [turn(false), turn(true), fail(false), fail(true)], true],
  [
    'the first change has failed, and others are on their way',
    [turn(false), turn(true), turn(false), fail(false)],
    false,
  ],
  ['only the last change has failed', [turn(false), save(false), turn(true), fail(true)], false],
  ['a change is answered after the preferences were loaded anew', [turn(false), loaded, save(false)], false],
])('when %s, the switch is where it was last turned, or shows what the servers have', (_case, actions, expected) => {
  // Starting from undefined makes the reducer use its initial state.
  const state = [loaded, ...actions].reduce(profileSettingsReducer, undefined);
  expect(state?.preferences?.email?.[0]?.enabled).toBe(expected);
});
