/*
 * Tests `SearchFilterSort` in a browser, through a small screen that keeps the applied filters in
 * its state and passes them back after each change. The tests click and type as a user would, then
 * compare what is visible, what `getData` was called with and what the address holds. The mock,
 * the history and the host element are shared, so the hooks reset them around each test.
 */
import { useState } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { history } from '../../core/addresses/history.ts';
import { startTexts } from '../../core/translation/translation.ts';
import en from '../../texts/enLocale.json';
import '../kit/base/theme.css';
import type { AppliedFilters, AvailableFilters } from './records.ts';
import { SearchFilterSort, type SearchFilterSortProps } from './SearchFilterSort.tsx';

/**
 * `subject_id` is empty on purpose: a filter without entries must not get a menu.
 */
const available: AvailableFilters = {
  school_track_id: [{ section_name: 'Havo and vwo', school_tracks: [{ id: 12, name: 'Havo' }] }],
  grade_number: [1, 2, 3],
  subject_id: [],
};
/**
 * The first option is the default order, so the tests apply `desc`, the other one, to have an
 * order that differs from it.
 */
const sortOptions = [
  { value: 'rel', title: 'Most relevant' },
  { value: 'desc', title: 'Newest first' },
];
const getData = vi.fn();
const address = () => history.location.pathname + history.location.search;

/** A screen that finds something for every search but "xyz". */
function Screen({ applied, ...props }: SearchFilterSortProps & { applied: AppliedFilters }) {
  // `applied` counts only for the first render. A later `show` in the same test changes the other
  // props, but not the filters that are applied by then.
  const [appliedFilters, setAppliedFilters] = useState(applied);
  return (
    <SearchFilterSort
      firstLoad
      pageUrl="/books"
      appliedFilters={appliedFilters}
      availableFilters={available}
      changeFilters={(change) => setAppliedFilters(change.appliedFilters)}
      getData={getData}
      sortOptions={sortOptions}
      isResults={appliedFilters.search_terms !== 'xyz'}
      searchPlaceholder="Find a book"
      {...props}
    >
      The results
    </SearchFilterSort>
  );
}

const host = document.body.appendChild(document.createElement('div'));
let root = createRoot(host);
/**
 * `flushSync` puts the screen into the document before `show` returns, so that the next line can
 * already look at it.
 */
const show = (applied: AppliedFilters, props: SearchFilterSortProps = {}) =>
  flushSync(() => root.render(<Screen applied={applied} {...props} />));
beforeAll(() => startTexts({ language: 'en', tables: { en: en } }));
beforeEach(() => {
  getData.mockReset();
  history.replace('/en/learn/books');
});
// A root that was unmounted cannot render again, so the next test gets a new one on the same host,
// and with it a fresh state.
afterEach(() => {
  root.unmount();
  root = createRoot(host);
});
const button = (name: string) => page.getByRole('button', { name, exact: true });
const field = page.getByRole('searchbox');

test('filters of the address are fetched once and the address is left alone', async () => {
  // The spy is in place before the test sets its own address. That call is the single one expected
  // below; a second would mean that the component had written the address again.
  const replace = vi.spyOn(history, 'replace');
  history.replace('/en/learn/books?grade_number=3&sort_direction=desc');
  show({ grade_number: '3', sort_direction: 'desc' });
  await expect.element(button('School year 3')).toBeVisible();
  await expect.element(button('Newest first')).toBeVisible();
  // The value is the text `'3'`, as an address gives it, although the list offers the number 3. It
  // is handed on unchanged.
  expect(getData.mock.calls).toEqual([[{ grade_number: '3', sort_direction: 'desc' }]]);
  expect(replace).toHaveBeenCalledOnce();

  await button('Clear filters').click();
  // Clearing takes away the filter but keeps the order.
  expect(getData).toHaveBeenLastCalledWith({ sort_direction: 'desc' });
  expect(address()).toBe('/en/learn/books?sort_direction=desc');
});

test('a school track is kept with its name, and both go together', async () => {
  show({});
  await button('Filter').click();
  await button('Level').click();
  await button('Havo').click();
  expect(address()).toBe('/en/learn/books?school_track_id=12&school_track_name=Havo');
  await page.getByRole('list').getByRole('button', { name: 'Havo' }).click();
  await button('All').click();
  expect(address()).toBe('/en/learn/books');
  // The first call loads the whole list and the last follows the choice of "All". Both have no
  // argument, because no filters are applied then.
  expect(getData.mock.calls).toEqual([[], [{ school_track_id: 12, school_track_name: 'Havo' }], []]);
  await expect.element(button('Subject')).not.toBeInTheDocument();
});

test('a search drops the order; without a match it says so, and an emptied field keeps the focus', async () => {
  show({ sort_direction: 'desc' });
  await field.fill('xyz');
  await expect.element(page.getByRole('heading', { name: "No results for 'xyz'." })).toBeVisible();
  // `sort_direction` is gone from the address, though the screen started with it.
  expect(address()).toBe('/en/learn/books?search_terms=xyz');
  await expect.element(button('Filter')).toBeDisabled();

  // What the servers hold is still on its way.
  show({}, { isResults: false });
  // After this there are neither results nor applied filters to justify the field. It stays
  // because the change itself marks it as kept, and `loadingResults`, whose end would undo that,
  // does not change here.
  await field.fill('');
  await expect.poll(address).toBe('/en/learn/books');
  await expect.element(field).toHaveFocus();
});

test('an empty list offers nothing to search', async () => {
  // Nothing is applied and nothing was changed before, so neither reason for offering the search
  // holds.
  show({}, { isResults: false, availableFilters: {}, emptyTitle: 'No books yet' });
  await expect.element(page.getByRole('heading', { name: 'No books yet' })).toBeVisible();
  await expect.element(field).not.toBeInTheDocument();
  await expect.element(button('Filter')).not.toBeInTheDocument();
});

test('a screen can keep its address, and fetch by itself', async () => {
  // The filter is still shown as applied, here from a number and not a text; only the address and
  // the fetching are left to the screen.
  show({ grade_number: 2 }, { preventHistoryChange: true, preventSearch: true });
  await expect.element(button('School year 2')).toBeVisible();
  expect(address()).toBe('/en/learn/books');
  expect(getData).not.toHaveBeenCalled();
});
