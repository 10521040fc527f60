/*
 * Pins down how a result becomes a grade and one of eight bands, and which texts go with it.
 * Regular exercises are judged by percentage alone, diagnostic tests by their grade against the
 * target.
 */
import { expect, test } from 'vitest';
import type { TestResult } from '../records.ts';
import { getResultBand, getTestGrade } from './grading.ts';

/** Shows which texts are asked for. */
const t = (key: string, { context }: { context?: unknown } = {}) =>
  key.replace(/.*header_desc\./, '') + (context ? `_${context}` : '');
const bandOf = (kind: string, result: Partial<TestResult>) => getResultBand(kind, result as TestResult, t);

test.each([
  [0, 1],
  [44, 1],
  [45, 2],
  [58, 3],
  [99, 7],
  [100, 8],
])('%d %% right is band %d', (correct_answers_percentage, band) => {
  expect(bandOf('regular', { correct_answers_percentage }).title).toBe(`${band}.title`);
});

// The grade is the share right on a scale of ten, rounded to one decimal: 7 of 8 is 8.75, so 8.8.
// With the target 7 that is 1.8 of the 3 points left up to 10, exactly 60 %; unrounded it would be
// less. Meeting the target exactly is band 4, even when the target is 10.
test.each([
  // right, of, target, grade, band
  [7, 10, 7, 7, 4],
  [6, 10, 7, 6, 3],
  [28, 100, 7, 2.8, 1],
  [75, 100, 7, 7.5, 5],
  [8, 10, 7, 8, 6],
  // Exactly 60 % beyond the target.
  [7, 8, 7, 8.8, 6],
  [9, 10, 7, 9, 7],
  [95, 100, 7, 9.5, 8],
  [10, 10, 10, 10, 4],
  [2, 3, 5.5, 6.7, 6],
  [11, 20, 5.5, 5.5, 4],
  [1, 8, 7, 1.3, 1],
])('%d of %d with the target %d is %d, band %d', (correct, total, target_grade, grade, band) => {
  const result = { correct_answers_count: correct, questions_total_count: total, target_grade };
  expect(getTestGrade(result).grade).toBe(grade);
  expect(bandOf('diagnostic', result).title).toBe(`${band}.title`);
});

test('exams, practice sets and topics from a test have words of their own', () => {
  const perfect = {
    correct_answers_count: 1,
    questions_total_count: 1,
    target_grade: 7,
    correct_answers_percentage: 100,
  };
  // For such a topic, reaching the target changes the description alone; missing it changes the
  // title too.
  const toDo = { ...perfect, to_do_topic_exercise: true };
  expect([
    bandOf('full', perfect).description,
    bandOf('set', perfect).description,
    bandOf('regular', { ...toDo, target_grade_reached: true }),
    bandOf('regular', toDo).title,
  ]).toEqual([
    '8.description_exam',
    '8.description_practice_set',
    { title: '8.title', description: 'todo_topic_target_reached.description' },
    'todo_topic_target_not_reached.title',
  ]);
});
