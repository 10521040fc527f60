/*
 * Checks in a real browser what the display components report to their owners: which callbacks
 * run, in what order and with what arguments. Most components are drawn with fixed props, so a
 * reported change does not come back as a new value.
 */
import { createRef } from 'react';
import { flushSync } from 'react-dom';
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { draw } from '../base/draw.tsx';
import { Accordion, type AccordionHandle } from './Accordion.tsx';
import { Checkbox } from './Checkbox.tsx';
import { ProgressBar } from './ProgressBar.tsx';
import { Switch } from './Switch.tsx';
import { Toast } from './Toast.tsx';

test('a checkbox reports the wished state, after the click with the keys that were held', async () => {
  const calls: unknown[] = [];
  const onCardClick = vi.fn();
  draw(
    // biome-ignore lint/a11y: a card that can be clicked
    <div onClick={onCardClick}>
      <Checkbox
        checked={false}
        name="list"
        value={7}
        text="Animals"
        propagationStop
        onClick={({ shiftKey }) => calls.push(shiftKey)}
        onChange={(...change) => calls.push(change)}
      />
    </div>,
  );
  // Both callbacks write to the same array, so the expected list also proves the order: first the
  // Shift state from `onClick`, then the arguments of `onChange`. The box is drawn unchecked,
  // hence the reported true.
  await userEvent.click(page.getByText('Animals'), { modifiers: ['Shift'], force: true });
  expect(calls).toEqual([true, [true, 'list', 7]]);
  expect(onCardClick).not.toHaveBeenCalled();
});

// The switch has its `onClick` on the label and `disabled` on the input. The click on the title
// therefore still reaches the handler, while the browser does not pass it on to a disabled input.
test('a disabled switch changes nothing and still hears the click', async () => {
  const [onClick, onChange] = [vi.fn(), vi.fn()];
  draw(<Switch checked={false} disabled title="Only for teachers" onClick={onClick} onChange={onChange} />);
  await userEvent.click(page.getByText('Only for teachers'), { force: true });
  expect(onClick).toHaveBeenCalledOnce();
  expect(onChange).not.toHaveBeenCalled();
});

test('an accordion opens on a click, unless it is disabled or its owner opens it', async () => {
  const handle = createRef<AccordionHandle>();
  const onChange = vi.fn();
  const { redraw } = draw(<Accordion ref={handle} section="Chapter" content="Words" onChange={onChange} />);
  await userEvent.click(page.getByText('Chapter'));
  await userEvent.click(page.getByRole('button', { name: 'Chapter' }));
  // The first click opened it and the second closed it, which also leaves it closed for the loop
  // below.
  expect(onChange.mock.calls).toEqual([[true], [false]]);

  for (const state of [{ disabled: true }, { disabledAction: true }]) {
    redraw(<Accordion ref={handle} section="Chapter" content="Words" onChange={onChange} {...state} />);
    await userEvent.click(page.getByText('Chapter'));
    expect(handle.current?.getExpandState()).toBe(false);
  }
  // The last round left `disabledAction` set, yet the handle still opens it. The count stays at
  // the two clicks from above, so this opening is not reported to `onChange`.
  handle.current?.toggleAccordion(true, false);
  // The call comes from outside a React event, so the new state may be rendered a moment later.
  await expect.poll(() => handle.current?.getExpandState()).toBe(true);
  expect(onChange).toHaveBeenCalledTimes(2);
});

test('a progress bar can be sought in by mouse and keys', async () => {
  const seek = vi.fn();
  const { host } = draw(<ProgressBar value={30} getSelectedPosition={seek} aria-label="Song" />);
  // A fixed width makes the share predictable: x 150 of 200 px is 75 percent.
  host.style.width = '200px';
  const bar = page.getByRole('slider');
  await userEvent.click(bar, { position: { x: 150, y: 4 }, force: true });
  (bar.element() as HTMLElement).focus();
  await userEvent.keyboard('{ArrowRight}{End}');
  // A precision of -1 accepts less than 5 either way, which leaves room for rounding of the mouse
  // position. The value stays at 30 throughout, so ArrowRight gives 35, and End gives 30 + 100,
  // clamped to 100.
  expect(seek.mock.calls).toEqual([[expect.closeTo(75, -1)], [35], [100]]);
});

test('a toast leaves by itself, and its owner hears of it once', () => {
  // Only these two are faked; the other clocks and schedulers go on as usual.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  // Without flushSync the state set by a timer might not be rendered yet when the next line looks
  // at the page.
  const pass = (ms: number) => flushSync(() => vi.advanceTimersByTime(ms));
  const onClose = vi.fn();
  draw(<Toast title="Copied" timeout={5000} onClose={onClose} />);
  pass(5000);
  expect(document.querySelector('.vorp-toast.unmount')).not.toBeNull();
  expect(onClose).not.toHaveBeenCalled();
  // The first step only began the leaving, which starts a second timer of 200 ms. This step runs
  // well past it, to show that no further call follows.
  pass(1000);
  expect(onClose).toHaveBeenCalledOnce();
});
