/*
 * Tests the form's text and date fields against a real store in a browser: when errors appear, and
 * which days can be chosen and how they are stored. The tests share one store and one host
 * element; each draws its fields into the form `f`, which is unmounted afterwards. The validator
 * refuses `email` and `day` whatever they hold, so a test decides by its field names whether an
 * error exists.
 */
import { configureStore } from '@reduxjs/toolkit';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { afterEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { formReducer, setSubmitErrors } from '../../core/forms.ts';
import { Field, Form } from './Form.tsx';
import { renderDatePickerField } from './FormFields.tsx';
import { renderInputField } from './TextFields.tsx';
import '../../core/translation/tables.ts';

const host = document.body.appendChild(document.createElement('div'));
const store = configureStore({
  reducer: { form: formReducer },
  // Date fields store `Date` objects, which the toolkit's check for serializable values would
  // complain about.
  middleware: (defaults) => defaults({ serializableCheck: false }),
});
let root = createRoot(host);
const draw = (fields: React.ReactNode) =>
  root.render(
    <Provider store={store}>
      <Form name="f" validate={() => ({ email: 'Wrong address', day: true })} onSubmit={() => {}}>
        {fields}
      </Form>
    </Provider>,
  );
afterEach(() => {
  // Unmounting also makes the form dispatch `destroyForm`, so the next test does not inherit its
  // values. An unmounted root cannot render again, hence the new one.
  root.unmount();
  root = createRoot(host);
});

test('an error waits for a change and, where the field asks for it, for leaving the field', async () => {
  draw(
    <>
      <Field name="email" component={renderInputField} label="E-mail" noBlur={false} />
      <Field name="day" component={renderInputField} label="Day" />
    </>,
  );
  const message = page.getByText('Wrong address');
  await userEvent.type(page.getByRole('textbox', { name: 'E-mail' }), 'x');
  // The field is changed but still has the focus, and `noBlur={false}` makes its error wait for
  // that to end.
  expect(message.query()).toBeNull();
  // Typing clicks into the second field first, which takes the focus from the first one and lets
  // its message appear.
  await userEvent.type(page.getByRole('textbox', { name: 'Day' }), '4');
  await expect.element(message).toBeVisible();
  // An error without a text only paints the field.
  await expect.element(page.getByRole('textbox', { name: 'Day' })).toHaveAttribute('aria-invalid', 'true');
  // The only text in the form is the message for `email`: the error `true` of `day` adds none.
  expect(host.textContent).toBe('Wrong address');
});

test('Enter in a form that cannot be sent says why', async () => {
  draw(<Field name="email" component={renderInputField} label="E-mail" noBlur={false} />);
  // The focus never leaves the field, so the message can come only from Enter, on which the form
  // marks its registered fields as touched.
  await userEvent.type(page.getByRole('textbox', { name: 'E-mail' }), 'x{Enter}');
  await expect.element(page.getByText('Wrong address')).toBeVisible();
});

test('what the server refused shows at once, until the field changes', async () => {
  draw(<Field name="name" component={renderInputField} label="Name" />);
  await expect.element(page.getByRole('textbox', { name: 'Name' })).toBeVisible();
  // The validator has nothing against `name`, so the message can come only from this action.
  store.dispatch(setSubmitErrors('f', { name: 'Taken' }));
  await expect.element(page.getByText('Taken')).toBeVisible();
  await userEvent.type(page.getByRole('textbox', { name: 'Name' }), 'x');
  await expect.poll(() => page.getByText('Taken').query()).toBeNull();
});

test('a date field offers working days from today on and keeps the start of the chosen day', async () => {
  draw(<Field name="date" component={renderDatePickerField} disableWeekends />);
  await page.getByRole('textbox').click();
  // The check below needs a month whose second and third weeks are not past, whatever day it is
  // today.
  await page.getByRole('button').last().click();
  const days = () => [...document.querySelectorAll<HTMLElement>('.react-datepicker__day')];
  await expect.poll(() => days().length).toBeGreaterThan(27);
  const offered = days().map((day) => day.getAttribute('aria-disabled') === 'false');
  const workingWeek = [true, true, true, true, true, false, false];
  // Cells 7 to 20 are the second and third rows. The first row is left out, since it can begin
  // with days of the month before.
  expect(offered.slice(7, 21)).toEqual([...workingWeek, ...workingWeek]);
  days()[7]?.click();
  await expect.poll(() => store.getState().form.f?.values.date).toBeInstanceOf(Date);
  const chosen = store.getState().form.f?.values.date as Date;
  // Cell 7 starts the second row and must be a Monday, which is day 1, at 0:00.
  expect([chosen.getDay(), chosen.getHours(), chosen.getMinutes()]).toEqual([1, 0, 0]);
});

test('a day that is chosen by a key carries no time', async () => {
  draw(<Field name="exam" component={renderDatePickerField} />);
  await page.getByRole('textbox').click();
  // The arrows move from the input into the calendar and one day on, and Enter chooses that day
  // without the mouse.
  await userEvent.keyboard('{ArrowDown}{ArrowRight}{Enter}');
  const chosen = () => store.getState().form.f?.values.exam as Date | undefined;
  await expect.poll(chosen).toBeInstanceOf(Date);
  // The left side is read before `setHours` changes the date and returns its new time, so the two
  // are equal only if the date was already at midnight.
  expect(chosen()?.getTime()).toBe(chosen()?.setHours(0, 0, 0, 0));
});
