/*
 * Works the whole field as a user would, with real clicks and keys, and checks the HTML it
 * reports. `open` draws a field with a store and the formula dialog; `press`, `paste` and `send`
 * act at the cursor, and `cellsOf` reads the cells from the reported HTML. Since keys go to
 * whatever has the focus, the order of steps in a test matters: many expectations are really about
 * where the cursor was left.
 */
import { configureStore } from '@reduxjs/toolkit';
import { type ComponentProps, useState } from 'react';
import { Provider, useSelector } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import '../../../core/translation/tables.ts';
import { draw } from '../../../ui/kit/base/draw.tsx';
import { useOnChange } from '../../../ui/kit/base/useOnChange.ts';
import AddWYSIWYGFormulaModal from '../dialogs/AddWYSIWYGFormulaModal.tsx';
import { type DialogSlices, richTextDialogs } from '../dialogs/reducers.ts';
import WYSIWYGField from './WYSIWYGField.tsx';

/** A field in a page of its own; `stored` is what it has last reported. */
async function open(props: ComponentProps<typeof WYSIWYGField>) {
  const store = configureStore({
    reducer: richTextDialogs,
    // The actions that open dialogs carry functions such as `addEmbedBlock`, which this check
    // would complain about.
    middleware: (defaults) => defaults({ serializableCheck: false }),
  });
  const onChange = vi.fn<(fragment: string) => void>();
  const { host } = draw(
    <Provider store={store}>
      <WYSIWYGField {...props} onChange={onChange} />
      <FormulaDialog />
    </Provider>,
  );
  // The editor is not there right after drawing, so the test waits for it.
  await expect.poll(() => host.querySelector('.ql-editor')).not.toBeNull();
  const editor = host.querySelector('.ql-editor') as HTMLElement;
  // `stored` is a function in order to give the latest report at the time of asking. It is
  // undefined as long as nothing was reported.
  return { editor, onChange, stored: () => onChange.mock.lastCall?.[0] };
}
/** Mounted anew for each opening, as in the application. */
function FormulaDialog() {
  const { open: isOpen } = useSelector((state: DialogSlices) => state.addWysiwygFormulaModalReducer);
  const [opening, setOpening] = useState(0);
  // Counts openings and not closings, so the dialog keeps its key and stays mounted while it
  // closes.
  useOnChange(isOpen, () => isOpen && setOpening(opening + 1));
  return <AddWYSIWYGFormulaModal key={opening} />;
}
const press = (keys: string) => userEvent.keyboard(keys);
function paste(text: string) {
  const clipboardData = new DataTransfer();
  clipboardData.setData('text/plain', text);
  // Differs from the plain text, so a field that took the HTML would give itself away by bold
  // letters.
  clipboardData.setData('text/html', `<b>${text}</b>`);
  send('paste', clipboardData);
}
function send(type: 'cut' | 'paste', clipboardData: DataTransfer) {
  const event = new ClipboardEvent(type, { clipboardData, bubbles: true, cancelable: true });
  // At the element with the cursor, which is rarely the field itself.
  const place = getSelection()?.anchorNode;
  // Handlers call `closest` and `matches` on the target, which a text node does not have.
  (place instanceof Text ? place.parentElement : place)?.dispatchEvent(event);
}
const writeTable = (record: object) => {
  const table = document.createElement('div');
  table.className = 'table-block';
  table.dataset.val = JSON.stringify(record);
  return table.outerHTML;
};
/**
 * Compares letters only: markup inside the cells, such as a line break, is lost here.
 */
const cellsOf = (stored = '') => {
  const { body } = new DOMParser().parseFromString(stored, 'text/html');
  return [...body.querySelectorAll('tr')].map((row) => [...row.children].map(({ textContent }) => textContent));
};

test('a formula goes where the cursor was, and is edited wherever it stands', async () => {
  const { editor, onChange, stored } = await open({ content: '<p>So  is $x$, and $x$.</p>' });
  expect(onChange).not.toHaveBeenCalled();
  await userEvent.click(editor);
  // Undoing right after opening must not take away the content the field began with.
  await press('{Control>}z{/Control}{Control>}{End}{/Control}!');
  await page.getByRole('button', { name: 'Add a formula' }).click();
  await press('a<b');
  // A double click must still add one formula.
  await page.getByRole('button', { name: 'Add', exact: true }).dblClick();
  await expect.poll(() => document.querySelector('[role=dialog]')).toBeNull();
  await press('?');
  // The `?` stands directly behind the new formula, so the cursor came back to that place after
  // the dialog.
  expect(stored()).toBe('<p>So  is $x$, and $x$.!$a&lt;b$?&nbsp;</p>');
  (editor.querySelector('.ql-formula') as HTMLElement).click();
  await expect.element(page.getByRole('textbox', { name: 'Formula' })).toHaveValue('x');
  await press('^2');
  await page.getByRole('button', { name: 'Save' }).click();
  // Only the first formula was clicked, but both with the value `x` have changed.
  expect(stored()).toBe('<p>So  is $x^2$, and $x^2$.!$a&lt;b$?&nbsp;</p>');
});

