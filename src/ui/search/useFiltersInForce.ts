import { useEffectEvent, useLayoutEffect } from 'react';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import { bracketQuery } from '../../core/requests/query.ts';
import { isNothing, isSame, readAppliedFilters } from './appliedFilters.ts';
import type { AppliedFilters } from './records.ts';

interface Screen {
  pageUrl?: string;
  firstLoad?: boolean;
  preventHistoryChange?: boolean;
  preventSearch?: boolean;
  getData?: (applied?: AppliedFilters) => void;
  handleSearchInput?: (text: string) => void;
}

/** Writes the filters into the address and fetches what they leave, whenever they change. */
export function useFiltersInForce(applied: AppliedFilters, screen: Screen, onChange: () => void) {
  const enforce = useEffectEvent(() => {
    const { pageUrl, firstLoad, preventHistoryChange, preventSearch, getData, handleSearchInput } = screen;
    onChange();
    handleSearchInput?.(String(applied.search_terms ?? ''));
    // At first the screen fetches by itself, or brings the filters of its address.
    if (isNothing(applied) && !firstLoad) return;
    if (pageUrl && !preventHistoryChange && !isSame(applied, readAppliedFilters()))
      navigateReplace(isNothing(applied) ? pageUrl : `${pageUrl}?${bracketQuery(applied)}`);
    if (preventSearch) return;
    if (isNothing(applied)) getData?.();
    else getData?.(applied);
  });
  // Before the browser draws: the former results must not pass for those of the new filters, even for a moment.
  // biome-ignore lint/correctness/useExhaustiveDependencies: their change is the message
  useLayoutEffect(() => enforce(), [applied]);
}
