/*
 * Answers three read calls about a topic: the full record, a summary, and the exercise to go on
 * with. Each looks the topic up by the id in the path; the full record then joins its books,
 * streams, progress and earlier topics for the one who asks. Nothing is stored here.
 */
import type { Topic } from '../../src/content/records.ts';
import { type SandboxApp, type Viewer, viewerOf } from '../server/request.ts';
import { booksWith, type StoredTopic, topics } from './curriculum.ts';
import { itemOf } from './items.ts';
import { canCreatePath, pathOf } from './learningPaths.ts';
import { isFinished, progressOn, topicRow } from './progress.ts';
import { bookCard, filtersFor, find, subjectRecord, topicSummary } from './records.ts';

/** Topics with what there is to know about them. */
export function mountTopics(app: SandboxApp) {
  app.get('/api/v3/public/topics/:id', (c) =>
    c.json({ topic: topicRecord(find(topics, c.req.param('id')), c.req.query(), viewerOf(c)) }),
  );
  // The full record honours a chosen book, but this call takes the first book that has the topic,
  // and leaves book_id out when there is none.
  app.get('/api/v3/public/topics/:id/summary', (c) => {
    const topic = find(topics, c.req.param('id'));
    return c.json({ summary: { ...topicSummary(topic), book_id: booksWith(topic)[0]?.id } });
  });
  app.get('/api/v3/public/topics/:id/exercise', (c) => {
    const { latest } = progressOn('topic_id', find(topics, c.req.param('id')).id, viewerOf(c));
    // A finished exercise is not offered again here, whereas the full record gives the id of the
    // latest one in either case.
    return c.json({ exercise_id: latest && !isFinished(latest) ? latest.id : undefined });
  });
}

function topicRecord(topic: StoredTopic, query: Record<string, string>, viewer: Viewer): Topic {
  const books = booksWith(topic);
  // Without book_id the number is NaN, which equals no id, so the first book is taken; a topic in
  // no book leaves this undefined.
  const book = books.find(({ id }) => id === Number(query.book_id)) ?? books[0];
  // Books can share a track, so the map keeps one per id, in order of first appearance: tracks 1,
  // 2, 1 become 1, 2.
  const streams = [...new Map(books.flatMap(({ tracks }) => tracks).map((track) => [track.id, track])).values()];
  // Selected only if the query names no stream; if the viewer's track is not among these, the
  // first stream is used.
  const ownStream = streams.find(({ id }) => id === filtersFor(viewer).school_track_id);
  const { latest, exercises } = progressOn('topic_id', topic.id, viewer);
  // Earlier topics of the same part only, so the first one in a part gets an empty list.
  const before = topics.filter(({ part, position }) => part === topic.part && position < topic.position);
  return {
    ...topicRow(topic, viewer),
    subject: subjectRecord(topic.subject, viewer),
    book: book && bookCard(book, viewer),
    books: books.map((other) => bookCard(other, viewer)),
    breadcrumbs: itemOf('topic', topic.id, viewer)?.crumbs ?? [],
    streams: streams.map(({ id, name }) => ({ id, name })),
    selected_stream_id: Number(query.stream_id) || (ownStream ?? streams[0])?.id,
    summary: topicSummary(topic),
    exercise_id: latest?.id,
    exercises,
    can_create_learning_path: canCreatePath(topic, viewer),
    learning_path: pathOf(topic, viewer) ?? null,
    parent_topics: before.map((other) => topicRow(other, viewer)),
  };
}
