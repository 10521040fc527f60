import { chapters, type StoredChapter, type StoredSubject } from '../content/curriculum.ts';
import { topicsIn } from '../content/records.ts';
import { groupBy } from '../server/groupBy.ts';

/* Which lessons the tutors give, and when. All times are reckoned from now, so that there is always a class to enter. */

const minuteMs = 60_000;
/** How long a class takes. */
export const classMinutes = 50;

export interface StoredClass {
  id: number;
  lesson: StoredLesson;
  isFull?: boolean;
  startOf: (now: number) => number;
}
export interface StoredLesson {
  id: number;
  title: string;
  subject: StoredSubject;
  /** The same chapter in the books of each level. */
  chapters: StoredChapter[];
  classes: StoredClass[];
}
type ClassPlan = Pick<StoredClass, 'isFull' | 'startOf'>;

const inMinutes = (minutes: number): ClassPlan => ({
  startOf: (now) => Math.ceil(now / minuteMs) * minuteMs + minutes * minuteMs,
});
const onDay = (days: number, hour: number, isFull?: boolean): ClassPlan => ({
  isFull,
  startOf: (now) => {
    const start = new Date(now);
    start.setDate(start.getDate() + days);
    return start.setHours(hour, 0, 0, 0);
  },
});

const timetables: ClassPlan[][] = [
  [inMinutes(5), onDay(2, 16)],
  [onDay(1, 16), onDay(3, 19)],
  [onDay(1, 15, true), onDay(1, 19), onDay(4, 16), onDay(8, 15)],
  [inMinutes(-20), onDay(7, 16)],
  [],
  [onDay(2, 19, true), onDay(5, 15, true)],
  [onDay(6, 16)],
  [inMinutes(-90), onDay(3, 15)],
];

/** Every fourth chapter has none, so that it can be asked for. */
const taught = groupBy(
  chapters.filter(({ book, title, isDraft }) => book.type === 'next' && title && !isDraft),
  ({ book, title }) => `${book.name} ${title}`,
);
export const lessons = taught
  .flatMap(([, group], index) => {
    const [first] = group;
    return first?.title && index % 4 !== 3 && topicsIn(first).length > 0 ? [{ first, group, title: first.title }] : [];
  })
  .map(({ first, group, title }, index): StoredLesson => {
    const lesson = { id: index + 1, title, subject: first.book.method.subject, chapters: group, classes: [] };
    const plans = timetables[index % timetables.length] ?? [];
    return Object.assign(lesson, {
      classes: plans.map((plan, position) => ({ ...plan, id: lesson.id * 100 + position + 1, lesson })),
    });
  });
export const classes = lessons.flatMap((lesson) => lesson.classes);

export const endOf = (start: number) => start + classMinutes * minuteMs;
export const minutesUntil = (start: number, now: number) => Math.floor((start - now) / minuteMs);
