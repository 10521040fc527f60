/*
 * Drives the word list pages in a browser against a sandbox server, from selecting and practising
 * words to printing, removing songs and turning a phone. A test usually signs in as `emma` before
 * opening an address, since the page depends on who asks; the visitor's test leaves that step out.
 * Actions go through visible texts and roles, and `sandbox.requests` then shows what reached the
 * server. `sandbox.set('faults', …)` and `sandbox.holdBack` have to come before the action they
 * affect. Assertions on the page retry by themselves, whereas a plain `expect` on requests looks
 * once and therefore needs something awaited before it.
 */
import { button, expect, openByHistory, test } from './world.ts';

test('selected words are practised, and the list offers to continue the exercise', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/lists/1');
  await expect(page).toHaveURL(/\/lists\/1\/unit-3:-travelling$/);
  await expect(page.getByRole('heading', { level: 2 }).first()).toHaveText('Incorrect');

  // A range stays inside its group.
  const word = (text: string) => page.getByText(text, { exact: true }).first();
  // The plain click sets the start of the range. Shift on "het perron" takes in "de douane"
  // between them, which makes three words, and Shift on "de aansluiting" makes four.
  await word('de reis').click();
  await word('het perron').click({ modifiers: ['Shift'] });
  await word('de aansluiting').click({ modifiers: ['Shift'] });
  await expect(button(page, '4 selected')).toBeVisible();
  // A plain click on a selected word takes out that word alone, so three of the four remain for
  // the request below.
  await word('de aansluiting').click();
  await button(page, 'Practise selection').click();
  await expect(button(page, 'Learn')).toBeVisible();
  // With three words selected this mode is not on offer. The check follows the wait for "Learn",
  // because a count of zero would also hold before the choices are drawn.
  await expect(button(page, 'Multiple choice')).toHaveCount(0);
  await button(page, 'Full word').click();

  // The number in the address shows that the exercise exists, so its POST can be read below
  // without polling.
  await expect(page).toHaveURL(/\/exercise\/\d+$/);
  const [start] = await sandbox.requests('POST exercises');
  // Other fields of the body are ignored, but arrays must agree in length and order: a fourth
  // word, or "de aansluiting" left in, fails here.
  expect(start?.body).toMatchObject({
    list_ids: [1],
    exercise_type_code: 'full_word',
    selected_words: [
      ['de reis', 'journey / trip'],
      ['de douane', 'customs'],
      ['het perron', 'platform'],
    ],
  });
  // Kept to prove at the end that the link resumes this very exercise and does not start another.
  const run = page.url();
  await button(page, 'Start').click();
  await page.getByRole('textbox').fill('no');
  await page.getByRole('textbox').press('Enter');
  // The answer is sent in the background. Leaving before it arrives could end the test's exercise
  // without any progress to resume.
  await expect.poll(() => sandbox.requests(/\/answer$/)).toHaveLength(1);
  await openByHistory(page, '/lists/1');
  await expect(page.getByText('The exercise is paused')).toBeVisible();
  await page.getByRole('link', { name: /^Full word resume · \d+%$/ }).click();
  await expect(page).toHaveURL(run);
});

test('the address contains the name of the list, with its accents', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  // The name in the address is deliberately another one, and `/results` follows it. The page must
  // put in the real name, drop the rest of the path and keep the query.
  await page.goto('/en/learn/lists/4/other-words/results?from=mail');
  // `%C3%A0` and `%C3%A9` are the UTF-8 bytes of "à" and "é"; the apostrophe stays as it is. The
  // `$` rules out a `/results` that was left behind.
  const address = /\/lists\/4\/%C3%A0-l'%C3%A9cole\?from=mail$/;
  await expect(page).toHaveURL(address);
  await expect(page.getByText("l'emploi du temps (m)")).toBeVisible();
  await page.reload();
  await expect(page.getByText("l'emploi du temps (m)")).toBeVisible();
  await expect(page).toHaveURL(address);
  // Correcting the address has to replace the entry in the history. If each correction added one,
  // Back would lead to the wrong name again. A reload adds none.
  expect(await page.evaluate(() => window.history.length)).toBeLessThan(4);
});

