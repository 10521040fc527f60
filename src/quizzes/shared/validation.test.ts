/*
 * Checks that a title of mere spaces is reported, while spaces around a word do no harm.
 */
import { expect, test } from 'vitest';
import { manageQuizValidate } from './validation.ts';

test('spaces are no title', () => {
  const judge = (title: string) => manageQuizValidate({ title, subject_id: { id: 1 } }, {} as never);
  expect([judge('  '), judge(' Cells ')]).toEqual([{ title: true }, {}]);
});
