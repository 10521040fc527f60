/*
 * Checks that a press reports one change and that marking one row leaves the others undrawn. `row`
 * makes words that log when they are read, and `drawRows` mounts the rows with a store and returns
 * `show` to draw a new set in the same place.
 */
import { configureStore } from '@reduxjs/toolkit';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { draw } from '../../ui/kit/base/draw.tsx';
import { playButtonReducer } from '../../ui/media/speech/reducer.ts';
import type { WordRow } from '../records.ts';
import { ListSectionItem, type ListSectionItemProps } from './ListSectionItem.tsx';
import { toggleCheckedRange } from './wordRows/wordRows.ts';

const store = configureStore({ reducer: { playButtonReducer } });
/** A row that tells when it is drawn. */
const row = (id: string, drawn: string[] = []): WordRow => ({
  id,
  isChecked: false,
  // A getter, so that each read while drawing leaves the id in `drawn`.
  get words(): [string, string] {
    drawn.push(id);
    return [id, id];
  },
});

/**
 * One `onChange` serves all draws of a set; a new function each time would get past the memo and
 * draw every row again.
 */
function drawRows(rows: WordRow[], props: Partial<ListSectionItemProps> = {}) {
  const onChange = vi.fn();
  const list = (items: WordRow[]) => (
    <Provider store={store}>
      {items.map((item) => (
        <ListSectionItem key={item.id} item={item} sectionId="s" onChange={onChange} {...props} />
      ))}
    </Provider>
  );
  const { host, redraw } = draw(list(rows));
  return { host, onChange, show: (items: WordRow[]) => redraw(list(items)) };
}

test('a press on the row, its words or its box is one change; a locked row has none', () => {
  const { host, onChange } = drawRows([row('a')]);
  for (const place of ['li', '.first-word', '.box']) host.querySelector<HTMLElement>(place)?.click();
  // A click on the words or the box also bubbles to the `li`, so a second report from there would
  // make this more than three calls. Nothing feeds the mark back, which is why each press asks for
  // true.
  expect(onChange.mock.calls).toEqual(Array(3).fill(['s', 'a', true]));
  const locked = drawRows([row('a')], { locked: true });
  locked.host.querySelector('li')?.click();
  expect([locked.onChange.mock.calls.length, locked.host.querySelector('input')]).toEqual([0, null]);
});

test('marking one row draws no other', () => {
  const drawn: string[] = [];
  const rows = [row('a', drawn), row('b')];
  const { host, show } = drawRows(rows);
  // Forgets the reads of the first draw, so that only those caused by the mark count.
  drawn.length = 0;
  show(toggleCheckedRange(rows, 'b', true));
  expect([drawn, host.querySelectorAll('input:checked').length]).toEqual([[], 1]);
});
