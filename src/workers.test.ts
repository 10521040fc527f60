/*
 * Runs the workers of all features against a server that always fails, and checks that loading
 * flags are reset and that the user hears of it. Each watcher gets an action made of placeholder
 * values, a state kept by the real reducers and a set of fake tools. The requests noted on the way
 * are then matched against the routes of the sandbox server. The exceptions are listed at the top
 * with their reasons.
 */
import { combineReducers, type UnknownAction } from '@reduxjs/toolkit';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { createApp } from '../sandbox/server/app.ts';
import { type ErrorPayload, handleError } from './core/failures/errors.ts';
import { createNotification } from './core/failures/toasts.ts';
import { RequestFailure, type RequestOptions } from './core/requests/api.ts';
import { listWatchers } from './core/workerMiddleware.ts';
import type { Watcher, WorkerTools } from './core/workers.ts';
import { laterFeatures } from './laterFeatures.ts';
import { firstFeatures } from './store.ts';

/** What goes on loading, and why that is right. */
const unended = {
  'LOGOUT: sidebarReducer.isSigningOut': 'The user is signed out all the same, and that resets every slice.',
  'CREATE_LIST_REQUEST: createListReducer.createListLoading': 'The outbox has it, and says what becomes of it.',
  'START_EXERCISE_REQUEST: exerciseReducer.loading': 'Nothing is selected, and the page gives way to the home page.',
};
/** What fails without a word, and why. */
const silent = {
  LOGOUT: 'The user is signed out all the same.',
  SEND_ANSWER_REQUEST: 'The outbox has it.',
  SEND_QUESTION_ANSWER_REQUEST: 'The outbox has it.',
  STORE_TIME: 'Small, and lost without harm.',
  GET_TOPIC_EXERCISE: 'Without an answer, a new exercise begins.',
  GET_GROUP_LISTS_REQUEST: 'It shows on the tab that needs it, and none is open.',
  GET_GROUP_MEMBERS_REQUEST: 'It shows on the tab that needs it, and none is open.',
};

const features = [...firstFeatures, ...laterFeatures];
const modules = import.meta.glob<Record<string, unknown>>('./**/actions.ts', { eager: true });
type Creator = ((...values: unknown[]) => UnknownAction) & { type?: string };
/**
 * Keyed by the `type` that a creator carries, so that a watcher's type leads to the function that
 * makes its action.
 */