test('earlier results can be filtered by mode', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/lists/1');
  await page.getByRole('link', { name: 'Results', exact: true }).click();
  // A locator is looked up anew at each use, so the same one counts five links before the filter
  // and two after it.
  const results = page.getByRole('main').getByRole('link', { name: /·.*%/ });
  await expect(results).toHaveCount(5);
  await button(page, 'All').click();
  await button(page, 'Full word').click();
  // This wait also guards the click below: without it, `first()` could still be the first link of
  // the unfiltered list.
  await expect(results).toHaveCount(2);
  await results.first().click();
  await expect(page).toHaveURL(/\/exercise-results\/4$/);
});

test('the tab for songs disappears with the last song', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/lists/3');
  await page.getByRole('link', { name: 'Songs', exact: true }).click();
  for (const title of ['Meine Familie', 'Oma und Opa']) {
    await page.locator('.card', { hasText: title }).hover();
    await page.locator('.card', { hasText: title }).getByRole('button', { name: 'Options' }).click();
    await button(page, 'Remove from overview').click();
    // The confirming button is found by its place, the last in the dialog, so a button added after
    // it would be clicked instead.
    await page.getByRole('dialog').getByRole('button').last().click();
    // The song has to be gone before the next round, or two removals would overlap. The test below
    // covers that case on purpose.
    await expect(page.getByRole('link', { name: title })).toHaveCount(0);
  }
  await expect(page).toHaveURL(/\/lists\/3\/kapitel-4:-familie-und-freunde$/);
  // Seeing "Results" proves that the tabs are drawn, which gives the absence of "Songs" on the
  // next line its meaning.
  await expect(page.getByRole('link', { name: 'Results', exact: true })).toBeVisible();
  await expect(page.getByRole('link', { name: 'Songs', exact: true })).toHaveCount(0);
});

test('what becomes of a song leaves alone whoever has opened another tab', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/lists/3');
  const songs = page.getByRole('link', { name: 'Songs', exact: true });
  const results = page.getByRole('link', { name: 'Results', exact: true });
  const remove = async (title: string) => {
    const card = page.locator('.card', { hasText: title });
    await card.hover();
    await card.getByRole('button', { name: 'Options' }).click();
    await button(page, 'Remove from overview').click();
    await page.getByRole('dialog').getByRole('button').last().click();
  };

  await songs.click();
  // Holds the reply until `answer()` is called, so that the user is certain to be on another tab
  // when the failure comes in.
  const answer = await sandbox.holdBack('rell_ix/31/*');
  // One failure only: the same song is removed again further down, and that time it has to
  // succeed.
  await sandbox.set('faults', { path: 'rell_ix/31/unfavorite_song', status: 500, times: 1 });
  await remove('Meine Familie');
  await results.click();
  answer();
  await expect(page.getByText('Oops! Something went wrong!')).toBeVisible();
  await songs.click();
  // The wider pattern holds the removals of both songs, so the last song disappears while
  // "Results" is open.
  const release = await sandbox.holdBack('rell_ix/*/*');
  await remove('Meine Familie');
  await remove('Oma und Opa');
  await results.click();
  release();
  await expect(songs).toHaveCount(0);
  // In the test above the user was on the songs tab and was taken to the list. Here the tab
  // vanishes too, but the address must stay.
  await expect(page).toHaveURL(/results$/);
});

