import { history } from '../../core/addresses/history.ts';
import { getKept, keep } from '../../core/addresses/kept.ts';
import { bracketQuery, parseQuery } from '../../core/requests/query.ts';
import type { AppliedFilters, AvailableFilters, SortOption } from './records.ts';

/** The filters that the address of the page holds. */
export const readAppliedFilters = (): AppliedFilters =>
  Object.fromEntries(
    Object.entries(parseQuery(history.location.search)).filter(
      (entry): entry is [string, string] => typeof entry[1] === 'string',
    ),
  );

/**
 * The filters that the user has chosen on the page, also before going elsewhere and coming back; none, too, is a choice.
 * Undefined for a first visit without filters in its address.
 */
export function readChosenFilters() {
  const applied = readAppliedFilters();
  return isNothing(applied) && !getKept(cleared) ? undefined : applied;
}

/** An address without filters does not say whether they were cleared. */
export const noteCleared = (applied: AppliedFilters) => keep(cleared, isNothing(applied));
const cleared = 'filtersCleared';

/** Filters that the server has chosen, as the search bar keeps them: with the name of the school track. */
export function buildAppliedFilters(chosen: AppliedFilters, available: AvailableFilters): AppliedFilters {
  const track = available.school_track_id
    ?.flatMap(({ school_tracks }) => school_tracks)
    .find(({ id }) => String(id) === String(chosen.school_track_id));
  return track ? { ...chosen, school_track_id: track.id, school_track_name: track.name } : chosen;
}

/** Compared as text and in their order, which is how an address holds them. */
export const isSame = (one: AppliedFilters, other: AppliedFilters) => bracketQuery(one) === bracketQuery(other);

export const isNothing = (applied: AppliedFilters) => Object.keys(applied).length === 0;

/** Whether the list is filtered, not just searched and sorted. */
export function hasRealFilters(applied: AppliedFilters, isAdmin = false) {
  const sortKey = isAdmin ? 'sort_field' : 'sort_direction';
  const searches = ['', 'search_terms', sortKey, `search_terms,${sortKey}`];
  const sortedSearches = ['sort_direction,sort_field', 'search_terms,sort_direction,sort_field'];
  return ![...searches, ...sortedSearches].includes(Object.keys(applied).sort().join());
}

/** A new search begins in the default order. */
export function withSearch(applied: AppliedFilters, text: string): AppliedFilters {
  const others = without(applied, 'sort_direction', 'sort_field');
  return text.trim() ? { ...others, search_terms: text } : without(others, 'search_terms');
}

/** The first option is the default order, which needs no key. */
export function withSorting(
  applied: AppliedFilters,
  chosen: SortOption,
  options: readonly SortOption[],
  isAdmin = false,
): AppliedFilters {
  const others = without(applied, 'sort_direction', 'sort_field');
  if (chosen.value === options[0]?.value) return others;
  return { ...others, ...(chosen.options ?? { [isAdmin ? 'sort_field' : 'sort_direction']: chosen.value }) };
}

/** The option that a list is sorted by; undefined for an order that is not among the options. */
export function findSortOption({ sort_direction, sort_field }: AppliedFilters, options: readonly SortOption[]) {
  if (sort_direction === undefined && sort_field === undefined) return options[0];
  return options.find(({ value, options: both }) =>
    sort_direction !== undefined && sort_field !== undefined
      ? both?.sort_direction === sort_direction && both.sort_field === sort_field
      : value === (sort_direction ?? sort_field),
  );
}

export const clearFilters = (applied: AppliedFilters) =>
  pick(applied, (name) => ['search_terms', 'sort_direction', 'sort_field'].includes(name));

export const without = (applied: AppliedFilters, ...names: string[]) => pick(applied, (name) => !names.includes(name));

const pick = (applied: AppliedFilters, isKept: (name: string) => boolean): AppliedFilters =>
  Object.fromEntries(Object.entries(applied).filter(([name]) => isKept(name)));
