/*
 * Opens one list in two places at once, on two devices or in two tabs, and checks that the server
 * ends up with the words of both. Both sides save in the background and take over what the other
 * has written, with the server as their meeting point. Pages whose pauses matter get an artificial
 * clock before they load the editor, so that `runFor` can move their timers on without real
 * waiting. The pauses, lost answers and slow saves are placed where one side still works with an
 * older state of the list.
 */
import type { Page } from 'playwright/test';
import type { EditedList } from '../src/lists/editor/records.ts';
import { cell, read, readWords, write } from './listWorld.ts';
import { button, expect, test } from './world.ts';

const german = 3;
const dutch = 1;
/**
 * Gives the language ids in the order of the columns: list 3 begins as [3, 1], and swapping the
 * columns makes it [1, 3].
 */
const readLanguages = async (page: Page) =>
  (await read<EditedList>(page, 'lists/3/data')).locales?.map(({ language }) => language.id);

async function openList(page: Page) {
  await page.goto('/en/learn/edit-lists/3');
  // Waits for the words to be in their cells, so that nothing is typed before the list is there.
  // On an open page this also works as a fresh start with the current list.
  await expect(cell(page, 'original', 0)).toHaveValue(/./);
}

async function add(page: Page, ...words: string[]) {
  await page.locator('.add-pair').click();
  // Takes the last row and not a fixed number, since the pages can differ in how many pairs they
  // show.
  await page.locator('[data-name^="original-"]').last().focus();
  // The words alternate between original and translation. The empty one at the end leaves the last
  // cell, so that no pair stays open.
  await write(page, ...words, '');
}

/** The words on the screen, without the empty pair at the end. */
const listShown = (page: Page) =>
  page.evaluate(() =>
    [...document.querySelectorAll('.pair-creator')]
      .map((row) => [...row.querySelectorAll('input')].map(({ value }) => value).join(' '))
      .filter((words) => words.trim()),
  );

test('a list that is open on two devices keeps all words, each under its language', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  const phone = await sandbox.openDevice('emma');
  // Only the phone gets an artificial clock. It is installed before the list is opened, since the
  // timers of the editor have to run on it.
  await phone.clock.install();
  await openList(page);
  await openList(phone);
  const former = await readWords(page, 3);

  await add(phone, 'eins', 'een');
  await expect.poll(() => readWords(page, 3)).toContain('eins een');
  await button(page, 'Swap columns').click();
  await expect.poll(() => readLanguages(page)).toEqual([dutch, german]);
  // This page swapped its columns without having been reloaded since the phone added the pair. The
  // pair must be turned with the others and not stay behind as "eins een".
  expect(await readWords(page, 3)).toContain('een eins');

  await phone.clock.runFor(11_000);
  // The phone writes German first, while the server has Dutch first by now. The words must go by
  // their language and not by their column, so the server gets "twee zwei".
  await add(phone, 'zwei', 'twee');
  await phone.clock.runFor(1000);
  await expect.poll(() => readWords(page, 3)).toContain('twee zwei');
  await button(page, 'Swap columns').click();
  await expect.poll(() => readLanguages(page)).toEqual([german, dutch]);
  await phone.clock.runFor(11_000);
  await add(phone, 'drei', 'drie');
  // After the second swap German is in front again, for the pairs of both devices alike.
  const all = [...former, 'eins een', 'zwei twee', 'drei drie'];
  await expect.poll(() => readWords(page, 3)).toEqual(all);
  await expect.poll(() => listShown(phone)).toEqual(all);
});

