/*
 * Joins two pages that overlap in id 3: it is kept once, and the total is the newer page's 6.
 */
import { expect, test } from 'vitest';
import { joinPages } from './pages.ts';

test('what moved to the next page, since the list has grown meanwhile, does not show twice', () => {
  const page = (...ids: number[]) => ({ results: ids.map((id) => ({ id })), total_count: 5 });
  expect(joinPages(page(1, 2, 3), { ...page(3, 4), total_count: 6 })).toEqual({ ...page(1, 2, 3, 4), total_count: 6 });
});
