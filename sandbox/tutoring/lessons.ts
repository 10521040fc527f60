/*
 * Serves the planned lessons and their classes, and keeps a list per world of who is registered
 * for which class. Requests look up lessons or classes in the fixed plan, and the record functions
 * turn them into what the client gets, for one viewer. Signing up and cancelling change the list;
 * the slots and the chapter banner read it through registrationFor. Start times are not stored but
 * reckoned from the clock whenever they are needed.
 */
import type { LessonBanner } from '../../src/content/records.ts';
import type { LessonSignUp, LessonSlot, LessonSummary, TutoringLesson } from '../../src/tutoring/lessons/records.ts';
import { topicRow } from '../content/progress.ts';
import { bookCard, booksOf, coverOf, filtersFor, find, subjectRecord, topicsIn } from '../content/records.ts';
import { filterRows } from '../server/filters.ts';
import { refuse, type SandboxApp, userOf, type Viewer, viewerOf, wordFor } from '../server/request.ts';
import { stateOf } from '../server/world.ts';
import { classes, endOf, lessons, minutesUntil, type StoredClass, type StoredLesson } from './lessonPlan.ts';

const base = '/api/v3/tutoring';
/**
 * Lessons on one page of search results.
 */
const pageLength = 12;
const dayMs = 86_400_000;

/**
 * Ties a user to a class. Its own id is what a client needs to cancel, and slotRecord hands it out
 * for that.
 */
interface Registration {
  id: number;
  userId: number;
  classId: number;
}
/** Who comes to which class. Emma has one that begins in a few minutes and one tomorrow. */
const registrationsOf = stateOf((): Registration[] => [
  { id: 1, userId: 1, classId: 101 },
  { id: 2, userId: 1, classId: 201 },
]);

/** Lessons, their classes, and who comes to them. */
export function mountLessons(app: SandboxApp) {
  app.get(`${base}/public/lessons`, (c) => {
    const viewer = viewerOf(c);
    // The viewer's own grade, used as the default filter if there is one.
    const { grade_number } = filtersFor(viewer);
    // The limit is written after the client's query, so that it replaces a limit sent along.
    const found = filterRows(lessons, {
      query: { ...c.req.query(), limit: String(pageLength) },
      searchType: 'lessons',
      textOf: ({ title }) => title,
      facets: {
        // A lesson has chapters from several books, so this and the grade give a list with a value
        // for each of them, not a single one.
        school_track_name: ({ chapters }) => chapters.flatMap(({ book }) => book.tracks.map(({ name }) => name)),
        grade_number: ({ chapters }) => chapters.map(({ book }) => book.year),
        subject_name: ({ subject }) => [subjectRecord(subject, viewer).name],
      },
      defaults: grade_number ? { grade_number } : {},
    });
    return c.json({ ...found, results: found.results.map((lesson) => lessonRecord(lesson, viewer)) });
  });
  app.get(`${base}/public/lessons/:id`, (c) =>
    c.json({ lesson: lessonRecord(find(lessons, c.req.param('id')), viewerOf(c)) }),
  );
  app.get('/api/v3/public/topics', (c) => {
    // Ids separated by commas. Without the parameter the list is empty, and so is the answer.
    const asked = c.req.query('chapter_ids')?.split(',').map(Number) ?? [];
    const taught = lessons.flatMap(({ chapters }) => chapters).filter(({ id }) => asked.includes(id));
    // The Set drops a topic that several of the chapters share, provided that it is the same
    // object.
    return c.json([...new Set(taught.flatMap(topicsIn))].map((topic) => topicRow(topic, viewerOf(c))));
  });
  app.get(`${base}/users/:id/recommended_lessons`, (c) => {
    userOf(c);
    const viewer = viewerOf(c);
    // Methods are compared, not books: a lesson also fits if its chapter is in another book of a
    // method that the viewer uses.
    const own = new Set(booksOf(viewer).map(({ method }) => method));
    const fitting = lessons.filter(({ chapters }) => chapters.some(({ book }) => own.has(book.method)));
    // The first five in the order of the plan, not the nearest in time.
    return c.json(fitting.slice(0, 5).map((lesson) => lessonRecord(lesson, viewer)));
  });
  app.get(`${base}/users/:id/scheduled_lessons`, (c) => {
    const { id } = userOf(c);
    const viewer = viewerOf(c);
    // In order of registration. Classes that are over stay in the list, unlike in the slots of a
    // lesson.
    const own = registrationsOf(viewer.world).filter(({ userId }) => userId === id);
    return c.json(own.map(({ classId }) => registeredLesson(find(classes, classId), viewer)));
  });

  app.get(`${base}/public/scheduled_lessons`, (c) => {
    const lesson = find(lessons, c.req.query('scheduled_lessons[lesson_id]'));
    return c.json(upcoming(lesson).map((held) => slotRecord(held, viewerOf(c))));
  });
  app.post(`${base}/scheduled_lesson_users`, async (c) => {
    const { id: userId } = userOf(c);
    const viewer = viewerOf(c);
    const { scheduled_lesson_user }: LessonSignUp = await c.req.json();
    const held = find(classes, scheduled_lesson_user.scheduled_lesson_id);
    // Being full is an answer with success false and a title to show, not an HTTP error. It is
    // checked before anything is stored.
    if (held.isFull)
      return c.json({
        success: false,
        error: { title: wordFor(viewer, 'This class is full by now', 'Deze les zit inmiddels vol') },
      });
    const registrations = registrationsOf(viewer.world);
    // New entries go to the end and removal keeps the order, so the last id is the highest. After
    // 1 and 2 comes 3, and in an empty list the first is 1.
    registrations.push({ id: (registrations.at(-1)?.id ?? 0) + 1, userId, classId: held.id });
    // The registration must be in the list by now, because slotRecord looks up its id there.
    return c.json({ success: true, scheduled_lesson: slotRecord(held, viewer) });
  });
  app.delete(`${base}/scheduled_lesson_users/:id`, (c) => {
    const { id: userId } = userOf(c);
    const registrations = registrationsOf(c.get('world'));
    const own = find(registrations, c.req.param('id'));
    // Only the owner may cancel. The removal below depends on refuse not returning.
    if (own.userId !== userId) refuse(403, { error: 'This is the registration of somebody else' });
    // Removed within the stored array itself; a filtered copy would leave the state as it was.
    registrations.splice(registrations.indexOf(own), 1);
    return c.body(null, 204);
  });
}