test('whoever goes on at one device has what was just written on the other', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  const phone = await sandbox.openDevice('emma');
  await openList(page);
  await openList(phone);
  // The first pair is set apart because it will be removed; the others must keep their order.
  const [first = '', ...rest] = await readWords(page, 3);
  await add(phone, 'eins', 'een');
  await expect.poll(() => readWords(page, 3)).toContain('eins een');
  // This page may not have the pair from the phone yet. Its save must take away the removed pair
  // only, and not "eins een" as something it does not know.
  await page.locator('[data-name="trash-button-0"]').click();
  await expect.poll(() => readWords(page, 3)).not.toContain(first);
  expect(await readWords(page, 3)).toEqual([...rest, 'eins een']);
  await expect.poll(() => listShown(page)).toEqual([...rest, 'eins een']);
});

test('whoever writes pair after pair types over none that comes from another device', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  const phone = await sandbox.openDevice('emma');
  await page.clock.install();
  await openList(page);
  await openList(phone);
  const former = await readWords(page, 3);
  await add(phone, 'Fenster', 'raam', 'Tür', 'deur');
  await expect.poll(() => readWords(page, 3)).toContain('Tür deur');

  // The first letter after a while asks for them, and they come while the pair is being written.
  await page.clock.runFor(11_000);
  // Listening begins before the typing that causes the request, or a quick answer could be missed.
  const look = page.waitForResponse(/lists\/3\/data$/);
  await page.locator('.add-pair').click();
  await cell(page, 'original', former.length).focus();
  await write(page, 'Bus');
  // The other pairs have arrived now, while "Bus" still has no translation. They must not take the
  // cells that come next.
  await (await look).finished();
  await write(page, '', 'bus', 'Zug', 'trein');
  // During a pause they show behind the open cell.
  await page.clock.runFor(5000);
  // Behind the former pairs come "Bus" at +0, "Zug" at +1, "Fenster" at +2 and "Tür" at +3.
  await expect(cell(page, 'original', former.length + 3)).toHaveValue('Tür');
  // The next row belongs to "Fenster" by now. Going on from "trein" must therefore make a new pair
  // in between, or "Weg" would be typed over it.
  await write(page, '', 'Weg', 'weg', 'Ort', 'plaats', '');
  const all = [...former, 'Bus bus', 'Zug trein', 'Weg weg', 'Ort plaats', 'Fenster raam', 'Tür deur'];
  await expect.poll(() => readWords(page, 3)).toEqual(all);
  await expect.poll(() => listShown(page)).toEqual(all);
});

