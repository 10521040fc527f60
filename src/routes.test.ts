/*
 * Checks the real list of routes in two ways: chosen addresses must open the expected pattern, and
 * each pattern must be found by an address made from itself. The second test covers new routes
 * without a change here.
 */
import { expect, test } from 'vitest';
import { findRoute } from './core/addresses/routing.ts';
import { routes } from './routes.ts';

test.each([
  ['/lessons/my-lessons', '/lessons/my-lessons', {}],
  ['/lessons/7/maths', '/lessons/:id/:name', { id: '7', name: 'maths' }],
  ['/404', '/404', {}],
  ['/lists', '/:username', { username: 'lists' }],
  ['/lists/5/verbs/results', '/lists/:id', { id: '5' }],
  ['/Sign-Up/', '/sign-up', {}],
  ['/groups/active', '/groups/active', {}],
  ['/groups/5/nothing', '/groups', {}],
  ['/exercise/8', '/exercise/:id', { id: '8' }],
  ['/subjects/2/maths/31/numbers', '/subjects/:subjectId/:subjectName/:bookId/:bookName', { bookId: '31' }],
  ['/caf%C3%A9/created', '/:username', { username: 'café' }],
  ['/100%/created', '/:username', { username: '100%' }],
])('%s opens %s', (path, pattern, parameters) => {
  // `toMatchObject` allows further parameters, so the line for `/subjects` can name `bookId`
  // alone.
  expect(findRoute(routes, path)).toMatchObject({ pattern, parameters });
});

test('no earlier line takes the address of a page', () => {
  const taken = routes.flatMap((route) =>
    route.paths.flatMap((pattern) => {
      // `/lists/:id` becomes `/lists/x`. A prefix route gets further steps behind it, since it
      // must also win for the pages below it.
      const path = pattern.replaceAll(/:\w+/g, 'x') + (route.isPrefix ? '/any/page/below' : '');
      const found = findRoute(routes, path);
      // Clashes are collected rather than thrown, so a failure names all of them at once.
      return found?.route === route && found.pattern === pattern ? [] : [`${pattern} opens ${found?.pattern}`];
    }),
  );
  expect(taken).toEqual([]);
});
