import { chromium } from 'playwright';
import { preview } from 'vite';
import { getLaunchOptions } from './browser.js';

/** How many times slower a slow device is. */
export const SLOWNESS = 4;
/** What blocks the page for longer is felt, in ms. */
const LONG_TASK = 50;

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  /** Start, duration and time on the processor, in microseconds. */
  ts: number;
  dur?: number;
  tdur?: number;
  args: { data?: { type?: string; dataLength?: number } };
}

/** A signed-in page of the production build. `world` names a sandbox of its own. */
export async function openSlowPage(world: string, username = 'emma') {
  const server = await preview({ logLevel: 'error', preview: { port: Number(process.env.PORT ?? 4199) } });
  const { port } = new URL(server.resolvedUrls?.local[0] ?? '');
  const host = `${world}.localhost:${port}`;
  const browser = await chromium.launch(getLaunchOptions());
  const page = await browser.newPage({
    userAgent: 'Mozilla/5.0 (X11; Linux x86_64) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/140.0.0.0 Safari/537.36',
  });
  const devTools = await page.context().newCDPSession(page);
  // Time on the processor: what else the machine does makes no difference.
  await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
  await page.addInitScript((name) => {
    // biome-ignore lint/suspicious/noDocumentCookie: the cookie store of browsers cannot be written at once
    document.cookie = `__Host-token-master=${name}-token; path=/; Secure; SameSite=Strict`;
    localStorage.selectedLanguage = 'en';
    localStorage.selectedLocale = 'en-GB';
  }, username);

  return {
    page,
    devTools,
    address: `http://${host}`,
    /** Asks the sandbox for something without any work for the page. */
    async post(path: string, data: object = {}) {
      const headers = { host, 'X-Auth-Token': `${username}-token` };
      return page.request.post(`http://127.0.0.1:${port}/${path}`, { data, headers });
    },
    async getMetric(wanted: string): Promise<number> {
      const { metrics } = await devTools.send('Performance.getMetrics');
      return metrics.find(({ name }) => name === wanted)?.value ?? Number.NaN;
    },
    /**
     * How long the page's main thread works from an event until the next frame, or later without a pause in which the
     * page could react. In ms of processor time, as the slow device needs them.
     */
    async traceWork(act: () => Promise<unknown>, start: string, settle: () => Promise<void>) {
      const events: TraceEvent[] = [];
      const collect = ({ value }: { value: object[] }) => void events.push(...(value as TraceEvent[]));
      devTools.on('Tracing.dataCollected', collect);
      await devTools.send('Tracing.start', {
        categories: 'devtools.timeline,disabled-by-default-devtools.timeline,blink.user_timing',
      });
      await act();
      await settle();
      const complete = new Promise((resolve) => devTools.once('Tracing.tracingComplete', resolve));
      await devTools.send('Tracing.end');
      await complete;
      devTools.off('Tracing.dataCollected', collect);
      return measureWork(events, start);
    },
    async close() {
      await browser.close();
      await server.close();
    },
  };
}

/** The servers' pings are shorter than anything that they have to say. */
const isPing = ({ args }: TraceEvent) => (args.data?.dataLength ?? Number.POSITIVE_INFINITY) < 60;

function measureWork(events: TraceEvent[], start: string) {
  const first = events.find((event) => (event.name === start || event.args.data?.type === start) && !isPing(event));
  if (!first) throw new Error(`There was no ${start}`);
  const work = events
    .filter(({ pid, tid, ts, dur = 0 }) => pid === first.pid && tid === first.tid && ts + dur > first.ts)
    .sort((one, other) => one.ts - other.ts);
  const frame = work.find(({ name }) => name === 'Commit')?.ts ?? 0;
  let [longest, atOnce, pause] = [0, 0, 0];
  for (const { ts, tdur = 0 } of work.filter(({ name }) => name === 'RunTask')) {
    const tookMs = (SLOWNESS * tdur) / 1000;
    if (tookMs >= LONG_TASK || ts < frame) {
      atOnce += pause + tookMs;
      pause = 0;
    } else pause += tookMs;
    // Short tasks let the next press through.
    if (pause > LONG_TASK) atOnce = pause = 0;
    longest = Math.max(longest, atOnce);
  }
  return longest;
}
