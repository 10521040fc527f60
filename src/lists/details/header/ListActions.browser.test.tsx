/*
 * Renders the header actions of a list against the real store and checks what each kind of user is
 * offered, how the share switch reacts to refusals, and that a visitor's presses send no request.
 * openMenu puts a list into the store, draws the component and opens its menu; the tests then read
 * or press what it returns. The store outlives a test, so the list is cleared after each one.
 */
import { Provider } from 'react-redux';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { startTexts } from '../../../core/translation/translation.ts';
import { store } from '../../../store.ts';
import { draw } from '../../../ui/kit/base/draw.tsx';
import type { WordList } from '../../records.ts';
import { clearListDetails, getListDetailsSuccess } from '../actions.ts';
import { ListActions } from './ListActions.tsx';

// Texts are their own keys.
beforeAll(() => startTexts({ language: 'cimode' }));
afterEach(() => {
  vi.restoreAllMocks();
  store.dispatch(clearListDetails());
});

/**
 * The list goes into the store before drawing, because ListActions renders nothing without an id.
 * The buttons are collected before the menu opens, so they are only those of the header, and the
 * last of them opens the menu.
 */
async function openMenu(list: WordList, props: Parameters<typeof ListActions>[0] = {}) {
  store.dispatch(getListDetailsSuccess({ id: 1, title: 'One', ...list }));
  const { host } = draw(
    <Provider store={store}>
      <ListActions {...props} />
    </Provider>,
  );
  const buttons = [...host.querySelectorAll('button')];
  buttons.at(-1)?.click();
  const menu = await page.getByRole('dialog').findElement();
  const textOf = (element: Element) => element.textContent?.split('.')[1];
  return {
    menu,
    beside: buttons.map((button) => button.querySelector('i')?.className.split('icon-')[1]).join(' '),
    // The entries that only phones show stand beside the menu elsewhere.
    entries: [...menu.querySelectorAll('.section > .section-item')].map(textOf).join(' '),
    canShare: Boolean(menu.querySelector('[role=switch]')),
  };
}

test.each<[string, WordList, { beside: string; entries: string; canShare: boolean }]>([
  [
    'an own list',
    { is_own_list: true },
    { beside: 'add create more-vert', entries: 'make_a_copy to_print practice_combined remove', canShare: true },
  ],
  [
    "a publisher's own list",
    { is_own_list: true, is_from_publisher: true },
    { beside: 'add more-vert', entries: 'make_a_copy to_print practice_combined', canShare: true },
  ],
  ["another user's list", {}, { beside: 'add copy more-vert', entries: 'to_print practice_combined', canShare: false }],
])('%s offers', async (_name, list, expected) => expect(await openMenu(list)).toMatchObject(expected));

test('the switch goes back when the server refuses to hide a list, unless it was moved since', async () => {
  // Holds each request open, so that the test can refuse them one by one, after all three clicks.
  const refusals: (() => void)[] = [];
  vi.spyOn(window, 'fetch').mockImplementation(
    () => new Promise((resolve) => refusals.push(() => resolve(Response.json({}, { status: 500 })))),
  );
  const { menu } = await openMenu({ is_own_list: true, shared: true });
  const toggle = menu.querySelector('input') as HTMLInputElement;
  for (const shared of [false, true, false]) {
    toggle.click();
    await expect.poll(() => toggle.checked).toBe(shared);
  }
  await expect.poll(() => refusals.length).toBe(3);
  // The first refusal belongs to a change that two later ones have replaced. Its notification
  // shows that it has been handled, and the switch still stands at false. The refusal of the third
  // brings back the stored true.
  refusals[0]?.();
  await expect.poll(() => store.getState().notificationReducer.notifications.length).toBe(1);
  expect(toggle.checked).toBe(false);
  refusals[2]?.();
  await expect.poll(() => toggle.checked).toBe(true);
});

test('a visitor is asked to sign up, and the server nothing', async () => {
  const ask = vi.spyOn(window, 'fetch');
  const setIsOpenRegisterModal = vi.fn();
  const { menu } = await openMenu({ shared: true }, { isPublic: true, setIsOpenRegisterModal });
  for (const button of menu.querySelectorAll('button')) button.click();
  // Two entries for adding, then copy, print and combined practice make five; another user's list
  // has no edit, remove or switch.
  expect(setIsOpenRegisterModal.mock.calls).toEqual(Array(5).fill([true]));
  expect(ask).not.toHaveBeenCalled();
});
