import { navigateReplace } from '../../core/addresses/navigation.ts';
import type { UserData } from '../../core/records.ts';
import { waiveReferrer } from '../../core/user/owedStep.ts';
import { takeWantedPage } from '../../core/user/wantedPage.ts';

/** Opens the page that follows the last question to a new user, unless the user has gone on meanwhile. */
export function finishSignUpSteps({ needs_to_verify_email }: UserData, isHere = true) {
  // If the server has lost the answer, the question must not come back before every page.
  waiveReferrer();
  if (!isHere) return;
  if (needs_to_verify_email) navigateReplace('/verify-email');
  else openFirstPage();
}

/** Whoever came for a page, such as the group of a link, gets there; all others begin on the home page. */
export const openFirstPage = () => navigateReplace(takeWantedPage() ?? '/');
