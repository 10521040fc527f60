/*
 * Runs the card menu in a real browser, inside a clickable card with one visible and one hidden
 * option. The tests check the scroll lock on both sides of its width limit, and that choosing an
 * entry acts once, closes the menu and leaves the card alone.
 */
import { flushSync } from 'react-dom';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import '../../core/translation/tables.ts';
import '../kit/base/theme.css';
import { ActionCardDropdown } from './ActionCardDropdown.tsx';

const exerciseTypes = [{ code: 'learn', name: 'Learn', icon_name: 'academic', availability_label: 'New' }];
const list = { id: 7 };
const edit = vi.fn();
const options = [
  { name: 'Edit', icon_name: 'create', handler: edit },
  { name: 'Publish', icon_name: 'publish', handler: vi.fn(), notShow: true },
];
const openCard = vi.fn();

let root: Root;
beforeEach(() => {
  root = createRoot(document.body.appendChild(document.createElement('div')));
  // Renders synchronously, so the button is in the page before a test looks for it.
  flushSync(() =>
    root.render(
      // biome-ignore lint/a11y: a card as screens build them
      <div onClick={openCard}>
        <ActionCardDropdown data={list} options={options} exerciseTypes={exerciseTypes} stopPropagation />
      </div>,
    ),
  );
});
afterEach(() => root.unmount());

// The lock applies below 768 px, so 767 is the widest window that gets it and 768 the narrowest
// that does not.
test.each([767, 768])('in a window of %i px the page stands still only under a drawer', async (width) => {
  await page.viewport(width, 800);
  const isLocked = () => document.documentElement.classList.contains('hide-scroll');
  await page.getByRole('button').click();
  await expect.element(page.getByRole('button', { name: 'Edit' })).toBeVisible();
  expect(isLocked()).toBe(width === 767);
  await page.getByRole('button', { name: 'Edit' }).click();
  // Polls, because the class goes only 200 ms after the menu has closed.
  await expect.poll(isLocked).toBe(false);
});

test('an entry acts on the card once, also when clicked twice, closes the menu and does not open the card', async () => {
  edit.mockClear();
  // Twice: the value that closes the menu is another one each time.
  for (const _time of [1, 2]) {
    await page.getByRole('button').click();
    expect(page.getByRole('button', { name: 'Publish' }).query()).toBeNull();
    await page.getByRole('button', { name: 'Edit' }).dblClick();
    await expect.poll(() => document.querySelector('.dropdown-options-wrap')).toBeNull();
  }
  // Two rounds of a double click are four clicks but must give two calls, each with the card's
  // record.
  expect(edit.mock.calls.map(([, data]) => data)).toEqual([list, list]);
  expect(openCard).not.toHaveBeenCalled();
});
