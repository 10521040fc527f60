/*
 * Actions that link the achievement dialog with its reducer and workers. Loading and featuring
 * each have a start, a success and an error; the clearing action puts the slice back to its
 * initial state.
 */
import { createAction } from '@reduxjs/toolkit';
import type { Achievement } from './records.ts';

export const getAchievement = createAction(
  'GET_ACHIEVEMENT_DATA',
  (username: string | undefined, achievementId: number) => ({ payload: { username, achievementId } }),
);
export const getAchievementSuccess = createAction('GET_ACHIEVEMENT_DATA_SUCCESS', (data: Achievement) => ({
  payload: { data },
}));
export const getAchievementError = createAction('GET_ACHIEVEMENT_DATA_ERROR');

/** Features an achievement on the user's profile, in place of the one before. */
export const highlightAchievement = createAction(
  'HIGHLIGHT_ACHIEVEMENT',
  (achievementId: number, achievementTitle: string, callback?: (achievementId: number) => void) => ({
    payload: { achievementId, achievementTitle, callback },
  }),
);
/**
 * Carries no achievement: the reducer only ends the waiting, and the profile is brought up to date
 * by the `callback` of the starting action.
 */
export const highlightAchievementSuccess = createAction('HIGHLIGHT_ACHIEVEMENT_SUCCESS');
export const highlightAchievementError = createAction('HIGHLIGHT_ACHIEVEMENT_ERROR');

export const clearAchievementModalState = createAction('CLEAR_ACHIEVEMENT_MODAL_STATE');
