/*
 * Checks which query the sign-in and sign-up pages get for a given address, without drawing a
 * component.
 */
import { expect, test } from 'vitest';
import { parseQuery } from '../../../core/requests/query.ts';
import { describeOrigin } from './useSearchQuery.ts';

// In the last row the `id` of the path, 12, replaces the 3 of the query but keeps its first place,
// while `type` is new and comes last. `/nl/learn/recent` has no id, and an undefined value is left
// out.
test.each([
  ['sign-in', '/nl/learn/topics/12/fractions', '', 'type=topics&id=12'],
  [
    'sign-up',
    '/nl/learn/topics/12/fractions',
    '',
    'last_page_slug=%2Fnl%2Flearn%2Ftopics%2F12%2Ffractions&type=topics&id=12',
  ],
  ['sign-in', '/nl/learn/exams/full_exam/55/maths', '', 'type=exams&id=55'],
  ['sign-in', '/nl/learn/recent', '', 'type=recent'],
  ['sign-in', '/nl', '?a=1', 'a=1'],
  [
    'sign-in',
    '/nl/learn/topics/12',
    '?id=3&q=it%27s%20%26%20so&ids[]=1&ids[]=2&f[a]=b',
    'id=12&q=it%27s%20%26%20so&ids[]=1&ids[]=2&f[a]=b&type=topics',
  ],
] as const)('%s from %s%s', (kind, path, search, expected) => {
  expect(describeOrigin(kind, path, parseQuery(search))).toBe(expected);
});
