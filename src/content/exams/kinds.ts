import { TEST_TYPES } from '../../core/constants.ts';
import type { NewExercise } from '../questions/records.ts';

/** Whole exams of former years, and sets of questions about one part of them. */
export type ExamKind = typeof TEST_TYPES.EXAM | typeof TEST_TYPES.SET;
export const isExamKind = (text: string | undefined): text is ExamKind =>
  text === TEST_TYPES.EXAM || text === TEST_TYPES.SET;

export const EXAM_COLLECTION_PATHS = { full: 'full_exams', set: 'exam_practice_sets' } as const;
/** Where a reply holds the exam. A new exercise names its stage like that. */
export const EXAM_DATA_KEYS = { full: 'full_exam', set: 'exam_practice_set' } as const;
export const EXAM_ID_KEYS = { full: 'full_exam_id', set: 'exam_practice_set_id' } as const;

export const describeExercise = (kind: ExamKind, examId: number): NewExercise['exercise'] => ({
  stage: EXAM_DATA_KEYS[kind],
  [EXAM_ID_KEYS[kind]]: examId,
});
