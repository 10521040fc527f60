/*
 * Tests dialogs and menus in a real browser, above all where they meet: who hears a press or
 * Escape, where the focus goes, and when a fading dialog is gone. Events are made in two ways.
 * `press` and `pressEscape` send a single event by hand, while `userEvent` and the locators act as
 * a user does, with the focus and the click that follow a press. What is drawn later is awaited
 * with `expect.poll` or `expect.element`.
 */
import { type KeyboardEvent, useState } from 'react';
import { flushSync } from 'react-dom';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { draw } from '../base/draw.tsx';
import '../base/theme.css';
import { Toast } from '../display/Toast.tsx';
import { DropdownBase } from './dropdown/DropdownBase.tsx';
import { Modal } from './modal/Modal.tsx';

/**
 * Sends the press alone, with no click after it, so a test can look at the two halves apart. It
 * has to bubble to reach listeners further up. `clientX` is 0 unless given, so a press on a
 * backdrop is not taken for one on its scroll bar. A selector that finds nothing sends nothing,
 * without an error.
 */
const press = (selector: string, init?: MouseEventInit) =>
  document.querySelector(selector)?.dispatchEvent(new MouseEvent('mousedown', { bubbles: true, ...init }));
/**
 * Sent to the document itself, so no handler on a focused element sees it. The imported
 * `KeyboardEvent` is only a type; the constructor is the browser's.
 */
const pressEscape = () => document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));

// Also runs after a failed test, so faked timers do not reach the next one.
afterEach(() => void vi.useRealTimers());

test('a dialog fades in after 100 ms, leaves after 200 ms, and then has its state cleared once', () => {
  // Only the timers that `usePresence` sets are faked; the other clocks and queues of the browser
  // go on as usual.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const clearState = vi.fn();
  const dialog = () => document.querySelector('.vorp-modal');
  const { redraw } = draw(null);
  const show = (isOpen: boolean) => redraw(<Modal isOpen={isOpen} title="Folder" clearState={clearState} />);
  // `flushSync` draws what the timers have set before the next line looks at the page.
  const pass = (ms: number) => flushSync(() => vi.advanceTimersByTime(ms));

  show(true);
  pass(99);
  expect(dialog()?.classList).not.toContain('active');
  pass(1);
  expect(dialog()?.classList).toContain('active');

  show(false);
  expect(dialog()?.classList).not.toContain('active');
  // One millisecond before the removal. Opening again clears that timer, and the 500 ms that
  // follow would be enough for it to fire if it were still running.
  pass(199);
  show(true);
  pass(500);
  expect(clearState).not.toHaveBeenCalled();

  show(false);
  pass(200);
  expect(dialog()).toBeNull();
  expect(clearState).toHaveBeenCalledTimes(1);

  // A screen that closes its dialog and opens another page does not wait for the fading.
  show(true);
  show(false);
  // No time has passed since closing, so the removal timer has not fired. The clean-up in
  // `usePresence` finds the dialog still leaving and makes the second call.
  redraw(null);
  expect(clearState).toHaveBeenCalledTimes(2);
});

// The callbacks only note a name and close nothing, so the upper dialog stays open until
// `show(false)` and can be asked several times.
test('only the topmost dialog hears Escape and a press outside its card', () => {
  const closed: string[] = [];
  const { redraw } = draw(null);
  const show = (isConfirming: boolean, preventOutsideClose = false) =>
    redraw(
      <>
        <Modal
          isOpen
          title="Folder"
          className="below"
          preventOutsideClose={preventOutsideClose}
          onClose={() => closed.push('below')}
        />
        <Modal isOpen={isConfirming} title="Sure?" className="above" onClose={() => closed.push('above')} />
      </>,
    );
  show(true);
  // The double click that has opened it.
  press('.above', { detail: 2 });
  press('.above');
  // The press marked as a double click must add nothing, and the press in the body lies within the
  // card. The two entries come from the plain press and from Escape.
  pressEscape();
  press('.above .vorp-modal-body');
  expect(closed).toEqual(['above', 'above']);

  show(false);
  // The upper dialog may still be fading here, but it is no longer open, so the lower one has to
  // answer.
  press('.below');
  pressEscape();
  expect(closed.slice(2)).toEqual(['below', 'below']);

  show(false, true);
  // `preventOutsideClose` holds back only the press: the count stays at 4. Escape does not ask for
  // it.
  press('.below');
  expect(closed).toHaveLength(4);
});

// The toast lies outside the card, so the card's own check would count this as a press outside.
test('a press on a toast closes no dialog', () => {
  const onClose = vi.fn();
  draw(
    <>
      <Modal isOpen title="Folder" onClose={onClose} />
      <Toast title="Saved" onClose={() => {}} />
    </>,
  );
  press('.vorp-toast .title');
  expect(onClose).not.toHaveBeenCalled();
});

