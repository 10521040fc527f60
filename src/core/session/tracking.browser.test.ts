/*
 * Follows tracking parameters from the query of a link into cookies and back out.
 */
import { expect, test } from 'vitest';
import { readCookies } from './cookies.ts';
import { getTrackingParams, pickUtmParams, storeTrackingParams } from './tracking.ts';

test('where a visitor came from is kept for a day and reported once', () => {
  // URLSearchParams turns %252F into %2F, and decodeText turns that into a slash. `not_utm_x`
  // merely contains `utm_`, so it is dropped.
  storeTrackingParams('?utm_source=news%26co&utm_term=a&not_utm_x=1&last_page_slug=%252Fnl%252Flearn%252Ftopics%252F1');
  const values = { utm_source: 'news&co', utm_term: 'a', last_page_slug: '/nl/learn/topics/1' };
  expect(Object.keys(readCookies()).sort()).toEqual([
    '__Host-lastPageSlug-master',
    '__Host-utm_source-master',
    '__Host-utm_term-master',
  ]);
  // With `true` the cookies stay for the second call, which removes them before the third.
  expect(getTrackingParams(true)).toEqual(values);
  expect(getTrackingParams()).toEqual(values);
  expect(getTrackingParams()).toEqual({ last_page_slug: undefined });
  expect(pickUtmParams(values)).toEqual({ utm_source: 'news&co', utm_term: 'a' });
});

test('no link fills the cookies until the server refuses the page', () => {
  // Each ü takes six characters once encoded, so a value counts for 1,200 and nine links would far
  // exceed the limit.
  for (let link = 0; link < 9; link++) storeTrackingParams(`?utm_${link}=${'ü'.repeat(200)}`);
  expect(document.cookie.length).toBeLessThan(4100);
  expect(getTrackingParams()).toHaveProperty('utm_0');
});

test('a page name that does not decode is kept as it stands', () => {
  storeTrackingParams('?last_page_slug=50%25');
  expect(getTrackingParams().last_page_slug).toBe('50%');
});
