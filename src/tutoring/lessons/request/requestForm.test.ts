/*
 * Checks how the dialog's opening data and the form become a request, when a form may be sent, and
 * the order of subjects. The cases cover a known lesson, a known or chosen chapter, and a book
 * that is not listed. They share fixtures whose ids differ, so that a mix-up would show.
 */
import { afterEach, expect, test, vi } from 'vitest';
import type { Subject } from '../../../content/records.ts';
import type { TutoringLesson } from '../records.ts';
import { buildLessonRequest, canSend, emptyForm, findKnown, sortSubjects } from './requestForm.ts';

// Restores TZ, so that the zone set in one test does not reach the next.
afterEach(() => vi.unstubAllEnvs());

const lesson: TutoringLesson = { id: 7, title: 'Cells', lesson_title: 'All about cells', chapter: { id: 31 } };
const early = { starts_at: '2027-01-13T15:00:00Z', ends_at: '2027-01-13T16:00:00Z' };
const late = { starts_at: '2027-01-14T15:00:00Z', ends_at: '2027-01-14T16:00:00Z' };
const subject = { id: 4, name: 'Biology' };
const book = { id: 12, name: 'Living things', subject: { id: 5 } };

test('another time of a lesson is asked with the day of the test, whatever was chosen for a book that is not listed', () => {
  // Amsterdam is ahead of UTC, where its midnight of 15 January is still 23:00 on the 14th. A
  // plain conversion to UTC would name the wrong day; the expected text keeps the 15th.
  vi.stubEnv('TZ', 'Europe/Amsterdam');
  const known = findKnown({ open: true, lessonData: { data: lesson } });
  expect(known.title).toBe('All about cells');
  // The subject must stay out of the request, since book is not 'not listed'. The slots keep the
  // order of choosing, late before early.
  const form = { ...emptyForm, subject, testDate: new Date(2027, 0, 15), slots: [late, early] };
  expect(buildLessonRequest(form, known)).toEqual({
    chapter_id: 31,
    tutoring_lesson_id: 7,
    test_date: '2027-01-15T00:00:00.000Z',
    requested_available_lesson_slots: [late, early],
  });
});

test('a chapter is known with its book, or chosen out of one', () => {
  const chapter = { id: 40, title: 'Plants' };
  const known = findKnown({ open: true, additionalData: { book: { id: 1 }, chapter } });
  expect(known).toMatchObject({ chapter, title: 'Plants' });
  // The book's own subject 5 wins over the form's 4.
  expect(buildLessonRequest({ ...emptyForm, book, chapter, subject }, findKnown({ open: true }))).toMatchObject({
    chapter_id: 40,
    tutoring_lesson_id: null,
    subject_id: 5,
  });
});

test('for a book that is not listed, words take the place of times', () => {
  const form = { ...emptyForm, book: 'not listed' as const, subject };
  expect(canSend(form)).toBe(false);
  expect(canSend({ ...form, description: 'Mitosis' })).toBe(true);
  expect(buildLessonRequest({ ...form, description: 'Mitosis' }, findKnown({ open: true }))).toEqual({
    chapter_id: null,
    tutoring_lesson_id: null,
    subject_id: 4,
    test_date: null,
    requested_available_lesson_slots: [],
    description: 'Mitosis',
  });
  // 'Anders' starts in front to show that it moves to the end while the others keep their order.
  const names = ['Anders', 'Biology', 'French'].map((name, id): Subject => ({ id, name }));
  expect(sortSubjects(names).map(({ name }) => name)).toEqual(['Biology', 'French', 'Anders']);
});
