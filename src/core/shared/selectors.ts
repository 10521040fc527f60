/*
 * Reads the shared slice from any state that contains it.
 */
import type { WithShared } from './reducer.ts';

export const selectShared = (state: WithShared) => state.sharedReducer;
export const selectTheme = (state: WithShared) => state.sharedReducer.theme;