const creators = new Map(
  Object.values(modules).flatMap((actions) =>
    (Object.values(actions) as Creator[]).map((create) => [create.type, create]),
  ),
);
beforeAll(() => {
  vi.useFakeTimers();
  vi.stubGlobal('location', new URL('http://localhost/'));
  vi.stubGlobal('navigator', { onLine: true, userAgent: '' });
  vi.stubGlobal('document', { cookie: '' });
});
afterAll(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * Filled by the first test and read by the second, which therefore cannot run alone.
 */
let outcomes: Awaited<ReturnType<typeof failWith>>[];
test('when its request fails, a worker ends whatever began to load, and says so', async () => {
  const late = await Promise.all(features.flatMap(({ workers = [] }) => workers.map(({ load }) => load())));
  // First workers are watchers already; the late ones must be loaded and then listed.
  const watchers = [...features.flatMap(({ firstWorkers = [] }) => firstWorkers), ...late.flatMap(listWatchers)];
  outcomes = [];
  // One after another, because all share one fake clock. The order of the outcomes also matters:
  // the lists at the top must name their entries in the order of the workers.
  for (const watcher of watchers as Watcher[]) outcomes.push(await failWith(watcher));
  expect({
    unended: outcomes.flatMap((outcome) => outcome.unended),
    silent: outcomes.flatMap((outcome) => outcome.silent),
  }).toEqual({ unended: Object.keys(unended), silent: Object.keys(silent) });
});

test('the servers know every request of a worker', () => {
  const { router } = createApp();
  // Counts the handlers that match a path. Some may match any path, so a request is known only if
  // it matches more than the path 'unknown' does.
  const countHandlers = (method: string, path: string) => router.match(method, `/api/v3/${path}`)[0].length;
  const unknown = outcomes
    .flatMap(({ asked }) => asked)
    .filter((call) => {
      const [method = '', path = ''] = call.split(' ');
      return countHandlers(method, path) <= countHandlers(method, 'unknown');
    });
  // Their paths name a kind of thing, which is none here.
  expect(unknown).toEqual(['GET public/1/1', 'POST questions/1/1', 'GET qna/1_flagging_reasons', 'POST qna/flagged_s']);
});

const reduce = combineReducers(Object.assign({}, ...features.map(({ slices }) => slices)));
/**
 * The initial state with every true made false, so that a flag found later was set by the action.
 */
const idle = settle(reduce(undefined, { type: 'START' })) as ReturnType<typeof reduce>;

/**
 * Sends one action through the reducers, runs the worker with failing requests, and compares the
 * loading flags before and after.
 */
async function failWith({ type, work, fail }: Watcher) {
  let state = idle;
  const later: UnknownAction[] = [];
  const action = create(type);
  const payload = action.payload as never;
  state = reduce(state, action);
  // Taken before the worker runs: only flags that the action itself raised are followed.
  const began = listTrue(state);

  const asked: string[] = [];
  // Kept apart from `asked`, which leaves out requests of another kind; those too must not fail in
  // silence.
  let hasAsked = false;
  const failure = new RequestFailure({ status: 500, data: { error: 'No' } });
  const tools = {
    // Notes the path without its leading slash and query, and with 1 for a missing value:
    // `/public/undefined/null?page=2` becomes `public/1/1`.
    apiRequest: async (path: string, method = 'GET', _data: unknown, { kind = 'api' }: RequestOptions = {}) => {
      hasAsked = true;
      // Nobody is signed in here, and nothing is open.
      if (kind === 'api') asked.push(`${method} ${path.replace(/^\/|\?.*/g, '').replace(/undefined|null/g, '1')}`);
      throw failure;
    },
    // Goes straight to the reducers, so an action that is put here starts no other worker.
    put: (next: UnknownAction) => {
      later.push(next);
      state = reduce(state, next);
    },
    select: (selector: (from: typeof state) => unknown) => selector(state),
    // Never settles: a worker that waits for another action stays there until the race below ends.
    take: () => new Promise(() => {}),
    isHere: () => true,
    signal: new AbortController().signal,
  } as unknown as WorkerTools;
  const end = work(payload, tools).catch((thrown) => fail(thrown, payload, tools));
  // A minute of fake time lets delays run out, and it ends the wait for a worker that never
  // finishes.
  await Promise.race([end, vi.advanceTimersByTimeAsync(60_000)]);

  const shown = later.filter(handleError.match).map((entry) => (entry.payload as ErrorPayload).typeError);
  // A flag counts as unended only if the action raised it and it is still true.
  const still = listTrue(state).filter((path) => began.includes(path));
  return {
    asked,
    // What stands in place of the page covers what was loading there.
    unended: shown.includes('page-blocking') ? [] : still.map((path) => `${type}: ${path}`),
    silent: hasAsked && !shown.length && !later.some(createNotification.match) ? [type] : [],
  };
}

/** The action as its creator makes it, out of values that can be read as anything. */
function create(type: string): UnknownAction {
  const values = Array.from({ length: 8 }, anything);
  // A creator may be missing or may choke on the placeholders; a bare action with the same type
  // then takes its place.
  try {
    return creators.get(type)?.(...values) ?? { type, payload: anything() };
  } catch {
    return { type, payload: anything() };
  }
}

function anything(): unknown {
  // Wraps a function, since only then can the proxy be called as well as read.
  return new Proxy(() => {}, {
    get(_target, key) {
      // Turned into text, a placeholder reads as '1', also inside a path.
      if (key === Symbol.toPrimitive || key === 'toJSON') return () => '1';
      // Otherwise `await` would take the placeholder for a promise and wait for it forever.
      if (key === 'then') return undefined;
      // Passes for an empty list where a list is expected: `length` is 0 and `map` gives []. Other
      // names give another placeholder.
      const inList = Reflect.get([], key);
      return typeof inList === 'function' ? inList.bind([]) : (inList ?? anything());
    },
    apply: anything,
  });
}

/** The same state with nothing under way. */
function settle(state: unknown): unknown {
  if (state === true) return false;
  // Lists stay as they are; only plain nesting is searched for flags.
  if (typeof state !== 'object' || !state || Array.isArray(state)) return state;
  return Object.fromEntries(Object.entries(state).map(([key, value]) => [key, settle(value)]));
}

/** The paths of all that loads or is being sent. */
function listTrue(state: unknown, path: string[] = []): string[] {
  // Only the last key is tested: `createListLoading` matches by 'loading', `isSigningOut` by
  // 'isSigning', while `isOpen` matches neither.
  if (state === true) return /loading|^is[A-Z]\w*ing/i.test(path.at(-1) ?? '') ? [path.join('.')] : [];
  if (typeof state !== 'object' || !state) return [];
  return Object.entries(state).flatMap(([key, value]) => listTrue(value, [...path, key]));
}
