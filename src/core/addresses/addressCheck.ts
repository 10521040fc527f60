import { storeTrackingParams } from '../session/tracking.ts';
import { getSelectedLanguage } from '../translation/languages.ts';
import { followLanguage } from '../translation/tables.ts';
import { repairAddress } from './address.ts';
import { history } from './history.ts';

/** Repairs the address, follows its language and stores its marketing tags: now and after every change of it. */
export function startAddressCheck() {
  let query = '';
  const check = () => {
    const { location } = history;
    const repaired = repairAddress(location, getSelectedLanguage());
    // This calls `check` again. The wrong address leaves no entry in the history.
    if (repaired !== undefined) return history.replace(repaired, location.state);
    if (location.search && location.search !== query) storeTrackingParams(location.search);
    query = location.search;
    followLanguage();
  };
  history.listen(check);
  check();
}
