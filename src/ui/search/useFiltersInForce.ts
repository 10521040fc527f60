import { useEffectEvent, useLayoutEffect } from 'react';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import { bracketQuery } from '../../core/requests/query.ts';
import { isNothing, isSame, noteCleared, readAppliedFilters } from './appliedFilters.ts';
import type { AppliedFilters } from './records.ts';

interface Screen {
  pageUrl?: string;
  firstLoad?: boolean;
  preventHistoryChange?: boolean;
  preventSearch?: boolean;
  getData?: (applied?: AppliedFilters) => void;
  handleSearchInput?: (text: string) => void;
}

/** Writes the filters into the address and requests the results, whenever the filters change. */
export function useFiltersInForce(applied: AppliedFilters, screen: Screen, onChange: () => void) {
  const enforce = useEffectEvent(() => {
    const { pageUrl, firstLoad, preventHistoryChange, preventSearch, getData, handleSearchInput } = screen;
    onChange();
    handleSearchInput?.(String(applied.search_terms ?? ''));
    // The screen makes the first request itself, or starts with the filters of its address.
    if (isNothing(applied) && !firstLoad) return;
    if (pageUrl && !preventHistoryChange) {
      if (!isSame(applied, readAppliedFilters()))
        navigateReplace(isNothing(applied) ? pageUrl : `${pageUrl}?${bracketQuery(applied)}`);
      noteCleared(applied);
    }
    if (preventSearch) return;
    if (isNothing(applied)) getData?.();
    else getData?.(applied);
  });
  // A layout effect: the old results must not show under the new filters, not even for a moment.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the filters change
  useLayoutEffect(() => enforce(), [applied]);
}
