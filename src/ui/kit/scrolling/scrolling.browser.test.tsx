/*
 * Checks the scrolling components in a real browser, since they depend on layout, observers and
 * pointer events. Each test draws a component, acts as a user would and looks at the callbacks or
 * the measured sizes. What must happen is polled for; where observers must stay silent, the test
 * lets frames pass first, or it would succeed before they had reported.
 */
import { createPortal } from 'react-dom';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { draw } from '../base/draw.tsx';
import { DragAndDrop, type DragItemProps } from './DragAndDrop.tsx';
import { InfiniteLoad } from './InfiniteLoad.tsx';
import { Swiper } from './Swiper.tsx';
import { useDynamicMatchQTHeight } from './useDynamicMatchQTHeight.ts';

test('an endless list asks once for each page, and not while it loads or has all', async () => {
  const load = vi.fn();
  // Each result is 100 px high in a box of 100 px. With 10 of them the end lies at 1000 px, beyond
  // the 700 px that the box and its 600 px margin reach, so nothing is asked for before a scroll.
  const list = (resultsLength: number, loading = false) => (
    <div style={{ height: 100, overflowY: 'auto' }}>
      <InfiniteLoad resultsLength={resultsLength} totalCount={20} loading={loading} handlePagination={load}>
        <div style={{ height: resultsLength * 100 }} />
      </InfiniteLoad>
    </div>
  );
  const { host, redraw } = draw(list(10));
  const scroll = (top: number) => host.firstElementChild?.scrollTo({ top });
  await new Promise(requestAnimationFrame);
  expect(load).not.toHaveBeenCalled();
  scroll(1000);
  await expect.poll(() => load.mock.calls).toHaveLength(1);
  redraw(list(10, true));
  expect(host.querySelector('.more-loader')).not.toBeNull();
  // The request failed: the same page is asked for only once its reader comes back to the end.
  redraw(list(10));
  await new Promise(requestAnimationFrame);
  expect(load).toHaveBeenCalledTimes(1);
  scroll(0);
  // The observer has to report that the end is out of reach, which clears the remembered page.
  // Scrolling back within the same frame would go unnoticed.
  await new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)));
  scroll(1000);
  await expect.poll(() => load.mock.calls).toHaveLength(2);
  // Now 20 of 20 are there, so reaching the end asks for nothing.
  redraw(list(20));
  scroll(2000);
  await new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)));
  expect(load).toHaveBeenCalledTimes(2);
});

test('a short list asks for a page that failed when its reader moves on, and when the line is back', async () => {
  const load = vi.fn();
  // One line of text leaves the end in view all the time, so no scrolling can bring it into view
  // anew.
  const list = (loading: boolean) => (
    <InfiniteLoad resultsLength={1} totalCount={20} loading={loading} handlePagination={load}>
      One
    </InfiniteLoad>
  );
  const { redraw } = draw(list(false));
  await expect.poll(() => load.mock.calls).toHaveLength(1);
  // Loading stops while the number of results stays the same, which is how the component
  // recognises a failure.
  const fail = () => {
    redraw(list(true));
    redraw(list(false));
  };
  fail();
  // This listener is added at once, whereas those for movements wait for the retry pause.
  window.dispatchEvent(new Event('online'));
  await expect.poll(() => load.mock.calls).toHaveLength(2);
  fail();
  const scroll = () => document.dispatchEvent(new Event('wheel'));
  // Falls within the pause, so it must not count as a new movement.
  scroll();
  await new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)));
  expect(load).toHaveBeenCalledTimes(2);
  // Each try sends another wheel event until the pause is over; dispatchEvent returns true, so the
  // calls are looked at next. The listener hears only one, so extra events add no calls.
  await expect.poll(() => scroll() && load.mock.calls).toHaveLength(3);
});

/**
 * The `fixed` field counts only where a test names it in `disabledListOptionName`.
 */
const items = [{ id: 1 }, { id: 2, fixed: true }, { id: 3 }];
const Text = ({ data }: Partial<DragItemProps>) => <div style={{ height: 40 }}>Item {data?.id}</div>;
const Field = ({ data }: Partial<DragItemProps>) => <input aria-label={`Field ${data?.id}`} />;
const Word = ({ data, onDraw }: Partial<DragItemProps> & { onDraw: (id: unknown) => void }) => {
  onDraw(data?.id);
  return <p>Word {data?.id}</p>;
};

