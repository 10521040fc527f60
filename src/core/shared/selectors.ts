import type { WithShared } from './reducer.ts';

export const selectTheme = (state: WithShared) => state.sharedReducer.theme;