test('whoever comes back from another window goes on in the cell that was open', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  const phone = await sandbox.openDevice('emma');
  await page.clock.install();
  await openList(page);
  const former = await readWords(page, 3);
  /** The open cell keeps the focus of its page. */
  const turn = (cellEvent: string, windowEvent: string) =>
    page.evaluate(
      ([ofCell, ofWindow]) => {
        // Switching windows sends such events while the cell stays the active element of its
        // document, and here they are sent by hand. An event made in a script does not bubble
        // unless told to, and listeners further up would miss it.
        document.activeElement?.dispatchEvent(new FocusEvent(ofCell, { bubbles: true }));
        dispatchEvent(new Event(ofWindow));
      },
      [cellEvent, windowEvent] as const,
    );
  await page.locator('.add-pair').click();
  await cell(page, 'original', former.length).focus();
  // The translation stays open, so the "je" further down makes "busje" out of "bus".
  await write(page, 'Bus', 'bus');
  await page.clock.runFor(5000);
  await expect.poll(() => readWords(page, 3)).toContain('Bus bus');

  // The reply to the last letters brings a pair.
  await openList(phone);
  await add(phone, 'Fenster', 'raam');
  await expect.poll(() => readWords(page, 3)).toContain('Fenster raam');
  await page.keyboard.type('je');
  await turn('focusout', 'blur');
  await page.clock.runFor(11_000);
  // While the window is away, the pair from the phone may take its place behind the open one.
  await expect(cell(page, 'original', former.length + 1)).toHaveValue('Fenster');
  await turn('focusin', 'focus');
  // Goes on from "busje" although "Fenster" is the next row. "Zug" must get a pair of its own
  // between them.
  await write(page, '', 'Zug', 'trein');
  await page.clock.runFor(5000);
  await expect.poll(() => readWords(page, 3)).toEqual([...former, 'Bus busje', 'Zug trein', 'Fenster raam']);

  // The open pair itself is removed.
  await openList(phone);
  // The added pairs are "Bus" at +0, "Zug" at +1 and "Fenster" at +2, so this removes the one
  // whose translation is open on the page.
  await phone.locator(`[data-name="trash-button-${former.length + 1}"]`).click();
  await expect.poll(() => readWords(page, 3)).not.toContain('Zug trein');
  await turn('focusout', 'blur');
  await page.clock.runFor(11_000);
  const look = page.waitForResponse(/lists\/3\/data$/);
  await turn('focusin', 'focus');
  await (await look).finished();
  // The letters go on in the open cell and turn "trein" into "treinen". As somebody is still
  // writing in it, the removed pair comes back rather than losing them.
  await write(page, 'en', 'Ort', 'plaats', '');
  const added = ['Bus busje', 'Fenster raam', 'Ort plaats', 'Zug treinen'];
  // Where the returned pair ends up is left open, so the added words are compared in sorted order.
  await expect.poll(async () => (await readWords(page, 3)).slice(former.length).sort()).toEqual(added);

  // The open pair becomes another one, and whoever comes back waits before going on.
  await write(page, 'Tag', 'dag');
  await page.clock.runFor(5000);
  await expect.poll(() => readWords(page, 3)).toContain('Tag dag');
  await openList(phone);
  // The phone has just loaded the list, so the position of the pair at the server is also its row
  // on the phone.
  await cell(phone, 'original', (await readWords(page, 3)).indexOf('Tag dag')).fill('Alltag');
  await phone.keyboard.press('Tab');
  await expect.poll(() => readWords(page, 3)).toContain('Alltag dag');
  await turn('focusout', 'blur');
  await page.clock.runFor(11_000);
  const nextLook = page.waitForResponse(/lists\/3\/data$/);
  await turn('focusin', 'focus');
  await (await nextLook).finished();
  await page.clock.runFor(5000);
  // "dag" becomes "dagen" in a pair that the phone has renamed meanwhile. Neither change may be
  // lost, so both "Alltag dag" and "Tag dagen" are expected.
  await write(page, 'en', 'Woche', 'week', '');
  const all = [...added, 'Alltag dag', 'Tag dagen', 'Woche week'].sort();
  await expect.poll(async () => (await readWords(page, 3)).slice(former.length).sort()).toEqual(all);
});

test('a draft that was published in another tab is no draft any more', async ({ page, sandbox, context }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/create-list');
  await button(page, 'Choose a subject').click();
  await button(page, 'Biology').click();
  await page.getByLabel('Give your study set a title').fill('Animals');
  await cell(page, 'original', 0).click();
  // Leaves the translation empty for now; it is filled in after the other tab has published the
  // list.
  await write(page, 'dog', '');
  await expect(page.getByText('1 word saved as a draft')).toBeVisible();
  const other = await context.newPage();
  await other.goto('/en/learn/edit-lists/11');
  await button(other, 'Create').click();
  await expect(other).toHaveURL(/\/lists\/11\/animals$/);
  // The first tab learns of the publishing without a reload and stops calling the list a draft.
  await expect(page.getByText('Your changes are automatically saved')).toBeVisible();
  await cell(page, 'translation', 0).fill('hond');
  await button(page, "I'm done").click();
  await expect(page).toHaveURL(/\/lists\/11\/animals$/);
  // Read at once and without polling: "hond" must be saved by the time the page of the list opens.
  expect(await readWords(page, 11)).toEqual(['dog hond']);
});

