import { type AnalyticsEvent, EVENT_NAMES } from '../../core/events/events.ts';

export type ItemKind = 'list' | 'topic' | 'question';
/** What the visitor is looking at. */
export interface Item {
  id?: number;
  title?: string;
  book?: { id?: number; name?: string };
  chapter?: { id?: number; title?: string };
  subject?: { name?: string };
}

/** The analytics event for a click on the sign-up banner. Details that the item lacks are left out. */
export function describePress(type: ItemKind, { id, title, book, chapter, subject }: Item): AnalyticsEvent {
  const event = { event_name: EVENT_NAMES.SIGNUP_BANNER_CLICKED, source: type, subject: subject?.name };
  if (type === 'question') return { ...event, question_id: id };
  const place = {
    book_id: book?.id,
    method_name: book?.name,
    chapter_id: chapter?.id,
    chapter_name: chapter?.title,
  };
  const own = type === 'list' ? { list_id: id } : { topic_id: id, topic_name: title };
  return { ...event, ...own, ...Object.fromEntries(Object.entries(place).filter(([, value]) => value)) };
}