test('Tab stays in a dialog, and belongs to a field that uses it', async () => {
  // Plays a field that uses Tab for itself, such as an editor, but lets Shift+Tab through.
  const keep = (event: KeyboardEvent) => event.key === 'Tab' && !event.shiftKey && event.preventDefault();
  draw(
    <>
      <Modal isOpen title="Import" showCancel={false} showSubmit={false}>
        <input aria-label="Title" />
        <textarea aria-label="Words" onKeyDown={keep} />
      </Modal>
      <button type="button">Outside</button>
    </>,
  );
  const words = page.getByLabelText('Words');
  await userEvent.click(words);
  await userEvent.keyboard('{Tab}');
  await expect.element(words).toHaveFocus();
  // With no cross and no footer, the two fields are all that can be reached. The first step back
  // goes to "Title", the second wraps round to "Words" and must not land on the button outside.
  await userEvent.keyboard('{Shift>}{Tab}{Tab}{/Shift}');
  await expect.element(words).toHaveFocus();
});

const countries = [
  { id: 1, title: 'España' },
  { id: 2, title: 'France' },
];
const another = { id: 0, title: 'Another country' };

// `handleStatus` is told `false` when the menu opens and `true` when it closes.
test('the press or key that closes a menu leaves the dialog around it open', async () => {
  const onClose = vi.fn();
  const handleStatus = vi.fn();
  draw(
    <Modal isOpen title="Folder" onClose={onClose}>
      <DropdownBase type="form" label="Country" options={countries} handleStatus={handleStatus} />
    </Modal>,
  );
  const field = page.getByRole('button', { name: 'Country' });
  // A press beside the card, Escape, and a press on the cross. The last must stay last, because
  // the clicks after the loop are the second half of that press.
  for (const close of [() => press('.vorp-modal'), pressEscape, () => press('.vorp-modal .close')]) {
    await field.click();
    expect(handleStatus).toHaveBeenLastCalledWith(false);
    close();
    await expect.poll(() => document.querySelector('.dropdown-options-wrap.active')).toBeNull();
    expect(handleStatus).toHaveBeenLastCalledWith(true);
  }
  const cross = document.querySelector<HTMLElement>('.vorp-modal .close');
  // The press has set `isClosingMenu`, so this click is ignored. It then bubbles to the backdrop,
  // which resets the mark, and the next click closes the dialog.
  cross?.click();
  expect(onClose).not.toHaveBeenCalled();
  cross?.click();
  expect(onClose).toHaveBeenCalledTimes(1);
  // A choice with the mouse, and then the cross with a key.
  await field.click();
  // The press lands on the menu and so leaves `isClosingMenu` unset. The click on the cross has no
  // press before it, just as with a key, and would be lost if the mark had stayed.
  await page.getByRole('button', { name: 'France' }).click();
  cross?.click();
  expect(onClose).toHaveBeenCalledTimes(2);
});

test('a press in a menu within a menu closes neither, and one beside both closes both', async () => {
  draw(
    <DropdownBase customHeader={<button type="button">Practise</button>}>
      <DropdownBase customHeader={<button type="button">New</button>}>
        <p className="hint">Choose</p>
      </DropdownBase>
    </DropdownBase>,
  );
  // Some press everything twice.
  await page.getByRole('button', { name: 'Practise' }).dblClick();
  await page.getByRole('button', { name: 'New' }).click();
  await expect.element(page.getByText('Choose')).toBeVisible();
  const openMenus = () => document.querySelectorAll('.dropdown-options-wrap.active').length;
  // Drawn at once, so that a menu closed by mistake would already be missing from the count.
  flushSync(() => press('.hint'));
  expect(openMenus()).toBe(2);
  press('body');
  await expect.poll(openMenus).toBe(0);
});

/**
 * The item that opens the dialog goes away with its menu, so the focus cannot return to it and has
 * to go to the "More" button.
 */
function DialogFromMenu() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <DropdownBase closeOnSelectItem customHeader={<button type="button">More</button>}>
        <button type="button" onClick={() => setIsOpen(true)}>
          Rename
        </button>
      </DropdownBase>
      <Modal
        isOpen={isOpen}
        title="Rename"
        onClose={() => setIsOpen(false)}
        preventOutsideClose
        showCancel={false}
        submitBtnTitle="Save"
      >
        <input aria-label="Name" />
      </Modal>
    </>
  );
}
test('focus moves into a dialog, stays there, and goes back to where it was', async () => {
  draw(<DialogFromMenu />);
  await page.getByRole('button', { name: 'More' }).click();
  await page.getByRole('button', { name: 'Rename' }).click();
  await expect.element(page.getByRole('dialog', { name: 'Rename' })).toHaveFocus();
  // Near the corner, on the backdrop. The dialog stays open, and the backdrop prevents the default
  // of the press, which would take the focus away.
  await userEvent.click(document.querySelector('.vorp-modal') as Element, { position: { x: 2, y: 2 } });
  await expect.element(page.getByRole('dialog', { name: 'Rename' })).toHaveFocus();
  // Stepping back from the dialog itself wraps round to its last button.
  await userEvent.tab({ shift: true });
  await expect.element(page.getByRole('button', { name: 'Save' })).toHaveFocus();
  pressEscape();
  await expect.element(page.getByRole('button', { name: 'More' })).toHaveFocus();
});