test('"Create" ends although another tab was opened while a save was on its way', async ({
  page,
  sandbox,
  context,
}) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/create-list');
  const release = await sandbox.holdBack('lists');
  // Set up before the title and the words, since these start the save by themselves.
  const saving = page.waitForRequest(/\/lists$/);
  await button(page, 'Choose a subject').click();
  await button(page, 'Biology').click();
  await page.getByLabel('Give your study set a title').fill('Animals');
  await cell(page, 'original', 0).click();
  await write(page, 'dog', 'hond', '');
  await saving;
  const other = await context.newPage();
  await other.goto('/en/learn/recent');
  // The other tab has to be loaded completely while the save is still open, as this is the moment
  // that could disturb it.
  await expect(other.getByText('Unit 3: travelling')).toBeVisible();
  await button(page, 'Create').click();
  // Released after the press, so "Create" has to wait for the save on its way and then publish
  // that list instead of posting its own.
  release();
  await expect(page).toHaveURL(/\/lists\/11\/animals$/);
  expect(await sandbox.requests('POST lists')).toHaveLength(1);
});

test('the last word before a page closes stays, although an earlier save arrives after it', async ({
  page,
  sandbox,
}) => {
  await page.clock.install();
  await sandbox.signIn('emma');
  await openList(page);
  const former = await readWords(page, 3);
  // Only the first save is slow. The one with "zwei twee" can overtake it, and the older state
  // then reaches the server last.
  await sandbox.set('faults', { path: 'lists/3', method: 'PATCH', times: 1, delayMs: 3000 });
  await add(page, 'eins', 'een');
  await expect.poll(async () => (await sandbox.requests('PATCH lists/3')).length).toBe(1);
  await write(page, 'zwei', 'twee');
  // Leaves the editor straight after the last word, with no pause for an ordinary save.
  await page.goto('/en/learn/recent');
  // By then the slow save has arrived, too.
  await page.waitForTimeout(3500);
  // The wait above was real time, which the delay of the server needs. This moves on the timers of
  // the page, so that work put off until later is done before the words are compared.
  await page.clock.runFor(12_000);
  const all = [...former, 'eins een', 'zwei twee'];
  await expect.poll(() => readWords(page, 3)).toEqual(all);
  await openList(page);
  expect(await listShown(page)).toEqual(all);
});

test('a new list whose first save got no reply stays one, also when somebody has gone on with it elsewhere', async ({
  page,
  context,
  sandbox,
}) => {
  await sandbox.signIn('emma');
  const laptop = await sandbox.openDevice('emma');
  await page.goto('/en/learn/create-list');
  await button(page, 'Choose a subject').click();
  await button(page, 'German').click();
  // The server makes the list and still answers with an error, so the page cannot tell from the
  // reply that the list exists.
  await sandbox.set('faults', { path: 'lists', method: 'POST', status: 500, isCarriedOut: true, times: 1 });
  const reply = page.waitForResponse((response) => response.status() === 500);
  await cell(page, 'original', 0).focus();
  await write(page, 'eins', 'een', '');
  // Nothing is saved before there is a title, and so the first save has the whole pair.
  await page.getByLabel('Give your study set a title').fill('Numbers');
  await reply;
  // Cuts off the first page only. The laptop has a connection of its own and can change the list
  // meanwhile.
  await context.setOffline(true);
  await laptop.goto('/en/learn/edit-lists/11');
  await cell(laptop, 'translation', 0).fill('één');
  await cell(laptop, 'original', 1).focus();
  await write(laptop, 'zwei', 'twee', '');
  await expect.poll(() => readWords(laptop, 11)).toEqual(['eins één', 'zwei twee']);
  await context.setOffline(false);
  // Back on the line, the page must find the list it made and take over "één", instead of putting
  // its own "een" back.
  await expect.poll(() => listShown(page)).toEqual(['eins één', 'zwei twee']);
  await cell(page, 'original', 2).focus();
  await write(page, 'drei', 'drie', '');
  await expect.poll(() => readWords(laptop, 11)).toEqual(['eins één', 'zwei twee', 'drei drie']);
  // Had the page posted its words again after the error, there would be two lists.
  expect(await sandbox.requests('POST lists')).toHaveLength(1);
});
