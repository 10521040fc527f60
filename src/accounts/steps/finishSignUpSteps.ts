import { navigateReplace } from '../../core/addresses/navigation.ts';
import type { UserData } from '../../core/records.ts';
import { waiveReferrer } from '../../core/user/owedStep.ts';

/** Opens the page that follows the last question to a new user. */
export function finishSignUpSteps({ needs_to_verify_email }: UserData) {
  // If the server has lost the answer, the question must not come back before every page.
  waiveReferrer();
  navigateReplace(needs_to_verify_email ? '/verify-email' : '/');
}
