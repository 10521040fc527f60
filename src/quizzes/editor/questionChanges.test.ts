/*
 * Checks how `questionChanges.find` decides whether a change sent before a page closed has
 * arrived, and what `isSame` takes for equal. Each check of `find` first notes the former state of
 * question 7, then lets a fake `apiRequest` return the present one. A result means the change need
 * not be sent again; undefined means it must be.
 */
import { expect, test } from 'vitest';
import { setKnownUserId } from '../../core/session/knownUser.ts';
import type { WorkerTools } from '../../core/workers.ts';
import { isSame, noteFormer, questionChanges } from './questionChanges.ts';
import type { QuizQuestion } from './records.ts';

const former = { id: 7, title: 'Alps', answers: [{ answer: 'high' }] } as QuizQuestion;

// A day, 86,400,000 ms, is past the limit of 60,000 ms, so `find` compares. In the last case 500
// ms is not, so it gives undefined without asking, although the title has changed.
test.each<[what: string, agoMs: number, present: QuizQuestion, isFound: boolean]>([
  ['a change that has not arrived is sent again', 86_400_000, { ...former, position: 2 }, false],
  ['nor does it get lost when somebody has changed something else', 86_400_000, { ...former, answers: [] }, false],
  ['one that has arrived is not, since others may have followed', 86_400_000, { ...former, title: 'The Alps' }, true],
  ['after a reload it is sent at once', 500, { ...former, title: 'The Alps' }, false],
])('after a page has closed: %s', async (_what, agoMs, question, isFound) => {
  setKnownUserId(1);
  noteFormer(former);
  const sentAt = Date.now() - agoMs;
  // Only the title is in `content`, so only the title is compared; other answers or another
  // position do not count as an arrival.
  const parcel = { key: '', givenAt: sentAt, sentAt, content: { title: 'The Alps' } };
  const apiRequest = async () => ({ data: { question } });
  const found = await questionChanges.find?.(parcel, 7, { apiRequest } as unknown as WorkerTools);
  expect(found !== undefined).toBe(isFound);
});

test('a quiz that was published brings the same questions, though with other numbers and in another order', async () => {
  const before = {
    ...former,
    answers: [{ id: 1, answer: 'high', answer_variations: [{ id: 1, answer_text: 'tall' }] }],
  };
  // Differs from `before` in field order, numbers, a null hint and a written `is_correct`. The
  // comparison evens this out: a missing hint becomes null and a missing `is_correct` counts as
  // true.
  const answer = {
    hint: null,
    answer_variations: [{ answer_text: 'tall', id: 101 }],
    is_correct: true,
    answer: 'high',
  };
  const published = { ...former, answers: [{ ...answer, id: 2 }] };
  expect(isSame(before, published)).toBe(true);
  expect(isSame(before, { ...former, answers: [{ ...answer, is_correct: false }] })).toBe(false);

  noteFormer(before);
  // `sentAt` is 1 because `find` takes 0 as never sent and would give undefined without comparing
  // anything.
  const parcel = { key: '', givenAt: 0, sentAt: 1, content: { answers_attributes: [{ answer: 'higher' }] } };
  const apiRequest = async () => ({ data: { question: published } });
  expect(await questionChanges.find?.(parcel, 7, { apiRequest } as unknown as WorkerTools)).toBeUndefined();
});
