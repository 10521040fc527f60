/*
 * Links a search field to the filters: a typed text goes to the listener, then into the filters,
 * and then to the delayed report. The text in force is read from the filters, so there is no
 * second copy to keep in step.
 */
import { useEffect, useEffectEvent } from 'react';
import type { AnalyticsEvent } from '../../core/events/events.ts';
import { isSame, withSearch } from './appliedFilters.ts';
import type { AppliedFilters } from './records.ts';
import { reportSearch } from './searchEvent.ts';

interface Listeners {
  handleSearchInput?: (text: string) => void;
  sendEventRequest?: (event: AnalyticsEvent) => void;
}

/** Returns what to do with a text that the user has typed. */
export function useSearchText(
  applied: AppliedFilters,
  change: (next: AppliedFilters) => void,
  { handleSearchInput, sendEventRequest }: Listeners,
) {
  const present = String(applied.search_terms ?? '');
  const report = (text: string) => sendEventRequest && reportSearch(text, applied, sendEventRequest);
  const reportFirst = useEffectEvent(() => report(present));
  // Reports once on mount, with the text that the page opened with, even an empty one.
  useEffect(() => void reportFirst(), []);

  return (text: string) => {
    handleSearchInput?.(text);
    if (text === present) return;
    const next = withSearch(applied, text);
    // Blanks typed into an empty, unsorted search leave the filters equal, so no change is passed
    // on.
    if (!isSame(next, applied)) change(next);
    report(text);
  };
}