/** Those that have not ended. */
const upcoming = ({ classes }: StoredLesson, now = Date.now()) =>
  classes
    .filter(({ startOf }) => endOf(startOf(now)) > now)
    .sort((one, other) => one.startOf(now) - other.startOf(now));

/**
 * Undefined if the viewer has not registered. After registering twice, the earlier entry is the
 * one found.
 */
const registrationFor = ({ id }: StoredClass, { world, userId }: Viewer) =>
  registrationsOf(world).find((entry) => entry.classId === id && entry.userId === userId);

/**
 * The record of a lesson as the lists, the page of one lesson and the registered classes show it.
 * The first chapter provides the book, the cover and the chapter; the fields for them are left out
 * of the JSON if there is none.
 */
export function lessonRecord(lesson: StoredLesson, viewer: Viewer): TutoringLesson {
  const { id, title, subject, chapters } = lesson;
  const [chapter] = chapters;
  const { name, icon_url } = subjectRecord(subject, viewer);
  const cover = chapter && coverOf(chapter.book.method);
  // upcoming still has classes that are going on. One that began 20 minutes ago and takes 50 is
  // dropped here, so that the count and the first start time are about classes yet to begin.
  const next = upcoming(lesson).filter(({ startOf }) => startOf(Date.now()) > Date.now());
  const [first] = next;
  return {
    id,
    title,
    lesson_title: title,
    description: describe(lesson, viewer),
    subject: { name, icon_url },
    book: chapter && { id: chapter.book.id, image_url: cover },
    book_image_url: cover,
    chapter: chapter && { id: chapter.id, title: chapter.title ?? undefined },
    chapter_ids: chapters.slice(0, 1).map((entry) => entry.id),
    breadcrumbs: [
      { type: 'lessons', name: wordFor(viewer, 'Lessons', 'Lessen') },
      { type: 'subject_lessons', name },
    ],
    upcoming_scheduled_lesson_start_time: first && new Date(first.startOf(Date.now())).toISOString(),
    upcoming_scheduled_lessons_count: next.length,
  };
}

