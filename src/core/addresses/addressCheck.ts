import { storeTrackingParams } from '../session/tracking.ts';
import { getSelectedLanguage } from '../translation/languages.ts';
import { followLanguage } from '../translation/tables.ts';
import { repairAddress } from './address.ts';
import { history, type SecretsOfLink, secretNames } from './history.ts';

/**
 * Repairs the address, hides its secrets, follows its language and stores its marketing tags: now and after every change
 * of it.
 */
export function startAddressCheck() {
  let query = '';
  const check = () => {
    const { location } = history;
    const repaired = repairAddress(location, getSelectedLanguage());
    // This calls `check` again. The wrong address leaves no entry in the history.
    if (repaired !== undefined) return history.replace(repaired, location.state);
    if (hideSecrets()) return;
    if (location.search && location.search !== query) storeTrackingParams(location.search);
    query = location.search;
    followLanguage();
  };
  history.listen(check);
  check();
}

/** Moves them from the address to the history entry, as its replacement. */
function hideSecrets() {
  const { pathname, hash, search, state } = history.location;
  const query = new URLSearchParams(search);
  const secretsOfLink: SecretsOfLink['secretsOfLink'] = {};
  for (const name of secretNames) {
    const secret = query.get(name);
    if (secret !== null) secretsOfLink[name] = secret;
    query.delete(name);
  }
  if (!Object.keys(secretsOfLink).length) return false;
  history.replace({ pathname, hash, search: query.size ? `?${query}` : '' }, { ...(state as object), secretsOfLink });
  return true;
}
