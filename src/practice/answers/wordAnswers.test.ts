/*
 * Runs the answer and outbox watchers in a real store against a fake server, timers and locks, to
 * show that an answer is recorded once even if its request fails or its reply is lost. practise
 * builds the store and server of one run, give dispatches an answer, and pass lets the retries
 * run. A closed page is played by dropping its timers and calling practise again for the same run:
 * what the device keeps carries over, while the new server starts empty.
 */
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { handleError } from '../../core/failures/errors.ts';
import { listParcels } from '../../core/outbox/parcels.ts';
import { outboxReducer } from '../../core/outbox/reducer.ts';
import { outboxWatchers } from '../../core/outbox/startWorkers.ts';
import { createWorkerMiddleware } from '../../core/workerMiddleware.ts';
import { sendAnswerRequest, sendKeptAnswers } from '../actions.ts';
import type { AnswerReport, WordQueue } from '../records.ts';
import { exerciseReducer } from '../run/reducer.ts';
import { hasKeptAnswers } from './orders.ts';
import { answerWatchers } from './workers.ts';

/** What becomes of a request. "unanswered" reaches the server all the same, and "broken" too, with a server error. */
type Outcome = 'accepted' | 'refused' | 'fault' | 'broken' | 'unreached' | 'unanswered';

let turn: Promise<unknown>;
beforeEach(() => {
  vi.useFakeTimers();
  turn = Promise.resolve();
  // Stands in for the Web Locks: work runs one after another, whatever the name of the lock. A
  // failure is swallowed for the next in line, while its own caller still gets it.
  const request = (_name: string, work: () => Promise<unknown>) => (turn = turn.catch(() => {}).then(work));
  vi.stubGlobal('navigator', { locks: { request } });
  vi.stubGlobal('document', { cookie: '' });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

/** Somebody answers words 1, 2, 3 … of a run whose server has moods. */
function practise(exerciseId: number, getOutcome: (word: number) => Outcome) {
  const seen = { recorded: [] as number[], toasts: 0, results: 0 };
  let stored: Partial<WordQueue> = {};
  const answer = async (address: string, { method, body }: { method: string; body?: string }) => {
    if (method === 'GET') return Response.json(address.includes('results') ? { results: [] } : { word_queue: stored });
    const report: AnswerReport = JSON.parse(body ?? '');
    const outcome = getOutcome(report.word_id);
    // Recording comes before the reply is chosen, so "broken" and "unanswered" leave the word and
    // its order on the server although the sender sees a failure.
    if (['accepted', 'broken', 'unanswered'].includes(outcome)) {
      seen.recorded.push(report.word_id);
      stored = report.word_queue;
    }
    if (outcome.startsWith('un')) throw new TypeError('Failed to fetch');
    const status = { accepted: 200, refused: 422, fault: 500, broken: 500 }[outcome as 'accepted'];
    return Response.json({ result_id: 8 }, { status });
  };
  // This is global, so the newest call of practise also decides how requests from earlier stores
  // are answered.
  vi.stubGlobal('fetch', answer);
  const store = configureStore({
    reducer: combineReducers({
      outboxReducer,
      exerciseReducer: (state = { ...exerciseReducer(undefined, { type: '' }), id: exerciseId }) => state,
      toasts: (count: number = 0, action: object) => {
        if (handleError.match(action as never)) seen.toasts++;
        return count;
      },
    }),
    middleware: (defaults) =>
      defaults({ serializableCheck: false }).concat(createWorkerMiddleware([...answerWatchers, ...outboxWatchers])),
  });
  const give = (word_id: number, is_exercise_finished = false) => {
    const requestData = { word_id, is_exercise_finished, word_queue: {} } as AnswerReport;
    store.dispatch(sendAnswerRequest({ requestData, exerciseId, callback: () => void seen.results++ }));
  };
  // Such an order has no history, so the search for an answer compares answered_at alone. Nothing
  // is added to recorded, as no request came in.
  const arriveLate = (answered_at?: number) => void (stored = { answered_at });
  return { seen, give, dispatch: store.dispatch, arriveLate };
}

test.each<[string, Outcome[], recorded: number[], toasts: number]>([
  ['a reply that gets lost', ['unanswered'], [1, 2, 3], 1],
  ['a server that fails after recording', ['broken'], [1, 2, 3], 1],
  ['no line for a while', ['unreached', 'unreached', 'unreached', 'unreached'], [1, 2, 3], 1],
  ['a server that fails with one answer', ['fault', 'fault', 'fault'], [2, 1, 3], 1],
  ['the same, until the run is over', Array(9).fill('fault'), [2, 3, 1], 1],
  ['a refusal', ['refused'], [2, 3], 1],
])('%s: every answer is recorded once, and the result opens', async (_case, moods, recorded, toasts) => {
  // Each request for word 1 uses up one mood, and once they are gone it is accepted. Three faults
  // let word 2 go first, which gives 2, 1, 3; with nine, word 3 goes first too.
  const { seen, give } = practise(41, (word) => (word === 1 && moods.shift()) || 'accepted');
  give(1);
  await pass(200);
  give(2);
  await pass(60_000);
  give(3, true);
  await pass(60_000);
  expect(seen).toEqual({ recorded, toasts, results: 1 });
  expect(hasKeptAnswers(41)).toBe(false);
});

test('answers of several runs wait on the device, and leave once when there is a line', async () => {
  const offline = [practise(51, () => 'unreached'), practise(52, () => 'unreached')];
  for (const run of offline) run.give(1);
  await pass(100);
  expect([51, 52].map(hasKeptAnswers)).toEqual([true, true]);
  const { seen, dispatch } = practise(51, () => 'accepted');
  for (const subject of [51, 52]) dispatch(sendKeptAnswers({ subject }));
  await pass(60_000);
  // These are words, not runs: word 1 of run 51 and word 1 of run 52.
  expect(seen.recorded).toEqual([1, 1]);
});

test('an answer whose page closes while it is on its way is recorded once', async () => {
  const closing = practise(61, () => 'unanswered');
  closing.give(1);
  await pass(100);
  // The page has gone, and with it whatever it waited for. Its request reaches the server a little later.
  vi.clearAllTimers();
  // Without its timers, work in the line may never end, and all later work would wait for it. A
  // browser likewise releases the locks of a page that closes.
  turn = Promise.resolve();
  const { seen, dispatch, arriveLate } = practise(61, () => 'accepted');
  dispatch(sendKeptAnswers({ subject: 61 }));
  await pass(3000);
  arriveLate(listParcels({ type: sendKeptAnswers.type, subject: 61 })[0]?.givenAt);
  await pass(60_000);
  // The new server was not sent the answer again, because its time turned up in the order that
  // arriveLate had stored.
  expect(seen.recorded).toEqual([]);
  expect(hasKeptAnswers(61)).toBe(false);
});

test('an answer that the servers have failed with does not hide that the next one has arrived', async () => {
  const closing = practise(71, (word) => (word === 1 ? 'fault' : 'unanswered'));
  closing.give(1);
  closing.give(2);
  await pass(7000);
  vi.clearAllTimers();
  turn = Promise.resolve();
  const { seen, dispatch, arriveLate } = practise(71, () => 'accepted');
  // The second parcel is word 2. Only its time is on the server, so word 1 is sent again while
  // word 2 counts as arrived.
  arriveLate(listParcels({ type: sendKeptAnswers.type, subject: 71 })[1]?.givenAt);
  dispatch(sendKeptAnswers({ subject: 71 }));
  await pass(60_000);
  expect(seen.recorded).toEqual([1]);
});
