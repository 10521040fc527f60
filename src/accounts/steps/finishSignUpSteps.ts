import { splitAddress } from '../../core/addresses/address.ts';
import { history } from '../../core/addresses/history.ts';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import type { UserData } from '../../core/records.ts';
import { getSessionStorageItem, removeSessionStorageItem, setSessionStorageItem } from '../../core/session/storage.ts';
import { waiveReferrer } from '../../core/user/owedStep.ts';

/** Opens the page that follows the last question to a new user. */
export function finishSignUpSteps({ needs_to_verify_email }: UserData) {
  // If the server has lost the answer, the question must not come back before every page.
  waiveReferrer();
  if (needs_to_verify_email) navigateReplace('/verify-email');
  else openFirstPage();
}

const joinLinkKey = 'joinLink';

/** Keeps the link into a group that has made a visitor sign up, while the new user answers the questions. */
export function keepJoinLink() {
  const { from } = (history.location.state ?? {}) as { from?: { pathname: string; search: string } };
  const path = from && splitAddress(from.pathname)?.path;
  if (path && /^\/groups\/[^/]+\/join$/.test(path)) setSessionStorageItem(joinLinkKey, path + from.search);
}

/** New users begin in the group whose link has brought them, all others on the home page. */
export function openFirstPage() {
  const joinLink = getSessionStorageItem(joinLinkKey);
  removeSessionStorageItem(joinLinkKey);
  navigateReplace(joinLink ?? '/');
}
