/*
 * Starts an exercise without any selected lists while the workers are still to be loaded, and
 * checks whether the address changes. The result depends on the address alone: an exercise page is
 * left, another page stays.
 */
import { configureStore } from '@reduxjs/toolkit';
import { expect, test, vi } from 'vitest';
import { history } from '../../core/addresses/history.ts';
import { createWorkerMiddleware } from '../../core/workerMiddleware.ts';
import * as actions from '../actions.ts';
import { exerciseReducer } from './reducer.ts';

test.each([
  ['opened without words leads home', '/en/learn/start-exercise', false],
  ['left before its workers have loaded leads nowhere', '/en/learn/lists/9', true],
])('an exercise that is %s', async (_, address, stays) => {
  vi.stubGlobal('document', { cookie: '' });
  const late = { actions, load: () => import('./workers.ts') };
  const { dispatch } = configureStore({
    reducer: { exerciseReducer },
    middleware: (defaults) => defaults({ serializableCheck: false }).concat(createWorkerMiddleware([], [late])),
  });
  history.replace(address);
  dispatch(actions.startExercise());
  // The action went out before this import, so the worker has to pick it up afterwards.
  await late.load();
  // Lets the promises of the worker settle before the address is read.
  await new Promise((done) => setTimeout(done));
  expect(history.location.pathname === address).toBe(stays);
  vi.unstubAllGlobals();
});
