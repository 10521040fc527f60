import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { readChosenFilters } from '../../ui/search/appliedFilters.ts';
import type { AppliedFilters } from '../../ui/search/records.ts';

interface FilteredPage {
  applied: AppliedFilters;
  /** Stores the filters, with which the search bar then fetches. */
  change: (change: { appliedFilters: AppliedFilters }) => void;
  /** Fetches what the server chooses for the user. */
  loadDefault: () => void;
}

/** Starts a page with the filters that are stored or were chosen on it, else with the server's; true once it has started. */
export function useFilterStart({ applied, change, loadDefault }: FilteredPage) {
  const [isStarted, setIsStarted] = useState(false);
  const start = useEffectEvent(() => {
    setIsStarted(true);
    if (Object.keys(applied).length > 0) return;
    const appliedFilters = readChosenFilters();
    if (appliedFilters) change({ appliedFilters });
    else loadDefault();
  });
  // Before the first drawing: the results of a former visit must not show.
  useLayoutEffect(() => start(), []);
  return isStarted;
}
