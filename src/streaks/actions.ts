import { createAction } from '@reduxjs/toolkit';
import type { StreakInfo } from '../core/records.ts';

interface AchievementsDialog {
  open: boolean;
  /** The achievement and whose it is; `username` is the name in the address of the profile. */
  data?: { id?: number; username?: string; fromOverview?: boolean };
}
export const toggleAchievementsModal = createAction('TOGGLE_ACHIEVEMENTS_MODAL', (data: AchievementsDialog) => ({
  payload: { data },
}));

/** Loads the streak. With `isData` there is one already, which stays on the screen meanwhile. */
export const getStreaksInfo = createAction('GET_STREAKS_INFO', (isData: boolean) => ({ payload: { isData } }));
export const getStreaksInfoSuccess = createAction('GET_STREAKS_INFO_SUCCESS', (data: StreakInfo) => ({
  payload: { data },
}));
export const getStreaksInfoError = createAction('GET_STREAKS_INFO_ERROR');

interface StreaksDialog {
  open: boolean;
  /** What it explains. */
  type?: 'streak' | 'freeze';
}
export const toggleStreaksModal = createAction('TOGGLE_STREAKS_MODAL', (data: StreaksDialog) => ({
  payload: { data },
}));
