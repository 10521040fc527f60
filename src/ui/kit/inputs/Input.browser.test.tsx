/*
 * Checks the fields in a browser, because focus, scrolling and disabled elements decide the
 * results. The tests draw an `Input`, act on it by keyboard, pointer, raw events or a redraw with
 * other properties, and then look at the callbacks and at the element itself.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { draw } from '../base/draw.tsx';
import { Input } from './Input.tsx';

/**
 * Looked up anew at each call. Search and password inputs do not have the role "textbox", so their
 * tests find them in other ways.
 */
const field = () => page.getByRole('textbox').element() as HTMLInputElement;

test('a search waits until typing rests, and clearing waits as well', async () => {
  // The delay needs only these two functions; the rest of the browser's clock runs on.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  const onChange = vi.fn();
  draw(<Input type="search" onChange={onChange} delayedSearchValue={1000} />);
  const search = page.getByRole('searchbox');
  await userEvent.type(search, 'abc');
  expect(onChange).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1000);
  expect(onChange.mock.calls).toEqual([['abc']]);
  await userEvent.click(page.getByRole('button'));
  // Still the one call for "abc": the empty text has to wait its 1000 ms too.
  expect(onChange).toHaveBeenCalledOnce();
  expect(document.activeElement).toBe(search.element());
  vi.advanceTimersByTime(1000);
  expect(onChange.mock.calls).toEqual([['abc'], ['']]);
});

test('Enter hands in an answer and locks the field until it is freed', async () => {
  const onKeyDown = vi.fn();
  const { redraw } = draw(<Input type="simple" focus onKeyDown={onKeyDown} />);
  await userEvent.keyboard('kat{Enter}');
  // One call with no arguments: the key event is not passed on.
  expect(onKeyDown.mock.calls).toEqual([[]]);
  expect(field().disabled).toBe(true);
  expect(document.activeElement).toBe(document.body);

  // The field is already locked by Enter. `isSetDisabled` has to turn true first, because a
  // missing value counts as false and going straight to false would be no change.
  redraw(<Input type="simple" focus onKeyDown={onKeyDown} isSetDisabled />);
  expect(field().disabled).toBe(true);
  redraw(<Input type="simple" focus onKeyDown={onKeyDown} isSetDisabled={false} />);
  expect(field().disabled).toBe(false);
  expect(document.activeElement).toBe(field());
});

test('a field that is locked from outside loses the focus and tells its owner', () => {
  const onBlur = vi.fn();
  const { redraw } = draw(<Input type="simple" focusOnMount onBlur={onBlur} />);
  redraw(<Input type="simple" focusOnMount onBlur={onBlur} isSetDisabled />);
  expect(onBlur).toHaveBeenCalledOnce();
  expect(document.activeElement).toBe(document.body);
});

test('an answer that can no longer be changed is read from its beginning', () => {
  // 14 characters, 20 times over, make 280: wide enough to scroll. `maxLength` limits typing only,
  // not a value that is set.
  const answer = { type: 'simple', value: 'a long answer '.repeat(20) } as const;
  const { redraw } = draw(<Input {...answer} focusOnMount />);
  field().scrollTo({ left: 200 });
  redraw(<Input {...answer} disabled />);
  expect(field().scrollLeft).toBe(0);
});

test('Enter leaves a field free that keeps its focus', async () => {
  const onKeyDown = vi.fn();
  draw(<Input type="default" focusOnMount noBlurWithoutValue onKeyDown={onKeyDown} />);
  await userEvent.keyboard('{Enter}');
  expect(onKeyDown).toHaveBeenCalledOnce();
  expect(document.activeElement).toBe(field());
});

test('a held Enter hands in once', () => {
  const onKeyDown = vi.fn();
  // Without `noBlurWithoutValue` the first Enter would lock the field, and the lock could hide a
  // missing check for repeats.
  draw(<Input type="default" noBlurWithoutValue onKeyDown={onKeyDown} />);
  // The events must bubble, since React listens at the root and not at the input.
  for (const repeat of [false, true, true])
    field().dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true, repeat }));
  expect(onKeyDown).toHaveBeenCalledOnce();
});

test('a refused copy is reported with the text', async () => {
  vi.spyOn(navigator.clipboard, 'writeText').mockRejectedValue(new Error('denied'));
  const onCopy = vi.fn();
  draw(<Input type="copy" label="Link" value="pelmora.example/1" onCopy={onCopy} />);
  await userEvent.click(page.getByRole('button'));
  expect(onCopy).toHaveBeenCalledWith(true, 'pelmora.example/1');
});

test('a password can be looked at once there is one', async () => {
  draw(<Input type="password" label="Password" />);
  const password = page.getByLabelText('Password');
  // An empty password has nothing to reveal, so the button is not drawn yet.
  expect(page.getByRole('button').elements()).toHaveLength(0);
  await userEvent.type(password, 'geheim');
  await userEvent.click(page.getByRole('button'));
  expect((password.element() as HTMLInputElement).type).toBe('text');
});
