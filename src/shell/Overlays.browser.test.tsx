/*
 * Draws `Overlays` in a real browser, with small stores and dialogs made for each test. The tests
 * are about timing: code that arrives after its page was left, a dialog that opens again while it
 * fades, and code that fails to load at first. Because history, loading and fading take their
 * time, most steps wait for a visible result before the next one begins.
 */
import { configureStore, createAction } from '@reduxjs/toolkit';
import { useEffect, useState } from 'react';
import { flushSync } from 'react-dom';
import { Provider, useDispatch, useSelector } from 'react-redux';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { history } from '../core/addresses/history.ts';
import { handleError } from '../core/failures/errors.ts';
import { draw } from '../ui/kit/base/draw.tsx';
import { Modal } from '../ui/kit/overlays/modal/Modal.tsx';
import { Overlays } from './Overlays.tsx';

const closeQuestion = createAction('CLOSE');
const isOpen = (state: { isOpen: boolean }) => state.isOpen;
function Question() {
  const dispatch = useDispatch();
  const isOpenNow = useSelector(isOpen);
  return <Modal isOpen={isOpenNow} title="Delete the list?" onClose={() => dispatch(closeQuestion())} />;
}

test('a dialog whose code comes after its page was left does not show over the next one', async () => {
  const store = configureStore({
    reducer: (state = { isOpen: true }, action) => (closeQuestion.match(action) ? { isOpen: false } : state),
  });
  // The promise of `load` stays open until the test calls this, which lets it go back before the
  // code arrives.
  let answer = () => {};
  const load = () =>
    new Promise<{ default: typeof Question }>((resolve) => {
      answer = () => resolve({ default: Question });
    });
  const { pathname } = history.location;
  // Gives Back a page to leave; the step back is the POP that the waiting dialog listens for.
  history.push('/list');
  draw(
    <Provider store={store}>
      <Overlays overlays={[{ name: 'Question', isOpen, load }]} />
    </Provider>,
  );
  history.back();
  // `history.back()` takes effect later. If the code arrived before that, the test would no longer
  // cover a dialog that comes too late.
  await expect.poll(() => history.location.pathname).toBe(pathname);
  answer();
  // Only the dialog's own `onClose` dispatches the closing action, so the store shows that the
  // dialog was closed and not merely hidden.
  await expect.poll(() => isOpen(store.getState())).toBe(false);
});

const fetchData = vi.fn();
const clear = vi.fn();
function Folder() {
  // Runs once per mount, so its calls count how often the dialog was mounted.
  useEffect(fetchData, []);
  const [name, setName] = useState('');
  return (
    <Modal isOpen={useSelector(isOpen)} title="Folder" clearState={clear}>
      <input aria-label="Name" value={name} onChange={({ target }) => setName(target.value)} />
    </Modal>
  );
}

test('each opening begins anew, also one that comes before the last has faded away', async () => {
  // Any action but CLOSE opens the dialog, including the one with which the store sets itself up.
  const store = configureStore({ reducer: (_state = { isOpen: true }, { type }) => ({ isOpen: type !== 'CLOSE' }) });
  // `flushSync` draws each change at once. Otherwise CLOSE and OPEN could fall into one render,
  // and the dialog would never notice that it was closed.
  const dispatch = (type: string) => flushSync(() => store.dispatch({ type }));
  draw(
    <Provider store={store}>
      <Overlays overlays={[{ name: 'Folder', isOpen, load: async () => ({ default: Folder }) }]} />
    </Provider>,
  );
  const name = page.getByLabelText('Name');
  await name.fill('Verbs');
  dispatch('CLOSE');
  dispatch('OPEN');
  // The second opening has a new key, so a new `Folder` with an empty name replaces the one that
  // was fading.
  await expect.element(name).toHaveValue('');
  // What the next opening has put into the slice stays there.
  expect(clear).not.toHaveBeenCalled();

  await name.fill('Verbs');
  dispatch('CLOSE');
  // This time nothing opens it again, so the fade ends and the dialog leaves the page, which is
  // when its slice is cleared.
  await expect.element(name).not.toBeInTheDocument();
  expect(clear).toHaveBeenCalledOnce();
  // Counts afresh, so the single call expected below belongs to the last opening. A key that
  // changed only after that opening had mounted would mount the dialog twice and fetch twice.
  fetchData.mockClear();
  dispatch('OPEN');
  await expect.element(name).toHaveValue('');
  dispatch('CLOSE');
  await expect.element(name).not.toBeInTheDocument();
  expect(fetchData).toHaveBeenCalledOnce();
});

// Gives the window its own `fetch` back, which the last test replaces.
afterEach(() => void vi.restoreAllMocks());

test('a dialog that did not load is fetched again with the next click, and its failure shows once', async () => {
  const store = configureStore({
    reducer: (failures: number = 0, action) => (handleError.match(action) ? failures + 1 : failures),
    // The toolkit's default check would complain about an action that carries an `Error` object.
    middleware: (defaults) => defaults({ serializableCheck: false }),
  });
  vi.spyOn(window, 'fetch').mockRejectedValue(new TypeError('No connection'));
  let isConnected = false;
  const load = vi.fn(async () => {
    if (!isConnected) throw new TypeError('No connection');
    return { default: () => <p>Delete the list?</p> };
  });
  draw(
    <Provider store={store}>
      <Overlays overlays={[{ name: 'Question', isOpen: () => true, load }]} />
    </Provider>,
  );
  await expect.poll(store.getState).toBe(1);
  document.body.click();
  // The click has led to new attempts, and the connection returns only after the fourth call, so
  // it takes another click to bring the dialog.
  await expect.poll(() => load.mock.calls.length).toBe(4);
  isConnected = true;
  document.body.click();
  await expect.element(page.getByText('Delete the list?')).toBeVisible();
  // The count is still 1, so the failures after the first were not reported again.
  expect(store.getState()).toBe(1);
});
