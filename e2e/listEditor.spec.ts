/*
 * Works in the list editor as a writer does, with keyboard, touch, import and undo, and compares
 * the cells on the screen with the list that the server has. Saving runs by itself in the
 * background, so what is expected of the server is mostly polled for. The sandbox delays or
 * refuses saves at chosen moments, to show that no word is lost and no second list is made. In the
 * sandbox a new list gets the id 11, while list 3 exists beforehand and has German words with
 * Dutch translations.
 */
import type { Page } from 'playwright/test';
import type { ListData } from '../src/lists/editor/records.ts';
import { cell, read, readWords, write, writeAtOnce } from './listWorld.ts';
import { button, expect, test } from './world.ts';

/**
 * Fills in the title before any word, as a list without a title is not saved. It ends with the
 * first cell open, so that a caller can go on with `write` at once.
 */
async function openEditor(page: Page, title: string) {
  await page.goto('/en/learn/create-list');
  await page.getByLabel('Give your study set a title').fill(title);
  await cell(page, 'original', 0).click();
}

/** The list as the server has it. */
async function readList(page: Page, id: number) {
  const list = await read<ListData>(page, `lists/${id}/data`);
  // Puts the pairs in one line, in which an empty side keeps its place: ['kat', 'cat'] and ['',
  // 'dog'] become "kat = cat,  = dog", with two spaces after the comma.
  return { ...list, words: list.words_collection?.map(({ words }) => words.join(' = ')).join(', ') };
}

test('a list is written with the keyboard, and published', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await openEditor(page, 'Animals / at home');
  await expect(page.getByText('Choose a subject', { exact: true }).last()).toBeVisible();
  // The words go from cell to cell: "cat" and "kat" fill the first pair and "dog" begins the
  // second. A pair with one side counts as a word, hence the 2 below.
  await write(page, 'cat', 'kat', 'dog');
  await expect(page.getByText('2 words saved as a draft')).toBeVisible();

  // A letter that the keyboard lacks, and a language that was on the wrong side.
  await cell(page, 'translation', 2).click();
  await page.keyboard.type('twee');
  // The cell before takes a moment to close.
  await expect(button(page, 'ë')).toHaveCount(1);
  // The button must put its letter at the cursor and leave the cell open, since the "n" after it
  // goes to whatever has the focus. Together they make "tweeën".
  await button(page, 'ë').click();
  await page.keyboard.type('n');
  await page.getByRole('button', { name: 'Swap columns' }).click();
  await expect(cell(page, 'original', 0)).toHaveValue('kat');
  await expect(cell(page, 'original', 2)).toHaveValue('tweeën');
  await expect(cell(page, 'translation', 2)).toHaveValue('');

  await button(page, 'Choose a subject').click();
  await button(page, 'Biology').click();
  await button(page, 'Create').click();
  // The two spaces and the slash in "Animals / at home" each become a hyphen, which makes three in
  // a row.
  await expect(page).toHaveURL(/\/lists\/11\/animals---at-home$/);
  await expect(page.getByText('tweeën')).toBeVisible();
  expect(await readList(page, 11)).toMatchObject({
    words: 'kat = cat,  = dog, tweeën = ',
    status: 'active',
    subject: { id: 4 },
    locales: [{ language: { id: 1 } }, { language: { id: 2 } }],
    shared: true,
  });
  // The draft that was saved along the way and the published list are one and the same, so
  // "Create" must not post a second one.
  expect(await sandbox.requests('POST lists')).toHaveLength(1);
});

test('whatever the line does, there is one list with all words', async ({ page, context, sandbox }) => {
  await sandbox.signIn('emma');
  // The delay leaves time to cut the line after the request has reached the server and before its
  // answer is back.
  await sandbox.set('faults', { path: 'lists', method: 'POST', delayMs: 700, times: 1 });
  await openEditor(page, 'Animals');
  await write(page, 'cat', 'kat');
  // The first save arrives, and its answer does not.
  await expect.poll(() => sandbox.requests('POST lists')).toHaveLength(1);
  await context.setOffline(true);
  // `write` stays in the cell of its last word. The empty word at the start therefore types
  // nothing and only moves on from "kat" to the next pair.
  await write(page, '', 'dog', 'hond', 'fish');
  await expect(page.locator('.vorp-toast').first()).toBeVisible();
  await context.setOffline(false);
  // The third word is "fish", which has no translation yet. The longer limit leaves time for the
  // editor to try again after the line is back.
  await expect(page.getByText('3 words saved as a draft')).toBeVisible({ timeout: 15_000 });
  // The last word still stands in its cell.
  await sandbox.set('faults', { path: 'lists/11', method: 'PATCH', status: 500, times: 1 });
  await write(page, '', 'vis');
  // Closing has to save "vis" although the first attempt gets the 500. The page may already be
  // left by then, so the server is polled afterwards.
  await page.getByRole('main').getByRole('button', { name: 'Close' }).click();
  await expect(page).toHaveURL(/\/created$/);
  const words = 'cat = kat, dog = hond, fish = vis';
  await expect.poll(() => readList(page, 11), { timeout: 15_000 }).toMatchObject({ status: 'draft', words });
  // The answer to the first save was lost, but the editor must go on with the list that this save
  // made.
  expect(await sandbox.requests('POST lists')).toHaveLength(1);

  await page.goto('/en/learn/edit-lists/11');
  await expect(cell(page, 'translation', 2)).toHaveValue('vis');
  // Rows count from 0, so this is the tenth: the three pairs are followed by empty ones to write
  // in.
  await expect(cell(page, 'translation', 9)).toHaveValue('');
});

