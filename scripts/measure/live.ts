import { reportTime } from '../reportTime.ts';
import { openSlowPage, SLOWNESS } from '../slowPage.ts';

/* What comes in by itself, on a slow device, in the production build: a battle with 100 players, and a long reply of the tutor. */

/** The best of several counts: the others were held up by what else the machine does. */
const ROUNDS = 5;
const PLAYERS = 100;
const MESSAGES = 300;

const { page, address, post, getMetric, traceWork, close } = await openSlowPage('live', 'noor');
await measureBattle();
await measureReply();
await close();

/** On the host's screen, which shows the most. */
async function measureBattle() {
  await post('sandbox/battles/pace', { countdownSeconds: 1, questionSeconds: 120 });
  const setUp = { locked: false, list_ids: [2], exercise_type_code: 'full_word' };
  const { live_battle_room } = await (await post('api/v3/live_battle_rooms', { live_battle_room: setUp })).json();
  const { code } = live_battle_room;
  const join = (count: number) => post('sandbox/battles/crowd', { code, count });
  const step = (name: string) => post(`api/v3/live_battle_rooms/${code}/${name}`);
  const traceFrame = (act: () => Promise<unknown>) =>
    traceWork(act, 'WebSocketReceive', () => page.waitForTimeout(1000));

  await page.goto(`${address}/en/learn/live/${code}`);
  await page.locator('.join-card').waitFor();
  await join(PLAYERS - ROUNDS);
  await page.waitForTimeout(3000);
  const joins = [];
  for (let round = 0; round < ROUNDS; round++) joins.push(await traceFrame(() => join(1)));
  reportTime(`one more of ${PLAYERS} players joins, to the picture`, Math.min(...joins), 50);
  reportTime('a second of waiting for players', await measureWork(1), 50);

  await step('start');
  const [scores, questions]: number[][] = [[], []];
  for (let round = 0; round < ROUNDS; round++) {
    await page.locator('.fastest').waitFor();
    scores?.push(await traceFrame(() => step('go_to_next_screen')));
    questions?.push(await traceFrame(() => step('go_to_next_screen')));
  }
  reportTime('from a question to its scores, to the picture', Math.min(...(scores ?? [])), 100);
  reportTime('on to the next question, to the picture', Math.min(...(questions ?? [])), 100);
}

/** 2,000 pieces, below all that was said before. */
async function measureReply() {
  const history = Array.from({ length: MESSAGES / 2 }, (_, index) => ({
    chat_log: { user: 'How do I add fractions?', assistant: 'Like this: $\\frac{1}{2} + \\frac{1}{3}$.\n\nSee?' },
    chat_log_id: index,
    added_on: new Date().toISOString(),
  }));
  await post('sandbox/faults', { path: '/ai-chat/conversation-history', status: 200, body: { history } });
  await page.goto(`${address}/en/learn/recent`);
  await page.locator('.launcher-btn').click();
  await page
    .locator('.ai-chat-messages > li')
    .nth(MESSAGES - 1)
    .waitFor();
  await page.locator('.message-input').fill('long');
  await page.keyboard.press('Enter');
  // By then most of it is there.
  await page.waitForTimeout(20_000);
  const pieces = [];
  for (let round = 0; round < ROUNDS; round++) {
    const before = await getMetric('LayoutCount');
    const workMs = await measureWork(1);
    pieces.push(workMs / ((await getMetric('LayoutCount')) - before));
  }
  reportTime(`a piece of a long reply below ${MESSAGES} messages, to the picture`, Math.min(...pieces), 50);
}

/** What the page's main thread does in some seconds in which nobody touches anything, in ms. */
async function measureWork(seconds: number) {
  const before = await getMetric('TaskDuration');
  await page.waitForTimeout(seconds * 1000);
  return ((await getMetric('TaskDuration')) - before) * 1000 * SLOWNESS;
}
