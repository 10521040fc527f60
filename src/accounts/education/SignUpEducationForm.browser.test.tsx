/*
 * Draws the settings variant of the form on the real store, with `fetch` replaced by a small
 * server that remembers what was saved. The store and `stored` are shared by the tests and not
 * reset between them, so the second test starts from what the first one saved.
 */
import { Provider, useSelector } from 'react-redux';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { startTexts } from '../../core/translation/translation.ts';
import { getUserDataSuccess } from '../../core/user/actions.ts';
import { type RootState, store } from '../../store.ts';
import texts from '../../texts/enLocale.json';
import { draw } from '../../ui/kit/base/draw.tsx';
import { getUserDetails } from '../settings/actions.ts';
import { saveEducationDetailsRequest } from './actions.ts';
import { SignUpEducationForm } from './SignUpEducationForm.tsx';

const countries = [
  { id: 1, name: 'Nederland', code: 'nl' },
  { id: 2, name: 'België', code: 'be' },
];
const classes = [
  { grade_id: 1, title: 'Year 1' },
  { grade_id: 2, title: 'Year 2' },
];
const education_types = [
  { id: 1, title: 'Secondary', options: [{ school_track_id: 1, title: 'Havo', options: classes }] },
];
/**
 * The record as the server holds it. A PUT replaces it as a whole with the `user` of the request,
 * and later replies return that.
 */
let stored = { country_id: 1, education_type_id: 1, school_track_id: 1, grade_id: 1 };

beforeAll(async () => {
  await startTexts({ language: 'en', tables: { en: texts } });
  // One reply carries the fields for all the requests, so the address need not be looked at. It is
  // built anew for each call because the body of a Response can be read only once.
  vi.spyOn(window, 'fetch').mockImplementation(async (_address, init) => {
    if (init?.method === 'PUT') stored = JSON.parse(String(init.body)).user;
    return Response.json({ id: 7, countries, education_types, user: stored });
  });
  store.dispatch(getUserDataSuccess({ id: 7 }));
});
beforeEach(() => {
  store.dispatch(getUserDetails());
  draw(
    <Provider store={store}>
      <Settings />
    </Provider>,
  );
});
afterAll(() => vi.restoreAllMocks());

const Settings = () => (
  <SignUpEducationForm
    settingsForm
    hideTopBar
    submitBtnTitle="Save"
    userDetails={useSelector((state: RootState) => state.profileSettingsReducer.userDetails)}
    onSubmit={(values) => store.dispatch(saveEducationDetailsRequest(values, 'settingsPage'))}
  />
);
/**
 * Both the dropdown and its options are found as buttons, so the list has to be opened before an
 * option can be clicked.
 */
const choose = async (field: string, option: string) => {
  await page.getByRole('button', { name: field }).click();
  await page.getByRole('button', { name: option }).click();
};
/**
 * A locator searches again each time it is used, so it can be made before anything is drawn.
 */
const save = page.getByRole('button', { name: 'Save' });

test('there is something to save from a change until it is saved', async () => {
  await expect.element(page.getByRole('button', { name: 'School year' })).toHaveTextContent('Year 1');
  await expect.element(save).toBeDisabled();
  await choose('School year', 'Year 2');
  await save.click();
  // The request goes out some time after the click, hence the polling. Afterwards the saved values
  // are the new starting point, which disables the button again.
  await expect.poll(() => stored).toMatchObject({ country_id: 1, education_type_id: 1, grade_id: 2 });
  await expect.element(save).toBeDisabled();
  await expect.element(page.getByRole('button', { name: 'School year' })).toHaveTextContent('Year 2');
});

test('another country takes the place of the present one once that is confirmed', async () => {
  const country = page.getByRole('button', { name: 'Country' });
  // A function, because the state has to be read afresh after each step.
  const question = () => store.getState().confirmationReducer;
  await choose('Country', 'België');
  question().closeModal?.();
  await expect.element(country).toHaveTextContent('Nederland');
  await expect.element(save).toBeDisabled();
  await choose('Country', 'België');
  question().submitModal?.('');
  await expect.element(country).toHaveTextContent('België');
  // The new country resets the type and the level, and without a level there are no classes to ask
  // for.
  await expect.element(page.getByRole('button', { name: 'School year' })).not.toBeInTheDocument();
  expect(question().isOpenConfirmationModal).toBe(false);
});
