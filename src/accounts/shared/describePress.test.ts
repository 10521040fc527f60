/*
 * Checks the event of the sign-up banner for a list, a topic and a question.
 */
import { expect, test } from 'vitest';
import { describePress } from './describePress.ts';

const item = { id: 5, title: 'Cells', subject: { name: 'Biology' }, book: { id: 1, name: 'Life' }, chapter: {} };
const place = { book_id: 1, method_name: 'Life' };

test.each([
  ['list', { list_id: 5, ...place }],
  ['topic', { topic_id: 5, topic_name: 'Cells', ...place }],
  ['question', { question_id: 5 }],
] as const)('the event of a %s names what it has and nothing else', (type, expected) => {
  // toStrictEqual also fails on keys that hold undefined, so the empty chapter must leave no
  // chapter_id or chapter_name behind.
  expect(describePress(type, item)).toStrictEqual({
    event_name: 'signup_banner_clicked',
    source: type,
    subject: 'Biology',
    ...expected,
  });
});
