/*
 * Drives one slowed page through word lists, a practice run and a list editor, and reports how
 * long each press, key or reload keeps its main thread at work. The three parts share the page and
 * run one after the other, since the later ones send requests from within the page that the first
 * has opened. Each act is repeated through traceWork, and the smallest figure is held against its
 * budget.
 */
import { availableParallelism, loadavg } from 'node:os';
import { reportTime } from '../reportTime.ts';
import { openSlowPage } from '../slowPage.ts';

/* How long presses and keys keep the page busy, in the production build, on a device that is four times slower. */
/** The best of several counts: the others were held up by what else the machine does. */
const ROUNDS = 3;

const slowPage = await openSlowPage('measure');
const { page, traceWork } = slowPage;
const address = `${slowPage.address}/en/learn`;
// Init scripts only reach documents that load after they are added, so this has to come before the
// first goto. Without it there would be no reply mark to start the opening from.
await page.addInitScript(markReplies);

// Compares the load average of the last minute with the number of processors. It only prints a
// hint; the measurements go on and their limits stay the same.
if ((loadavg()[0] ?? 0) > availableParallelism()) console.log('This machine is busy, which makes all of this slower:');
for (const path of ['lists/7', 'exercise-results/8']) await measureWords(path);
await measureVerdict();
await measureWriting();
await slowPage.close();

/** A page with 1,000 words. */
async function measureWords(path: string) {
  const times = new Map<string, number[]>();
  // The map keeps the order in which names first came in, so the report follows the order of the
  // measurements.
  const note = (what: string, tookMs: number) => times.set(what, [...(times.get(what) ?? []), tookMs]);
  await page.goto(`${address}/${path}`);
  await waitForWords();
  for (let round = 0; round < ROUNDS; round++) {
    note('opening, from the reply on', await traceWork(() => page.reload(), 'reply', waitForWords));
    const notePress = async (what: string, selector: string, index?: number) =>
      note(what, await traceWork(() => press(selector, index), 'click', waitForWords));
    await notePress('a press on a word', '.word-row:nth-child(3) .first-word');
    await notePress('selecting a section', '.selection-btn');
    // The index picks the option in the opened menu, so these names have to stand in the order of
    // the options.
    for (const [index, what] of ['list order', 'alphabetical order', 'groups again'].entries()) {
      // Opening the menu stays outside the trace; only the choice of an option counts.
      await press('.view-menu button');
      await page.waitForTimeout(500);
      await notePress(what, '.vorp-dropdown-options button', index);
    }
  }
  for (const [what, all] of times)
    reportTime(`${path}: ${what}`, Math.min(...all), what.startsWith('opening') ? 500 : 200);
}

/** A run with the same 1,000 words. */
async function measureVerdict() {
  // Runs inside the page, so that the relative address reaches the server the page came from. A
  // page of the application must therefore be open already.
  const id = await page.evaluate(async () => {
    const post = async (path: string, body: object) => {
      const headers = { 'Content-Type': 'application/json', 'X-Auth-Token': 'emma-token' };
      return fetch(`/api/v3/${path}`, { method: 'POST', headers, body: JSON.stringify(body) });
    };
    await post('exercises/skip_onboarding', { exercise_type_code: 'full_word' });
    const run = await post('exercises', { list_ids: [7], selected_words: [], exercise_type_code: 'full_word' });
    return (await run.json()).id;
  });
  await page.goto(`${address}/exercise/${id}`);
  const times = [];
  // Twice ROUNDS gives six questions. Each takes two presses of Enter: the first is traced up to
  // the verdict, the second moves on untraced.
  for (let round = 0; round < 2 * ROUNDS; round++) {
    await page.locator('main input').fill('a wrong answer');
    await page.waitForTimeout(500);
    const settle = () => page.waitForTimeout(500);
    times.push(await traceWork(() => page.keyboard.press('Enter'), 'keydown', settle));
    // The same key goes on.
    await page.keyboard.press('Enter');
    await settle();
  }
  reportTime('practising 1,000 words: from Enter to the verdict', Math.min(...times), 100);
}

/** A list of 500 pairs in its editor. */
async function measureWriting() {
  const id = await page.evaluate(async () => {
    const words_collection = Array.from({ length: 500 }, (_, index) => ({
      id: index,
      words: [`word ${index}`, `woord ${index}`],
      image_url: null,
    }));
    const list = { title: 'Long', status: 'draft', shared: true, locales: ['en', 'nl'], words_collection };
    const headers = { 'Content-Type': 'application/json', 'X-Auth-Token': 'emma-token' };
    return (await (await fetch('/api/v3/lists', { method: 'POST', headers, body: JSON.stringify({ list }) })).json())
      .id;
  });
  await page.goto(`${address}/edit-lists/${id}`);
  await page.waitForFunction(() => document.querySelectorAll('.pair-creator').length === 500);
  await press('[data-name="original-5"]');
  const settle = () => page.waitForTimeout(1000);
  // Nothing is reset between rounds: each act meets the editor as the one before left it.
  const measure = async (what: string, budget: number, act: () => Promise<void>, start: string) => {
    const times = [];
    for (let round = 0; round < ROUNDS; round++) times.push(await traceWork(act, start, settle));
    reportTime(`writing 500 pairs: ${what}`, Math.min(...times), budget);
  };
  await measure('a key', 50, () => page.keyboard.press('a'), 'keydown');
  await measure('on to the next word', 200, () => page.keyboard.press('Tab'), 'keydown');
  await measure('removing a pair', 200, () => press('[data-name="trash-button-3"]'), 'mousedown');
}

/** Clicks by coordinates: finding elements by role would take the page longer than what is measured. */
async function press(selector: string, index = 0) {
  // Gives the middle of the element in the window: left 100 and width 40 make x 120. Without a
  // match all sizes are 0, so the click lands at 0, 0 and no error is thrown here.
  const place = await page.evaluate(
    ([wanted, position]) => {
      const element = document.querySelectorAll(wanted)[position];
      element?.scrollIntoView({ block: 'center' });
      const { left = 0, top = 0, width = 0, height = 0 } = element?.getBoundingClientRect() ?? {};
      return { x: left + width / 2, y: top + height / 2 };
    },
    [selector, index] as const,
  );
  // This wait and the scrolling happen before the mouse event at which the trace starts counting,
  // so they do not add to the result.
  await page.waitForTimeout(500);
  await page.mouse.click(place.x, place.y);
}

async function waitForWords() {
  await page.waitForFunction(() => document.querySelectorAll('.word-row').length === 1000);
  await page.waitForTimeout(1000);
}

/** Runs in the page, before anything else. */
function markReplies() {
  // The built-in method is kept and called with the same response, so callers still get their
  // text. The mark is set just before the body is read, and appears in the trace as an event with
  // the name reply.
  const { text } = Response.prototype;
  Response.prototype.text = function readReply() {
    if (/public\/(lists|results)\/\d+$/.test(this.url)) performance.mark('reply');
    return text.call(this);
  };
}