test('a menu opens at its button, whatever is wrapped around it', async () => {
  // An element with `display: contents` has no box and measures as zero, so a menu placed by it
  // would open in the corner of the window.
  const button = (
    <span style={{ display: 'contents' }}>
      <button type="button">More</button>
    </span>
  );
  await page.viewport(1000, 600);
  draw(
    <div style={{ marginLeft: 500 }}>
      <DropdownBase customHeader={button} options={[{ id: 1, title: 'Print' }]} />
    </div>,
  );
  await page.getByRole('button', { name: 'More' }).click();
  // A menu that is not there yet counts as 0, so the poll goes on.
  const left = () => document.querySelector('.dropdown-options-wrap')?.getBoundingClientRect().left ?? 0;
  await expect.poll(left).toBeGreaterThan(490);
});

test('a long menu opens within the window at its current choice, the arrow keys go on from there, and a press on it changes nothing', async () => {
  await page.viewport(1000, 600);
  // The years 1930 to 2029. The list starts 400 px down a window of 600 px, so it cannot fit below
  // its field, and 2010 is the 81st entry, far from the top.
  const years = Array.from({ length: 100 }, (_, index) => ({ id: 1930 + index, title: String(1930 + index) }));
  draw(
    <div style={{ marginTop: 400 }}>
      <DropdownBase type="form" label="Year" options={years} value={{ id: 2010, title: '2010' }} menuHeight="auto" />
    </div>,
  );
  await page.getByRole('button', { name: 'Year' }).click();
  const menu = page.getByRole('dialog');
  await expect.element(menu.getByRole('button', { name: '2010' })).toBeInViewport();
  expect(menu.element().getBoundingClientRect().top).toBeGreaterThanOrEqual(0);
  await userEvent.keyboard('{ArrowDown}');
  await expect.element(menu.getByRole('button', { name: '2011' })).toHaveFocus();
  await menu.getByRole('button', { name: '2010' }).click();
  await expect.element(menu).not.toBeInTheDocument();
});

test('a search that finds nothing says so and still offers the fallback', async () => {
  const onChange = vi.fn();
  draw(
    <DropdownBase
      type="form"
      label="Country"
      options={countries}
      onChange={onChange}
      withSearch
      searchFocusOnMount
      searchPlaceholder="Search"
      noResultsTitle="No results"
      fallbackOption={another}
    />,
  );
  await page.getByRole('button', { name: 'Country' }).click();
  // Typed without the capital and the accent, and still meant to find "España". The keys go to
  // whatever has the focus, so this also needs `searchFocusOnMount`.
  await userEvent.keyboard('espan');
  await expect.element(page.getByRole('button', { name: 'España' })).toBeVisible();
  await userEvent.keyboard('{ArrowDown}');
  await expect.element(page.getByRole('button', { name: 'España' })).toHaveFocus();
  // The arrow goes back to the search field, where the added letter leaves no match.
  await userEvent.keyboard('{ArrowUp}x');
  await expect.element(page.getByText('No results')).toBeVisible();
  await page.getByRole('button', { name: 'Another country' }).click();
  expect(onChange).toHaveBeenCalledWith(another);
});

/**
 * Keeps the choice as an owner would and prints the ids, "1,2" for both countries, so the test can
 * read what was reported.
 */
function SeveralCountries() {
  const [chosen, setChosen] = useState<typeof countries>([]);
  return (
    <>
      <DropdownBase type="multi" label="Countries" options={countries} value={chosen} onChange={setChosen} />
      <output>{chosen.map(({ id }) => id).join()}</output>
    </>
  );
}
test('several choices are reported together, and each can be taken back', async () => {
  draw(<SeveralCountries />);
  const chosen = () => document.querySelector('output')?.textContent;
  await page.getByRole('button', { name: 'Countries' }).click();
  const menu = page.getByRole('dialog');
  await menu.getByRole('button', { name: 'España' }).click();
  await menu.getByRole('button', { name: 'France' }).click();
  await expect.poll(chosen).toBe('1,2');
  // The menu has not been opened again, so it must stay open from one choice to the next.
  await menu.getByRole('button', { name: 'España' }).click();
  await expect.poll(chosen).toBe('2');
});
