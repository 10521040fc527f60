/*
 * Checks that typing into one of three fields of a form does not render another one. Each field
 * counts its own renders in a shared record, and the count of `b` is compared before and after
 * typing into `a`.
 */
import { configureStore } from '@reduxjs/toolkit';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { formReducer } from '../../core/forms.ts';
import { Field, type FieldProps, Form } from './Form.tsx';

/**
 * Renders per field name; it is written during rendering, which suits a test only.
 */
const drawn: Record<string, number> = {};
function Text({ input }: FieldProps) {
  drawn[input.name] = (drawn[input.name] ?? 0) + 1;
  return (
    <input
      aria-label={input.name}
      value={String(input.value)}
      onChange={(event) => input.onChange(event.target.value)}
    />
  );
}
test('a keystroke draws only its own field again', async () => {
  const store = configureStore({ reducer: { form: formReducer } });
  const host = document.body.appendChild(document.createElement('div'));
  createRoot(host).render(
    <Provider store={store}>
      <Form name="f" onSubmit={() => {}}>
        {['a', 'b', 'c'].map((name) => (
          <Field key={name} name={name} component={Text} />
        ))}
      </Form>
    </Provider>,
  );
  await expect.poll(() => document.querySelector('[aria-label=a]')).not.toBeNull();
  // A copy, because `drawn` itself goes on changing while the text is typed.
  const before = { ...drawn };
  await userEvent.type(document.querySelector('[aria-label=a]') as Element, 'hello');
  expect(drawn.b).toBe(before.b);
});
