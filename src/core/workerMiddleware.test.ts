/*
 * Checks when the worker middleware starts, replaces, ends and delays the runs of watchers. The
 * reducer of the test store is a plain log of action types, so one comparison shows both the order
 * of the actions and that nothing else arrived. Most tests dispatch their actions through `run`,
 * back to back, and then let the fake clock pass. Workers that load late get a store of their own,
 * with a `load` function in place of ready watchers.
 */
import { configureStore, createAction } from '@reduxjs/toolkit';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { history } from './addresses/history.ts';
import { ExpectedFailure } from './failures/expectedFailure.ts';
import { clearUserData } from './session/session.ts';
import { createWorkerMiddleware, type LateWorkers } from './workerMiddleware.ts';
import { every, latest, shows, until, type Watcher, within } from './workers.ts';

const search = createAction<string>('SEARCH');
const ended = createAction('SEARCH_ERROR');
/**
 * Settles after 5 ms. The last argument of `setTimeout` is handed to `resolve` or `reject`, so
 * 'bad' fails with an `ExpectedFailure`; the other terms receive it as a value that nobody reads.
 */
const answer = (term: string) =>
  new Promise((resolve, reject) => setTimeout(term === 'bad' ? reject : resolve, 5, new ExpectedFailure()));

const createStore = (watchers: Watcher[], late: LateWorkers[] = []) =>
  configureStore({
    // Redux starts a store with actions of its own, whose types begin with `@@`; they are left out
    // of the log.
    reducer: (log: string[] = [], { type }: { type: string }) => (type.startsWith('@@') ? log : [...log, type]),
    middleware: (defaults) => defaults({ serializableCheck: false }).concat(createWorkerMiddleware(watchers, late)),
  });
/**
 * Long enough for 5 ms of loading followed by 5 ms of answering. The async variant also lets
 * promise callbacks run between the timers.
 */
const settle = () => vi.advanceTimersByTimeAsync(30);

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

async function run(watchers: Watcher[], ...actions: { type: string }[]) {
  const store = createStore(watchers);
  for (const action of actions) store.dispatch(action);
  await settle();
  return store.getState();
}

test('latest: a replaced run puts nothing and shows no failure, but still cleans up', async () => {
  const cleanedUp = vi.fn();
  const watcher = latest(
    search,
    async (term, { put }) => {
      try {
        await answer(term);
        put({ type: `FOUND ${term}` });
      } finally {
        cleanedUp(term);
      }
    },
    shows('notification'),
  );
  // All three start before any answer is there. 'bad' and 'a' are replaced, so neither
  // HANDLE_ERROR nor `FOUND a` is logged, yet each `finally` block runs.
  expect(await run([watcher], search('bad'), search('a'), search('b'))).toEqual([
    'SEARCH',
    'SEARCH',
    'SEARCH',
    'FOUND b',
  ]);
  expect(cleanedUp).toHaveBeenCalledTimes(3);
});

test('until: what a closed page has asked for no longer arrives', async () => {
  const watcher = until(
    { type: 'CLOSE' },
    every(
      search,
      async (term, { put }) => {
        await answer(term);
        put({ type: `FOUND ${term}` });
      },
      shows('notification'),
    ),
  );
  // CLOSE ends the runs that are under way, including the one that would fail. The watcher itself
  // goes on, as 'b' is still answered.
  expect(await run([watcher], search('a'), search('bad'), { type: 'CLOSE' }, search('b'))).toEqual([
    'SEARCH',
    'SEARCH',
    'CLOSE',
    'SEARCH',
    'FOUND b',
  ]);
});

test('every: runs overlap, and a failure shows before the loading state ends', async () => {
  const watcher = every(
    search,
    async (term, { put }) => {
      await answer(term);
      put({ type: `FOUND ${term}` });
    },
    shows('notification', ended),
  );
  expect(await run([watcher], search('a'), search('bad'))).toEqual([
    'SEARCH',
    'SEARCH',
    'FOUND a',
    'HANDLE_ERROR',
    'SEARCH_ERROR',
  ]);
});

// A failure handler may be written by hand and call the one that `shows` returns. That one has put
// both of its actions when it returns, so `askedBy` comes after them.
test('a failure can tell the screen that asked, after the loading state has ended', async () => {
  const askedBy = vi.fn();
  const watcher = every(
    search,
    (term) => answer(term).then(() => {}),
    (failure, term, tools) => {
      shows('ignore', ended)(failure, term, tools);
      askedBy(term);
    },
  );
  expect(await run([watcher], search('bad'))).toEqual(['SEARCH', 'HANDLE_ERROR', 'SEARCH_ERROR']);
  expect(askedBy).toHaveBeenCalledWith('bad');
});

test('nothing of a former user arrives, neither an answer nor a failure', async () => {
  const watcher = every(
    search,
    async (term, { put }) => {
      await answer(term);
      put({ type: 'FOUND' });
    },
    shows('notification', ended),
  );
  // Not even SEARCH_ERROR follows, although it would only end a loading state.
  const seen = await run([watcher], search('a'), search('bad'), clearUserData());
  expect(seen).toEqual(['SEARCH', 'SEARCH', 'CLEAR_USER_DATA']);
});

