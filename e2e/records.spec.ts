/*
 * Moves between two addresses by way of the history and checks that nothing of the first record
 * lingers where the next one should be. Each row of the table becomes one test. The text of the
 * page is read three times: when the first record is complete, while the requests of the next are
 * held back, and after they are let go. Lines found in the first two readings must turn up in the
 * third as well.
 */
import type { Page } from 'playwright/test';
import { expect, openByHistory, test } from './world.ts';

/** A page shows one record after another: what it is called, the address and the title of the first, and of the next. */
const pages = [
  ['lists', '/lists/1', 'Unit 3: travelling', '/lists/2', 'Food and drink'],
  ['topics', '/topics/15', 'The past simple', '/topics/13', 'The present simple'],
  ['chapters', '/chapters/1', '1 · Meeting people', '/chapters/5', '5 · At the table'],
  ['books', '/books/1', 'Word by Word 2', '/books/19', 'Word by Word 3'],
  ['methods', '/methods/1', 'Word by Word', '/methods/2', 'Open Windows'],
  ['exams', '/exams/full/1', 'Geography vwo 2024, first term', '/exams/full/2', 'Geography vwo 2024, second term'],
  ['practice sets', '/exams/set/1', 'Rivers and sea', '/exams/set/2', 'Plates in motion'],
  ['an exam and a practice set', '/exams/full/1', 'Geography vwo 2024, first term', '/exams/set/1', 'Rivers and sea'],
  ['subjects', '/subjects/1', 'English', '/subjects/2', 'French'],
  ['questions', '/question/2', 'Did East Germans know', '/question/4', 'Which book should I read'],
  ['lessons', '/lessons/7', 'Lesson: News', '/lessons/8', 'Lesson: Work'],
  ['groups', '/groups/1', 'V3b Engels', '/groups/2', 'Learning biology together'],
  ['folders', '/folders/1', 'Test week', '/folders/2', 'German'],
  ['people', '/noor', 'Noor', '/sem', 'Sem'],
  ['quizzes', '/quizzes/1', 'All tenses', '/quizzes/2', 'Cells and DNA'],
  ['study songs', '/study-songs/31', 'Meine Familie', '/study-songs/32', 'Oma und Opa'],
  ['classes', '/lesson/attend/201', 'In town', '/lesson/attend/301', 'Travelling'],
  [
    'results of tests',
    '/test-results/1006/diagnostic',
    "You're almost there",
    '/test-results/1008/full',
    'This is going well!',
  ],
  ['results of questions', '/topic-results/1005', 'Result of Emma', '/topic-results/1004', 'Result of Emma'],
  [
    'results of words',
    '/exercise-results/1',
    'Your result for Learn',
    '/exercise-results/2',
    'Your result for Full word',
  ],
] as const;

for (const [name, first, firstTitle, next, nextTitle] of pages)
  test(`from one record to the next, and back: ${name}`, async ({ page, sandbox }) => {
    // The title contains the name from the row, so a failing test tells at once which kind of
    // record is at fault.
    await sandbox.signIn('emma');
    await page.goto(`/en/learn${first}`);
    const title = page.getByRole('heading', { level: 1 });
    await expect(title).toContainText(firstTitle);
    // Without this wait, text that loads late would be missing from the first reading, and could
    // later stay behind unnoticed.
    await expect(page.locator('main [class*=skeleton]')).toHaveCount(0);
    const firstLines = await readLines(page);

    // This must come after the first record is complete and before the move, so that the next
    // record cannot arrive before the page is read.
    const release = await sandbox.holdBack('**');
    await openByHistory(page, next);
    const waiting = await readLines(page);
    release();
    await expect(title).toContainText(nextTitle);
    // What both records say, such as the names of tabs, may stay.
    const left = waiting.filter((line) => firstLines.includes(line));
    // The title can appear before the rest of the record, hence the polling. If "Food and drink"
    // follows "Unit 3: travelling" and the old title was still there during the wait, it remains
    // in this list and the test fails.
    await expect
      .poll(async () => {
        const nextLines = await readLines(page);
        return left.filter((line) => !nextLines.includes(line));
      })
      .toEqual([]);

    await page.goBack();
    await expect(title).toContainText(firstTitle);
  });

/**
 * Gives the visible lines without blank ones: "a\n\nb" becomes "a" and "b". It does not wait for
 * anything, and without a main element the list is empty.
 */
const readLines = async (page: Page) => {
  const texts = await page.locator('main').allInnerTexts();
  return texts.flatMap((text) => text.split('\n').filter(Boolean));
};
