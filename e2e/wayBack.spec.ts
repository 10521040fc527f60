/*
 * Walks through the application and back again, to check where Back and Forward lead and what they
 * find there. Most steps go through the history: `openByHistory` adds a page, and Back is either
 * Playwright's own or the local `goBack`, for when only a menu or dialog closes. Held answers let
 * a pupil leave while something is still being deleted, copied or made. The small helpers stand
 * below tests that use them, which works because tests run after the whole module has loaded;
 * `endings` is read while it loads and has to stand above its loops.
 */
import type { Locator, Page } from 'playwright/test';
import { cell } from './listWorld.ts';
import { button, expect, openByHistory, test } from './world.ts';

// For search engines, everything is open from the start.
test.use({ userAgent: 'Mozilla/5.0 Chrome/140.0.0.0' });

test.beforeEach(({ sandbox }) => sandbox.signIn('emma'));

/** On an iPhone the document scrolls in place of the page. */
for (const platform of ['Linux', 'iPhone'])
  test.describe(`on ${platform}`, () => {
    test.use({ viewport: { width: 390, height: 600 }, hasTouch: true });

    test('Back and Forward bring a page as it was left, also one that was longer than its first load', async ({
      page,
    }) => {
      // Has to be there before the page's own code runs. The property set on the object itself
      // hides the one that the browser provides.
      await page.addInitScript((value) => Object.defineProperty(navigator, 'platform', { value }), platform);
      await page.goto('/en/learn/recent');
      // The list loads as one comes to its end.
      const last = page.getByRole('link', { name: 'La playa' });
      // The target lies far beyond the end, so each attempt stops at the end there is and makes
      // the list load more. The short wait leaves room for the next scroll if the link is not
      // there yet.
      await expect(async () => {
        await scrollTo(page, 10_000);
        await expect(last).toBeVisible({ timeout: 500 });
      }).toPass();
      // Clicking a link that is out of view would scroll the page. Doing that first makes sure
      // that the place measured here is the one the page is left at.
      await last.scrollIntoViewIfNeeded();
      const place = await getPlace(page);
      // A place near the top would prove little, as a page that was simply opened anew could be
      // there too.
      expect(place).toBeGreaterThan(300);
      await last.click();
      await expect(page.getByRole('heading', { name: 'La playa', level: 1 })).toBeVisible();
      expect(await getPlace(page)).toBe(0);
      await scrollTo(page, 200);
      // A page that is left by the browser's own buttons has said so in time.
      await expect.poll(() => page.evaluate(() => history.state.kept?.place)).toBe(200);
      await page.goBack();
      // The list has to grow back to its former length before it can be scrolled this far, so the
      // place is polled and not read once.
      await expect.poll(() => getPlace(page)).toBe(place);
      await page.goForward();
      await expect.poll(() => getPlace(page)).toBe(200);
    });
  });

test('a paragraph is still open after a look at its topic, and another tab begins at its top', async ({ page }) => {
  // A paragraph that is still unfolding moves its topics away from the pointer.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.goto('/en/learn/chapters/5');
  const topic = page.getByRole('link', { name: 'Signal words' });
  await expect(topic).toBeHidden();
  await button(page, /^5\.3/).click();
  await topic.click();
  await expect(page.getByRole('heading', { name: 'Signal words', level: 1 })).toBeVisible();
  // The topic was hidden until its paragraph was opened, so seeing it without another press shows
  // that the paragraph stayed open.
  await page.goBack();
  await expect(topic).toBeVisible();
  await page
    .getByRole('link', { name: /^Summary/ })
    .last()
    .click();
  await expect(page).toHaveURL(/summary$/);
  expect(await getPlace(page)).toBe(0);
});

