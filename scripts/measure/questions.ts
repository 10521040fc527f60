/*
 * Serves one generated exercise with many blanks and formulas to a slowed page and works through
 * it. First it times single keys in a blank, then Enter up to the verdict on five questions. The
 * remaining turns are not timed: they show, by counts taken before and after, how many listeners
 * and elements stay behind as questions pass.
 */
import type { BlankTuple, ContentQuestion } from '../../src/content/questions/records.ts';
import { reportTime } from '../reportTime.ts';
import { openSlowPage, SLOWNESS } from '../slowPage.ts';

/* 100 questions with 30 blanks and 20 formulas each, on a slow device, in the production build. */

const [QUESTIONS, BLANKS, FORMULAS] = [100, 30, 20];

const { page, devTools, address, post, getMetric, close } = await openSlowPage('questions');
// The generated exercise becomes the sandbox's reply for this path, so it has to be in place
// before the page opens the exercise.
await post('sandbox/faults', { path: 'stage_exercises/1', status: 200, body: { exercise: makeExercise() } });
await page.goto(`${address}/en/learn/exercise/1/regular`);
await waitForQuestion();

await page
  .locator('.blank-input')
  .nth(BLANKS / 2)
  .focus();
const keys = [];
// Fourteen letters go into the same blank, so each key meets a longer text than the one before.
for (const key of 'photosynthesis') keys.push(await timeKey(key));
reportTime(`a key in one of ${BLANKS} blanks, to the picture`, median(keys), 50);

const verdicts = [];
for (let turn = 0; turn < 5; turn++) {
  await fillIn();
  await page.locator('.blank-input').last().focus();
  verdicts.push(await timeKey('Enter'));
  await page.locator('.resp-success').waitFor();
  await goOn();
}
reportTime('Enter, to the verdict', median(verdicts), 100);

/**
 * Counted after five questions, so that what the first ones set up once is not taken for growth.
 */
const before = await countKept();
// Turns 5 to 98 stop before the last question, because goOn waits for a next one with all its
// blanks enabled.
for (let turn = 5; turn < QUESTIONS - 1; turn++) {
  await fillIn();
  await page.locator('.blank-input').last().press('Enter');
  await page.locator('.resp-success').waitFor();
  await goOn();
}
const after = await countKept();
reportTime(`listeners left by ${QUESTIONS} questions (a number, no time)`, after.listeners - before.listeners, 50);
reportTime(`elements left by ${QUESTIONS} questions (a number, no time)`, after.nodes - before.nodes, 500);
await close();

function makeExercise() {
  const answers = [{ id: 1, answer_display: 'leaf', answer_variations: [], is_correct: true }];
  const blank: BlankTuple = ['', 'leaf', {}, { answer_id: 1 }];
  const formulas = Array.from({ length: FORMULAS }, (_, index) => `<p>$\\frac{x^${index}}{\\sqrt{${index} + x}}$</p>`);
  const questions = Array.from(
    { length: QUESTIONS },
    (_, index): ContentQuestion => ({
      id: index + 1,
      type: 'Question::FillInTheBlanks',
      title: `Question ${index + 1}`,
      question_display: [formulas.join(''), ...Array.from({ length: BLANKS }, () => [' A ', blank]).flat()],
      answers,
    }),
  );
  return { id: 1, questions, elapsed_time_in_seconds: 0, time_estimate_in_seconds: 600, allow_typochecker: false };
}

async function waitForQuestion() {
  await page.waitForFunction((count) => document.querySelectorAll('.blank-input:enabled').length === count, BLANKS);
  await page.waitForTimeout(300);
}

async function goOn() {
  await page.locator('[data-name=next]:visible').click();
  await waitForQuestion();
}

async function fillIn() {
  const fields = page.locator('.blank-input');
  for (let index = 0; index < BLANKS; index++) await fields.nth(index).fill('leaf');
}

/** The work of the page's main thread after the press of a key, in ms. */
async function timeKey(key: string): Promise<number> {
  const before = await getMetric('TaskDuration');
  await page.keyboard.press(key);
  // The callback of the frame runs before drawing; the timeout inside it resolves in a later task,
  // so the work of that frame can be included.
  await page.evaluate(() => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve))));
  // The metric is in seconds: a difference of 0.002 becomes 2 ms, and 8 ms on the slow device.
  return ((await getMetric('TaskDuration')) - before) * 1000 * SLOWNESS;
}

async function countKept() {
  // Garbage goes first, so that the counts hold what is still referenced and not what merely
  // awaits collection.
  await devTools.send('HeapProfiler.collectGarbage');
  return { listeners: await getMetric('JSEventListeners'), nodes: await getMetric('Nodes') };
}

function median(times: number[]): number {
  // Sorts a copy. Five times give index 2, fourteen give index 7, and an empty list gives 0.
  return times.toSorted((one, other) => one - other)[Math.floor(times.length / 2)] ?? 0;
}
