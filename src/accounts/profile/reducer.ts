/*
 * Holds what the public profile page shows of a user, together with the loading flags. Requests
 * raise a flag, successes store the data and lower it, and errors lower it but leave the stored
 * data alone. Lists and folders share one flag, and so do further pages of questions and answers,
 * which fits a page that shows one tab at a time. Leaving the profile resets the flags, so that
 * the next visit begins with skeletons.
 */
import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { PracticeableItem } from '../../core/records.ts';
import type { Folder } from '../../lists/records.ts';
import type { QnaAnswer, QnaQuestion, ResultsPage } from '../../quizzes/records.ts';
import type { AchievementCategory } from '../../streaks/achievements/records.ts';
import {
  clearPublicFolders,
  clearPublicLists,
  clearPublicProfileInfo,
  getAchievements,
  getAchievementsError,
  getAchievementsSuccess,
  getPublicAnswers,
  getPublicAnswersError,
  getPublicAnswersSuccess,
  getPublicFolders,
  getPublicFoldersError,
  getPublicFoldersSuccess,
  getPublicLists,
  getPublicListsError,
  getPublicListsSuccess,
  getPublicProfileInfo,
  getPublicProfileInfoError,
  getPublicProfileInfoSuccess,
  getPublicQuestions,
  getPublicQuestionsError,
  getPublicQuestionsSuccess,
} from './actions.ts';
import type { PublicProfile } from './records.ts';

/**
 * Also fixes the key under which the store has to mount the reducer.
 */
export interface WithPublicProfile {
  publicProfileReducer: {
    /** The shared lists or folders are loading. */
    loading: boolean;
    loadingHeaderInfo: boolean;
    userInfo: PublicProfile;
    publicLists: PracticeableItem[];
    publicFolders: Folder[];
    /** The first page of questions or answers is loading. */
    loadingPublicQuestions: boolean;
    publicQuestionsData: ResultsPage<QnaQuestion>;
    loadingPublicAnswers: boolean;
    publicAnswersData: ResultsPage<QnaAnswer>;
    /** A further page of either is. */
    loadingMore: boolean;
    loadingAchievements: boolean;
    achievements: AchievementCategory[];
  };
}
/**
 * Most flags start as true although nothing has been requested yet. The first render thus shows
 * skeletons and not the empty states, which would claim that the user shares nothing.
 */
const initialState: WithPublicProfile['publicProfileReducer'] = {
  loading: true,
  loadingHeaderInfo: true,
  userInfo: {},
  publicLists: [],
  publicFolders: [],
  loadingPublicQuestions: true,
  publicQuestionsData: { results: [], total_count: 0 },
  loadingPublicAnswers: true,
  publicAnswersData: { results: [], total_count: 0 },
  loadingMore: false,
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
    // Ends the loading of lists and folders too, since the page mounts no tab to request them as
    // long as the profile is empty.
    state.loading = false;
    state.loadingHeaderInfo = false;
  });
  on.addCase(clearPublicProfileInfo, (state) => {
    // Changing the draft is enough: Immer builds the next state from it, so the case returns
    // nothing.
    Object.assign(state, { loading: true, loadingHeaderInfo: true, userInfo: {} });
    // The questions, answers and achievements themselves stay in the state; the raised flags mark
    // them as not yet loaded for the next profile.
    Object.assign(state, { loadingPublicQuestions: true, loadingPublicAnswers: true, loadingMore: false });
    state.loadingAchievements = true;
  });
  on.addCase(getPublicListsSuccess, (state, { payload }) => {
    state.publicLists = payload.lists;
    state.loading = false;
  });
  on.addCase(clearPublicLists, (state) => {
    // Back to true, not false: the folders tab reads the same flag and would otherwise begin with
    // its empty state before its request is sent.
    Object.assign(state, { loading: true, publicLists: [] });
  });
  on.addCase(getPublicFoldersSuccess, (state, { payload }) => {
    state.publicFolders = payload.folders;
    state.loading = false;
  });
  on.addCase(clearPublicFolders, (state) => {
    Object.assign(state, { loading: true, publicFolders: [] });
  });
  on.addCase(getPublicQuestions, (state, { payload: { data } }) => {
    // Just one of the two flags is raised: without a query the first page counts as loading, with
    // a query a further page does.
    Object.assign(state, { loadingPublicQuestions: !data, loadingMore: Boolean(data) });
  });
  on.addCase(getPublicQuestionsSuccess, (state, { payload }) => {
    // The payload replaces the stored page as a whole, results and total count alike; nothing is
    // appended here.
    Object.assign(state, { publicQuestionsData: payload.data, loadingPublicQuestions: false, loadingMore: false });
  });
  on.addCase(getPublicQuestionsError, (state) => {
    // The error doesn't say which kind of page failed, so both flags are lowered. Questions that
    // were loaded before stay.
    Object.assign(state, { loadingPublicQuestions: false, loadingMore: false });
  });
  on.addCase(getPublicAnswers, (state, { payload: { data } }) => {
    // Works as for the questions and sets the same loadingMore, while the flag for the first page
    // is the answers' own.
    Object.assign(state, { loadingPublicAnswers: !data, loadingMore: Boolean(data) });
  });
  on.addCase(getPublicAnswersSuccess, (state, { payload }) => {
    Object.assign(state, { publicAnswersData: payload.data, loadingPublicAnswers: false, loadingMore: false });
  });
  on.addCase(getPublicAnswersError, (state) => {
    Object.assign(state, { loadingPublicAnswers: false, loadingMore: false });
  });
  on.addCase(getAchievements, (state) => {
    // The former categories stay in the state meanwhile; only this flag tells that they are out of
    // date.
    state.loadingAchievements = true;
  });
  on.addCase(getAchievementsSuccess, (state, { payload }) => {
    state.loadingAchievements = false;
    state.achievements = payload.data;
  });
  on.addCase(getAchievementsError, (state) => {
    state.loadingAchievements = false;
  });
  // Redux Toolkit wants matchers after all calls of addCase, so a new case belongs above this
  // line.
  on.addMatcher(isAnyOf(getPublicLists, getPublicFolders), (state) => {
    state.loading = true;
  });
  on.addMatcher(isAnyOf(getPublicListsError, getPublicFoldersError), (state) => {
    // The arrays are left as they are; if they are empty, the open tab now changes from its
    // skeleton to its empty state.
    state.loading = false;
  });
});
