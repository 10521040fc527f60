/*
 * Runs the reducer over a plain list of actions, without a store or a server.
 */
import { expect, test } from 'vitest';
import { getUserDataSuccess } from '../../core/user/actions.ts';
import { clearNpsModalState, submitNpsModalSuccess, toggleNPSModal } from './actions.ts';
import { npsModalReducer, selectSurveyStage } from './reducer.ts';

test('the next survey begins with its score, also when the answer to the last one came late', () => {
  const asked = getUserDataSuccess({ nps_feedback_id: 4 } as Parameters<typeof getUserDataSuccess>[0]);
  const late = submitNpsModalSuccess({ scoreSubmitSuccess: true });
  // After the last step the panel is closed and cleared, but scoreSubmitSuccess is true again.
  const steps = [asked, toggleNPSModal({ open: true }), toggleNPSModal({ open: false }), clearNpsModalState(), late];
  // The second invitation leaves that flag alone; it is the opening from a closed state that drops
  // it.
  const reopened = [...steps, asked, toggleNPSModal({ open: true })].reduce(npsModalReducer, undefined);
  expect(reopened).toMatchObject({ open: true, invitation: { id: 4 } });
  expect(selectSurveyStage({ npsModalReducer: reopened as NonNullable<typeof reopened> })).toBe('score');
});
