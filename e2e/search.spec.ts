/*
 * Follows searches through the application: from the field to a result and back, through the
 * filters and further pages of one kind of result, and into the menus of books and groups. Much of
 * it turns on timing. Replies are held back while the test types, scrolls or leaves, and are then
 * released to see whether a late one spoils the page. The recorded requests show that nothing is
 * sent or counted twice.
 */
import { button, expect, test } from './world.ts';

test('a search finds every kind of thing, survives the way back, and is counted once', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/recent');
  const box = page.getByRole('searchbox', { name: 'Search' });
  await box.click();
  await expect(page).toHaveURL('/en/learn/search');
  // An ampersand separates parameters in an address, so a term that is not encoded would be cut
  // off after "être".
  await box.fill('être & co');
  await expect(page.getByText("No results found for 'être & co'")).toBeVisible();
  await box.fill('être');
  await page.getByRole('link', { name: 'Avoir et être' }).click();
  await expect(page.getByRole('heading', { name: 'Avoir et être', level: 1 })).toBeVisible();
  const events = (await sandbox.requests('POST send_event')).map(({ body }) => body);
  // An array has to match in length too, so there are exactly two events: one search and one
  // click. The term without results is not counted, nor are the steps in between.
  expect(events).toMatchObject([
    { event_name: 'search_query', search_query: { term: 'être', source: 'overview', num_topics_results: 1 } },
    { event_name: 'search_result_clicked', search_result_clicked: { type: 'topics', item_name: 'Avoir et être' } },
  ]);

  await page.goBack();
  await expect(page.getByRole('link', { name: 'Avoir et être' })).toBeVisible();
  await expect(box).toHaveValue('être');
  // In a query "%26" stands for an ampersand and "+" for a space, which makes the term "R&B
  // music".
  await page.goto('/en/learn/search?search_terms=R%26B+music');
  await expect(page.getByText("No results found for 'R&B music'")).toBeVisible();

  // On phones a link leads to this page, from where it begins anew.
  await page.setViewportSize({ width: 390, height: 844 });
  await page.getByRole('link', { name: 'Search', exact: true }).click();
  await expect(page.getByText('Find books, study sets, groups, or topics')).toBeVisible();
  await page.goBack();
  await expect(page.getByText("No results found for 'R&B music'")).toBeVisible();
});

test('all results of a kind keep their filters in the address, page by page', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/search?search_terms=o');
  const section = page.locator('section').filter({ has: page.getByRole('heading', { name: 'Books vwo 3' }) });
  await section.getByRole('link', { name: 'View all' }).click();
  await expect(page.getByRole('heading', { name: "Books for 'o'" })).toBeVisible();
  // The section was headed "Books vwo 3", and its grade goes along as a filter.
  await expect(page).toHaveURL(/search_terms=o&.*grade_number=3/);

  await button(page, 'Clear filters').click();
  // The grade is gone from the address, while the term stays.
  await expect(page).toHaveURL('/en/learn/search/books?search_terms=o&change_filters=true');
  await button(page, 'Edition').click();
  await button(page, '2').click();
  await expect(page).toHaveURL(/book_edition_number=2&change_filters=true$/);
  await expect(page.getByText('edition 3')).toHaveCount(0);
  await page.reload();
  await expect(button(page, 'Edition 2')).toBeVisible();
  // Has to be in place before the filters are cleared, as that starts the search whose second page
  // must fail. It fails once, and the next request for that page gets through.
  await page.route('**/search?*offset=20*', (route) => route.fulfill({ status: 500 }), { times: 1 });
  await button(page, 'Clear filters').click();

  const cards = page.locator('.book-card');
  await expect(page.getByText('edition 3').first()).toBeVisible();
  await cards.last().scrollIntoViewIfNeeded();
  await expect(page.getByText('Oops! Something went wrong!')).toBeVisible();
  // The next movement asks again for the page that has failed.
  const moveOn = async () => {
    await page.mouse.wheel(0, 100);
    return cards.count();
  };
  // The first page ends at 20 books, so a higher count means that the second has arrived. Each
  // round of the poll turns the wheel again, because a new attempt needs a movement.
  await expect.poll(moveOn).toBeGreaterThan(20);
  const pages = await sandbox.requests('GET search');
  expect(pages.map(({ query }) => query)).toContainEqual(expect.stringContaining('offset=20'));

  // Nor does the former search go on while other filters load.
  const release = await sandbox.holdBack('search?*');
  // While the search for edition 2 waits, the old cards are scrolled to their end, which would
  // otherwise ask for more of the former results.
  await button(page, 'Edition').click();
  await button(page, '2').click();
  await cards.last().scrollIntoViewIfNeeded();
  release();
  await expect(page.getByText('edition 3')).toHaveCount(0);
});

