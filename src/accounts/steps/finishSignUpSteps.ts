import { navigateReplace } from '../../core/addresses/navigation.ts';
import type { UserData } from '../../core/records.ts';
import { waiveReferrer } from '../../core/user/owedStep.ts';

/** What follows on the last question to a new user. */
export function finishSignUpSteps({ needs_to_verify_email }: UserData) {
  // A server that has lost the answer would ask for it before every page.
  waiveReferrer();
  navigateReplace(needs_to_verify_email ? '/verify-email' : '/');
}