test('filters that were cleared stay so after a topic and after a reload', async ({ page }) => {
  await page.goto('/en/learn/subjects/1/english/topics');
  await button(page, 'Clear filters').click();
  const topic = page.getByRole('link', { name: 'Travelling by train' });
  await topic.click();
  await expect(page.getByRole('heading', { name: 'Travelling by train', level: 1 })).toBeVisible();
  await page.goBack();
  await expect(topic).toBeVisible();
  await page.reload();
  await expect(topic).toBeVisible();
  // The address is the same as before, so what was cleared is remembered somewhere other than in
  // it.
  await expect(page).toHaveURL(/topics$/);
});

test('on a phone, Back closes what lies on top and nothing else', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 800 });
  await page.goto('/en/learn/recent');
  await openByHistory(page, '/created');
  await page.getByRole('link', { name: 'La playa' }).click();
  await button(page, 'More options').click();
  // Both calls are made in one go, before the page can respond to the first. Only the menu may
  // close; the second must not leave the list.
  await page.evaluate(() => {
    // Pressed twice while the page is busy.
    history.back();
    history.back();
  });
  await expect(button(page, 'Remove')).toHaveCount(0);
  await expect(page).toHaveURL(/lists\/5/);
  await button(page, 'More options').click();
  await button(page, 'Remove').click();
  const dialog = page.getByRole('dialog', { name: 'Are you sure?' });
  await expect(dialog).toBeVisible();
  // Closes the dialog alone. The menu it came from must not need a Back of its own, as the next
  // one already leads to the page before.
  await goBack(page);
  await expect(dialog).toHaveCount(0);
  await expect(page).toHaveURL(/lists\/5/);
  await goBack(page);
  await expect(page).toHaveURL(/created$/);

  // Opened by its address, the page is the first one that the application knows of.
  await page.goto('/en/learn/lists/5');
  // Closing the menu once must leave the history fit for the second time. If either round left an
  // entry behind, the last Back would stay on the list.
  for (const _time of ['first', 'second']) {
    await button(page, 'More options').click();
    await goBack(page);
    await expect(button(page, 'Remove')).toHaveCount(0);
    await expect(page).toHaveURL(/lists\/5/);
  }
  await goBack(page);
  await expect(page).toHaveURL(/created$/);
});

test('a message about the page that is open brings what is new on it', async ({ page, sandbox }) => {
  await page.goto('/en/learn/question/4');
  // Waits until the address has its full form, so that it no longer changes while the message is
  // dealt with.
  await expect(page).toHaveURL(/question\/4\/which-book/);
  // Sent past the application and with another pupil's token, so the open page knows nothing of
  // the new answer.
  await page.evaluate(() =>
    fetch('/api/v3/qna/questions/4/answers', {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', 'X-Auth-Token': 'noor-token' },
      body: JSON.stringify({ qna_answer: { body: 'Take the shortest one.' } }),
    }),
  );
  const link = { url: '/question/4', title: 'Noor answered your question' };
  await sandbox.set('push', { type: 'notification', data: { text: 'Noor answered your question', link } });
  // The link leads to the page that is already open. Following it has to load the answers again,
  // even though there is nowhere to go.
  await page.getByRole('link', { name: 'Noor answered your question' }).click();
  await expect(page.getByText('Take the shortest one.')).toBeVisible();
});