// Going from `lists/5` to `lists/5/the-sea` still counts as the same page, while `exercise/5` is
// another one.
test('a run knows whether the page is still open that asked, also when its workers had still to load', async () => {
  const watcher = every(
    search,
    async (term, { put, isHere }) => {
      await answer(term);
      put({ type: isHere() ? 'HERE' : 'GONE' });
    },
    shows('ignore'),
  );
  const load = () => new Promise<{ watchers: Watcher[] }>((done) => setTimeout(done, 5, { watchers: [watcher] }));
  for (const store of [createStore([watcher]), createStore([], [{ actions: { search }, load }])]) {
    history.replace('/en/learn/lists/5');
    store.dispatch(search('a'));
    history.push('/en/learn/lists/5/the-sea');
    await settle();
    store.dispatch(search('b'));
    history.push('/en/learn/exercise/5');
    await settle();
    expect(store.getState()).toEqual(['SEARCH', 'HERE', 'SEARCH', 'GONE']);
  }
  // Here the page changes while the workers are still loading. The page at the time of the
  // dispatch counts, not the one that is open when the run starts.
  const late = createStore([], [{ actions: { search }, load }]);
  late.dispatch(search('a'));
  history.push('/en/learn/recent');
  await settle();
  expect(late.getState()).toEqual(['SEARCH', 'GONE']);
});

test('a worker can wait for an action of another feature', async () => {
  const watcher = every(
    search,
    async (_term, { take, put }) => {
      await take(ended);
      put({ type: 'FOUND' });
    },
    shows('ignore'),
  );
  // `ended` follows without a pause, and the waiting worker must still catch it.
  expect(await run([watcher], search('a'), ended())).toEqual(['SEARCH', 'SEARCH_ERROR', 'FOUND']);
});

describe('workers that load late', () => {
  const searches = latest(
    search,
    async (term, { put }) => {
      await answer(term);
      put({ type: `FOUND ${term}` });
    },
    shows('notification', ended),
  );
  // Dispatching one of these is what starts the loading; ELSEWHERE below is not among them and
  // loads nothing.
  const actions = { search, ended };

  test('handle what was dispatched meanwhile, in its order, and reducers see it once', async () => {
    // The copy with `isLatest: false` lets runs overlap, so that 'b' and 'c' both arrive and their
    // order can be compared.
    const load = vi.fn(async () => ({ watchers: [until({ type: 'CLOSE' }, { ...searches, isLatest: false })] }));
    const store = createStore([], [{ actions, load }]);
    store.dispatch({ type: 'ELSEWHERE' });
    expect(load).not.toHaveBeenCalled();
    for (const action of [search('a'), { type: 'CLOSE' }, search('b'), search('c')]) store.dispatch(action);
    await settle();
    store.dispatch(search('d'));
    await settle();
    // CLOSE is replayed between the searches and therefore ends 'a' but not 'b' or 'c'. The replay
    // reaches the workers alone: each action stands in the log once, at the time of its dispatch.
    const log = ['ELSEWHERE', 'SEARCH', 'CLOSE', 'SEARCH', 'SEARCH', 'FOUND b', 'FOUND c', 'SEARCH', 'FOUND d'];
    expect(store.getState()).toEqual(log);
    expect(load).toHaveBeenCalledTimes(1);
  });

  test('forget what a former user has asked for', async () => {
    const store = createStore([], [{ actions, load: async () => ({ watchers: [searches] }) }]);
    for (const action of [search('a'), clearUserData(), search('b')]) store.dispatch(action);
    await settle();
    // Clearing the user drops the search that was waiting before it; the one after it is kept.
    expect(store.getState()).toEqual(['SEARCH', 'CLEAR_USER_DATA', 'SEARCH', 'FOUND b']);
  });

  test('show that they did not load, and load with the next action', async () => {
    const missing = new TypeError('Failed to fetch dynamically imported module: /workers.js');
    const load = vi.fn(async () => ({ watchers: [{ ...searches, isLatest: false }] }));
    // Two failed loads lead to a single HANDLE_ERROR, so loading is tried again before the failure
    // is shown.
    load.mockRejectedValueOnce(missing).mockRejectedValueOnce(missing);
    const store = createStore([], [{ actions, load }]);
    store.dispatch(search('a'));
    await settle();
    store.dispatch(search('b'));
    await settle();
    // The first search was not lost with the failed load: it is answered together with the second
    // one.
    expect(store.getState()).toEqual(['SEARCH', 'HANDLE_ERROR', 'SEARCH', 'FOUND a', 'FOUND b']);
  });
});

test('a mistake in a worker is seen, even when its failures are not shown', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const mistake = new TypeError('word is undefined');
  const watcher = every(
    search,
    (term) => Promise.reject(term === 'bad' ? mistake : new ExpectedFailure()),
    () => {},
  );
  await run([watcher], search('timeout'), search('bad'));
  // Both runs reject and the handler shows neither. The expected failure stays silent, while the
  // `TypeError` reaches the console.
  expect(log.mock.calls).toEqual([[mistake]]);
  log.mockRestore();
});

test('a promise races a time-out', async () => {
  // The promise never settles, so after 5 ms the fallback value has to come back in its place.
  const verdict = within(5, new Promise(() => {}), 'no typo');
  await settle();
  expect(await verdict).toBe('no typo');
});
