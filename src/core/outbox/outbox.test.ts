/*
 * Runs the outbox end to end in a store with its workers, against a fetch that is replaced by a
 * small server in memory. Dispatched actions reach the workers through the middleware, these keep
 * parcels in local storage and send them, and the tests compare what the server has stored with
 * what is left on the device. Time is faked, so a timer fires only when pass moves the clock, and
 * the browser's locks are one queue in memory. Stores built in the same test share local storage,
 * so each round has to end without parcels, or the next one would find them.
 */
import { combineReducers, configureStore, createAction } from '@reduxjs/toolkit';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setKnownUserId } from '../session/knownUser.ts';
import { clearUserData } from '../session/session.ts';
import { listLocalStorageKeys, removeLocalStorageItem } from '../session/storage.ts';
import { createWorkerMiddleware } from '../workerMiddleware.ts';
import { every, shows } from '../workers.ts';
import type { Kind } from './kind.ts';
import { inPlaceOfParcels, post, resends } from './outbox.ts';
import { addParcel, changeParcel, listParcels } from './parcels.ts';
import { outboxReducer, selectOutbox } from './reducer.ts';
import { settle } from './settle.ts';
import { afterSending } from './waiting.ts';

/** The whole text of an essay; versions are counted. */
interface Essay {
  version: number;
  /** The first save makes it, and each of these leaves by itself. */
  isHandedIn?: boolean;
}
const save = createAction<Essay>('SAVE');
const remove = createAction('REMOVE');
const resend = createAction<{ subject: string | number }>('SEND_KEPT_ESSAY');
const load = createAction('LOAD');
/** Loads the essay to go on writing. */
const edit = createAction('EDIT');
/**
 * The same type and subject that post derives from the kind's resend action, so listing this place
 * shows exactly the parcels of the essay.
 */
const place = { type: resend.type, subject: 'essay' };

/** "unanswered" reaches the server all the same. */
type Outcome = 'accepted' | 'refused' | 'fault' | 'unreached' | 'unanswered';
/** What becomes of the next request, and after how long. */
type Network = () => [Outcome, ms: number];
const healthy: Network = () => ['accepted', 100];
/**
 * Takes one outcome from the list per request, whatever its method: a look by GET or a DELETE uses
 * one up too. Once the list is empty, requests are accepted.
 */
const answers = (...outcomes: Outcome[]): Network => {
  return () => [outcomes.shift() ?? 'accepted', 100];
};

/** Somebody who writes an essay, before a server that has moods. */
function write(network: Network, isCreated = false) {
  const seen = {
    versions: [] as number[],
    requests: 0,
    loaded: [] as unknown[],
    /** What must never happen. Thrown inside a request, it would only look like a failure of the network. */
    faults: [] as string[],
  };
  let isBusy = false;
  const answer = async (address: string, { method, body }: { method: string; body?: string }) => {
    const [outcome, ms] = network();
    // Without a body the version is undefined. The comparison with the last version is then false,
    // and nothing is recorded.
    const { version }: Essay = body ? JSON.parse(body) : {};
    const arrives = outcome === 'accepted' || outcome === 'unanswered';
    seen.requests++;
    // The flag covers looks and removals as well as saves, so any two requests that overlap are
    // noted.
    if (isBusy) seen.faults.push('two saves are on their way');
    if (version < (seen.versions.at(-1) ?? 0)) seen.faults.push('an older state follows a newer one');
    // A first save whose reply was lost has stored a version while isCreated is still false.
    // Sending it again without looking first would end here.
    if (arrives && method === 'POST' && seen.versions.length) seen.faults.push('there are two essays');
    // Recorded before the delay, so an unanswered request has already changed the server when the
    // client sees it fail.
    if (arrives && version) seen.versions.push(version);
    const isThere = address.endsWith(`version=${seen.versions.at(-1)}`);
    isBusy = true;
    await new Promise((resolve) => setTimeout(resolve, ms));
    isBusy = false;
    if (outcome === 'unreached' || outcome === 'unanswered') throw new TypeError('Failed to fetch');
    const status = { accepted: 200, refused: 422, fault: 500 }[outcome];
    return new Response(JSON.stringify({ isThere }), { status });
  };
  vi.stubGlobal('fetch', answer);

  const essays: Kind<Essay, unknown> = {
    resend,
    send: ({ content }, _subject, { apiRequest }) =>
      apiRequest('/essay', isCreated ? 'PUT' : 'POST', { ...content }, { kind: 'raw' }),
    // Once the essay exists, a PUT of the same state can be repeated without harm, and no look is
    // needed. Before that, a repeated POST would make a second essay, so the server is asked
    // whether this version is there.
    find: ({ content: { version } }, _subject, { apiRequest }) =>
      isCreated
        ? undefined
        : apiRequest<{ isThere: boolean }>('/essay', 'GET', { version }, { kind: 'raw' }).then(({ data }) =>
            data.isThere ? {} : undefined,
          ),
    accept: () => void (isCreated = true),
    // Returning undefined stops joinNewer. A handed-in state can therefore take the place of older
    // drafts, but a later change cannot replace it before it has been sent.
    join: (older, newer) => (older.isHandedIn ? undefined : newer),
    // A refused hand-in stays as a parcel with the same version and is tried again as a draft. A
    // refused draft gives undefined, and its parcel is removed.
    soften: ({ version, isHandedIn }) => (isHandedIn ? { version } : undefined),
  };
  const nothing = shows('ignore');
  const watchers = [
    every(save, async (essay, tools) => void (await post(essays, 'essay', essay, tools)), nothing),
    every(
      remove,
      (_none, tools) =>
        inPlaceOfParcels(place, tools, async ({ apiRequest }) => {
          await apiRequest('/essay', 'DELETE', {}, { kind: 'raw' });
        }),
      nothing,
    ),
    afterSending(every(load, async () => void seen.loaded.push(seen.versions.at(-1)), nothing)),
    every(
      edit,
      async (_none, tools) => {
        await settle(place, tools);
        seen.loaded.push(seen.versions.at(-1));
      },
      nothing,
    ),
  ];
  const store = configureStore({
    reducer: combineReducers({ outboxReducer }),
    middleware: (defaults) => defaults({ serializableCheck: false }).concat(createWorkerMiddleware(watchers)),
  });
  // Shared by change and handIn, so a higher number means written later. The checks for order rely
  // on this.
  let version = 0;
  return {
    seen,
    change: () => store.dispatch(save({ version: ++version })),
    handIn: () => store.dispatch(save({ version: ++version, isHandedIn: true })),
    dispatch: store.dispatch,
    getState: () => selectOutbox(resend, 'essay')(store.getState()),
    // Requests read the network when they start. One that is under way keeps the outcome and delay
    // it was given.
    heal: () => void (network = healthy),
  };
}