test('the picture of a card leads on, as all of it does', async ({ page }) => {
  await page.goto('/en/learn/subjects/1/english');
  // Forced, since what takes the press is the link that lies over it.
  await page.locator('.book').first().click({ force: true });
  await expect(page).toHaveURL(/books\/1\//);
});

/**
 * Each entry holds a name for the test, the address, the messages expected, the button in the
 * menu, and the button that confirms. The last one may be left out when both buttons have the same
 * name. The order counts, since the entries are taken apart by position.
 */
const endings = [
  ['a deleted list', '/lists/5', ['Your set has been removed'], 'Remove'],
  ['a deleted quiz', '/quizzes/4', ['Your quiz has been deleted'], 'Remove'],
  ['a deleted folder', '/folders/1', ['The folder has been removed'], 'Remove'],
  ['a deleted group', '/groups/2', ['Your group has been deleted'], 'Delete group', 'Delete'],
  ['a group that was left', '/groups/1', [], 'Leave group', 'Leave'],
] as const;
for (const [name, address, messages, action, confirmation = action] of endings)
  test(`Back does not lead into ${name}`, async ({ page }) => {
    await page.goto('/en/learn/created');
    // The address comes twice in the history, with a topic between. After the deletion the first
    // Back has to reach the topic and the second "created", so both entries have to be passed
    // over.
    for (const next of [address, '/topics/15', address]) await openByHistory(page, next);
    await button(page, 'More options').click();
    await button(page, action).click();
    await page.locator('[aria-modal="true"]').getByRole('button', { name: confirmation, exact: true }).click();
    await expect(page).not.toHaveURL(new RegExp(address));
    // Copied because the matcher does not take a readonly array. For the group that was left the
    // array is empty, which means that there must be no message.
    await expect(page.locator('.vorp-toast')).toHaveText([...messages]);
    await page.goBack();
    await expect(page).toHaveURL(/topics\/15/);
    await page.goBack();
    await expect(page).toHaveURL(/created$/);
  });

test('what is being deleted shows it, and who opens another page before that is done stays there', async ({
  page,
  sandbox,
}) => {
  await page.goto('/en/learn/created');
  // Only the first attempt fails, so the same quiz can be deleted for real two rounds later.
  await sandbox.set('faults', { path: 'user_quizzes/4', method: 'DELETE', status: 500, times: 1 });
  const [list, quiz, folder, group] = endings;
  // The quiz once more, but with the message of a failure. It has to come before the round that
  // deletes the quiz, as there would be nothing left to refuse after that.
  const refused = [quiz[0], quiz[1], ['Oops! Something went wrong!'], quiz[3]] as const;
  for (const [, address, [message], action, confirmation = action] of [refused, list, quiz, folder, group]) {
    await openByHistory(page, address);
    // The tutor's window, which opens beside a topic, has such a menu, too.
    const menu = page.getByRole('main').getByRole('button', { name: 'More options', exact: true });
    await menu.click();
    await button(page, action).click();
    // Holds everything from here on, so it is set only when the dialog is open and has nothing
    // left to load.
    const release = await sandbox.holdBack('**');
    await page.locator('[aria-modal="true"]').getByRole('button', { name: confirmation, exact: true }).click();
    await expect(menu).toHaveAttribute('aria-busy');
    await openByHistory(page, '/topics/15');
    release();
    // Waiting for the message makes sure that the deletion has ended, well or badly. Only then
    // does it mean something that the topic is still open.
    await expect(page.locator('.vorp-toast').getByText(message)).toBeVisible();
    await expect(page).toHaveURL(/topics\/15/);
  }
});

test('a copy or a new folder opens only for whoever still waits for it', async ({ page, sandbox }) => {
  const main = page.getByRole('main');
  const copy = async (menu: Locator) => {
    await menu.click();
    await button(page, 'Make a copy').click();
  };
  const copyOpenList = () => copy(main.getByRole('button', { name: 'More options', exact: true }));

  await page.goto('/en/learn/created');
  let release = await sandbox.holdBack('lists/*/duplicate');
  // The first copy is asked for in the overview and kept waiting. The second press, on the page of
  // the list itself, must join it: one request in all, and the copy opens because the pupil is on
  // that list again.
  await copy(main.getByRole('listitem').filter({ hasText: 'La playa' }).getByRole('button', { name: 'Options' }));
  await openByHistory(page, '/lists/5');
  await copyOpenList();
  release();
  await expect(page).toHaveURL(/edit-lists\/11$/);
  expect(await sandbox.requests(/duplicate$/)).toHaveLength(1);

  // This time the pupil goes on to the folders before the copy is there, so it must not open when
  // it arrives.
  release = await sandbox.holdBack('lists/*/duplicate');
  await openByHistory(page, '/lists/5');
  await copyOpenList();
  await openByHistory(page, '/folders');
  await button(page, 'Add a folder').click();
  // Set after the page of folders has loaded, or the list of folders would be held back as well.
  const releaseFolder = await sandbox.holdBack('folders');
  await page.getByLabel('Name of your folder').fill('Finals');
  await page.keyboard.press('Enter');
  // Closes the dialog while the folder is still being made. The folder has to appear in the list
  // all the same, but without being opened.
  await page.keyboard.press('Escape');
  release();
  // One from the first half of the test and one from the second.
  await expect.poll(() => sandbox.requests(/duplicate$/)).toHaveLength(2);
  releaseFolder();
  await expect(main.getByText('Finals')).toBeVisible();
  await expect(page).toHaveURL(/folders$/);
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('Back does not lead into the link that has accepted an invitation', async ({ page }) => {
  await page.goto('/en/learn/created');
  // The entry of the invitation must give way to the page of the group. If it stayed, Back would
  // accept once more and lead forward again.
  await openByHistory(page, '/groups/6/accept');
  await expect(page.getByRole('heading', { name: 'Friends of history' })).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(/created$/);
});

test('Back does not lead into a finished run, and not to a list once more that was edited', async ({ page }) => {
  await page.goto('/en/learn/created');
  await page.getByRole('link', { name: 'Outdoors' }).click();
  await button(page, 'Edit').click();
  await button(page, "I'm done").click();
  await button(page, 'Practise all words').click();
  await button(page, 'Full word').click();
  await button(page, 'Start').click();
  // The words are asked in this order. Waiting for each question keeps an answer from landing in
  // the field of the one before.
  for (const [question, answer] of Object.entries({ 'de boom': 'tree', 'de zon': 'sun', 'de fiets': 'bike' })) {
    await expect(page.getByText(question)).toBeVisible();
    await page.getByRole('textbox').fill(answer);
    await page.getByRole('textbox').press('Enter');
  }
  await expect(page.getByRole('heading', { name: 'Your result for Full word' })).toBeVisible();
  // Editing, choosing and practising all lie between the list and the result, yet one Back has to
  // reach the list. The next must lead to "created" and not to the same list again.
  await page.goBack();
  await expect(page).toHaveURL(/lists\/9/);
  await page.goBack();
  await expect(page).toHaveURL(/created$/);
});

/**
 * Either the document or the element scrolls, and the other stays at 0, so the larger number is
 * the place: 200 and 0 give 200. A page without that element counts as 0.
 */
const getPlace = (page: Page) =>
  page.evaluate(() =>
    Math.max(document.documentElement.scrollTop, document.getElementById('scrollable')?.scrollTop ?? 0),
  );

/**
 * Tells both to scroll; the one that has nothing to scroll stays where it is.
 */
const scrollTo = (page: Page, top: number) =>
  page.evaluate((to) => {
    for (const element of [document.documentElement, document.getElementById('scrollable')]) element?.scrollTo(0, to);
  }, top);

/** Not `page.goBack()`, which waits for another page. */
const goBack = (page: Page) => page.evaluate(() => history.back());

test('Back does not lead into a new list whose draft was removed', async ({ page }) => {
  await page.goto('/en/learn/topics/15');
  await openByHistory(page, '/create-list');
  await page.getByLabel('Give your study set a title').fill('Half done');
  await cell(page, 'original', 0).fill('x');
  // The draft has to be saved before the page is left, or there would be nothing to remove.
  await expect(page.getByText('1 word saved as a draft')).toBeVisible();
  await openByHistory(page, '/created');
  await button(page, 'options: Half done').click();
  await button(page, 'Remove').click();
  await page.getByRole('dialog', { name: 'Are you sure?' }).getByRole('button', { name: 'Remove' }).click();
  await expect(button(page, 'options: Half done')).toHaveCount(0);
  // The history holds the topic, the new list and "created". With the draft gone, Back has to pass
  // over the middle one.
  await goBack(page);
  await expect(page).toHaveURL(/topics\/15/);
});
