/*
 * Tells the client about a single class, with the address of its room, and remembers who was put
 * out of it. A ban is stored by one route and checked by another: the next time that user asks for
 * the class, an error comes back instead of its record. The script at the end defines the element
 * for the meeting, whose buttons send the events that a page can listen for.
 */
import type { ScheduledLesson } from '../../src/tutoring/attend/records.ts';
import { find } from '../content/records.ts';
import { refuse, type SandboxApp, userOf, viewerOf, wordFor } from '../server/request.ts';
import { stateOf } from '../server/world.ts';
import { classes, classMinutes, endOf, minutesUntil } from './lessonPlan.ts';

const base = '/api/v3/tutoring';
/**
 * The user with this name is told to be the tutor, in whichever class.
 */
const tutorName = 'jasper';
/** Who has been put out of which class. */
const bansOf = stateOf((): { userId: number; classId: number }[] => []);

/** Classes with their rooms, and what is told about them. */
export function mountLessonRooms(app: SandboxApp) {
  app.get(`${base}/scheduled_lessons/:id`, (c) => {
    const { id: userId, username } = userOf(c);
    const viewer = viewerOf(c);
    // The id is taken from the class that was found and is a number, while the parameter in the
    // path is text. The bans are compared with this number.
    const { id, lesson, startOf } = find(classes, c.req.param('id'));
    if (bansOf(viewer.world).some((ban) => ban.userId === userId && ban.classId === id))
      return c.json({
        error: {
          title: wordFor(viewer, 'You cannot go back to this class', 'Je kunt niet terug naar deze les'),
          description: wordFor(
            viewer,
            'The tutor has asked you to leave. You can register for another class.',
            'De docent heeft je gevraagd te vertrekken. Je kunt je voor een andere les aanmelden.',
          ),
        },
      });
    // One moment serves for all fields, so that they agree. The start is reckoned from it too: for
    // a class planned 5 minutes ahead, a request at 12:00:30 gives 12:06, and 5.5 minutes are
    // rounded down to 5.
    const now = Date.now();
    const start = startOf(now);
    // The first chapter stands for the lesson. If there is none, chapterIds is left out of the
    // JSON.
    const [chapter] = lesson.chapters;
    // Date and time are cut from the ISO text and so are in UTC; the date is turned round to day,
    // month, year. At 10 minutes before the start it is no longer too early, and the class has
    // ended at the very moment of its end time.
    const scheduled_lesson: ScheduledLesson = {
      scheduled_lesson_id: id,
      tutoring_lesson_id: lesson.id,
      lesson_id: lesson.id,
      chapterIds: chapter && [chapter.id],
      lesson_title: lesson.title,
      description: wordFor(viewer, 'This class is over.', 'Deze les is voorbij.'),
      start_time: new Date(start).toISOString(),
      end_time: new Date(endOf(start)).toISOString(),
      lesson_date: new Date(start).toISOString().slice(0, 10).split('-').reverse().join('-'),
      lesson_time: new Date(start).toISOString().slice(11, 16),
      duration: wordFor(viewer, `${classMinutes} minutes`, `${classMinutes} minuten`),
      minutes_until_start: minutesUntil(start, now),
      too_early: minutesUntil(start, now) > 10,
      lesson_ended: endOf(start) <= now,
      room_url: `${new URL(c.req.url).origin}/sandbox/rooms/${id}`,
      tutor: username === tutorName,
    };
    return c.json({ scheduled_lesson });
  });
  // Both are accepted and dropped; nothing is stored.
  for (const path of ['scheduled_lesson_logs', 'scheduled_lesson_feedbacks'])
    app.post(`${base}/${path}`, (c) => {
      userOf(c);
      return c.body(null, 204);
    });
  app.post(`${base}/bans`, async (c) => {
    const { id: userId } = userOf(c);
    const { scheduled_lesson_id: classId } = await c.req.json();
    // The push below relies on refuse not returning, as nothing else stops it.
    if (!classId) refuse(422, { error: 'Out of which class?' });
    // The check above uses strict equality, so the client has to send the id as a number: "101" as
    // text would match no class.
    bansOf(c.get('world')).push({ userId, classId });
    return c.json({ success: true });
  });
  // The text of the script is defined further down. That works because it is read on a request,
  // when the whole module has been loaded. The content type lets the browser run it as a script.
  app.get('/sandbox/video-room.js', (c) => c.body(room, 200, { 'Content-Type': 'text/javascript' }));
}

/** The element of the service for video meetings, with a picture of a class. Its buttons cause what happens in one. */
const room = `{
  const actions = [
    ['Join', 'join'],
    ['Turn off the camera', 'camera_toggle', { enabled: false }],
    ['Leave', 'leave', { removed: false }],
    ['Be removed', 'leave', { removed: true }],
    ['End the meeting', 'meeting_end'],
  ];
  const draw = (parent, tag, style, properties) => {
    const element = parent.appendChild(document.createElement(tag));
    element.style.cssText = style;
    return Object.assign(element, properties);
  };
  customElements.define('whereby-embed', class extends HTMLElement {
    connectedCallback() {
      const tell = (type, detail) => this.dispatchEvent(new CustomEvent(type, { detail }));
      this.style.cssText = 'display: grid; grid-template-rows: 1fr auto; background: #19181b; color: #fff';
      const people = draw(this, 'div', 'display: grid; grid-template-columns: repeat(auto-fit, minmax(160px, 1fr)); gap: 8px; padding: 8px');
      const names = ['Jasper', 'Daan', 'Yasmin', this.getAttribute('displayName')];
      names.forEach((name, index) => {
        const tile = draw(people, 'div', 'display: grid; place-content: center; justify-items: center; border-radius: 16px; background: #3a3740');
        draw(tile, 'img', 'width: 120px; height: 120px; object-fit: contain', { src: '/static/tutor' + (index + 1) + '.svg', alt: '' });
        draw(tile, 'span', '', { textContent: name });
      });
      const bar = draw(this, 'div', 'display: flex; flex-wrap: wrap; gap: 8px; justify-content: center; padding: 16px');
      for (const [title, type, detail] of actions)
        draw(bar, 'button', 'padding: 8px 16px; border-radius: 24px; background: #645c70; color: #fff', {
          type: 'button',
          textContent: title,
          onclick: () => tell(type, detail),
        });
      setTimeout(() => tell('ready'));
    }
  });
}`;
