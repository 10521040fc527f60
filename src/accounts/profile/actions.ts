import { createAction } from '@reduxjs/toolkit';
import type { AchievementCategory } from '../../streaks/achievements/records.ts';
import type { PublicProfile } from './records.ts';

export const getPublicProfileInfo = createAction('GET_PUBLIC_PROFILE_INFO_REQUEST', (username: string) => ({
  payload: { username },
}));
export const getPublicProfileInfoSuccess = createAction(
  'GET_PUBLIC_PROFILE_INFO_SUCCESS',
  (userInfo: PublicProfile) => ({ payload: { userInfo } }),
);
export const getPublicProfileInfoError = createAction('GET_PUBLIC_PROFILE_INFO_ERROR');

/** Also sent when another achievement is featured. */
export const getAchievementsSuccess = createAction('GET_ACHIEVEMENTS_SUCCESS', (data: AchievementCategory[]) => ({
  payload: { data },
}));

/** The folders that a user shares. */
export const getPublicFolders = createAction('GET_PUBLIC_FOLDERS_REQUEST', (username: string) => ({
  payload: { username },
}));
