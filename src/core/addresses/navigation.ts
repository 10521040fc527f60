import { createPath } from 'history';
import { dispatch } from '../storeAccess.ts';
import { localizePath } from '../translation/languages.ts';
import { isSamePage, splitAddress } from './address.ts';
import { history, pageBegunAnew } from './history.ts';
import { forgetKept, writeKept } from './kept.ts';
import { markOver, moveBack } from './moves.ts';

/** Opens a page, named by its bare path. */
export const navigate = (path: string, state: object = {}) => openAddress(localizePath(path), state);

/** Opens a page, named by its full address. As in any browser, the present one is loaded anew and adds no entry. */
export function openAddress(address: string, state?: object) {
  const present = createPath(history.location);
  const isPresent = leadsTo(address, present);
  writeKept();
  if (address === present) history.replace(address, state);
  else history.push(address, state);
  if (!isPresent) return;
  forgetKept();
  dispatch(pageBegunAnew());
}

/** Messages name a page by its record alone ("/lists/5"); the page itself has put title and tab behind it. */
function leadsTo(address: string, present: string) {
  const isBare = splitAddress(address)?.path.split('/').length === 3;
  return address === present || (isBare && present.startsWith(`${address}/`));
}

/** Opens a page in place of the present one. */
export const navigateReplace = (path: string, state: object = {}) => history.replace(localizePath(path), state);

/**
 * What was on the pages `over` has been deleted or left: who is still there goes to `next`, and Back goes past them. All
 * paths are bare.
 */
export function leaveForGood(over: string[], next: string) {
  markOver(...over);
  if (over.some((path) => isSamePage(localizePath(path), history.location.pathname))) navigateReplace(next);
}

/** Only our own entries have an `idx`; the tab may also hold entries of other sites. */
export const hasPageBefore = () => window.history.state?.idx > 0;

/** Opens the previous page, or the home page when the application was opened on this one. */
export function goBack() {
  if (hasPageBefore()) moveBack();
  else navigate('/');
}
