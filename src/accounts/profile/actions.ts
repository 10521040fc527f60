/*
 * Defines the actions through which the profile page and its tabs ask for data and the reducer
 * learns of the outcome. For each kind of data, a request carries the username, a success carries
 * what was loaded, and an error carries nothing. Profile, lists and folders have clear actions;
 * questions, answers and achievements don't, but clearing the profile resets their loading flags.
 */
import { createAction } from '@reduxjs/toolkit';
import { createDataAction } from '../../core/createDataAction.ts';
import type { PracticeableItem } from '../../core/records.ts';
import type { Folder } from '../../lists/records.ts';
import type { PageQuery, QnaAnswer, QnaQuestion, ResultsPage } from '../../quizzes/records.ts';
import type { AchievementCategory } from '../../streaks/achievements/records.ts';
import type { PublicProfile } from './records.ts';

/**
 * The page shows skeletons until this request has ended, because the visible tabs depend on the
 * profile that it brings.
 */
export const getPublicProfileInfo = createAction('GET_PUBLIC_PROFILE_INFO_REQUEST', (username: string) => ({
  payload: { username },
}));
export const getPublicProfileInfoSuccess = createAction(
  'GET_PUBLIC_PROFILE_INFO_SUCCESS',
  (userInfo: PublicProfile) => ({ payload: { userInfo } }),
);
/**
 * Without a payload, the reducer can only end the loading; it keeps no reason for the failure.
 */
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
/**
 * Sent when the folders tab is left and before another user's folders are requested. Lists and
 * folders share one loading flag, so this sets it back for both.
 */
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

/**
 * Shared by questions and answers. The reducer takes a request without data for the first page and
 * one with data for a further page. Even an empty object counts as data, so a request for the
 * first page must leave it out.
 */
const wrapQuery = (username: string, data?: PageQuery) => ({ payload: { username, data } });
/** What a user has asked the community. */
export const getPublicQuestions = createAction('GET_PUBLIC_QUESTIONS_REQUEST', wrapQuery);
export const getPublicQuestionsSuccess = createDataAction<ResultsPage<QnaQuestion>>('GET_PUBLIC_QUESTIONS_SUCCESS');
export const getPublicQuestionsError = createAction('GET_PUBLIC_QUESTIONS_ERROR');
/** What a user has answered there. */
export const getPublicAnswers = createAction('GET_PUBLIC_ANSWERS_REQUEST', wrapQuery);
export const getPublicAnswersSuccess = createDataAction<ResultsPage<QnaAnswer>>('GET_PUBLIC_ANSWERS_SUCCESS');
export const getPublicAnswersError = createAction('GET_PUBLIC_ANSWERS_ERROR');

/**
 * Carries no query, unlike questions and answers: the achievements come as one array of
 * categories, not in pages.
 */
export const getAchievements = createAction('GET_ACHIEVEMENTS_REQUEST', (username: string) => ({
  payload: { username },
}));
export const getAchievementsError = createAction('GET_ACHIEVEMENTS_ERROR');

/** The page of this user is left. */
export const clearPublicProfileInfo = createAction('CLEAR_PUBLIC_PROFILE_INFO');
