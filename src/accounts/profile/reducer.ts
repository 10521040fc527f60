import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { PracticeableItem } from '../../core/records.ts';
import type { Folder } from '../../lists/records.ts';
import type { AchievementCategory } from '../../streaks/achievements/records.ts';
import {
  clearPublicFolders,
  clearPublicLists,
  clearPublicProfileInfo,
  getAchievements,
  getAchievementsError,
  getAchievementsSuccess,
  getPublicFolders,
  getPublicFoldersError,
  getPublicFoldersSuccess,
  getPublicLists,
  getPublicListsError,
  getPublicListsSuccess,
  getPublicProfileInfo,
  getPublicProfileInfoError,
  getPublicProfileInfoSuccess,
} from './actions.ts';
import type { PublicProfile } from './records.ts';

export interface WithPublicProfile {
  publicProfileReducer: {
    /** The shared lists or folders are loading. */
    loading: boolean;
    loadingHeaderInfo: boolean;
    userInfo: PublicProfile;
    publicLists: PracticeableItem[];
    publicFolders: Folder[];
    loadingAchievements: boolean;
    achievements: AchievementCategory[];
  };
}
const initialState: WithPublicProfile['publicProfileReducer'] = {
  loading: true,
  loadingHeaderInfo: true,
  userInfo: {},
  publicLists: [],
  publicFolders: [],
  loadingAchievements: true,
  achievements: [],
};

/** The profile that was loaded last: another user's, or the user's own. */
export const publicProfileReducer = createReducer(initialState, (on) => {
  on.addCase(getPublicProfileInfo, (state) => {
    state.loadingHeaderInfo = true;
  });
  on.addCase(getPublicProfileInfoSuccess, (state, { payload }) => {
    state.userInfo = payload.userInfo;
    state.loadingHeaderInfo = false;
  });
  on.addCase(getPublicProfileInfoError, (state) => {
    state.loading = false;
    state.loadingHeaderInfo = false;
  });
  on.addCase(clearPublicProfileInfo, (state) => {
    Object.assign(state, { loading: true, loadingHeaderInfo: true, userInfo: {} });
  });
  on.addCase(getPublicListsSuccess, (state, { payload }) => {
    state.publicLists = payload.lists;
    state.loading = false;
  });
  on.addCase(clearPublicLists, (state) => {
    Object.assign(state, { loading: true, publicLists: [] });
  });
  on.addCase(getPublicFoldersSuccess, (state, { payload }) => {
    state.publicFolders = payload.folders;
    state.loading = false;
  });
  on.addCase(clearPublicFolders, (state) => {
    Object.assign(state, { loading: true, publicFolders: [] });
  });
  on.addCase(getAchievements, (state) => {
    state.loadingAchievements = true;
  });
  on.addCase(getAchievementsSuccess, (state, { payload }) => {
    state.loadingAchievements = false;
    state.achievements = payload.data;
  });
  on.addCase(getAchievementsError, (state) => {
    state.loadingAchievements = false;
  });
  on.addMatcher(isAnyOf(getPublicLists, getPublicFolders), (state) => {
    state.loading = true;
  });
  on.addMatcher(isAnyOf(getPublicListsError, getPublicFoldersError), (state) => {
    state.loading = false;
  });
});

export const selectPublicProfile = (state: WithPublicProfile) => state.publicProfileReducer;
