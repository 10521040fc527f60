import { useLayoutEffect } from 'react';
import { useSelector } from 'react-redux';
import { history, selectLocation } from '../core/addresses/history.ts';
import { bracketQuery } from '../core/requests/query.ts';
import { useSearchQuery } from '../ui/page/visitors/useSearchQuery.ts';

/**
 * The tokens in a link from an e-mail. They are moved from the address to the history state, because error reports and
 * marketing scripts read the address.
 */
export function useSecretsOfLink<Name extends string>(...names: Name[]): Partial<Record<Name, string>> {
  const { query } = useSearchQuery();
  const { state } = useSelector(selectLocation);
  const entries = Object.entries(query);
  const isSecret = ([name, value]: (typeof entries)[number]) =>
    typeof value === 'string' && names.some((secret) => secret === name);
  const secrets = Object.fromEntries(entries.filter(isSecret)) as Partial<Record<Name, string>>;
  const isInAddress = Object.keys(secrets).length > 0;
  useLayoutEffect(() => {
    if (!isInAddress) return;
    const search = bracketQuery(Object.fromEntries(entries.filter((entry) => !isSecret(entry))));
    history.replace({ search: search && `?${search}` }, { secretsOfLink: secrets });
  });
  return isInAddress ? secrets : ((state as { secretsOfLink?: typeof secrets } | null)?.secretsOfLink ?? {});
}
