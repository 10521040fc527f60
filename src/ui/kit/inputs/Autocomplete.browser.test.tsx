/*
 * Drives the autocomplete as a user would, with an owner that answers any typed text with both
 * schools. The options are not filtered, so the positions in the list are known beforehand.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { draw } from '../base/draw.tsx';
import { Autocomplete } from './Autocomplete.tsx';

const schools = [
  { id: 1, name: 'Het Baken', city: 'Almere' },
  { id: 2, name: 'Stedelijk Gymnasium', city: 'Leiden' },
];

function School({ onChoose }: { onChoose: (school: { id: number }) => void }) {
  const [typed, setTyped] = useState('');
  return (
    <Autocomplete
      type="form"
      label="School"
      onChange={setTyped}
      options={typed ? schools : []}
      optionTitleKey="name"
      optionSubTitleKey="city"
      itemSelect={onChoose}
    />
  );
}

test('a match is chosen by keys or by mouse, and its title stands in the field', async () => {
  const onChoose = vi.fn();
  draw(<School onChoose={onChoose} />);
  const field = page.getByRole('combobox', { name: 'School' });
  const list = page.getByRole('listbox');
  // Typing opens the list with nothing marked (-1). The two arrows move the mark to 0 and then 1,
  // so Enter takes the second school.
  await userEvent.type(field, 's{ArrowDown}{ArrowDown}{Enter}');
  expect(onChoose).toHaveBeenLastCalledWith(schools[1]);
  await expect.element(field).toHaveValue('Stedelijk Gymnasium');
  expect(list.elements()).toHaveLength(0);

  // Choosing closed the list; another letter opens it again for the mouse. The press on an option
  // must not take the focus from the field, as the last line checks.
  await userEvent.type(field, 'x');
  await userEvent.click(page.getByText('Het Baken'));
  expect(onChoose).toHaveBeenLastCalledWith(schools[0]);
  expect(document.activeElement).toBe(field.element());
});