test('a list is printed in alphabetical order, with its columns swapped', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/lists/1');
  await button(page, 'More options').click();
  await button(page, 'Print').click();
  await button(page, 'Original').click();
  await page.getByRole('switch', { name: 'Swap columns' }).click();
  await button(page, 'Alphabetically').click();
  // The column titles exist on the screen's page as well, but hidden. Only the print styles show
  // them, and hide the banner in return.
  await expect(page.getByText('English', { exact: true })).toBeHidden();
  await expect(page.getByRole('banner')).toBeVisible();
  await page.emulateMedia({ media: 'print' });
  await expect(page.getByText('English', { exact: true })).toBeVisible();
  await expect(page.getByRole('banner')).toBeHidden();
  // Text of neighbouring elements is joined without spaces, hence "EnglishDutch". English comes
  // first because the columns were swapped.
  await expect(page.getByRole('main')).toContainText(
    'Unit 3: travellingEnglishDutch(street) mapde plattegrondairporthet vliegveld',
  );
});

test('a visitor reads the list, and is invited to sign up for more', async ({ page, sandbox }) => {
  await page.goto('/en/learn/lists/2?utm_source=mail');
  await expect(page.getByText('het ontbijt')).toBeVisible();
  // Closing the invitation must leave the page usable, so the second mode is tried from the same
  // page, once the first dialog is gone.
  for (const mode of ['Full word', /^Live battle/]) {
    await button(page, 'Practise all words').click();
    await button(page, mode).click();
    const invitation = page.getByRole('dialog', { name: 'Log in to continue' });
    await invitation.getByRole('button', { name: 'Close' }).click();
    await expect(invitation).toHaveCount(0);
  }
  await button(page, 'Create a free account').click();
  await expect(page).toHaveURL(/\/sign-up\?utm_source=mail&last_page_slug=.*food-and-drink&type=lists&id=2$/);
  expect(await sandbox.requests('results')).toEqual([]);
  // The event is sent apart from the navigation, hence the polling; until it arrives, `?.body`
  // gives undefined. Unlike `toMatchObject`, `toEqual` also fails on an additional field.
  await expect
    .poll(async () => (await sandbox.requests('send_event'))[0]?.body)
    .toEqual({
      event_name: 'signup_banner_clicked',
      source: 'list',
      list_id: 2,
      book_id: 1,
      method_name: 'Word by Word 2',
      chapter_id: 5,
      chapter_name: 'At the table',
    });

  await page.goto('/en/learn/lists/2/food-and-drink/print-table');
  await expect(page).toHaveURL(/\/sign-in/);
  await page.goto('/en/learn/lists/5');
  await expect(page.getByText('This study set is not public')).toBeVisible();
});

test('a list that cannot be loaded shows an error', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await sandbox.set('faults', { path: 'public/lists/1', status: 403 });
  await page.goto('/en/learn/lists/1');
  // The locator is strict, so exactly one heading may be on the page: a list's heading beside that
  // of the error would fail.
  await expect(page.getByRole('heading')).toBeVisible();
  await expect(page.locator('.vorp-skeleton')).toHaveCount(0);
});

test("the browser's Back leaves no question behind", async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/recent');
  await page.getByRole('main').getByRole('link', { name: "À l'école" }).first().click();
  await button(page, 'More options').click();
  await button(page, 'Remove').click();
  await expect(page.getByRole('dialog', { name: 'Are you sure?' })).toBeVisible();
  // Goes back while the question is still open. One step must both close it and leave the list,
  // without anything being deleted.
  await page.goBack();
  await expect(page).toHaveURL('/en/learn/recent');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  expect(await sandbox.requests(/^DELETE/)).toEqual([]);
});

test('a long list fits the window again after a phone was turned', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.setViewportSize({ width: 844, height: 390 });
  await page.goto('/en/learn/lists/7');
  await expect(page.locator('.word-row')).toHaveCount(1000);
  // Brings a row from the middle into view while the window is 844 wide, so that rows far down are
  // laid out at that width before the turn.
  await page.getByText('five hundred and ten', { exact: true }).last().scrollIntoViewIfNeeded();
  await page.setViewportSize({ width: 390, height: 844 });
  // The widest of the thousand rows counts, so a single row that keeps its landscape width fails
  // the test. Polling gives the layout time to follow.
  await expect
    .poll(() => page.locator('.word-row').evaluateAll((rows) => Math.max(...rows.map((row) => row.clientWidth))))
    .toBeLessThan(390);
});
