import { configureStore } from '@reduxjs/toolkit';
import { Provider } from 'react-redux';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { handleError } from '../core/failures/errors.ts';
import { draw } from '../ui/kit/base/draw.tsx';
import { Overlays } from './Overlays.tsx';

afterEach(() => void vi.restoreAllMocks());

test('a dialog that did not load is fetched again with the next click, and its failure shows once', async () => {
  const store = configureStore({
    reducer: (failures: number = 0, action) => (handleError.match(action) ? failures + 1 : failures),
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
  await expect.poll(() => load.mock.calls.length).toBe(4);
  isConnected = true;
  document.body.click();
  await expect.element(page.getByText('Delete the list?')).toBeVisible();
  expect(store.getState()).toBe(1);
});