test('pairs that are typed faster than they are drawn are all there', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/edit-lists/3');
  // The pattern wants at least one character, so this waits until the words are in their cells. An
  // empty cell alone does not tell whether the list has loaded.
  await expect(cell(page, 'original', 0)).toHaveValue(/./);
  const former = await readWords(page, 3);
  await page.locator('.add-pair').click();
  await cell(page, 'original', former.length).click();
  await writeAtOnce(page, 'Bus', 'bus', 'Zug', 'trein', 'Weg', 'weg', '');
  // Three pairs are written, and the empty word at the end leaves "weg" for a fourth row, which
  // has the index `former.length + 3`.
  await expect(cell(page, 'original', former.length + 3)).toBeFocused();
  await expect.poll(() => readWords(page, 3)).toEqual([...former, 'Bus bus', 'Zug trein', 'Weg weg']);
});

test.describe('on a touch device', () => {
  // Holds for this group alone; `tap` needs a browser context with touch.
  test.use({ hasTouch: true });

  test('Enter goes on from cell to cell, and behind the last pair to a new one', async ({ page, sandbox }) => {
    await sandbox.signIn('emma');
    await page.goto('/en/learn/edit-lists/3');
    await expect(cell(page, 'original', 0)).toHaveValue(/./);
    const former = await readWords(page, 3);
    await page.locator('.add-pair').tap();
    await cell(page, 'original', former.length).tap();
    for (const word of ['Bus', 'bus', 'Zug', 'trein']) {
      await page.keyboard.type(word);
      await page.keyboard.press('Enter');
    }
    // Four words fill two pairs, and the last Enter adds the third row, as no pair was left to go
    // to.
    await expect(cell(page, 'original', former.length + 2)).toBeFocused();
    await expect.poll(() => readWords(page, 3)).toEqual([...former, 'Bus bus', 'Zug trein']);
  });
});

test('a list is changed, and the page before shows it as it is now', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/lists/3');
  // "Edit" may be a button in the main part or a link, depending on the page; either will do.
  await page
    .getByRole('main')
    .getByRole('button', { name: 'Edit' })
    .or(page.getByRole('link', { name: 'Edit' }))
    .click();
  await expect(page.getByRole('heading', { name: 'Edit set' })).toBeVisible();
  const promise = page.getByText('Your changes are automatically saved');
  await expect(promise).toBeVisible();
  const title = page.getByLabel('Give your study set a title');
  const formerTitle = await title.inputValue();
  await title.fill('');
  // A list without a title cannot be saved, so the page must not go on promising it.
  await expect(promise).toHaveCount(0);
  // With the former title back there is no change of the title to send, which the exact comparison
  // at the end relies on.
  await title.fill(formerTitle);

  // Somebody drags the second pair to the top, gives it a picture, and removes the next one.
  await cell(page, 'original', 1).focus();
  await page.keyboard.press('Alt+ArrowUp');
  await expect(cell(page, 'original', 0)).toHaveValue('der Vater');
  // The first search, which the editor starts with the word of the pair, finds nothing. The one
  // for "dad" gets the usual answer.
  await sandbox.set('faults', {
    path: 'external_services/pixabay_images',
    status: 200,
    body: { image_urls: [] },
    times: 1,
  });
  await button(page, 'Add image').first().click();
  await expect(page.getByRole('searchbox')).toHaveValue('der Vater');
  await expect(page.getByText('No results found!')).toBeVisible();
  await page.getByRole('searchbox').clear();
  // The letters come half a second apart and still make one search: the second request already has
  // the whole word, not "d" or "da".
  await page.getByRole('searchbox').pressSequentially('dad', { delay: 500 });
  await button(page, '1 / 7').click();
  await expect(button(page, 'Edit image')).toBeVisible();
  const [, search] = await sandbox.requests('external_services/pixabay_images');
  expect(search?.query).toBe('?term=dad');
  // After the move the rows are "der Vater", "die Mutter" and "die Eltern". The double click may
  // take away "die Mutter" only, so "die Eltern" must be in row 1 and not gone as well.
  await page.locator('[data-name="trash-button-1"]').dblclick();
  await expect(cell(page, 'original', 1)).toHaveValue('die Eltern');

  // Makes the save slower than the way back, so the page before would show the old words if it did
  // not take the change into account.
  await sandbox.set('faults', { path: 'lists/3', method: 'PATCH', delayMs: 500 });
  await cell(page, 'original', 1).fill('die Großeltern');
  await page.goBack();
  await expect(page.getByText('die Großeltern')).toBeVisible();
  await expect(page.getByText('die Mutter', { exact: true })).toHaveCount(0);
  // Asks for one pair with an uploaded picture and leaves its other fields, and the other pairs,
  // open.
  const picture = expect.objectContaining({ image_url: expect.stringContaining('/uploads/') });
  // Nothing else was changed here, and others may have.
  expect((await sandbox.requests('PATCH lists/3')).at(-1)?.body).toEqual({
    list: { locales: ['de', 'nl'], words_collection: expect.arrayContaining([picture]) },
  });
});