let turn: Promise<unknown>;
beforeEach(() => {
  vi.useFakeTimers();
  turn = Promise.resolve();
  // Work runs strictly one after another, whatever the name. The catch lets the next work start
  // after a failed one, while the failure still reaches whoever asked for the failed work.
  const request = (_name: string, work: () => Promise<unknown>) => (turn = turn.catch(() => {}).then(work));
  vi.stubGlobal('navigator', { locks: { request } });
  listLocalStorageKeys('').forEach(removeLocalStorageItem);
  // putBack writes nothing once the user has signed out, so a test needs a known user before it
  // can keep parcels.
  setKnownUserId(1);
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});
/**
 * The async variant also lets promises settle between timers. Without that, a request would not
 * get from its reply to the pause or the request that follows.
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
    // Must not be 0, or the sequence would stay at 0. The products stay far below 2^53 and so are
    // exact. The first number is at most 30 * 48271 / 2147483647, about 0.0007, so all thirty
    // courses begin with handing in.
    let number = seed;
    // The same course of events for the same seed.
    const random = () => (number = (number * 48_271) % 2_147_483_647) / 2_147_483_647;
    // Each request draws twice from the sequence that also times the changes. Replies take up to 3
    // seconds and changes come at most 2 seconds apart, so many are made while a request is under
    // way.
    const { seen, change, handIn, heal } = write(() => [
      outcomes[Math.floor(random() * outcomes.length)] ?? 'accepted',
      random() * 3000,
    ]);
    // Makes versions 1 to 29. The change after the healing is number 30, which the server must end
    // with.
    for (let count = 1; count < 30; count++) {
      if (random() < 0.1) handIn();
      else change();
      await pass(random() * 2000);
    }
    heal();
    change();
    await pass(60_000);
    expect([seen.versions.at(-1), seen.faults], `seed ${seed}`).toEqual([30, []]);
    expect(listParcels(place), `seed ${seed}`).toEqual([]);
  }
});

test('of several changes the newest is sent, after the reply to the one before', async () => {
  const { seen, change } = write(healthy);
  change();
  await pass(10);
  // Version 1 is under way for 100 ms and is left alone. Each further change replaces the waiting
  // one, so 2, 3 and 4 are gone when the reply comes, and 5 is sent.
  for (let count = 0; count < 4; count++) change();
  await pass(1000);
  expect(seen.versions).toEqual([1, 5]);
});

test.each<[Outcome, requests: number, state: string]>([
  ['refused', 1, 'refused'],
  ['fault', 15, 'waiting'],
  ['unreached', 12, 'waiting'],
])('within a minute, "%s" leads to %d requests, and the essay is %s', async (outcome, requests, state) => {
  // As the essay exists already, no looks are counted. Faults are followed by pauses of 1, 1, 2
  // and 3 seconds, then 5 each time: with 10 ms per request the tries start at 0, 1010, 2020,
  // 4030, 7040, 12050 and so on to 57140, which makes 15. Unreached requests start every 5010 ms,
  // which makes 12.
  const { seen, change, getState } = write(() => [outcome, 10], true);
  change();
  await pass(60_000);
  expect([seen.requests, getState()]).toEqual([requests, state]);
});

test('a change does not wait for the end of a pause', async () => {
  const { seen, change } = write(answers('unreached'), true);
  change();
  await pass(200);
  // The first request failed after 100 ms, and a pause of 5 seconds is running. Posting ends it,
  // and version 1 is joined into 2 before the next try.
  change();
  await pass(200);
  expect(seen.versions).toEqual([2]);
  // Longer than the rest of the ended pause, so a second sending by its timer would show.
  await pass(10_000);
  expect(seen.versions).toEqual([2]);
});

test('what is refused as handed in goes on as a draft, with the newer changes', async () => {
  const { seen, change, handIn, getState } = write(answers('accepted', 'refused'));
  change();
  await pass(1000);
  handIn();
  // Version 3 cannot join 2 while that is handed in. After the refusal 2 is a draft, 3 takes its
  // place, and the next request carries 3.
  change();
  await pass(1000);
  expect([seen.versions, getState()]).toEqual([[1, 3], 'sent']);
});

test.each<[Outcome, versions: number[]]>([
  ['accepted', [1]],
  ['refused', [1, 3]],
])('changes of an essay that is being removed: %s', async (outcome, versions) => {
  // The second outcome is for the DELETE. Versions 2 and 3 are posted while it is under way:
  // success takes them away unsent, while a refusal leaves them to be joined and sent as 3.
  const { seen, change, dispatch } = write(answers('accepted', outcome));
  change();
  await pass(1000);
  dispatch(remove());
  change();
  change();
  await pass(10_000);
  expect(seen.versions).toEqual(versions);
});

test('who loads what is still being saved gets the newest state', async () => {
  const { seen, change, dispatch } = write(answers('accepted', 'unreached'));
  change();
  change();
  dispatch(load());
  await pass(10_000);
  expect(seen.loaded).toEqual([2]);
});

test.each([
  ['is well again', 1],
  ['fails for ever', undefined],
])('who would go on writing waits longer than others for a save, until the server %s', async (end, version) => {
  const { seen, change, dispatch, heal } = write(() => ['unreached', 10]);
  change();
  dispatch(edit());
  dispatch(load());
  await pass(10_000);
  expect(seen.loaded).toEqual([undefined]);
  dispatch(load());
  // No time has passed since the dispatch: after one wait in vain, the next load does not wait at
  // all. The entry still missing is that of the edit.
  expect(seen.loaded).toEqual([undefined, undefined]);
  if (end === 'is well again') heal();
  await pass(10_000);
  expect(seen.loaded).toEqual([undefined, undefined, version]);
});

test('without its user nothing is sent any more, and it waits for them', async () => {
  const { seen, change, dispatch } = write(answers('unreached'));
  change();
  // The request has failed by now and its pause of 5 seconds is running, so the user leaves
  // between two tries.
  await pass(1000);
  dispatch(clearUserData());
  await pass(60_000);
  expect([seen.requests, listParcels(place).length]).toEqual([1, 1]);
});

/** Somebody who answers a quiz. `serve` may store the answer, or fail. */
function answerQuiz(serve: (answer: number, stored: number[]) => Response | undefined) {
  const stored: number[] = [];
  vi.stubGlobal('fetch', async (_address: string, { method, body }: { method: string; body?: string }) => {
    // Only a POST reaches serve. When it returns nothing, the reply is the stored list, and when
    // it throws, the fetch rejects as if the network had failed.
    const reply = method === 'POST' ? serve(JSON.parse(body ?? '').answer, stored) : undefined;
    return reply ?? Response.json(stored);
  });
  const answer = createAction<number>('ANSWER');
  // Without join, each answer is sent by itself. With isFoundLater, one that was sent earlier and
  // is not found after 10 seconds is set aside instead of being sent again.
  const answers: Kind<number> = {
    resend,
    send: ({ content }, _subject, { apiRequest }) => apiRequest('/quiz', 'POST', { answer: content }, { kind: 'raw' }),
    find: async ({ content }, _subject, { apiRequest }) =>
      (await apiRequest<number[]>('/quiz', 'GET', {}, { kind: 'raw' })).data.includes(content) ? {} : undefined,
    isFoundLater: true,
  };
  const store = configureStore({
    reducer: combineReducers({ outboxReducer }),
    middleware: (defaults) =>
      defaults({ serializableCheck: false }).concat(
        createWorkerMiddleware([
          every(answer, async (content, tools) => void (await post(answers, 'essay', content, tools)), shows('ignore')),
          resends(answers),
        ]),
      ),
  });
  return {
    stored,
    answer: (content: number) => store.dispatch(answer(content)),
    resend: () => store.dispatch(resend({ subject: 'essay' })),
    getState: () => selectOutbox(resend, 'essay')(store.getState()),
  };
}

