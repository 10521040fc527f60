import { type AnalyticsEvent, FEATURES } from '../../core/events/events.ts';
import type { AppliedFilters } from './records.ts';

const settledAfterMs = 2000;
/** Outside the component, because a search counts even when the user has left the page. */
let pending: ReturnType<typeof setTimeout> | undefined;

/** Reports a search when the text has not changed for a while. */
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
