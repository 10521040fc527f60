/*
 * Drives `saves` and `afterSaving` through a real store while a fake `fetch` plays the server.
 * `write` builds a new store and server at each call, and its `network` decides the outcome and
 * delay of a request when that begins. The server records what arrives and notes broken rules in
 * `seen.faults`. Time is faked, so requests and pauses move on only while a test waits in `pass`.
 */
import { combineReducers, configureStore, createAction } from '@reduxjs/toolkit';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clearUserData } from '../session/session.ts';
import { createWorkerMiddleware } from '../workerMiddleware.ts';
import { every } from '../workers.ts';
import { afterSaving } from './afterSaving.ts';
import { savingReducer } from './reducer.ts';
import { saves } from './saves.ts';

interface Change {
  /** Counts the changes. */
  version: number;
  isStep?: boolean;
}
const save = createAction<Change>('SAVE');
const load = createAction('LOAD');
/** Loads the document to go on writing. */
const edit = createAction('EDIT');

/** "unanswered" reaches the server all the same. */
type Outcome = 'accepted' | 'refused' | 'fault' | 'unreached' | 'unanswered';
/** What becomes of the next request, and after how long. */
type Network = () => [Outcome, ms: number];
const healthy: Network = () => ['accepted', 100];

/** Somebody who writes a document, before a server that has moods. */
function write(network: Network) {
  const seen = {
    versions: [] as number[],
    requests: 0,
    failures: 0,
    loaded: [] as unknown[],
    /** What must never happen. Thrown inside a request, it would only look like a failure of the network. */
    faults: [] as string[],
  };
  let isBusy = false;
  // Rises only when an answer gets through. After "unanswered" the same version may rightly be
  // sent again.
  let newestAccepted = 0;
  const answer = async (address: string, { method, body }: { method: string; body?: string }) => {
    const [outcome, ms] = network();
    // A search by `find` has no body. Its version is undefined, so it neither counts as an older
    // state nor enters `seen.versions`.
    const { version }: Change = body ? JSON.parse(body) : {};
    const arrives = outcome === 'accepted' || outcome === 'unanswered';
    seen.requests++;
    if (isBusy) seen.faults.push('two saves are on their way');
    if (version <= newestAccepted) seen.faults.push('an older state follows a newer one');
    // Once anything has arrived the document exists, even if the writer was never told. Another
    // POST would create a second one.
    if (arrives && method === 'POST' && seen.versions.length) seen.faults.push('there are two documents');
    if (arrives && version) seen.versions.push(version);
    // True only when the search names the version that arrived last. Before the first arrival it
    // compares with `version=undefined`, which no search for a numbered version matches.
    const isThere = address.endsWith(`version=${seen.versions.at(-1)}`);
    isBusy = true;
    await new Promise((resolve) => setTimeout(resolve, ms));
    isBusy = false;
    if (outcome === 'accepted' && version) newestAccepted = version;
    // The writer cannot tell these two apart. With "unanswered" the version has already been
    // recorded above.
    if (outcome === 'unreached' || outcome === 'unanswered') throw new TypeError('Failed to fetch');
    const status = { accepted: 200, refused: 422, fault: 500 }[outcome];
    return new Response(JSON.stringify({ isThere }), { status });
  };
  vi.stubGlobal('fetch', answer);

  const watchers = [
    saves(save, {
      getDocument: () => 'essay',
      isStep: ({ isStep = false }) => isStep,
      async send(change, { apiRequest }, former: number | undefined) {
        // Versions start at 1, so `former` is falsy only while no save is known to have arrived.
        await apiRequest('/essay', former ? 'PUT' : 'POST', { ...change, former }, { kind: 'raw' });
        return change.version;
      },
      async find({ version }, { apiRequest }) {
        const { data } = await apiRequest<{ isThere: boolean }>('/essay', 'GET', { version }, { kind: 'raw' });
        return data.isThere ? version : undefined;
      },
      fail: () => void seen.failures++,
    }),
    ...[load, edit].map((trigger) =>
      afterSaving(
        every(
          trigger,
          async () => void seen.loaded.push(seen.versions.at(-1)),
          () => {},
        ),
        () => trigger === edit,
      ),
    ),
  ];
  const store = configureStore({
    reducer: combineReducers({ savingReducer }),
    middleware: (defaults) => defaults({ serializableCheck: false }).concat(createWorkerMiddleware(watchers)),
  });
  let version = 0;
  return {
    seen,
    change: () => store.dispatch(save({ version: ++version })),
    step: () => store.dispatch(save({ version: ++version, isStep: true })),
    dispatch: store.dispatch,
    // Takes effect with the next request. One that is already on its way keeps its outcome.
    heal: () => void (network = healthy),
  };
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());
/**
 * The async variant also lets promises settle between timers, which the chain of request, pause
 * and repetition needs.
 */
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