test('an item that is carried elsewhere reports its place, counted from 1', async () => {
  const [onChange, setList] = [vi.fn(), vi.fn()];
  draw(<DragAndDrop list={items} listComponent={<Text />} onChange={onChange} setList={setList} />);
  await expect.element(page.getByText('Item 1')).toBeVisible();
  // Tab focuses the first item, a space lifts it, the arrows carry it two places down and the last
  // space drops it.
  await userEvent.keyboard('{Tab} {ArrowDown}{ArrowDown} ');
  const moved = [items[1], items[2], items[0]];
  await expect.poll(() => onChange.mock.calls).toEqual([['1', 3, items, moved]]);
  expect(setList).toHaveBeenCalledWith(moved);
});

test('an item moves with Alt and an arrow, unless it is fixed', async () => {
  const onChange = vi.fn();
  draw(<DragAndDrop list={items} listComponent={<Field />} onChange={onChange} disabledListOptionName="fixed" />);
  // Item 1 cannot go up from the first place, so only its way down is reported. Item 2 is fixed
  // and reports nothing.
  for (const id of [1, 2]) {
    await userEvent.click(page.getByLabelText(`Field ${id}`));
    await userEvent.keyboard('{Alt>}{ArrowUp}{ArrowDown}{/Alt}');
  }
  expect(onChange.mock.calls).toEqual([['1', 2, items, [items[1], items[0], items[2]]]]);
});

test('a change draws only its own item again', async () => {
  const onDraw = vi.fn();
  const list = (words: { id: number }[]) => <DragAndDrop list={words} listComponent={<Word onDraw={onDraw} />} />;
  const { redraw } = draw(list(items));
  await expect.element(page.getByText('Word 3')).toBeVisible();
  onDraw.mockClear();
  // The first two objects are the same as before and the third is an equal but new one, so only
  // that is drawn. The new `Word` element does not count, as its type and props are unchanged.
  redraw(list([...items.slice(0, 2), { id: 3 }]));
  expect(onDraw.mock.calls).toEqual([[3]]);
});

test('a row that is dragged sideways moves, and its end is no click', async () => {
  const onClick = vi.fn();
  const { host } = draw(
    <Swiper
      items={['a', 'b', 'c'].map((name) => (
        <button key={name} type="button" style={{ width: 300 }} onClick={onClick}>
          {name}
        </button>
      ))}
    />,
  );
  // Three buttons of 300 px do not fit into this width, so there is something to scroll.
  host.style.width = '400px';
  const row = host.querySelector('ul') as HTMLElement;
  await userEvent.dragAndDrop(row, row, { sourcePosition: { x: 250, y: 10 }, targetPosition: { x: 50, y: 10 } });
  // The pointer went from 250 to 50, a way of -200, which is subtracted from the starting position
  // of 0.
  expect(row.scrollLeft).toBe(200);
  expect(onClick).not.toHaveBeenCalled();
  // A new press clears the memory of the drag, so this click gets through.
  await userEvent.click(page.getByText('b'));
  expect(onClick).toHaveBeenCalledOnce();
});

test('a menu that was opened from the row takes a click of an unsteady hand', async () => {
  const onClick = vi.fn();
  // The button stands in the body, but React still passes its events to the row.
  const entry = createPortal(
    <button type="button" style={{ width: 100 }} onClick={onClick}>
      Edit
    </button>,
    document.body,
  );
  draw(<Swiper items={[entry]} />);
  const button = page.getByText('Edit');
  // 20 px is more than the 5 px a click may stray, so the click survives only because a press
  // outside the row's own element starts no drag.
  await userEvent.dragAndDrop(button, button, { sourcePosition: { x: 20, y: 5 }, targetPosition: { x: 40, y: 5 } });
  expect(onClick).toHaveBeenCalledOnce();
});

function Boxes({ heights }: { heights: number[] }) {
  // The hook measures again when the identity of `heights` changes. An array built in here would
  // be new after each measuring and never let it rest.
  const { maxHeight, setAnswerRef } = useDynamicMatchQTHeight([heights]);
  return heights.map((height, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: boxes have no identity
    <div key={index} ref={(box) => setAnswerRef(index, box)} style={{ minHeight: maxHeight }}>
      <div style={{ height }} />
    </div>
  ));
}

// The tallest box decides, but no height falls below 56 px, or 72 px in windows narrower than 768
// px.
test.each([
  [[30, 60, 90], 1280, 90],
  [[30, 30], 1280, 56],
  [[30, 30], 400, 72],
])('boxes of %j px in a window of %i px are %i px high', async (heights, width, expected) => {
  await page.viewport(width, 800);
  const { host } = draw(<Boxes heights={heights} />);
  // Measuring waits for a timer, so the height is not there right after drawing.
  await expect.poll(() => (host.firstElementChild as HTMLElement).offsetHeight).toBe(expected);
});
