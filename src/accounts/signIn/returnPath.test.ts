/*
 * One table drives `getSignInReturnPath`: a stored page wins over the query and loses its language
 * and `learn` prefix, otherwise type, id and status build the path.
 */
import { expect, test } from 'vitest';
import { getSignInReturnPath } from './returnPath.ts';

test.each([
  ['/en/learn/lists/12', '?tab=2', 'tab=2', '/lists/12?tab=2'],
  ['/de/learn/folders/3', '', '', '/folders/3'],
  // The query describes an exam too shortly to find it; the page itself comes along.
  ['/nl/learn/exams/full_exam/55/maths', '', 'type=exams&id=55', '/exams/full_exam/55/maths'],
  [undefined, '', 'type=exams&id=55', '/'],
  [undefined, '', 'type=lists&id=12', '/lists/12'],
  [undefined, '', 'type=groups&status=invited', '/groups?status=invited'],
  [undefined, '', 'type=recent', '/'],
  [undefined, '', 'type=a/b&id=%26%3F', '/a%2Fb/%26%3F'],
  [undefined, '', '', '/'],
])('from %s%s with the query "%s"', (pathname, search, query, path) => {
  // No pathname means a null state, which sends the case on to the query.
  expect(getSignInReturnPath({ state: pathname ? { from: { pathname, search } } : null, search: query })).toBe(path);
});
