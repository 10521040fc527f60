/*
 * Runs the reducer and the watchers together in a store, with a fetch that replies only when told
 * to. That lets replies arrive in a chosen order, and topic 5 is read after each of them.
 */
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { afterEach, expect, test, vi } from 'vitest';
import { createWorkerMiddleware } from '../../core/workerMiddleware.ts';
import { getResults, getTopicAnswers } from './actions.ts';
import { testResultsReducer } from './reducer.ts';
import { testResultWatchers } from './workers.ts';

afterEach(() => vi.restoreAllMocks());

test('a topic shows the questions that were asked for last, whatever else arrives', async () => {
  // One entry for each fetch, in the order of the calls: open[0] answers the first request.
  const open: ((title: string) => void)[] = [];
  vi.spyOn(globalThis, 'fetch').mockImplementation(
    () => new Promise((resolve) => open.push((title) => resolve(Response.json({ questions: [{ id: 1, title }] })))),
  );
  const store = configureStore({
    reducer: combineReducers({ testResultsReducer }),
    middleware: (defaults) => defaults({ serializableCheck: false }).concat(createWorkerMiddleware(testResultWatchers)),
  });
  const ask = async (exerciseId: number, topicId: number) => {
    const count = open.length;
    store.dispatch(getTopicAnswers(exerciseId, topicId));
    // Waiting for the fetch before the next request keeps the positions in open equal to the order
    // of asking.
    await expect.poll(() => open).toHaveLength(count + 1);
  };
  const arrive = async (request: number, title: string) => {
    open[request]?.(title);
    // A dropped reply changes nothing that could be polled for, so it is given time to do harm
    // before the state is read.
    await new Promise((resolve) => setTimeout(resolve, 20));
    return read();
  };
  const read = () => {
    const { topicsAnswers, topicAnswersLoading } = store.getState().testResultsReducer;
    return [topicsAnswers[5]?.[0]?.title, topicAnswersLoading[5]];
  };
  await ask(1, 5);
  await ask(1, 6);
  await ask(1, 5);
  // Request 0 was overtaken by request 2 for the same topic, so topic 5 has no title and still
  // loads. Request 1 belongs to topic 6 and must not touch it either.
  expect(await arrive(0, 'former')).toEqual([undefined, true]);
  expect(await arrive(1, 'other topic')).toEqual([undefined, true]);
  await arrive(2, 'latest');
  await expect.poll(read).toEqual(['latest', false]);

  // The same topic in another exercise.
  await ask(1, 5);
  // Exercise 2 empties the topic records, so even the loading flag is undefined and not false.
  store.dispatch(getResults(2));
  expect(await arrive(3, 'former exercise')).toEqual([undefined, undefined]);
});