test('an answer that a closed page has sent holds nobody back, and is stored once although the server is slow', async () => {
  const quiz = answerQuiz((answer, stored) => void stored.push(answer));
  changeParcel(addParcel(place, 1), { sentAt: Date.now() });
  await pass(10);
  quiz.answer(2);
  // The older answer is looked for at about 60 ms and then every 1500 ms. The look at about 10560
  // ms is the first beyond 10 seconds, so it is set aside and answer 2 leaves.
  await pass(13_000);
  expect([quiz.stored, quiz.getState()]).toEqual([[2], 'sent']);
  // The request of the closed page comes to its end.
  quiz.stored.push(1);
  quiz.resend();
  await pass(40_000);
  expect([quiz.stored, listParcels(place)]).toEqual([[2, 1], []]);
});

test.each([
  ['lost', Number.POSITIVE_INFINITY],
  ['stored without a reply', 0],
  ['stored without a reply, and late', 4000],
])('an answer that was set aside and is then %s holds nobody back, and is stored once', async (_end, lateMs) => {
  const outcomes = ['fault', 'fault', 'fault', 'unanswered'];
  const quiz = answerQuiz((answer, stored) => {
    // For answer 2 this is false and takes nothing from the list. Answer 1 meets three faults,
    // which set it aside, and the fourth outcome once answer 2 has arrived.
    const outcome = answer === 1 && outcomes.shift();
    if (outcome === 'fault') return Response.json({}, { status: 500 });
    // A lost answer matches neither branch and is stored nowhere. Infinity must not reach
    // setTimeout, which would fire almost at once.
    if (!outcome || !lateMs) stored.push(answer);
    else if (lateMs < 60_000) setTimeout(() => stored.push(answer), lateMs);
    if (outcome) throw new TypeError('Failed to fetch');
  });
  quiz.answer(1);
  await pass(10_000);
  quiz.answer(2);
  await pass(2000);
  // The empty list proves that answer 1 was tried a fourth time within these 2 seconds.
  expect([outcomes, quiz.getState()]).toEqual([[], 'sent']);
  await pass(10_000);
  quiz.resend();
  await pass(10_000);
  expect([quiz.stored.toSorted(), listParcels(place)]).toEqual([[1, 2], []]);
});

