/*
 * Lets a user ask for a lesson about a chapter. The routes offer the books with their chapters,
 * the lessons that exist already for a chapter and the times that are possible before a test; the
 * request itself is then added to a list per world. hasRequested reads that list, so that other
 * code can tell whether a user has asked for a chapter.
 */
import type { LessonBook, LessonRequest, LessonTimeSlot } from '../../src/tutoring/lessons/records.ts';
import { chapters } from '../content/curriculum.ts';
import { bookCard, booksOf, subjectRecord } from '../content/records.ts';
import { type SandboxApp, userOf, type Viewer, viewerOf } from '../server/request.ts';
import { stateOf } from '../server/world.ts';
import { classMinutes, lessons } from './lessonPlan.ts';
import { lessonRecord } from './lessons.ts';

const base = '/api/v3/tutoring';
const dayMs = 86_400_000;
/** In UTC. */
const hours = [15, 18];
/**
 * With two hours a day this gives at most 8 slots.
 */
const mostDays = 4;

const requestsOf = stateOf((): { userId: number; request: LessonRequest }[] => []);

export const hasRequested = (chapterId: number, { world, userId }: Viewer) =>
  requestsOf(world).some((entry) => entry.userId === userId && entry.request.chapter_id === chapterId);

/** What pupils ask the tutors to teach. */
export function mountLessonRequests(app: SandboxApp) {
  app.get(`${base}/users/:id/books_for_lessons`, (c) => {
    userOf(c);
    const viewer = viewerOf(c);
    const books = booksOf(viewer).filter(({ type }) => type === 'next');
    const books_for_lesson = books.map((book): LessonBook => {
      const { id, name, type, book_grade_display, edition_display, cover_picture_url } = bookCard(book, viewer);
      // Books are compared as objects, so both sides must come from the same curriculum. Drafts
      // and chapters without a title are left out, as in the lesson plan.
      const own = chapters.filter((chapter) => chapter.book === book && chapter.title && !chapter.isDraft);
      return {
        id,
        name,
        type,
        book_grade_display,
        edition_display,
        cover_picture_url,
        chapters: own.map((chapter) => ({ id: chapter.id, title: chapter.title })),
        subject: { id: subjectRecord(book.method.subject, viewer).id },
      };
    });
    return c.json({ books_for_lesson });
  });
  app.get(`${base}/lessons`, (c) => {
    const chapterId = Number(c.req.query('chapter_id'));
    // A lesson holds the same chapter from several books, so any of their ids will do. A missing
    // chapter_id becomes NaN, which equals no id, and the list stays empty.
    const fitting = lessons.filter((lesson) => lesson.chapters.some(({ id }) => id === chapterId));
    const results = fitting.map((lesson) => lessonRecord(lesson, viewerOf(c)));
    return c.json({ results, total_count: results.length });
  });
  // From tomorrow until the day before the test.
  app.get(`${base}/lesson_requests/time_slot_options`, (c) => {
    // Rounded down to midnight in UTC.
    const today = Math.floor(Date.now() / dayMs) * dayMs;
    // A test five days after today gives 5 - 1 = 4 days, a test tomorrow gives 0. A date that
    // cannot be read makes NaN, which Array.from takes as length 0.
    const days = Math.ceil((Date.parse(c.req.query('test_date') ?? '') - today) / dayMs) - 1;
    const slots = Array.from({ length: Math.max(0, Math.min(days, mostDays)) }, (_, index) =>
      hours.map((hour): LessonTimeSlot => {
        // Index 0 is tomorrow.
        const start = today + (index + 1) * dayMs + hour * 3_600_000;
        return {
          starts_at: new Date(start).toISOString(),
          ends_at: new Date(start + classMinutes * 60_000).toISOString(),
        };
      }),
    );
    return c.json(slots.flat());
  });
  app.post(`${base}/lesson_requests`, async (c) => {
    const { id: userId } = userOf(c);
    const { lesson_request }: { lesson_request: LessonRequest } = await c.req.json();
    // Asking twice stores two entries, which makes no difference to hasRequested.
    requestsOf(c.get('world')).push({ userId, request: lesson_request });
    return c.body(null, 204);
  });
}