test('books that are added one right after the other are all marked, and the field forgets the search elsewhere', async ({
  page,
  sandbox,
}) => {
  await sandbox.signIn('emma');
  // Both books are added before either reply comes, so the second must not undo the mark of the
  // first.
  const release = await sandbox.holdBack('public/books/*/add_to_collection');
  await page.goto('/en/learn/search/books?search_terms=o');
  const cards = page.locator('.book-card');
  for (const index of [0, 1]) {
    await cards.nth(index).hover();
    await cards.nth(index).getByRole('button').click();
    await button(page, 'Add to my books').click();
    // The menu must be gone before the next card is used, or its button could be taken for that of
    // the next menu.
    await expect(button(page, 'Add to my books')).toHaveCount(0);
  }
  release();
  // Two books have been added, but the message stands there once.
  await expect(page.getByText('has been added to your books')).toHaveCount(1);
  for (const index of [0, 1]) {
    await cards.nth(index).hover();
    await cards.nth(index).getByRole('button').click();
    await expect(button(page, 'Remove from my books')).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(button(page, 'Remove from my books')).toBeHidden();
  }
  await page.getByRole('link', { name: 'Pelmora' }).click();
  await expect(page.getByRole('heading', { name: 'Recent' }).first()).toBeVisible();
  await expect(page.getByRole('searchbox', { name: 'Search' })).toHaveValue('');
});

test('a group is joined from its result, and whoever leaves is not pulled back', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/search/groups?search_terms=mentor');
  // The reply waits while the request is made a second time from the same menu. Only one may reach
  // the server.
  const answer = await sandbox.holdBack('groups/*/request_to_join');
  for (const _press of ['first', 'second']) {
    await page.getByRole('button', { name: 'Options' }).click();
    await button(page, 'Request access').click();
    await expect(button(page, 'Request access')).toBeHidden();
  }
  answer();
  await expect(page.getByText('Your request to join the group has been sent')).toBeVisible();
  expect(await sandbox.requests(/^POST groups.*request_to_join$/)).toHaveLength(1);
  // Joining from the menu does not lead away from the results.
  await expect(page.getByText("Groups for 'mentor'")).toBeVisible();
  await page.getByRole('button', { name: 'Options' }).click();
  await expect(button(page, 'Withdraw request')).toBeVisible();
  await page.keyboard.press('Escape');

  // The search for "romans" is still on its way when the page is left.
  const release = await sandbox.holdBack('search?*');
  await page.getByRole('searchbox').fill('romans');
  await expect(page.getByText("Groups for 'mentor'")).toBeHidden();
  await page.getByRole('link', { name: 'Pelmora' }).click();
  await expect(page).toHaveURL('/en/learn/recent');
  // Listening starts before the release, as the reply could otherwise be over before anybody waits
  // for it.
  const reply = page.waitForResponse(/\/search\?/);
  release();
  // Once the whole reply is in, a search that still wrote its address would show up in the two
  // checks that follow.
  await (await reply).finished();
  await expect(page.getByRole('heading', { name: 'Recent' }).first()).toBeVisible();
  await expect(page).toHaveURL('/en/learn/recent');
});
