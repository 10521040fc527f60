/*
 * Sorts the items of a group by a chain of comparisons, each of which is asked when the ones
 * before it found a tie.
 */
import type { ItemSortKey } from '../../../lists/shared/sorting.ts';
import type { GroupItem } from '../../records.ts';

type Compare = (one: GroupItem, other: GroupItem) => number;

const byText =
  (textOf: (item: GroupItem) => string): Compare =>
  (one, other) => {
    // Compares by code units and not by the rules of a language; upper case in byTitle makes
    // "verbs" equal to "Verbs".
    const [a, b] = [textOf(one), textOf(other)];
    return a < b ? -1 : a > b ? 1 : 0;
  };
const byTitle = byText(({ title = '' }) => title.toUpperCase());
const byLanguage = byText(({ prioritized_language }) => prioritized_language?.locale ?? '');
/**
 * Larger numbers come first, and a missing one counts as 0.
 */
const byResults: Compare = (one, other) => (other.results_count ?? 0) - (one.results_count ?? 0);

/** Items in the chosen order; what is equal goes on by title and by the number of results. */
export function orderItems(items: readonly GroupItem[], key: ItemSortKey) {
  const orders: Compare[] =
    key === 'alphabetical'
      ? [byTitle, byResults]
      : key === 'language'
        ? [byLanguage, byResults, byTitle]
        : [(one, other) => (other[key] ?? 0) - (one[key] ?? 0), byTitle, byResults];
  // The first result other than 0 wins. toSorted returns a new array and leaves the given one as
  // it was.
  return items.toSorted((one, other) => orders.reduce((result, compare) => result || compare(one, other), 0));
}
