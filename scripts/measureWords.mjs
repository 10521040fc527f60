// What pages with 1,000 words cost on a slow device: vite build && node scripts/measureWords.mjs
import { chromium } from 'playwright';
import { preview } from 'vite';

/** A slow device takes this many times as long. */
const SLOWNESS = 4;
/**
 * Applies after the scaling in report: with a SLOWNESS of 4, a press may take 50 ms of measured
 * work.
 */
const LIMIT_MS = 200;

const server = await preview({ logLevel: 'error', preview: { port: Number(process.env.PORT ?? 4199) } });
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' });
const page = await browser.newPage({
  userAgent: 'Mozilla/5.0 (X11; Linux x86_64) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/140.0.0.0 Safari/537.36',
});
const devTools = await page.context().newCDPSession(page);
// Has to be registered before the first goto, because it signs the page in and sets the marks that
// traceWork needs.
await page.addInitScript(prepare);

const address = `http://measure.localhost:${new URL(server.resolvedUrls.local[0]).port}/en/learn`;
for (const path of ['lists/7', 'exercise-results/8']) {
  console.log(path);
  await page.goto(`${address}/${path}`);
  await waitForWords();
  // A factor of 1 reports the opening as measured, unlike the presses.
  report('opening, from the reply to the groups', 1, await traceWork(() => page.reload(), 'reply'));
  report('a press on a word', SLOWNESS, await traceWork(() => press('.word-row:nth-child(3) .first-word'), 'click'));
  report('selecting a section', SLOWNESS, await traceWork(() => press('.selection-btn'), 'click'));
  // The position in this array is the position of the option in the menu, which is opened anew for
  // each choice, outside the trace.
  for (const [index, what] of ['list order', 'alphabetical order', 'groups again'].entries()) {
    await press('.view-menu button');
    await page.waitForTimeout(500);
    report(what, SLOWNESS, await traceWork(() => press('.vorp-dropdown-options button', index), 'click'));
  }
}
await browser.close();
await server.close();

/** By its place: looking elements up by role would cost the page more than what is measured. */
async function press(selector, index = 0) {
  const [x, y] = await page.evaluate(
    ([selector, index]) => {
      // An index past the matches gives undefined, so the next line throws in the page and the
      // script stops there.
      const element = [...document.querySelectorAll(selector)].at(index);
      element.scrollIntoView({ block: 'center' });
      const { left, top, width, height } = element.getBoundingClientRect();
      return [left + width / 2, top + height / 2];
    },
    [selector, index],
  );
  // Lets the page settle after scrolling. It is part of the traced act but comes before the click
  // event, so it is not counted.
  await page.waitForTimeout(500);
  await page.mouse.click(x, y);
}

async function waitForWords() {
  await page.waitForFunction(() => document.querySelectorAll('.word-row').length === 1000);
  await page.waitForTimeout(1000);
}

/** The work of the page's own thread from the start to the next picture; other programs do not count. */
async function traceWork(act, start) {
  const events = [];
  const collect = ({ value }) => events.push(...value);
  devTools.on('Tracing.dataCollected', collect);
  await devTools.send('Tracing.start', {
    categories: 'devtools.timeline,disabled-by-default-devtools.timeline,blink.user_timing',
  });
  await act();
  await waitForWords();
  // Waiting for this event matters: the last portions of the trace come in after the end is
  // requested. Registering first keeps the event from being missed.
  const complete = new Promise((resolve) => devTools.once('Tracing.tracingComplete', resolve));
  await devTools.send('Tracing.end');
  await complete;
  devTools.off('Tracing.dataCollected', collect);

  // Clicks are found by the type in the event's data, the reply by the name of the mark that
  // prepare sets.
  const isStart = ({ name, args }) => (start === 'click' ? args.data?.type === 'click' : name === start);
  const first = events.find(isStart);
  // Tasks only hold the others.
  const work = events
    .filter(({ name, pid, tid }) => name !== 'RunTask' && pid === first.pid && tid === first.tid)
    .sort((one, other) => one.ts - other.ts);
  // A reload may commit frames before the words are shown, so the picture is sought only after the
  // groups mark. For a click, the first Commit after it will do.
  const shown = start === 'click' ? first : work.find(({ name }) => name === 'groups');
  const picture = work.find(({ name, ts }) => name === 'Commit' && ts > shown.ts);
  let [workMs, end] = [0, first.ts];
  for (const { ts, dur = 0, tdur = 0 } of work) {
    // Skips what lies inside an event already counted, as its time is part of the outer one: after
    // one from 200 to 260, an event at 230 is passed over. Events after the picture do not count
    // either.
    if (ts < end || ts > picture.ts) continue;
    workMs += tdur / 1000;
    end = ts + dur;
  }
  return workMs;
}

function report(what, slowness, workMs) {
  const tookMs = workMs * slowness;
  console.log(`${what}: ${tookMs.toFixed(0)} ms (at most ${LIMIT_MS} ms)`);
  // The code is only ever set to 1, so a later measurement within the limit does not undo an
  // earlier failure.
  if (tookMs > LIMIT_MS) process.exitCode = 1;
}

/** Runs in the page, before anything else. */
function prepare() {
  // biome-ignore lint/suspicious/noDocumentCookie: the cookie store of browsers cannot be written at once
  document.cookie = '__Host-token-master=emma-token; path=/; Secure; SameSite=Strict';
  localStorage.selectedLanguage = 'en';
  localStorage.selectedLocale = 'en-GB';
  // The original is kept, so that the replacement can mark the moment and still return the text to
  // the caller.
  const { text } = Response.prototype;
  Response.prototype.text = function readReply() {
    if (/public\/(lists|results)\/\d+$/.test(this.url)) performance.mark('reply');
    return text.call(this);
  };
  // The header appears only once the application has drawn its groups, so the observer watches
  // from the document down and disconnects after setting one mark.
  new MutationObserver((_changes, observer) => {
    if (!document.querySelector('.list-section-header')) return;
    performance.mark('groups');
    observer.disconnect();
  }).observe(document, { childList: true, subtree: true });
}
