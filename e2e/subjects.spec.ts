/*
 * Walks through the pages of subjects and methods, checking the address, the content and the
 * queries sent to the server together. The address holds the user's choice, such as a level or a
 * search term, so that it survives another tab or a reload. The lists of queries are compared
 * exactly, which also catches a request too many. Two tests sign in as emma; the last one stays a
 * visitor, who gets another first tab.
 */
import { button, expect, test } from './world.ts';

// For search engines, everything that folds is open.
test.use({ userAgent: 'Mozilla/5.0 Chrome/140.0.0.0' });

test('a subject is found, and its topics begin with what the server chooses for the user', async ({
  page,
  sandbox,
}) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/subjects');
  await expect(page.getByRole('link', { name: /^English/ })).toBeVisible();
  // A filter that does not match comes first, to show that the link really goes away and comes
  // back.
  await page.getByRole('searchbox', { name: 'Filter' }).fill('hist');
  await expect(page.getByRole('link', { name: /^English/ })).toBeHidden();
  await page.getByRole('searchbox', { name: 'Filter' }).fill('engl');
  await page.getByRole('link', { name: /^English/ }).click();
  // The link leads to the subject's number, followed by its name.
  await expect(page).toHaveURL(/\/subjects\/1\/english$/);
  await expect(page.getByRole('heading', { name: 'Continue with chapter' })).toBeVisible();

  await page.getByRole('link', { name: 'Topics', exact: true }).click();
  // The level and the year were not chosen by the test: they come with the server's answer and are
  // then written into the address.
  await expect(page).toHaveURL(/\/topics\?school_track_id=115&grade_number=3&school_track_name=/);
  await expect(page.getByRole('heading', { name: 'Grammar' })).toBeVisible();
  await page.getByRole('searchbox', { name: 'Filter topics' }).fill('perfect');
  await expect(page.getByRole('link', { name: 'Signal words' })).toBeHidden();
  await expect(page.getByRole('link', { name: 'The present perfect' })).toBeVisible();
  await expect(page).toHaveURL(/search_terms=perfect$/);
  // The first request asks for the default filters. Writing the outcome into the address must not
  // cause another one, so the second entry is already the search for 'perfect'.
  const queries = (await sandbox.requests('public/subjects/1/topics')).map(({ query }) => query);
  expect(queries).toEqual([
    '?apply_default_filters=true',
    expect.stringMatching(/^\?school_track_id=115&grade_number=3&.*search_terms=perfect$/),
  ]);

  // The choice is there after another tab, and after a reload.
  await page.getByRole('link', { name: 'Created', exact: true }).click();
  await expect(page).toHaveURL(/\/created$/);
  await page.getByRole('link', { name: 'Topics', exact: true }).click();
  // The tab's link brings back the search term, although the address of the Created tab did not
  // contain it.
  await expect(page).toHaveURL(/search_terms=perfect$/);
  await page.reload();
  await expect(page.getByRole('searchbox', { name: 'Filter topics' })).toHaveValue('perfect');
  await expect(page.getByRole('link', { name: 'The present perfect' })).toBeVisible();
});

test('exams: a level, then its variant, then the request; all levels need no query', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/subjects/6/old-name/exams?school_track_id=115');
  // An outdated name in the address is replaced by the real one, and the query behind it is kept.
  await expect(page).toHaveURL(/\/subjects\/6\/mathematics\/exams\?school_track_id=115$/);
  // A level with several variants asks for one before it shows exams.
  await expect(page.getByRole('heading', { name: 'Choose a variant' })).toBeVisible();
  await button(page, 'Mathematics B').click();
  await expect(page).toHaveURL(/\?school_track_id=115&subject_variant_id=1152$/);
  await expect(page.getByRole('heading', { name: 'Full exams' })).toBeVisible();
  // The heading above is awaited first, so this looks at a list that has loaded and not at an
  // empty page.
  await expect(page.getByRole('link', { name: /Mathematics A/ })).toBeHidden();

  await button(page, 'Vwo / gymnasium').click();
  await button(page, 'All').click();
  // Choosing all levels empties the query of the address, while the request says it with
  // school_track_id=0.
  await expect(page).toHaveURL(/\/exams$/);
  // Several links may match, and Playwright refuses a locator with more than one match here, hence
  // first.
  await expect(page.getByRole('link', { name: /Mathematics A/ }).first()).toBeVisible();
  // All levels stay chosen while another tab is open.
  await page.getByRole('link', { name: 'Created', exact: true }).click();
  await page.getByRole('link', { name: 'Exams', exact: true }).click();
  await expect(page.getByRole('link', { name: /Mathematics A/ }).first()).toBeVisible();
  // Four requests: the level, its variant, all levels, and all levels again on coming back from
  // the other tab. A lost choice would show up as another number in the last one.
  expect((await sandbox.requests('public/subjects/6/exams')).map(({ query }) => query)).toEqual([
    '?school_track_id=115',
    '?school_track_id=115&subject_variant_id=1152',
    '?school_track_id=0',
    '?school_track_id=0',
  ]);
});

test('visitors begin with the topics, and see the books of a method without their menus', async ({ page, sandbox }) => {
  await page.goto('/en/learn/subjects/4');
  // For a visitor the address without a tab leads on to the topics; for emma it stayed at the
  // subject itself.
  await expect(page).toHaveURL(/\/subjects\/4\/biology\/topics$/);
  await expect(page.getByRole('link', { name: 'Photosynthesis' })).toBeVisible();
  await expect(button(page, 'More options')).toBeHidden();
  await page.getByRole('link', { name: 'Exams', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Full exams' })).toBeVisible();

  await page.goto('/en/learn/methods/1?book_edition_number=2');
  // The name is added to the address without losing the edition, and the list of requests below
  // shows that the method was fetched once for it.
  await expect(page).toHaveURL(/\/methods\/1\/word-by-word\?book_edition_number=2$/);
  await expect(button(page, 'Edition 2')).toBeVisible();
  await expect(page.getByRole('link', { name: /^Word by Word/ }).first()).toBeVisible();
  expect((await sandbox.requests('public/publisher_methods/1')).map(({ query }) => query)).toEqual([
    '?book_edition_number=2',
  ]);
});
