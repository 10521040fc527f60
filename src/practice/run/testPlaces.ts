/*
 * Builds the places where a run is practised: a server behind a replaced `fetch`, devices whose
 * tabs share storage and locks, and tabs with freshly loaded modules, a store and a driver of
 * their own. The server has to be started before a tab is opened, because opening one asks for the
 * run at once. Tabs of a device learn of each other through storage events, and devices meet only
 * at the server. The names in `openTabs` decide whose requests, writes and turns still count.
 */
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { vi } from 'vitest';
import type { ExerciseTypeCode } from '../../core/constants.ts';
import { saveSettings } from '../engine/configurationChanges.ts';
import { direction, makeWords } from '../engine/testRuns.ts';
import type { AllConfiguration, AnswerReport, WordListExercise, WordQueue } from '../records.ts';
import type { RunState } from './runState.ts';

/* A run that is open in several tabs and on several devices at once: the whole application but its screens. */

/** Too little for two devices to meet. */
const longestWayMs = 4;
/**
 * Whoever awaits this simply stops, as code in a closed tab does: neither its success nor its
 * failure path runs.
 */
const never = new Promise<never>(() => {});
const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Tabs that have closed hear and write nothing any more. */
const openTabs = new Map<string, () => void>();
/**
 * Calling the stored function also releases the locks that the tab holds. An unknown name does
 * nothing.
 */
export function closeTab(name: string) {
  openTabs.get(name)?.();
  openTabs.delete(name);
}