test('of two states that a closed page has sent, the newer one stays although the older one arrives last', async () => {
  for (const canBeFound of [true, false]) {
    let stored = 2;
    vi.stubGlobal('fetch', async (_address: string, { method, body }: { method: string; body?: string }) => {
      if (method === 'PUT') stored = JSON.parse(body ?? '').version;
      return Response.json({ stored });
    });
    const essays: Kind<Essay> = {
      resend,
      send: ({ content }, _subject, { apiRequest }) => apiRequest('/essay', 'PUT', { ...content }, { kind: 'raw' }),
      // A newer stored state covers an older one, so version 1 counts as arrived while the server
      // holds 2.
      find: ({ content }, _subject, { apiRequest }) =>
        canBeFound
          ? apiRequest<{ stored: number }>('/essay', 'GET', {}, { kind: 'raw' }).then(({ data }) =>
              data.stored >= content.version ? {} : undefined,
            )
          : undefined,
      join: (_older, newer) => newer,
    };
    const store = configureStore({
      reducer: combineReducers({ outboxReducer }),
      middleware: (defaults) => defaults().concat(createWorkerMiddleware([resends(essays)])),
    });
    // Leaves both parcels as a closed page would: kept, sent, and with no known end. addParcel
    // gives the second a later time even within the same millisecond.
    for (const version of [1, 2]) changeParcel(addParcel(place, { version }), { sentAt: Date.now() });
    store.dispatch(resend({ subject: 'essay' }));
    await pass(2500);
    // The older request arrives only now. Version 2 must not be settled before 10 seconds have
    // passed since the sending; confirmed earlier, it would be removed and the server would stay
    // at 1.
    stored = 1;
    await pass(30_000);
    expect([stored, listParcels(place)]).toEqual([2, []]);
  }
});
