import { createAction } from '@reduxjs/toolkit';
import type { PracticeableItem } from '../../core/records.ts';
import type { Folder } from '../../lists/records.ts';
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
export const getPublicFoldersSuccess = createAction('GET_PUBLIC_FOLDERS_SUCCESS', (folders: Folder[]) => ({
  payload: { folders },
}));
export const getPublicFoldersError = createAction('GET_PUBLIC_FOLDERS_ERROR');
export const clearPublicFolders = createAction('CLEAR_PUBLIC_FOLDERS');

/** The lists and quizzes that a user shares. */
export const getPublicLists = createAction('GET_PUBLIC_LISTS_REQUEST', (username: string) => ({
  payload: { username },
}));
export const getPublicListsSuccess = createAction('GET_PUBLIC_LISTS_SUCCESS', (lists: PracticeableItem[]) => ({
  payload: { lists },
}));
export const getPublicListsError = createAction('GET_PUBLIC_LISTS_ERROR');
export const clearPublicLists = createAction('CLEAR_PUBLIC_LISTS');

export const getAchievements = createAction('GET_ACHIEVEMENTS_REQUEST', (username: string) => ({
  payload: { username },
}));
export const getAchievementsError = createAction('GET_ACHIEVEMENTS_ERROR');

/** The page of this user is left. */
export const clearPublicProfileInfo = createAction('CLEAR_PUBLIC_PROFILE_INFO');