/** The servers, with a run of 7 words. */
export function startServer(code: ExerciseTypeCode, settings: Partial<AllConfiguration>, random: () => number) {
  const run = {
    id: 1,
    words: makeWords(7),
    exercise_type_code: code,
    all_configuration: { ...direction, flash_word_speed: 1000, ...settings },
    logic_parameters: { block_size: 4, max_words_in_progress: 3, new_word_count: 2 },
    list_languages: { 7: [] },
    allow_typochecker: false,
  } as Partial<WordListExercise> as WordListExercise;
  const server = {
    answers: [] as AnswerReport[],
    finishedAt: [] as number[],
    /** Devices without a line. */
    unreachable: new Set<string>(),
    /** The share of answers whose reply does not come back. */
    lostReplies: 0,
  };
  const answer = (path: string, body: Record<string, unknown>) => {
    if (path === 'results')
      return {
        results: server.finishedAt.map((at, index) => ({
          id: index + 1,
          exercise_type_code: code,
          finished_at: new Date(at),
        })),
      };
    if (path.endsWith('/1')) return run;
    // The remaining requests bring an order along, and the last one to arrive wins.
    run.word_queue = body.word_queue as WordQueue;
    if (path.endsWith('save_configuration')) return Object.assign(run, { all_configuration: body.configuration });
    server.answers.push(body as unknown as AnswerReport);
    // `push` returns the new length, so the first finish gets result 1 and a second one would get
    // 2, matching the ids in the list of results.
    return body.is_exercise_finished ? { result_id: server.finishedAt.push(Date.now()) } : {};
  };
  const fetchReply = async (address: string, { body = '{}', headers }: { body?: string; headers: HeadersInit }) => {
    const [tab, device] = ['X-Session-Id', 'X-Device-Id'].map((name) => new Headers(headers).get(name) ?? '');
    if (!openTabs.has(tab ?? '')) return never;
    const path = address.replace(/^.*\/api\/v3\//, '').replace(/\?.*/, '');
    // Only answers can lose their reply, and the share is read as the request leaves, so a later
    // change does not affect it.
    const isLost = path.endsWith('/answer') && random() < server.lostReplies;
    await wait(random() * longestWayMs);
    // Fails before the server has seen the request, so nothing is recorded.
    if (server.unreachable.has(device ?? '')) throw new TypeError('No line');
    // The copy fixes the reply as of now; the run itself may change while the reply is under way.
    const reply = structuredClone(answer(path, JSON.parse(body)));
    await wait(random() * longestWayMs);
    if (!openTabs.has(tab ?? '')) return never;
    // The sender sees the same kind of failure as without a line, yet the answer is already
    // recorded. Sending it again must not make it count twice.
    if (isLost) throw new TypeError('The reply gets lost');
    return Response.json(reply);
  };
  vi.stubGlobal('fetch', fetchReply);
  return server;
}

type Hear = (event: { key: string }) => void;
/** What lies on a device, the locks that its tabs share, and what they hear of each other. */
export const createDevice = (name: string) => ({
  name,
  entries: { selectedLanguage: 'en', deviceId: name } as Record<string, string>,
  turns: new Map<string, Promise<unknown>>(),
  listeners: [] as { tab: string; hear: Hear }[],
});
type Device = ReturnType<typeof createDevice>;

function createStorage(tab: string, { entries, listeners }: Pick<Device, 'entries' | 'listeners'>) {
  const change = (key: string, act: () => void) => {
    if (!openTabs.has(tab)) return;
    act();
    // As in a browser, the tab that writes is not told of its own change.
    for (const other of listeners) if (other.tab !== tab) other.hear({ key });
  };
  const own = {
    getItem: (key: string) => entries[key] ?? null,
    setItem: (key: string, value: string) => change(key, () => void (entries[key] = value)),
    removeItem: (key: string) => change(key, () => void delete entries[key]),
  };
  // Reading a property yields only the three methods, while listing the keys still shows the
  // entries themselves.
  return new Proxy(entries, { get: (_, name) => own[name as keyof typeof own] });
}

/** Gives the modules that are loaded next a tab of their own. */
function prepareTab(tab: string, device: Device) {
  // Registers the tab as open, which has to come before its first write or request, and keeps the
  // function that ends `isClosed`.
  const isClosed = new Promise<void>((resolve) => openTabs.set(tab, resolve));
  // Without this the next imports would return the modules of the former tab, and both would share
  // one state.
  vi.resetModules();
  vi.stubGlobal('localStorage', createStorage(tab, device));
  vi.stubGlobal('sessionStorage', createStorage(tab, { entries: { sessionId: tab }, listeners: [] }));
  const listen = (type: string, hear: Hear) => type === 'storage' && device.listeners.push({ tab, hear });
  vi.stubGlobal('addEventListener', listen);
  const inTurn = (name: string, work: () => Promise<unknown>) => {
    const former = device.turns.get(name) ?? Promise.resolve();
    // Whether the tab is still open is asked when its turn comes, not when it queues up.
    const turn = former.then(() => (openTabs.has(tab) ? work() : never));
    const isDone = turn.catch(() => {});
    // The next in line waits until this work is done, has failed, or its tab has closed; otherwise
    // a tab closed in the middle would block the lock for good. Going through `former` keeps a
    // closed tab's successor from overtaking work that is still running.
    device.turns.set(
      name,
      former.then(() => Promise.race([isDone, isClosed])),
    );
    return turn;
  };
  // Unlike `vi.mock`, this is not hoisted, so it holds for the imports that follow and can use
  // this tab's `inTurn`.
  vi.doMock('../../core/session/inTurn.ts', () => ({ inTurn }));
}

export async function openTab(device: Device, tab: string) {
  prepareTab(tab, device);
  const [
    { createWorkerMiddleware },
    { setKnownUserId },
    { outboxReducer },
    { history },
    actions,
    { practiceWatchers },
  ] = await Promise.all([
    import('../../core/workerMiddleware.ts'),
    import('../../core/session/knownUser.ts'),
    import('../../core/outbox/reducer.ts'),
    import('../../core/addresses/history.ts'),
    import('../actions.ts'),
    import('../workers.ts'),
  ]);
  const [{ exerciseReducer }, { createDriver }, { getRunData }, { getSettings, isBlocked }] = await Promise.all([
    import('./reducer.ts'),
    import('./driver.ts'),
    import('./runData.ts'),
    import('./runState.ts'),
  ]);
  setKnownUserId(1);
  const store = configureStore({
    reducer: combineReducers({ exerciseReducer, outboxReducer }),
    middleware: (defaults) =>
      defaults({ serializableCheck: false, immutableCheck: false }).concat(createWorkerMiddleware(practiceWatchers)),
  });
  let run: RunState | undefined;
  const driver = createDriver(store, (shown) => (run = shown));
  let loaded = store.getState().exerciseReducer;
  store.subscribe(() => {
    const exercise = store.getState().exerciseReducer;
    const { word_queue, all_configuration } = loaded;
    // Compares by identity: the reducer keeps both objects unless a run, an order or settings come
    // in. A change of `loading` alone, for example, does not load the driver again.
    if (word_queue === exercise.word_queue && all_configuration === exercise.all_configuration) return;
    loaded = exercise;
    driver.load(getRunData(exercise));
  });
  // Comes after the subscription, so that the loaded run reaches the driver.
  store.dispatch(actions.resumeExercise({ id: 1 }));
  return {
    name: tab,
    device,
    /** It shows the result or, while nobody else has one yet, the list. */
    isOver: () => /results|lists/.test(history.location.pathname),
    comeToFront: () => void store.dispatch(actions.catchUp({ id: 1 })),
    changeSettings: (flash_word_speed: number) => {
      if (!run) return;
      const changed = { ...getSettings(run), flash_word_speed } as AllConfiguration;
      // Starts from the newest order, which includes an answer already recorded for the question
      // on the screen.
      const { configuration, word_queue } = saveSettings(run.engine, changed);
      store.dispatch(actions.saveSettingsRequest({ allConfiguration: configuration, exerciseId: 1, word_queue }));
    },
    /** Returns what was asked; undefined when nobody could answer. */
    answer: (isRight: boolean, mark: number) => {
      if (run?.phase !== 'asked' || isBlocked(run)) return;
      const { word_id, display_type } = run.currentItem;
      // Spaces do not count, and tell the answers apart.
      driver.send({ type: 'write', text: (isRight ? `word ${word_id}` : 'no') + ' '.repeat(mark) });
      // A flash card stays asked until the learner moves on, so it takes "next" where the others
      // are checked.
      driver.send({ type: display_type === 'learn' ? 'next' : 'check' });
      return `${word_id} ${display_type}`;
    },
  };
}
