/*
 * Checks that wrong addresses end on the right page and that two paths are recognised as the same
 * page. Since `repairAddress` makes one repair at a time, `settle` feeds each result back in until
 * none is left.
 */
import { parsePath } from 'history';
import { expect, test } from 'vitest';
import { isSamePage, repairAddress } from './address.ts';

/** The address on which one comes to rest, for a user whose language is "nl". */
function settle(address: string) {
  // The last call must return undefined, so five rounds allow four repairs. "/de/live/123456"
  // takes two: first "/nl/live/123456", then "/nl/learn/live/123456".
  for (let repairs = 0; repairs < 5; repairs++) {
    // `parsePath` leaves out the parts that an address lacks, so the defaults fill them.
    const repaired = repairAddress({ pathname: '/', search: '', hash: '', ...parsePath(address) }, 'nl');
    if (repaired === undefined) return address;
    address = repaired;
  }
  throw new Error(`${address} is repaired without end`);
}

test.each([
  ['/', '/nl/learn/recent'],
  ['/?utm_source=a', '/nl/learn/recent?utm_source=a'],
  ['/nl/learn', '/nl/learn/recent'],
  ['/nl/learn/?a=1', '/nl/learn/recent?a=1'],
  ['/nl/learn/lists/5?a=1#part', '/nl/learn/lists/5?a=1#part'],
  ['/nl/learn/x?a=1%26b=2%26ids%5B%5D=3', '/nl/learn/x?a=1&b=2&ids%5B%5D=3'],
  ['/nl/learn/search?search_terms=R%26D&tab=1', '/nl/learn/search?search_terms=R%26D&tab=1'],
  ['/learn/recent?x=1', '/nl/learn/recent?x=1'],
  ['/de/learn/topics/7/x?tab=2', '/nl/learn/topics/7/x?tab=2'],
  ['/ja/learn/recent', '/nl/learn/recent'],
  ['/xx/learn/recent', '/nl/xx/learn/recent'],
  ['/#/nl/learn/lists/5?a=1', '/nl/learn/lists/5?a=1'],
  ['/#/de/learn/lists/5', '/nl/learn/lists/5'],
  ['/#//host/x', '/nl/learn/recent'],
  ['/#/\\host/x', '/nl/learn/recent'],
  ['//host/x?a=1%26b=2', '/nl/learn/recent?a=1&b=2'],
  ['/live', '/nl/learn/live'],
  ['/live/123456?x=1', '/nl/learn/live/123456?x=1'],
  ['/de/live/123456', '/nl/learn/live/123456'],
  ['/nl/recent', '/nl/recent'],
  ['/lists/5', '/nl/lists/5'],
])('%s comes to rest on %s', (address, settled) => expect(settle(address)).toBe(settled));

// Lists compare by "/lists/5", so title and tab do not count. Exams need their kind too:
// "/exams/full/5" differs from "/exams/full/6".
test.each([
  ['/en/learn/lists/5', '/nl/learn/lists/5/trees/results', true],
  ['/en/learn/lists/5', '/en/learn/lists/6', false],
  ['/en/learn/exams/full/5', '/en/learn/exams/full/5/physics', true],
  ['/en/learn/exams/full/5', '/en/learn/exams/full/6', false],
  ['/en/learn/recent', '/en/learn/recent', true],
])('%s and %s are the same page: %s', (one, other, isSame) => expect(isSamePage(one, other)).toBe(isSame));