test.each([
  ['slow', ['accepted']],
  ['failing', ['accepted', 'fault', 'refused']],
  ['often absent', ['accepted', 'unreached', 'unanswered']],
  ['absent', ['unreached']],
  ['anything', ['accepted', 'accepted', 'fault', 'refused', 'unreached', 'unanswered']],
] satisfies [string, Outcome[]][])('a server that is %s ends with the last change', async (_mood, outcomes) => {
  for (let seed = 1; seed <= 30; seed++) {
    // Must not start at 0, which every multiplication would leave at 0. The products stay below 2
    // ** 53 and are therefore exact.
    let number = seed;
    // The same course of events for the same seed.
    const random = () => (number = (number * 48_271) % 2_147_483_647) / 2_147_483_647;
    const { seen, change, step, heal } = write(() => [
      outcomes[Math.floor(random() * outcomes.length)] ?? 'accepted',
      random() * 3000,
    ]);
    for (let count = 1; count < 30; count++) {
      // The first draw is the seed times 48271 / 2147483647, at most 0.0007 for seed 30, so each
      // run begins with a step. Later draws vary.
      if (random() < 0.1) step();
      else change();
      await pass(random() * 2000);
    }
    // The loop has made versions 1 to 29. The change after this is number 30, which must be the
    // last to arrive.
    heal();
    change();
    await pass(20_000);
    expect([seen.versions.at(-1), seen.faults], `seed ${seed}`).toEqual([30, []]);
  }
});

const answers = (...outcomes: Outcome[]): Network => {
  return () => [outcomes.shift() ?? 'accepted', 100];
};

// Version 1 leaves at once. Versions 2 and 3 are each replaced while they wait, so 4 goes next.
test('of several quick changes the newest is sent, after the answer to the first', async () => {
  const { seen, change } = write(healthy);
  for (let count = 0; count < 4; count++) change();
  await pass(1000);
  expect(seen.versions).toEqual([1, 4]);
});

// A fault is tried again after 1 and 5 seconds, which makes three requests, with a message at the
// first failure and one on giving up. Without a server a round takes 5010 ms: the twelfth request
// starts at 55110 ms, the next would at 60120. After the first POST, the further tries are
// searches by `find`, since the doubt about the document stays.
test.each<[Outcome, requests: number, failures: number]>([
  ['refused', 1, 1],
  ['fault', 3, 2],
  ['unreached', 12, 1],
])('within a minute, "%s" leads to %d requests and %d messages', async (outcome, requests, failures) => {
  const { seen, change } = write(() => [outcome, 10]);
  change();
  await pass(60_000);
  expect([seen.requests, seen.failures]).toEqual([requests, failures]);
});

test('a change does not wait for the end of a pause', async () => {
  const { seen, change } = write(answers('unreached'));
  change();
  await pass(200);
  // Replaces version 1 in the queue. As that one may have arrived, a search comes first, and only
  // then the POST of version 2.
  change();
  await pass(200);
  expect(seen.versions).toEqual([2]);
  // The pause of version 1 ends within this time. Its `repeat` must change nothing, because the
  // queue no longer holds it as pausing.
  await pass(10_000);
  expect(seen.versions).toEqual([2]);
});

test('a step goes before the states that wait, and only newer ones follow it', async () => {
  const { seen, change, step } = write(healthy);
  change();
  change();
  step();
  // Version 4 drops version 2 from the queue but keeps the step, 3, and version 1, which is on its
  // way.
  change();
  await pass(1000);
  expect(seen.versions).toEqual([1, 3, 4]);
});

test('when a step fails, it is not repeated, and the newest state is saved after all', async () => {
  // The second outcome meets the step, version 3, as it overtakes version 2. Its refusal leaves 2
  // as the newest state.
  const { seen, change, step } = write(answers('accepted', 'unreached'));
  change();
  change();
  step();
  await pass(10_000);
  expect(seen.versions).toEqual([1, 2]);
});

test('who loads what is still being saved gets the newest state', async () => {
  const { seen, change, dispatch } = write(answers('accepted', 'unreached'));
  change();
  change();
  dispatch(load());
  // Version 2 fails at 200 ms and is sent again at 5200 ms, still within the 8 seconds that a load
  // waits.
  await pass(10_000);
  expect(seen.loaded).toEqual([2]);
});

test('a save that fails for ever holds up nobody but who would go on writing the same document', async () => {
  const { seen, change, dispatch, heal } = write(() => ['unreached', 10]);
  change();
  dispatch(edit());
  dispatch(load());
  // After 8 seconds the load gives up waiting and finds nothing on the server. The edit goes on
  // waiting for its own document.
  await pass(20_000);
  expect(seen.loaded).toEqual([undefined]);
  dispatch(load());
  // No time has passed since the dispatch: a save that was waited for in vain does not delay the
  // next load at all.
  expect(seen.loaded).toEqual([undefined, undefined]);
  heal();
  await pass(10_000);
  expect(seen.loaded).toEqual([undefined, undefined, 1]);
});

test('after signing out nothing is sent any more', async () => {
  const { seen, change, dispatch } = write(answers('unreached'));
  change();
  await pass(1000);
  dispatch(clearUserData());
  // Far longer than the pause of 5 seconds, after which the save would otherwise be tried again.
  await pass(60_000);
  expect(seen.requests).toBe(1);
});
