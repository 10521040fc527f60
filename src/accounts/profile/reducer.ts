import { createReducer } from '@reduxjs/toolkit';
import type { AchievementCategory } from '../../streaks/achievements/records.ts';
import {
  getAchievementsSuccess,
  getPublicProfileInfo,
  getPublicProfileInfoError,
  getPublicProfileInfoSuccess,
} from './actions.ts';
import type { PublicProfile } from './records.ts';

export interface WithPublicProfile {
  publicProfileReducer: {
    loadingHeaderInfo: boolean;
    userInfo: PublicProfile;
    loadingAchievements: boolean;
    achievements: AchievementCategory[];
  };
}
const initialState: WithPublicProfile['publicProfileReducer'] = {
  loadingHeaderInfo: true,
  userInfo: {},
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
    state.loadingHeaderInfo = false;
  });
  on.addCase(getAchievementsSuccess, (state, { payload }) => {
    state.loadingAchievements = false;
    state.achievements = payload.data;
  });
});

export const selectPublicProfile = (state: WithPublicProfile) => state.publicProfileReducer;
