/*
 * Checks what becomes of words in a list when something comes between typing and saving: a logout,
 * an ended session, a closed tab or a second tab. Tabs are pages of one browser context and share
 * its local storage, where unsent work lies under keys that begin with "outbox". Faults and held
 * answers stretch the moment between a save and its reply, so that the disturbance falls into it.
 * The outcome is then read from the fields, from the server through `readWords` and `read`, or
 * from that storage.
 */
import type { Page } from 'playwright/test';
import type { ListData } from '../src/lists/editor/records.ts';
import { cell, read, readWords, write } from './listWorld.ts';
import { button, expect, logIn, openByHistory, test } from './world.ts';

/**
 * Gives the names of the entries and not their contents. An empty array means that nothing is
 * waiting to be sent.
 */
const listKept = (page: Page) =>
  page.evaluate(() => Object.keys(localStorage).filter((key) => key.startsWith('outbox')));

/** The page with "Logout" is for phones, and has no question before it. */
async function openLogout(page: Page) {
  // Hands the button back without pressing it, so that a test can have "Logout" ready in one tab,
  // type in another and press right after.
  await page.setViewportSize({ width: 400, height: 800 });
  await page.goto('/en/learn/more-menu');
  return button(page, 'Logout');
}

/**
 * Spread into a fault that names its own path. As it counts for one request only, whatever is sent
 * after signing in again goes through.
 */
const sessionEnds = { status: 401, body: { error_type: 'invalid_token', error_code: null }, times: 1 };

test('"Logout" waits for the last words, in whatever tab they were typed', async ({ page, sandbox, context }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/create-list');
  await page.getByLabel('Give your study set a title').fill('Animals');
  // The reply to the first save takes a second, which leaves time to press "Logout" in the other
  // tab before it has come.
  await sandbox.set('faults', { path: 'lists', method: 'POST', delayMs: 1000, times: 1 });
  await cell(page, 'original', 0).click();
  // The words go from field to field, starting at the one that has the focus: "dog" and "hond"
  // fill the first row, "fish" and "vis" the second. That is why "vis" is looked for in row 1 at
  // the end.
  await write(page, 'dog', 'hond', 'fish', 'vis');
  const other = await context.newPage();
  await (await openLogout(other)).click();
  await expect(other).toHaveURL(/sign-in$/);
  await expect(page).toHaveURL(/sign-in$/);
  await expect(page.getByLabel('E-mail address')).toBeVisible();
  // Both tabs have reached the sign-in page by now, so anything still kept here would have been
  // left behind by the logout.
  expect(await listKept(page)).toEqual([]);
  await logIn(page, 'emma');
  await expect(cell(page, 'translation', 1)).toHaveValue('vis');
});

test('"Logout" also waits for what is being typed in a tab that is slow to hear of it', async ({
  page,
  sandbox,
  context,
}) => {
  await sandbox.signIn('emma');
  // Added before the page is opened, so that it runs ahead of the page's own code. A storage event
  // reaches the other tabs and not the one that wrote, so it is this tab that gets stuck when the
  // logout makes itself known.
  await page.addInitScript(() =>
    addEventListener('storage', () => {
      const end = Date.now() + 500;
      // Waits by keeping the thread busy. A timer would let the page go on working in the
      // meantime, and the tab would not be slow at all.
      while (Date.now() < end);
    }),
  );
  await page.goto('/en/learn/edit-lists/4');
  // Any character will do: it shows that the list has loaded. Words filled in before that could be
  // overwritten by the answer.
  await expect(cell(page, 'original', 0)).toHaveValue(/./);
  const other = await context.newPage();
  const logout = await openLogout(other);
  await cell(page, 'original', 0).fill('changed');
  await logout.click();
  await expect(page).toHaveURL(/sign-in$/);
  await expect(other).toHaveURL(/sign-in$/);
  await logIn(other, 'emma');
  // Waits until signing in is done, since opening an address before that could cut it off.
  await expect(other).not.toHaveURL(/sign-in$/);
  // This tab never held the change, so it can only show "changed" if the server has received it.
  await other.goto('/en/learn/edit-lists/4');
  await expect(cell(other, 'original', 0)).toHaveValue('changed');
});

test('"Logout" asks before it throws away what cannot be sent', async ({ page, sandbox, context }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/edit-lists/4');
  await expect(cell(page, 'original', 0)).toHaveValue(/./);
  const former = await cell(page, 'original', 0).inputValue();
  // Has no `times`, so every attempt to save fails and the words cannot leave the tab.
  await sandbox.set('faults', { path: 'lists/4', method: 'PATCH', status: 500 });
  await cell(page, 'original', 0).fill('changed');
  const other = await context.newPage();
  const logout = await openLogout(other);
  const question = other.getByRole('dialog', { name: 'Leave without saving?' });
  await logout.click();
  // After "Cancel" the pupil is still signed in and the words are still in the field, which is why
  // "Logout" can be pressed a second time.
  await question.getByRole('button', { name: 'Cancel' }).click();
  await expect(question).toHaveCount(0);
  await expect(cell(page, 'original', 0)).toHaveValue('changed');
  await logout.click();
  await question.getByRole('button', { name: 'Leave' }).click();
  await logIn(page, 'emma');
  // What was thrown away must not come back with the next sign-in, neither from the server nor
  // from what the browser has kept.
  await expect(cell(page, 'original', 0)).toHaveValue(former);
});