/** What a chapter's page announces: a class within a day, or the one that the user has registered for. */
export function lessonBannerOf(chapterId: number, viewer: Viewer): LessonBanner | undefined {
  const now = Date.now();
  const lesson = lessons.find(({ chapters }) => chapters.some(({ id }) => id === chapterId));
  // No lesson treats this chapter, so there is nothing to announce.
  if (!lesson) return;
  const coming = upcoming(lesson).filter(({ isFull }) => !isFull);
  const own = coming.find((held) => registrationFor(held, viewer));
  // The viewer's own class goes first, even if it is further away than a day or has begun already.
  // Another one has to start within the next 24 hours.
  const next = own ?? coming.find(({ startOf }) => startOf(now) > now && startOf(now) < now + dayMs);
  if (!next) return;
  const start = next.startOf(now);
  const shared = { lesson_id: lesson.id, start_time: new Date(start).toISOString() };
  // starts_soon turns true 10 minutes before the start and stays so during the class, as the
  // minutes are negative by then.
  if (own)
    return {
      ...shared,
      scheduled_lesson_id: own.id,
      starts_soon: minutesUntil(start, now) <= 10,
      button_text: wordFor(viewer, 'To the lesson', 'Naar de les'),
    };
  // Without a registration the banner names no class, only the lesson, where the viewer can choose
  // one.
  return {
    ...shared,
    title: wordFor(viewer, 'A live lesson about this chapter', 'Een live les over dit hoofdstuk'),
    description: wordFor(
      viewer,
      'Go through it with a tutor before your test.',
      'Neem het met een tutor door voor je toets.',
    ),
    button_text: wordFor(viewer, 'View the lesson', 'Bekijk de les'),
  };
}

/**
 * Gives the description as HTML, with the topics of the first chapter as a list.
 */
function describe({ chapters: [chapter] }: StoredLesson, viewer: Viewer) {
  const titles = chapter ? topicsIn(chapter).map(({ title }) => `<li>${title}</li>`) : [];
  const card = chapter && bookCard(chapter.book, viewer);
  return `<p>${wordFor(
    viewer,
    `Do you have a test on this chapter of <strong>${card?.name}</strong>? In this lesson you go through it once more with a tutor:`,
    `Heb je een toets over dit hoofdstuk van <strong>${card?.name}</strong>? In deze les neem je het nog eens door met een tutor:`,
  )}</p><ul>${titles.join('')}</ul><p>${wordFor(
    viewer,
    'Have pen and paper ready, and write down beforehand what you find difficult.',
    'Leg pen en papier klaar, en schrijf van tevoren op wat je moeilijk vindt.',
  )}</p>`;
}

/**
 * One class as a time to choose, with the registration's id if the viewer has one. If not, that
 * field is left out of the JSON, which tells the client that signing up is still possible.
 */
function slotRecord(held: StoredClass, viewer: Viewer): LessonSlot {
  const start = held.startOf(Date.now());
  // The ISO text is split into date and time, both in UTC. Below, the date is turned round to day,
  // month, year, the time is cut to hours and minutes, and lesson_start_ts is in seconds.
  const [date = '', time = ''] = new Date(start).toISOString().split('T');
  return {
    scheduled_lesson_id: held.id,
    scheduled_lesson_user_id: registrationFor(held, viewer)?.id,
    is_full: Boolean(held.isFull),
    user_schedule: { minutes_until_start: minutesUntil(start, Date.now()) },
    event_data: {
      scheduled_lesson_id: held.id,
      lesson_id: held.lesson.id,
      lesson_title: held.lesson.title,
      lesson_date: date.split('-').reverse().join('-'),
      lesson_start_time: time.slice(0, 5),
      lesson_start_ts: start / 1000,
    },
  };
}

/**
 * The lesson's record, made into that of one class. The spread has to come first, since the start
 * time below replaces that of the lesson's next class with that of this one.
 */
function registeredLesson(held: StoredClass, viewer: Viewer): LessonSummary {
  // The lesson's id is taken out, so that it cannot pass for the id of the class; event_data still
  // has it.
  const { id: _id, ...lesson } = lessonRecord(held.lesson, viewer);
  return {
    ...lesson,
    scheduled_lesson_id: held.id,
    event_data: { lesson_id: held.lesson.id, lesson_title: held.lesson.title },
    upcoming_scheduled_lesson_start_time: new Date(held.startOf(Date.now())).toISOString(),
  };
}
