import { type AnalyticsEvent, EVENT_NAMES } from '../../../core/events/events.ts';
import type { SharedItem } from './actions.ts';

/** How it was shared; empty for an application that is not counted apart. */
export type ShareWay = 'WhatsApp' | 'Mail' | 'Url' | 'Other' | '';

/** What is counted when something is shared, apart from the way. */
export function describeShare({ type, sharedObject }: SharedItem): AnalyticsEvent {
  const { id } = sharedObject;
  switch (type) {
    case 'video':
      return {
        event_name:
          sharedObject.subType === 'topic' ? EVENT_NAMES.TOPIC_VIDEO_SHARED : EVENT_NAMES.CHAPTER_VIDEO_SHARED,
        object_id: id,
      };
    case 'song':
      return { event_name: EVENT_NAMES.SONG_SHARED, song_id: id };
    case 'results':
      return { event_name: EVENT_NAMES.RESULTS_SHARED, object_id: id, object_type: sharedObject.subType };
  }
}