test.describe('when the server has ended the session, signing in leads back to what was written', () => {
  test('in a list', async ({ page, sandbox }) => {
    await sandbox.signIn('emma');
    await page.goto('/en/learn/edit-lists/4');
    await expect(cell(page, 'original', 0)).toHaveValue(/./);
    await sandbox.set('faults', { path: 'lists/4', method: 'PATCH', ...sessionEnds });
    // Keeps the refusal back until the second cell has been typed in as well. The words in both
    // cells have to survive, those of the refused save and those written while it was under way.
    const release = await sandbox.holdBack('lists/4');
    await cell(page, 'original', 0).fill('changed');
    // Puts the caret behind the text that is there, so that the words are added to it. It also
    // moves the focus out of the first cell.
    await cell(page, 'original', 1).press('End');
    await write(page, ' and more');
    release();
    await expect(page).toHaveURL(/sign-in$/);
    await logIn(page, 'emma');
    await expect(page).toHaveURL('/en/learn/edit-lists/4');
    await expect(cell(page, 'original', 0)).toHaveValue('changed');
    await expect(cell(page, 'original', 1)).toHaveValue(/and more/);
    // The fields could show words that were only kept in the browser. This asks the server for its
    // first row.
    expect((await readWords(page, 4))[0]).toContain('changed');
  });

  // With a title, the refusal meets the save that filling in the title sets off. Without one it
  // meets the search for suggestions, which typing words sets off, and the title is filled in only
  // after signing in.
  for (const title of ['Animals', ''])
    test(`in a new list ${title ? 'that was never saved' : 'without a title'}`, async ({ page, sandbox }) => {
      await sandbox.signIn('emma');
      await page.goto('/en/learn/create-list');
      await cell(page, 'original', 0).click();
      await write(page, 'dog', 'hond', 'fish');
      const path = title ? 'lists' : 'word_suggestions/search';
      await sandbox.set('faults', { path, ...sessionEnds });
      if (title) await page.getByLabel('Give your study set a title').fill(title);
      await expect(page).toHaveURL(/sign-in$/, { timeout: 10_000 });
      await logIn(page, 'emma');
      await expect(cell(page, 'original', 1)).toHaveValue('fish');
      if (!title) await page.getByLabel('Give your study set a title').fill('Animals');
      await cell(page, 'translation', 1).fill('vis');
      // The new list gets number 11 in the sandbox. Until it exists the reading fails, and the
      // empty array in its place lets the poll go on.
      await expect.poll(() => readWords(page, 11).catch(() => [])).toEqual(['dog hond', 'fish vis']);
      // At most two are allowed: the save that was refused and the one that went through. A third
      // would mean that the list was sent once more than needed.
      expect((await sandbox.requests('POST lists')).length).toBeLessThan(3);
      const created = await read<{ created_items: { title: string }[] }>(page, 'practiceable_items/created');
      expect(created.created_items.filter((item) => item.title === 'Animals')).toHaveLength(1);
    });
});

test('the last word is sent even when its tab closes at once', async ({ page, sandbox, context }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/recent');
  await expect(page.getByText('Unit 3: travelling')).toBeVisible();
  const editor = await context.newPage();
  await editor.goto('/en/learn/edit-lists/4');
  await expect(cell(editor, 'original', 0)).toHaveValue(/./);
  await cell(editor, 'original', 0).fill('last');
  // Lets the page run its handlers for leaving, as when a person closes the tab. The call does not
  // wait for the page to be gone, so the server is polled afterwards.
  await editor.close({ runBeforeUnload: true });
  await expect.poll(async () => (await readWords(page, 4))[0]).toContain('last');
});

test('who comes back to a new list finds it, also when it was left before the first save had arrived', async ({
  page,
  sandbox,
}) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/create-list');
  // The list is left while its first save is still without a reply, so coming back cannot rely on
  // a number from the server.
  await sandbox.set('faults', { path: 'lists', method: 'POST', delayMs: 1000, times: 1 });
  await page.getByLabel('Give your study set a title').fill('Animals');
  await cell(page, 'original', 0).click();
  await write(page, 'dog', 'hond', 'fish');
  await page.locator('.create-list-header').getByRole('button').click();
  await expect(page.getByText('Animals')).toBeVisible();
  await page.goBack();
  await expect(cell(page, 'original', 1)).toHaveValue('fish');
});

