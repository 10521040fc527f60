/*
 * Opens two pages of 1,000 words in a preview of the build and measures what a reload and several
 * presses cost the main thread. For each act, traceWork records a browser trace, finds the event
 * that starts it and adds up processor time until the next picture. The marks it looks for on a
 * reload are set by prepare, which runs in the page before its own scripts. The browser is not
 * slowed down; the presses are multiplied by SLOWNESS afterwards.
 */
import { chromium } from 'playwright';
import { preview } from 'vite';
import { getLaunchOptions } from '../browser.js';
import { reportTime } from '../reportTime.ts';

/* Pages with 1,000 words, in the production build. */

/** How many times slower a slow device is. */
const SLOWNESS = 4;

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  /** Start, duration and time on the processor, in microseconds. */
  ts: number;
  dur?: number;
  tdur?: number;
  args: { data?: { type?: string } };
}

const server = await preview({ logLevel: 'error', preview: { port: Number(process.env.PORT ?? 4199) } });
const browser = await chromium.launch(getLaunchOptions());
const page = await browser.newPage({
  userAgent: 'Mozilla/5.0 (X11; Linux x86_64) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/140.0.0.0 Safari/537.36',
});
const devTools = await page.context().newCDPSession(page);
await page.addInitScript(prepare);

/**
 * The port is read back from the server, because the preview can move to another one when the
 * wanted port is taken.
 */
const address = `http://measure.localhost:${new URL(server.resolvedUrls?.local[0] ?? '').port}/en/learn`;
for (const path of ['lists/7', 'exercise-results/8']) {
  const report = (what: string, tookMs: number) => reportTime(`${path}: ${what}`, tookMs, 200);
  await page.goto(`${address}/${path}`);
  await waitForWords();
  // This figure is reported as measured, without SLOWNESS, while the presses below are scaled.
  // Both are held against 200 ms.
  report('opening, from the reply to the groups', await traceWork(() => page.reload(), 'reply'));
  const tracePress = async (selector: string, index?: number) =>
    SLOWNESS * (await traceWork(() => press(selector, index), 'click'));
  report('a press on a word', await tracePress('.word-row:nth-child(3) .first-word'));
  report('selecting a section', await tracePress('.selection-btn'));
  // The index is also the position of the option in the menu, so the names have to follow that
  // order.
  for (const [index, what] of ['list order', 'alphabetical order', 'groups again'].entries()) {
    await press('.view-menu button');
    await page.waitForTimeout(500);
    report(what, await tracePress('.vorp-dropdown-options button', index));
  }
}
await browser.close();
await server.close();

/** Clicks by coordinates: finding elements by role would take the page longer than what is measured. */
async function press(selector: string, index = 0) {
  const place = await page.evaluate(
    ([wanted, position]) => {
      const element = document.querySelectorAll(wanted)[position];
      element?.scrollIntoView({ block: 'center' });
      const { left = 0, top = 0, width = 0, height = 0 } = element?.getBoundingClientRect() ?? {};
      return { x: left + width / 2, y: top + height / 2 };
    },
    [selector, index] as const,
  );
  await page.waitForTimeout(500);
  await page.mouse.click(place.x, place.y);
}

async function waitForWords() {
  await page.waitForFunction(() => document.querySelectorAll('.word-row').length === 1000);
  // The extra second leaves time for the drawing that follows the last row, so that its Commit is
  // still in the trace.
  await page.waitForTimeout(1000);
}

/** The processor time of the page's main thread until the next frame, in ms. */
async function traceWork(act: () => Promise<unknown>, start: 'reply' | 'click') {
  const events: TraceEvent[] = [];
  // The browser delivers the trace in several portions, which are gathered in one list.
  const collect = ({ value }: { value: object[] }) => void events.push(...(value as TraceEvent[]));
  devTools.on('Tracing.dataCollected', collect);
  await devTools.send('Tracing.start', {
    categories: 'devtools.timeline,disabled-by-default-devtools.timeline,blink.user_timing',
  });
  await act();
  await waitForWords();
  // The listener is in place before the end is requested, so the completion cannot slip by. Only
  // after it have all portions arrived and can the collector be removed.
  const complete = new Promise((resolve) => devTools.once('Tracing.tracingComplete', resolve));
  await devTools.send('Tracing.end');
  await complete;
  devTools.off('Tracing.dataCollected', collect);

  const find = (among: TraceEvent[], isWanted: (event: TraceEvent) => boolean) => {
    const event = among.find(isWanted);
    if (!event) throw new Error(`Nothing was drawn after the ${start}`);
    return event;
  };
  // A click is recognised by the type in its data, a reply by the name of its mark. This event
  // also fixes the process and thread whose work counts.
  const first = find(events, ({ name, args }) => (start === 'click' ? args.data?.type === 'click' : name === start));
  // These contain the other events.
  const work = events
    .filter(({ name, pid, tid }) => name !== 'RunTask' && pid === first.pid && tid === first.tid)
    .sort((one, other) => one.ts - other.ts);
  // After a reload, pictures may be drawn before the words are there, so the search for the final
  // one starts at the groups mark. A click needs no such mark.
  const shown = start === 'click' ? first : find(work, ({ name }) => name === 'groups');
  const picture = find(work, ({ name, ts }) => name === 'Commit' && ts > shown.ts);
  let [workMs, end] = [0, first.ts];
  for (const { ts, dur = 0, tdur = 0 } of work) {
    // Events nest, and the time of an outer one already includes the inner ones. After an event
    // from 100 to 150, one that starts at 120 is skipped and one at 160 counts again. Whatever
    // starts after the picture is left out.
    if (ts < end || ts > picture.ts) continue;
    // Processor time in microseconds becomes milliseconds: 2,500 adds 2.5. Time in which the
    // thread was held up by other programs is not in it.
    workMs += tdur / 1000;
    end = ts + dur;
  }
  return workMs;
}

/** Runs in the page, before anything else. */
function prepare() {
  // biome-ignore lint/suspicious/noDocumentCookie: the cookie store of browsers cannot be written at once
  document.cookie = '__Host-token-master=emma-token; path=/; Secure; SameSite=Strict';
  localStorage.selectedLanguage = 'en';
  localStorage.selectedLocale = 'en-GB';
  const { text } = Response.prototype;
  Response.prototype.text = function readReply() {
    if (/public\/(lists|results)\/\d+$/.test(this.url)) performance.mark('reply');
    return text.call(this);
  };
  // Watches the whole document, since the header does not exist yet when this runs. It stops after
  // the first sighting, so a load gets one groups mark.
  new MutationObserver((_changes, observer) => {
    if (!document.querySelector('.list-section-header')) return;
    performance.mark('groups');
    observer.disconnect();
  }).observe(document, { childList: true, subtree: true });
}
