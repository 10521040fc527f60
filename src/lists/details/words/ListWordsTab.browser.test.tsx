/*
 * Runs the words tab in a browser against the app's own store, and checks which modes and orders
 * the menus offer and what a change of order does to the selection. `openList` puts a made-up
 * record into the slice, draws the tab and returns helpers that click and read the page.
 */
import { Provider, useSelector } from 'react-redux';
import { afterEach, beforeAll, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { startTexts } from '../../../core/translation/translation.ts';
import { completeStore, store } from '../../../store.ts';
import { draw } from '../../../ui/kit/base/draw.tsx';
import type { WordList } from '../../records.ts';
import { clearListDetails, getListDetailsSuccess } from '../actions.ts';
import type { WithListDetails } from '../reducer.ts';
import { ListWordsTab } from './ListWordsTab.tsx';

// Texts are their own keys. The store has all slices, as for every page.
beforeAll(() => Promise.all([startTexts({ language: 'cimode' }), completeStore()]));
// All tests share one store, so a list left behind would still be there when the next test starts.
afterEach(() => void store.dispatch(clearListDetails()));

/**
 * Reads the slice as a page would, so the tab gets the reduced state, with `exerciseTypes` filled
 * from the record's `exercise_types`.
 */
const Tab = () => (
  <ListWordsTab list={useSelector((state: WithListDetails) => state.listDetailsReducer)} locked={false} />
);
/**
 * The code doubles as the name, so a menu entry can be looked up by it.
 */
const modes = ['learn', 'multiple_choice'].map((code) => ({ code, name: code, icon_name: '' }));

/** A list whose words went worse the later they stand. */
function openList(count: number, list: WordList = {}) {
  // Ids 0 and 1 are good, the rest bad, and the percentage falls by one with each word. Only the
  // sequence of these numbers matters.
  const words = Array.from({ length: count }, (_, id) => ({
    id,
    words: [`word ${id}`, ''] as [string, string],
    all_results_performance: { performance_category: id < 2 ? 'good' : 'bad', correctness_percentage: -id },
  }));
  // `bad` stands before `good`, and the last test expects just that: words 3 and 2, then 1 and 0.
  const order = { performance_section_order: ['bad', 'good'] };
  store.dispatch(
    getListDetailsSuccess({ id: 1, words_with_performance: words, exercise_types: modes, ...order, ...list }),
  );
  const { host } = draw(
    <Provider store={store}>
      <Tab />
    </Provider>,
  );
  const button = (place: string) => host.querySelector<HTMLElement>(`.words-bar ${place} button`);
  return {
    // Takes the place on the page, not the id: in the last test `press(0)` hits `word 3`.
    press: (word: number) => host.querySelectorAll<HTMLElement>('.list-section-item')[word]?.click(),
    isAnySelected: () => host.querySelector('.selection-menu-btn') !== null,
    // Leaves out sections directly inside a hidden element, so words of a view that is kept but
    // not shown do not count.
    shown: () =>
      [...host.querySelectorAll(':not([hidden]) > .list-section .first-word')].map((word) => word.textContent),
    /** The entries of the menu for practice or for the order, by their texts. */
    openMenu: async (menu: 'practice' | 'order') => {
      // A menu still on the page from before could be taken for the new one, so this waits until
      // it is gone.
      await expect.poll(() => document.querySelector('.vorp-dropdown-options')).toBeNull();
      button(menu === 'order' ? '.view-menu' : '.vorp-dropdown')?.click();
      const opened = await page.getByRole('dialog').findElement();
      const entries = [...opened.querySelectorAll('button')];
      // Texts are keys here, so the part after the last dot names an entry: `a.b.original` is
      // found as `original`. A mode's name has no dot and stays whole.
      return new Map(entries.map((entry) => [entry.textContent.split('.').at(-1), entry]));
    },
  };
}

// Multiple choice needs four words. With none selected the whole list counts, otherwise only the
// selection: of 9 words, 3 selected are too few and 4 are enough.
test.each([
  [3, 0, false],
  [4, 0, true],
  [9, 3, false],
  [9, 4, true],
])('of %d words with %d selected, multiple choice is offered: %s', async (count, selected, isOffered) => {
  const list = openList(count);
  for (let word = 0; word < selected; word++) list.press(word);
  expect((await list.openMenu('practice')).has('multiple_choice')).toBe(isOffered);
});

// The order by all results appears from the first practice on, the one by last results only from
// the fourth.
test.each([
  [0, ['original', 'alphabetical']],
  [1, ['original', 'alphabetical', 'all_results']],
  [3, ['original', 'alphabetical', 'all_results']],
  [4, ['original', 'alphabetical', 'all_results', 'last_results']],
])('a list practised %d times has these orders', async (times_practiced, orders) => {
  expect([...(await openList(1, { times_practiced }).openMenu('order')).keys()]).toEqual(orders);
});

test('a practised list opens with its weakest words, and nothing stays selected in another order', async () => {
  const list = openList(4, { times_practiced: 1 });
  expect(list.shown()).toEqual(['word 3', 'word 2', 'word 1', 'word 0']);
  list.press(0);
  // The selection has to be seen first. Otherwise the final check would pass even if no word had
  // ever been selected.
  await expect.poll(list.isAnySelected).toBe(true);
  (await list.openMenu('order')).get('original')?.click();
  await expect.poll(list.shown).toEqual(['word 0', 'word 1', 'word 2', 'word 3']);
  expect(list.isAnySelected()).toBe(false);
});