test('pairs are imported from a table, and a draft is deleted for good', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await openEditor(page, 'Animals');
  await button(page, 'Import').click();
  const dialog = page.getByRole('dialog');
  // The sign "=" does not separate columns here, so "dog = hond" lands in one cell as a whole. The
  // empty line makes no pair.
  await dialog.getByRole('textbox').fill('dog = hond\n\ncow\n');
  await dialog.getByRole('textbox').press('Control+End');
  await write(page, 'cat', 'kat');
  // Closing with Escape keeps the text, which is still recognised when the dialog opens again.
  // After the import the box is empty.
  await page.keyboard.press('Escape');
  await expect(dialog).toHaveCount(0);
  await button(page, 'Import').click();
  // Three pairs come in, but the 1 stands for "cat" with "kat", the one line with both columns.
  await expect(dialog.getByText('1 words recognised')).toBeVisible();
  await dialog.getByRole('button', { name: 'Import' }).click();
  await expect(cell(page, 'original', 0)).toHaveValue('dog = hond');
  await expect(cell(page, 'translation', 2)).toHaveValue('kat');
  // The import takes the place of the empty rows, so nothing follows the third pair.
  await expect(cell(page, 'original', 3)).toHaveCount(0);
  await expect(page.getByText('3 words saved as a draft')).toBeVisible();
  await button(page, 'Import').click();
  await expect(dialog.getByRole('textbox')).toHaveValue('');
  await page.keyboard.press('Escape');

  // Keeps a save on its way while the draft is deleted, with the "!" as a change that comes after
  // it.
  await sandbox.set('faults', { path: 'lists/11', method: 'PATCH', delayMs: 500 });
  await cell(page, 'translation', 1).fill('koe');
  await cell(page, 'original', 1).focus();
  await page.keyboard.type('!');
  await button(page, 'Delete draft').click();
  await page.getByRole('dialog', { name: 'Are you sure?' }).getByRole('button', { name: 'Remove' }).click();
  await expect(page.getByText('Set successfully deleted')).toBeVisible();
  // The deletion must be the last thing sent: a save that came after it would be for a list that
  // is gone.
  expect((await sandbox.requests(/lists/)).at(-1)).toMatchObject({ method: 'DELETE', path: 'lists/11' });
});

test('whoever leaves words that cannot be saved is asked first', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/create-list');
  await cell(page, 'original', 0).fill('tree');
  // There is a word but no title, so nothing was saved and closing has to ask.
  await page.locator('.create-list-header').getByRole('button').click();
  const question = page.getByRole('dialog', { name: 'Leave without saving?' });
  await question.getByRole('button', { name: 'Cancel' }).click();
  await expect(cell(page, 'original', 0)).toHaveValue('tree');
  // The server does not want them.
  await sandbox.set('faults', { path: 'lists', method: 'POST', status: 422 });
  await page.getByLabel('Give your study set a title').fill('Trees');
  await expect(page.locator('.vorp-toast').first()).toBeVisible();
  await page.locator('.create-list-header').getByRole('button').click();
  await question.getByRole('button', { name: 'Leave' }).click();
  await expect(page).toHaveURL(/\/created$/);
});

test('undoing brings back a removed pair, and takes away nothing that was typed elsewhere', async ({
  page,
  sandbox,
}) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/edit-lists/3');
  await cell(page, 'original', 0).fill('one');
  const remove = page.locator('[data-name="trash-button-2"]');
  await remove.click();
  // Before the row is gone.
  await page.keyboard.press('Control+z');
  // The same locator finds the row again because undoing has put it back in its old place. This
  // time the removal is completed before it is undone.
  await remove.click();
  await expect(cell(page, 'original', 2)).toHaveValue('das Geschwister');
  await page.keyboard.press('Control+z');
  await expect(cell(page, 'original', 2)).toHaveValue('die Eltern');
  await cell(page, 'original', 3).click();
  // Another cell is open now and the removal is already undone, so this must not reach back to
  // "one" in the first cell.
  await page.keyboard.press('Control+z');
  await expect
    .poll(async () => (await readWords(page, 3)).slice(0, 4))
    .toEqual(['one de moeder', 'der Vater de vader', 'die Eltern de ouders', 'das Geschwister de broer of zus']);
  await expect(cell(page, 'original', 0)).toHaveValue('one');
  await page.keyboard.type('x');
  // Takes back the "x" that was just typed in this cell, and nothing more.
  await page.keyboard.press('Control+z');
  await expect(cell(page, 'original', 3)).toHaveValue('das Geschwister');
});
