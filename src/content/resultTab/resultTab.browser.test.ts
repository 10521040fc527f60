/*
 * Runs the real watchers and reducer in a store with the worker middleware, and replaces nothing
 * but `fetch`. Each test dispatches requests, decides when and how they are answered, and then
 * looks at the state. The outbox and error reducers are there because the tests fill the one and
 * read the other.
 */
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { afterEach, expect, test, vi } from 'vitest';
import { history } from '../../core/addresses/history.ts';
import { errorHandlerReducer } from '../../core/failures/errors.ts';
import { outboxReducer, parcelGiven, parcelSettled } from '../../core/outbox/reducer.ts';
import { createWorkerMiddleware } from '../../core/workerMiddleware.ts';
import { getResultTabSummary } from './actions.ts';
import { resultTabReducer } from './reducer.ts';
import { resultTabWatchers } from './workers.ts';

afterEach(() => vi.restoreAllMocks());

/** Requests stay open until the test answers them. */
function openTab() {
  const open: { address: string; answer: (title: string) => void; fail: () => void }[] = [];
  vi.spyOn(globalThis, 'fetch').mockImplementation(
    (address) =>
      new Promise((resolve) => {
        const answer = (quiz: string) => resolve(Response.json({ exercise: { user_quiz_title: quiz } }));
        const fail = () => resolve(new Response('', { status: 500 }));
        // Requests are kept in the order they were made, each with the part of its address after
        // "/api/v3/".
        open.push({ address: String(address).split('/api/v3/')[1] ?? '', answer, fail });
      }),
  );
  const store = configureStore({
    reducer: combineReducers({ resultTabReducer, outboxReducer, errorHandlerReducer }),
    middleware: (defaults) => defaults({ serializableCheck: false }).concat(createWorkerMiddleware(resultTabWatchers)),
  });
  return { open, store };
}

test('the result asked for last shows, whichever arrives last', async () => {
  const { open, store } = openTab();
  store.dispatch(getResultTabSummary(1));
  await expect.poll(() => open).toHaveLength(1);
  // Sent while the first is still open. The group and the key both have to end up in the query.
  store.dispatch(getResultTabSummary(2, 5, { resultskey: 'k' }));
  await expect.poll(() => open[1]?.address).toBe('public/exercises/2/results?group_id=5&resultskey=k');
  open[1]?.answer('Two');
  await expect.poll(() => store.getState().resultTabReducer.summaryLoading).toBe(false);
  open[0]?.answer('One');
  // Nothing should change, so there is nothing to poll for: one turn of the timer lets a late
  // answer come through first.
  await new Promise((resolve) => setTimeout(resolve));
  expect(store.getState().resultTabReducer.summaryData).toEqual({ user_quiz_title: 'Two' });
});

test('it waits for all answers that are on their way, whether they arrive or not', async () => {
  const { open, store } = openTab();
  const exercise = { type: 'ANSWERS', subject: 1 };
  // Two parcels for the same exercise, whose `subject` is the id asked for below.
  for (const _answer of [1, 2]) store.dispatch(parcelGiven(exercise));
  store.dispatch(getResultTabSummary(1));
  // A refused parcel counts as settled, but one of the two is still out, so no request may leave
  // yet.
  store.dispatch(parcelSettled({ ...exercise, isRefused: true }));
  await new Promise((resolve) => setTimeout(resolve));
  expect(open).toEqual([]);
  store.dispatch(parcelSettled({ ...exercise, isRefused: false }));
  await expect.poll(() => open).toHaveLength(1);
});

test('a result that fails to load blocks no other page', async () => {
  const { open, store } = openTab();
  history.replace('/en/learn/topic-results/1');
  store.dispatch(getResultTabSummary(1));
  await expect.poll(() => open).toHaveLength(1);
  // The learner has moved on before the failure arrives.
  history.replace('/en/learn/chapters/1');
  open[0]?.fail();
  // The lowered flag proves that the failure was handled, so the check after it does not come too
  // early.
  await expect.poll(() => store.getState().resultTabReducer.summaryLoading).toBe(false);
  expect(store.getState().errorHandlerReducer.hasError).toBe(false);
});
