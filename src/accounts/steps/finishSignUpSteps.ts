import { navigateReplace } from '../../core/navigation.ts';
import type { UserData } from '../../core/records.ts';

/** What follows on the last question to a new user. */
export const finishSignUpSteps = ({ needs_to_verify_email }: UserData) =>
  navigateReplace(needs_to_verify_email ? '/verify-email' : '/');
