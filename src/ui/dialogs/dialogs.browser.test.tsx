/*
 * Runs the confirmation and the picture dialog against a real store that holds just their two
 * reducers. The tests open a dialog by a dispatch, act on the page as a user would, and then look
 * at the mocks, the store or the DOM. The store lives through all the tests, while the React root
 * is made anew for each.
 */
import { configureStore } from '@reduxjs/toolkit';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import '../../core/translation/tables.ts';
import '../kit/base/theme.css';
import { clearConfirmationModalState, toggleConfirmModal } from './confirmation/actions.ts';
import ConfirmationModal from './confirmation/ConfirmationModal.tsx';
import { confirmationReducer } from './confirmation/reducer.ts';
import { setImagePreviewModal } from './imagePreview/actions.ts';
import ImagePreviewModal from './imagePreview/ImagePreviewModal.tsx';
import { imagePreviewReducer } from './imagePreview/reducer.ts';

const store = configureStore({
  reducer: { confirmationReducer, imagePreviewReducer },
  // A question puts callbacks into the store, which Redux Toolkit's check for serializable values
  // would warn about.
  middleware: (defaults) => defaults({ serializableCheck: false }),
});
/**
 * `closeModal` is declared below but only read when a test calls this. Since `data` is spread
 * last, a test can replace either default.
 */
const ask = (data: Parameters<typeof toggleConfirmModal>[0]) =>
  store.dispatch(toggleConfirmModal({ isOpenConfirmationModal: true, closeModal, ...data }));
const closeModal = () => store.dispatch(toggleConfirmModal({ isOpenConfirmationModal: false }));
const dialog = (name: string) => page.getByRole('dialog', { name });

const host = document.body.appendChild(document.createElement('div'));
let root = createRoot(host);
beforeEach(() => {
  // The store is shared, so a question left open would carry over. The password test, for one,
  // never closes its own.
  store.dispatch(clearConfirmationModalState());
  flushSync(() =>
    root.render(
      <Provider store={store}>
        <ConfirmationModal />
        <ImagePreviewModal />
      </Provider>,
    ),
  );
});
afterEach(() => {
  // Takes away any dialog still open. A root that was unmounted cannot render again, so the next
  // test needs a new one on the same host.
  root.unmount();
  root = createRoot(host);
});

test('a question with a password waits for one and hands it over', async () => {
  const submitModal = vi.fn();
  ask({ title: 'Delete your account?', withPassword: true, submitModal, submitBtnTitle: 'Delete' });
  const submit = dialog('Delete your account?').getByRole('button', { name: 'Delete' });
  await expect.element(submit).toBeDisabled();
  await userEvent.type(document.querySelector('[name=oldPassword]') as Element, 'secret');
  await submit.click();
  expect(submitModal).toHaveBeenCalledExactlyOnceWith('secret');
});

test('a double click answers a question once', async () => {
  // The mock closes the dialog as a real callback would, so the second click meets a question that
  // is already answered.
  const submitModal = vi.fn(closeModal);
  ask({ title: 'Delete the list?', submitModal, submitBtnTitle: 'Delete' });
  await dialog('Delete the list?').getByRole('button', { name: 'Delete' }).dblClick();
  expect(submitModal).toHaveBeenCalledOnce();
});

test('a question that follows at once takes nothing over from the one before', async () => {
  ask({ title: 'First?', withPassword: true, submitBtnColor: 'green', submitBtnTitle: 'Yes' });
  await expect.element(dialog('First?')).toBeVisible();
  // Nothing is awaited between closing and asking again, so the fields of the first question are
  // still in the store when the second one arrives.
  closeModal();
  const submitModal = vi.fn();
  ask({ title: 'Second?', submitModal, submitBtnTitle: 'Sure' });
  // `withPassword` is the telling field: the first question set it to true and the second does not
  // mention it, so false can only come from the initial state.
  expect(store.getState().confirmationReducer).toMatchObject({ withPassword: false, submitBtnIcon: 'trash-can' });
  await dialog('Second?').getByRole('button', { name: 'Sure' }).click();
  expect(submitModal).toHaveBeenCalledWith('');
});

test('a press beside the picture closes the preview, one on the picture does not', async () => {
  const picture = "data:image/svg+xml,<svg xmlns='http://www.w3.org/2000/svg' width='50' height='50'/>";
  store.dispatch(setImagePreviewModal({ open: true, imageSrc: picture }));
  await page.getByRole('img', { name: 'preview' }).click();
  // Polls because the class is added with a delay. Finding it after the press on the picture shows
  // that the press did not close the dialog.
  await expect.poll(() => document.querySelector('.media-modal')?.className).toContain('open');
  // Near the corner the press hits the layer or a direct child of it, which MediaModal takes as a
  // press outside the picture.
  await page.getByRole('dialog').click({ position: { x: 5, y: 5 } });
  // The store changes only once the dialog has faded out, hence the poll. The address stays, since
  // closing sends nothing but `open: false`.
  await expect.poll(() => store.getState().imagePreviewReducer).toEqual({ open: false, imageSrc: picture });
  expect(document.querySelector('.media-modal')).toBeNull();
});