test('who goes back from one new list to another does not find the first one there', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/create-list');
  await expect(cell(page, 'original', 0)).toBeVisible();
  // Makes two entries in the history with the same address. The address alone cannot tell the two
  // new lists apart, so each entry has to lead to its own.
  await openByHistory(page, '/create-list');
  await page.getByLabel('Give your study set a title').fill('Animals');
  await cell(page, 'original', 0).fill('dog');
  await page.goBack();
  await expect(cell(page, 'original', 0)).toHaveValue('');
  // The space at the end stands between the word and its translation, which is still empty.
  await expect.poll(() => readWords(page, 11).catch(() => [])).toEqual(['dog ']);
  // A reload clears the memory of the page but keeps its place in the history. The first entry has
  // to stay empty, and the next one still has to hold "dog".
  await page.reload();
  await expect(cell(page, 'original', 0)).toHaveValue('');
  await page.goForward();
  await expect(cell(page, 'original', 0)).toHaveValue('dog');
});

test('a list whose first save had no reply before its tab closed is not made a second time', async ({
  page,
  sandbox,
  context,
}) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/create-list');
  await cell(page, 'original', 0).click();
  await write(page, 'dog', 'hond');
  await sandbox.set('faults', { path: 'lists', method: 'POST', delayMs: 1000, times: 1 });
  await page.getByLabel('Give your study set a title').fill('Animals');
  // Closing the tab makes sense only once the sandbox has the request. The reply is then still on
  // its way, so the tab closes without knowing that the list exists.
  await expect.poll(() => sandbox.requests('POST lists')).toHaveLength(1);
  const next = await context.newPage();
  // Not a page of the application, which would ask for the reply.
  await next.goto('/sandbox/requests');
  await page.close({ runBeforeUnload: true });
  await expect.poll(() => readWords(next, 11).catch(() => [])).toEqual(['dog hond']);
  await next.goto('/en/learn/edit-lists/11');
  // Row 0 holds "dog" and "hond" already, so the new pair goes into the row below.
  await cell(next, 'original', 1).fill('fish');
  await cell(next, 'translation', 1).fill('vis');
  await next.goto('/en/learn/recent');
  await expect.poll(() => listKept(next)).toEqual([]);
  // The work left in storage was cleared without a second list being made: one request in all, and
  // both pairs are in list 11.
  expect(await sandbox.requests('POST lists')).toHaveLength(1);
  expect(await readWords(next, 11)).toEqual(['dog hond', 'fish vis']);
});

test('a list that is open twice takes over what the other tab has saved, and takes nothing back', async ({
  page,
  sandbox,
  context,
}) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/edit-lists/4');
  await expect(cell(page, 'original', 0)).toHaveValue(/./);
  const other = await context.newPage();
  await other.goto('/en/learn/edit-lists/4');
  await expect(other.getByText('Your changes are automatically saved')).toBeVisible();
  // The server's state before any change. Later checks count from this length and expect the
  // opposite of this `shared`, so they hold whatever the sandbox begins with.
  const { shared, words_collection } = await read<ListData>(page, 'lists/4/data');
  const add = async (tab: Page, ...words: string[]) => {
    await tab.locator('.add-pair').click();
    await tab.locator('[data-name^="original-"]').last().focus();
    await write(tab, ...words, '');
  };
  await add(page, 'one', 'een');
  await expect(other.locator('.pair-creator').last().getByRole('textbox').first()).toHaveValue('one');
  // Both at once, and neither has heard of the other.
  await Promise.all([add(page, 'two', 'twee'), add(other, 'three', 'drie')]);
  // One tab changes the switch and the other the title. If a save sent the whole list as its tab
  // knew it, one of the two changes would undo the other.
  await other.getByRole('switch').click({ force: true, timeout: 5000 });
  await page.getByLabel('Give your study set a title').fill('Both');
  await expect
    .poll(() => read<ListData>(page, 'lists/4/data'))
    .toMatchObject({ title: 'Both', shared: !shared, words_collection: { length: words_collection.length + 3 } });
  await cell(page, 'original', 0).fill('changed');
  await cell(page, 'original', 1).focus();
  await expect(cell(other, 'original', 0)).toHaveValue('changed');
  // Leaves out the rows that were there at the start and sorts the new ones, since "two" and
  // "three" were added at once and may come in either order.
  expect((await readWords(page, 4)).slice(words_collection.length).sort()).toEqual([
    'one een',
    'three drie',
    'two twee',
  ]);
  expect(await read(page, 'lists/4/data')).toMatchObject({ title: 'Both', shared: !shared });

  // One closes before it has heard of the last word. Its own one is there with the next visit.
  await sandbox.holdBack('lists/4/data');
  await add(other, 'four', 'vier');
  await expect.poll(() => readWords(other, 4)).toContain('four vier');
  await add(page, 'five', 'vijf');
  await page.close({ runBeforeUnload: true });
  // Opening another page of the application is what gets "vijf" sent, if the closing tab did not
  // manage it. Both pairs have to be there, in whatever order.
  await other.goto('/en/learn/recent');
  await expect.poll(() => readWords(other, 4)).toEqual(expect.arrayContaining(['four vier', 'five vijf']));
});
