import { type AnalyticsEvent, FEATURES } from '../../core/events/events.ts';
import type { AppliedFilters } from './records.ts';

const settledAfterMs = 2000;
/** One for the whole application: whoever leaves the page has searched all the same. */
let pending: ReturnType<typeof setTimeout> | undefined;

/** Counts a search once the text has rested. */
export function reportSearch(text: string, applied: AppliedFilters, send: (event: AnalyticsEvent) => void) {
  const { grade_number, subject_id, school_track_id } = applied;
  clearTimeout(pending);
  pending = setTimeout(
    () =>
      send({
        event_name: FEATURES.QNA_SEARCH_QUERY,
        feature: FEATURES.QNA_SEARCH_QUERY,
        search_terms: text,
        grade_number,
        subject_id,
        school_track_id,
      }),
    settledAfterMs,
  );
}
