import type { Subject } from '../../../content/records.ts';
import { dayjs } from '../../../core/dates/dayjs.ts';
import type { LessonRequestDialog } from '../../actions.ts';
import type { LessonBook, LessonChapter, LessonRequest, LessonTimeSlot } from '../records.ts';

/** What the user has filled in. */
export interface RequestForm {
  /** Also when the user's own books have not got it: then subject and description tell what is wanted. */
  book?: LessonBook | 'not listed';
  chapter?: LessonChapter;
  subject?: Subject;
  description: string;
  /** The beginning of the day. */
  testDate?: Date;
  /** When the user has time, in the order of choosing. */
  slots: readonly LessonTimeSlot[];
}
export const emptyForm: RequestForm = { description: '', slots: [] };

/** What the page that opened the dialog has said already. With a title, neither book nor chapter is asked. */
export function findKnown({ lessonData, additionalData = {} }: LessonRequestDialog) {
  const lesson = lessonData?.data;
  const chapter = additionalData.book && additionalData.chapter ? additionalData.chapter : lesson?.chapter;
  return { lesson, chapter, title: lesson?.lesson_title ?? chapter?.title };
}
export type Known = ReturnType<typeof findKnown>;

export const canSend = ({ book, description, slots }: RequestForm) =>
  book === 'not listed' ? description !== '' : slots.length > 0;

export function buildLessonRequest(form: RequestForm, known: Known): LessonRequest {
  const { book, testDate, description } = form;
  const subject = book === 'not listed' ? form.subject : book?.subject;
  return {
    chapter_id: known.chapter?.id ?? form.chapter?.id ?? null,
    tutoring_lesson_id: known.lesson?.id ?? null,
    ...(subject && { subject_id: subject.id }),
    // The server reads the day out of it, which is that of the pupil's calendar.
    test_date: testDate ? dayjs(testDate).format('YYYY-MM-DD[T]HH:mm:ss.SSS[Z]') : null,
    requested_available_lesson_slots: [...form.slots],
    ...(description && { description }),
  };
}

/** "Something else" comes last. */
export const sortSubjects = (subjects: readonly Subject[]) =>
  subjects.toSorted((one, other) => Number(one.name === 'Anders') - Number(other.name === 'Anders'));
