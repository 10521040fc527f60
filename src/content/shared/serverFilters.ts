import { buildAppliedFilters } from '../../ui/search/appliedFilters.ts';
import type { AppliedFilters } from '../../ui/search/records.ts';
import type { FilteredResults } from '../records.ts';

/** Asks the server to choose by the user's level and class. */
export const DEFAULT_FILTERS = { apply_default_filters: true } as const;
export type FilterQuery = AppliedFilters | typeof DEFAULT_FILTERS;

/** What the server has chosen for a user who had chosen nothing, as the search bar keeps it. */
export function readServerFilters(query: FilterQuery | undefined, reply: FilteredResults<unknown>) {
  const { applied_filters = {}, available_filters = {} } = reply;
  const isChosen = Object.keys(applied_filters).length > 0 && Object.keys(available_filters).length > 0;
  if (!isChosen || !query || !('apply_default_filters' in query)) return;
  return buildAppliedFilters(applied_filters, available_filters);
}
