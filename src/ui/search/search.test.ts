/*
 * Checks the pure functions that turn filters into an address and back, change the search and the
 * order, and name a school track, and then the delayed report of a search. The address tests write
 * to the shared `history` before they read from it, and the last test swaps the real timers for
 * fake ones and puts them back.
 */
import { expect, test, vi } from 'vitest';
import { history } from '../../core/addresses/history.ts';
import { bracketQuery } from '../../core/requests/query.ts';
import {
  buildAppliedFilters,
  clearFilters,
  findSortOption,
  hasRealFilters,
  readAppliedFilters,
  withSearch,
  withSorting,
} from './appliedFilters.ts';
import type { AppliedFilters } from './records.ts';
import { reportSearch } from './searchEvent.ts';

// The keys stand in any order, because `hasRealFilters` sorts them before it compares. For admins
// a lone `sort_field` is plain sorting, for others a lone `sort_direction`; both together are
// sorting for everyone.
test.each<[keys: string, isReal: boolean, isRealForAdmins: boolean]>([
  ['', false, false],
  ['search_terms', false, false],
  ['sort_direction', false, true],
  ['sort_field', true, false],
  ['sort_direction search_terms', false, true],
  ['search_terms sort_field', true, false],
  ['sort_field sort_direction', false, false],
  ['sort_field search_terms sort_direction', false, false],
  ['grade_number', true, true],
  ['grade_number sort_direction', true, true],
])('"%s" narrows a list: %s, for admins: %s', (keys, ...expected) => {
  // An empty text splits into one empty key, which is dropped here, so that the first row tests
  // filters without any keys.
  const applied = Object.fromEntries(keys.split(' ').flatMap((key) => (key ? [[key, '1']] : [])));
  expect([hasRealFilters(applied), hasRealFilters(applied, true)]).toEqual(expected);
});

// These texts hold characters that mean something in an address. '100%25' would come back as
// '100%' if it were decoded once too often.
test.each(['50% off', 'R&D', 'c# taal', 'a+b=c', 'één?', '100%25'])('"%s" comes back from the address', (text) => {
  const applied = { subject_id: '7', search_terms: text };
  history.replace(`/en/learn/questions?${bracketQuery(applied)}`);
  // Entries are compared rather than objects, because `toEqual` ignores the order of keys and the
  // order counts here.
  expect(Object.entries(readAppliedFilters())).toEqual(Object.entries(applied));
});

test('a text that somebody wrote into the address by hand is read as it stands', () => {
  // A percent sign without two hex digits after it makes `decodeURIComponent` throw, so the
  // reading must cope with that.
  history.replace('/en/learn/questions?search_terms=50% off');
  expect(readAppliedFilters()).toEqual({ search_terms: '50% off' });
});

const options = [
  { value: 'rel', title: 'Most relevant' },
  { value: 'desc', title: 'Newest first' },
  { value: 'managed', title: 'Last managed', options: { sort_field: 'managed_at', sort_direction: 'desc' } },
];
/**
 * The cast to a tuple spares the tests a check for undefined.
 */
const [relevant, newest, managed] = options as [(typeof options)[0], (typeof options)[0], (typeof options)[0]];
const filtered: AppliedFilters = { grade_number: 3, search_terms: 'whale' };

test('an order replaces the former one, and the default order needs no key', () => {
  const byManaged = withSorting(filtered, managed, options);
  expect(byManaged).toEqual({ ...filtered, sort_field: 'managed_at', sort_direction: 'desc' });
  // Going from two keys to one must also remove `sort_field`, or the old field would stay in force
  // beside the new direction.
  const byNewest = withSorting(byManaged, newest, options);
  expect(byNewest).toEqual({ ...filtered, sort_direction: 'desc' });
  expect(withSorting(filtered, newest, options, true)).toEqual({ ...filtered, sort_field: 'desc' });
  expect(withSorting(byManaged, relevant, options)).toEqual(filtered);
  expect([filtered, byNewest, byManaged, { sort_direction: 'gone' }].map((by) => findSortOption(by, options))).toEqual([
    relevant,
    newest,
    managed,
    undefined,
  ]);
});

test('a new search begins in the default order; clearing the filters keeps search and order', () => {
  const applied = { ...filtered, sort_direction: 'desc' };
  // Trimming only decides whether there is a search at all; the text itself keeps its spaces.
  expect(withSearch(applied, ' shark ')).toEqual({ grade_number: 3, search_terms: ' shark ' });
  expect(withSearch(applied, '  ')).toEqual({ grade_number: 3 });
  expect(clearFilters(applied)).toEqual({ search_terms: 'whale', sort_direction: 'desc' });
});

test('the school track of a reply gets its name', () => {
  const school_track_id = [{ section_name: 'Havo', school_tracks: [{ id: 12, name: 'Havo 2' }] }];
  // The ids are compared as text, so '12' finds the track with the number 12, and the result takes
  // over the number.
  expect(buildAppliedFilters({ school_track_id: '12', grade_number: 2 }, { school_track_id })).toEqual({
    school_track_id: 12,
    school_track_name: 'Havo 2',
    grade_number: 2,
  });
  // Track 9 is not on offer, so the filters come back as they were, without a name.
  expect(buildAppliedFilters({ school_track_id: 9 }, { school_track_id })).toEqual({ school_track_id: 9 });
});

test('of several searches the last one is counted, once its text has rested', () => {
  vi.useFakeTimers();
  const send = vi.fn();
  reportSearch('wha', {}, send);
  // One millisecond short of the 2000 that a text must rest. The second search then starts the
  // wait anew, so nothing is sent until 1999 + 1 ms after it.
  vi.advanceTimersByTime(1999);
  reportSearch('whale', { grade_number: 3, sort_direction: 'desc' }, send);
  vi.advanceTimersByTime(1999);
  expect(send).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  // The order is not part of the event. The ids that were not chosen are undefined in it, which
  // this comparison treats as absent.
  const event = { event_name: 'qna_search_query', feature: 'qna_search_query', search_terms: 'whale', grade_number: 3 };
  expect(send).toHaveBeenCalledExactlyOnceWith(event);
  vi.useRealTimers();
});
