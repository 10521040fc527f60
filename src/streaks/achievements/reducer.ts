/*
 * Holds the state of the achievement dialog from opening to clearing. `toggleAchievementsModal`
 * stores what the opener knows, loading adds the achievement, and featuring it closes the dialog
 * on success.
 */
import { createReducer } from '@reduxjs/toolkit';
import { toggleAchievementsModal } from '../actions.ts';
import {
  clearAchievementModalState,
  getAchievement,
  getAchievementError,
  getAchievementSuccess,
  highlightAchievement,
  highlightAchievementError,
  highlightAchievementSuccess,
} from './actions.ts';
import type { Achievement } from './records.ts';

export interface WithAchievementsModal {
  achievementsModalReducer: {
    open: boolean;
    /** What the opener knows, and later the achievement itself. */
    data: ({ username?: string; fromOverview?: boolean } & Partial<Achievement>) | null;
    loading: boolean;
    loadingSetAchievement: boolean;
  };
}
/**
 * `loading` starts as true, so the dialog opens with its skeleton, before its effect has asked for
 * anything.
 */
const initialState: WithAchievementsModal['achievementsModalReducer'] = {
  open: false,
  data: null,
  loading: true,
  loadingSetAchievement: false,
};

export const achievementsModalReducer = createReducer(initialState, (on) => {
  // Closing passes no `data`, so the achievement stays in place until the slice is cleared.
  on.addCase(toggleAchievementsModal, (state, { payload }) => ({ ...state, ...payload.data }));
  on.addCase(getAchievement, (state) => {
    state.loading = true;
  });
  // Merged, not replaced: `username` and `fromOverview` come from the opener and are still needed
  // for the buttons.
  on.addCase(getAchievementSuccess, (state, { payload }) => ({
    ...state,
    loading: false,
    data: { ...state.data, ...payload.data },
  }));
  on.addCase(getAchievementError, (state) => ({ ...state, loading: false, open: false }));
  on.addCase(highlightAchievement, (state) => {
    state.loadingSetAchievement = true;
  });
  // Clearing in between has set `loadingSetAchievement` to false, so a dialog opened since stays
  // open: true && !false. Otherwise the flag is still true and the dialog closes.
  on.addCase(highlightAchievementSuccess, (state) => ({
    ...state,
    loadingSetAchievement: false,
    // The dialog may have been closed since, and opened for another achievement.
    open: state.open && !state.loadingSetAchievement,
  }));
  on.addCase(highlightAchievementError, (state) => {
    state.loadingSetAchievement = false;
  });
  on.addCase(clearAchievementModalState, () => initialState);
});

export const selectAchievementsModal = (state: WithAchievementsModal) => state.achievementsModalReducer;
