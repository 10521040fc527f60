/*
 * Scrolls through lists that load in pages and checks that their numbered entries are complete and
 * in order. The real replies are fetched and their rows replaced by copies, so that each list has
 * a known length. The route has to stand before the page opens, because it learns the page size
 * from the first request.
 */
import type { Page, Route } from 'playwright/test';
import { button, expect, test } from './world.ts';

type Row = Record<string, unknown>;

/** Endless lists: where they are, the request for a page of them, and the key of its rows. */
const lists = [
  ['recent items', 'recent', 'recent_items', 'recent_items'],
  ['search results', 'search/user_lists?search_terms=e', 'search', 'results'],
  ['books to choose', 'subject/1/english/select-book', 'search', 'results'],
  ['the questions of all', 'questions', 'public/qna/questions', 'results'],
  ["one's own questions", 'questions/my-questions', 'qna/my_questions', 'results'],
  ["one's own answers", 'questions/my-answers', 'qna/my_answers', 'results'],
  ["a user's questions", 'sem/questions', 'public/users/sem/qna_questions', 'results'],
  ["a user's answers", 'sem/answers', 'public/users/sem/qna_answers', 'results'],
  ['lessons', 'lessons', 'tutoring/public/lessons', 'results'],
  ['notifications', 'recent', 'users/notifications', 'notifications'],
] as const;

for (const [name, address, path, key] of lists)
  test(`an endless list shows each entry once, also the one beyond whole pages: ${name}`, async ({ page, sandbox }) => {
    await sandbox.signIn('emma');
    const getTotal = await serveEntries(page, path, key);
    await page.goto(`/en/learn/${address}`);
    if (key === 'notifications') await button(page, /^Notifications/).click();
    const entries = page.getByText(/^Entry \d+$/);
    // `copyRow` gives several fields of a row the same text, so one entry may show it twice. The
    // set counts it once.
    const readEntries = async () => [...new Set(await entries.allInnerTexts())];
    // Each round scrolls to the entry that is last by then, which calls for the next page.
    await expect(async () => {
      await entries.last().scrollIntoViewIfNeeded({ timeout: 1000 });
      expect(await readEntries()).toHaveLength(getTotal());
    }).toPass();
    expect(await readEntries()).toEqual(Array.from({ length: getTotal() }, (_, index) => `Entry ${index + 1}`));
  });

/** Answers with copies of the first row: two whole pages, and one more. */
async function serveEntries(page: Page, path: string, key: string) {
  let model: Row | undefined;
  let size = 10;
  await page.route(new RegExp(`/api/v3/${path}(\\?|$)`), async (route: Route) => {
    // Only browsers know every name under "localhost".
    const { host, hostname, href } = new URL(route.request().url());
    const headers = { ...route.request().headers(), host };
    const reply = await (await route.fetch({ url: href.replace(hostname, '127.0.0.1'), headers })).json();
    const holder = reply.result_sections?.[0] ?? reply;
    // Kept from the first reply, since later pages may have no rows to copy.
    model ??= holder[key][0];
    const { searchParams } = new URL(route.request().url());
    // Without either parameter this is 0, and the default size applies.
    const asked = Number(searchParams.get('limit') ?? searchParams.get('per_page'));
    // With per_page=10 and page=3 this is 20, so the slice holds only Entry 21.
    const from = Number(searchParams.get('offset')) || (Number(searchParams.get('page') ?? 1) - 1) * asked;
    if (asked && !from) size = asked;
    const rows = Array.from({ length: size * 2 + 1 }, (_, index) => copyRow(model as Row, index + 1));
    holder[key] = rows.slice(from, from + (asked || size));
    holder.total_count = rows.length;
    await route.fulfill({ json: reply });
  });
  // A function, because the size is known only after the first request.
  return () => size * 2 + 1;
}

const names = ['title', 'name', 'contents', 'truncated_contents', 'body', 'message', 'lesson_title'];

function copyRow(row: Row, place: number): Row {
  const renamed = names.filter((name) => name in row).map((name) => [name, `Entry ${place}`]);
  return { ...row, ...Object.fromEntries(renamed), id: 1000 + place, link: { ...(row.link as Row), id: 1000 + place } };
}
