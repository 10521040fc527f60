import { useEffect, useEffectEvent, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { type AnalyticsEvent, sendEventRequest } from '../../core/events/events.ts';
import type { SearchResultSection } from './records.ts';

const SEARCH_EVENTS = { SEARCH: 'search_query', SEARCH_CLICK: 'search_result_clicked' };
const settledAfterMs = 2500;

interface Search {
  term: string;
  /** The last reply. */
  found: readonly SearchResultSection[];
  /** Where the user searches: unless given, the kind of what is found. */
  source?: string;
}
/** What the user has pressed; a press on the heading of a section names no result. */
export interface PressedResult {
  id?: number;
  title?: string;
  name?: string;
}

/**
 * Reports each set of results once, when it has been there for a while or when one of them is pressed. Returns what
 * reports a press.
 */
export function useSearchEvents({ term, found, source }: Search) {
  const dispatch = useDispatch();
  const pending = useRef<{ event: AnalyticsEvent; timer: ReturnType<typeof setTimeout> }>(undefined);
  const sendPending = () => {
    if (!pending.current) return;
    clearTimeout(pending.current.timer);
    dispatch(sendEventRequest(pending.current.event));
    pending.current = undefined;
  };

  const schedule = useEffectEvent(() => {
    clearTimeout(pending.current?.timer);
    pending.current = undefined;
    if (!term) return;
    const counts = found.map(({ search_type, total_count }) => [`num_${search_type}_results`, total_count]);
    const search_query = { term, ...Object.fromEntries(counts), source: source ?? found.at(-1)?.display_type };
    // A search counts even when the user leaves the page.
    pending.current = {
      event: { event_name: SEARCH_EVENTS.SEARCH, search_query },
      timer: setTimeout(sendPending, settledAfterMs),
    };
  });
  // Those of a former visit have been reported.
  const known = useRef(found);
  useEffect(() => {
    if (known.current === found) return;
    known.current = found;
    schedule();
  }, [found]);

  return ({ search_type: type, display_type, name }: SearchResultSection, result?: PressedResult) => {
    sendPending();
    const item = result && { id: result.id, item_name: result.title ?? result.name ?? name };
    const search_result_clicked = { type, source: source ?? display_type, ...item };
    dispatch(sendEventRequest({ event_name: SEARCH_EVENTS.SEARCH_CLICK, search_result_clicked }));
  };
}
