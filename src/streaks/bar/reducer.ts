/*
 * Keeps the learner's streak and whether to show it as loading.
 */
import { createReducer } from '@reduxjs/toolkit';
import type { StreakInfo } from '../../core/records.ts';
import { getStreaksInfo, getStreaksInfoError, getStreaksInfoSuccess } from '../actions.ts';

export interface WithStreaks {
  streaksBarReducer: { loading: boolean; data: StreakInfo | null };
}
const initialState: WithStreaks['streaksBarReducer'] = { loading: true, data: null };

export const streaksBarReducer = createReducer(initialState, (on) => {
  on.addCase(getStreaksInfo, (state, { payload }) => {
    // With `isData` true, `loading` is false and the present streak stays visible during the
    // request.
    state.loading = !payload.isData;
  });
  on.addCase(getStreaksInfoSuccess, (_state, { payload }) => ({ loading: false, data: payload.data }));
  // `data` is left alone: a failed reload keeps the former streak, a failed first load leaves
  // null.
  on.addCase(getStreaksInfoError, (state) => {
    state.loading = false;
  });
});

export const selectStreaks = (state: WithStreaks) => state.streaksBarReducer;
