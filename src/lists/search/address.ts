import { readAppliedFilters } from '../../ui/search/appliedFilters.ts';
import type { AppliedFilters } from '../../ui/search/records.ts';

/** What the address of a search page holds, so that a bookmark or a way back finds the same again. */
export interface SearchAddress {
  search_terms?: string;
  /** Also `country_code`. */
  filters: AppliedFilters;
  /** The user has chosen the filters; without it the server adds its own. */
  change_filters?: boolean;
}

export function readSearchAddress(): SearchAddress {
  const { search_terms, change_filters, ...filters } = readAppliedFilters();
  return {
    search_terms: search_terms === undefined ? undefined : String(search_terms),
    filters,
    change_filters: change_filters === 'true',
  };
}

/** Blanks become plus signs. All that could end a value is encoded. */
export function writeSearchAddress(path: string, { search_terms, filters, change_filters }: SearchAddress) {
  const query = new URLSearchParams({
    ...(search_terms && { search_terms }),
    ...Object.fromEntries(Object.entries(filters).map(([name, value]) => [name, String(value)])),
    ...(change_filters && { change_filters: 'true' }),
  }).toString();
  return query ? `${path}?${query}` : path;
}
