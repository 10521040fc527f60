import { storeTrackingParams } from '../session/tracking.ts';
import { getSelectedLanguage } from '../translation/languages.ts';
import { followLanguage } from '../translation/tables.ts';
import { repairAddress } from './address.ts';
import { history } from './history.ts';

/** Keeps the address right, and with it the language and the marketing tags, now and after every change. */
export function startAddressCheck() {
  let query = '';
  const check = () => {
    const { location } = history;
    const repaired = repairAddress(location, getSelectedLanguage());
    // Comes back here, without an entry of its own in the history.
    if (repaired !== undefined) return history.replace(repaired, location.state);
    if (location.search && location.search !== query) storeTrackingParams(location.search);
    query = location.search;
    followLanguage();
  };
  history.listen(check);
  check();
}