test('a field of one line takes neither line breaks nor more than its length', async () => {
  const onKeyDown = vi.fn();
  const { editor, stored } = await open({
    content: '<p><strong>$x$</strong></p>',
    preventNextLineByEnter: true,
    maxCharactersLength: 8,
    onKeyDown,
  });
  await userEvent.click(editor);
  await press('{End}ab{Enter}');
  // Enter adds no line but takes the focus out of the field, which is why the test has to focus it
  // again.
  expect([stored(), editor.contains(document.activeElement)]).toEqual(['<p><strong>$x$ab</strong></p>', false]);
  expect(onKeyDown.mock.lastCall?.[0].key).toBe('Enter');
  editor.focus();
  paste('c\nd');
  expect(stored()).toBe('<p><strong>$x$abc d</strong></p>');
  paste('123456789');
  // The formula takes one of the eight places, so seven letters are left of the fourteen: `abc
  // d12`.
  expect(editor.textContent?.replace(/\uFEFF/g, '')).toMatch(/abc d12$/);
  await press('{Backspace}');
  // After the Backspace one place is free, but the emoji needs two. It has to go as a whole, as
  // half of it could not be stored.
  paste('😀');
  expect(stored()).toBe('<p><strong>$x$abc d1</strong></p>');
});

// At the beginning of a line the editor's shortcut would turn a hyphen and a space into a bulleted
// list.
test('a number below zero begins no list where lists are not offered', async () => {
  const { editor, stored } = await open({ disabledToolbar: true });
  await userEvent.click(editor);
  await press('- 5');
  expect(stored()).toBe('<p>- 5</p>');
});

test('typing over the text of a cell leaves the table, and at signs are no formula', async () => {
  const record = {
    id: 'mail',
    withHeader: false,
    body: [
      ['@x^2@', 'two'],
      ['<img src=x onerror="document.title=1">', ''],
    ],
  };
  const { editor, stored } = await open({ content: writeTable(record) });
  await page.getByRole('cell', { name: 'two' }).click();
  // Selecting everything has to stop at the edge of the cell. The new text has two at signs, which
  // in a record enclose a formula, so it must also stay plain text when the field is opened again.
  await press('{Control>}a{/Control}a@x.nl, b@y.nl');
  expect(cellsOf(stored())[0]).toEqual(['$x^2$', 'a@x.nl, b@y.nl']);
  const again = await open({ content: stored() });
  expect(again.editor.querySelectorAll('.ql-formula').length).toBe(1);
  expect(again.editor.querySelectorAll('td')[1]?.textContent).toBe('a@x.nl, b@y.nl');
  // The markup in the second row must appear as letters; as an element it would have set the
  // title.
  expect(document.title).not.toBe('1');
  await press('{Control>}a{/Control}{Backspace}');
  expect(editor.querySelectorAll('td').length).toBe(4);
});

// The cells are named by row and column, and the test takes one in the last row and one in the
// last column. The names must match exactly, because `1/12` is also part of `11/12`.
test('the cell that was clicked gets the focus, in large tables too', async () => {
  const body = Array.from({ length: 12 }, (_row, row) =>
    Array.from({ length: 13 }, (_cell, column) => `${row}/${column}`),
  );
  const { stored } = await open({ content: writeTable({ id: 'large', withHeader: true, body }) });
  await page.getByRole('cell', { name: '11/2', exact: true }).click();
  await press('!');
  await page.getByRole('cell', { name: '1/12', exact: true }).click();
  await press('?');
  const cells = cellsOf(stored());
  expect([cells[11]?.[2], cells[1]?.[12]]).toEqual(['11/2!', '1/12?']);
});

test('arrow up and down stay in their column until they leave the table, and a formula can be cut and pasted', async () => {
  const body = [
    ['a', '1'],
    ['b', '@x^2@ is'],
  ];
  const { stored } = await open({ content: `<p>Above</p>${writeTable({ id: 'keys', withHeader: false, body })}` });
  await page.getByRole('cell', { name: '1' }).click();
  await press('{ArrowDown}!{Control>}a{/Control}');
  const clipboard = new DataTransfer();
  send('cut', clipboard);
  expect(cellsOf(stored())[1]).toEqual(['b', '']);
  // Going up and down again has to end in the cell that was just emptied, otherwise the paste
  // would land elsewhere.
  await press('{ArrowUp}{ArrowDown}');
  send('paste', clipboard);
  expect([cellsOf(stored())[1], clipboard.getData('text/plain')]).toEqual([['b', '$x^2$ is!'], '$x^2$ is!']);
  // The first key leaves the table for the line below it. From there the three steps up go back
  // through both rows and out at the top. The pattern wants `Below` unchanged at the end and the
  // `?` somewhere before it.
  await press('{ArrowDown}Below{ArrowUp}{ArrowUp}{ArrowUp}?');
  expect(stored()).toMatch(/^<p>(?=.*\?)[^<]+<.*<p>Below<\/p>$/);
});

test('a copied table is pasted as a new one; what only looks like one is text', async () => {
  const { editor, stored } = await open({ content: '<p>a</p>' });
  await userEvent.click(editor);
  await press('{End}');
  // The rows differ in length and there is no id, so this stays text although it is valid JSON.
  paste('{"type":"table","body":[["a"],["b","c"]]}');
  expect(stored()).toBe('<p>a{"type":"table","body":[["a"],["b","c"]]}</p>');
  paste('{"type":"table","id":"old","withHeader":true,"body":[["Name"],["<b>Emma</b>"]]}');
  expect(cellsOf(stored())).toEqual([['Name'], ['Emma']]);
  // A pasted table gets a new id, so that it can stand beside the one it was copied from.
  expect(stored()).not.toContain('"old"');
  // Nothing was clicked since the paste: the first cell has the cursor already.
  await press('!');
  expect(cellsOf(stored())).toEqual([['Name!'], ['Emma']]);
  // Inside a cell Enter breaks the line and does not leave the cell.
  await press('{Enter}?');
  expect(stored()).toContain('>Name!<br>?</th>');
});
