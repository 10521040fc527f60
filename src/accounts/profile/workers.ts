/*
 * Keeps the list of workers that fetch a public profile: its details, lists, folders, questions,
 * answers and achievements. Every entry ties a request action to an address built from the
 * username in that action, to the action that carries the reply into the store, and to an action
 * for when it fails or ends. Lists and folders have clear actions of their own, so they can be
 * dropped without the rest. The details, questions, answers and achievements all hang on
 * clearPublicProfileInfo.
 */
import { fetchesPages } from '../../core/pages.ts';
import type { PracticeableItem } from '../../core/records.ts';
import { fetchesLatest, shows, until } from '../../core/workers.ts';
import type { Folder } from '../../lists/records.ts';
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
import { selectPublicProfile, type WithPublicProfile } from './selectors.ts';

/** The name comes out of an address, where it can be anything. */
const pathOf = (username: string, rest = '') => `public/users/${encodeURIComponent(username)}${rest}`;

/** A late reply about a profile that was left is dropped. */
export const profileWatchers = [
  until(
    clearPublicProfileInfo,
    fetchesLatest(
      getPublicProfileInfo,
      ({ username }) => [pathOf(username)],
      ({ user }: { user: PublicProfile }) => getPublicProfileInfoSuccess(user),
      shows('page-blocking', getPublicProfileInfoError),
    ),
  ),
  until(
    clearPublicLists,
    fetchesLatest(
      getPublicLists,
      ({ username }) => [pathOf(username, '/practiceable_items')],
      (lists: PracticeableItem[]) => getPublicListsSuccess(lists),
      shows('content-blocking', getPublicListsError),
    ),
  ),
  until(
    clearPublicFolders,
    fetchesLatest(
      getPublicFolders,
      ({ username }) => [pathOf(username, '/folders')],
      ({ folders }: { folders: Folder[] }) => getPublicFoldersSuccess(folders),
      shows('content-blocking', getPublicFoldersError),
    ),
  ),
  until(
    clearPublicProfileInfo,
    fetchesPages(getPublicQuestions, {
      // Only the name is encoded, not the part after it, so its slash still separates: the
      // username "a/b" gives public/users/a%2Fb/qna_questions. The path is a plain string here,
      // whereas the fetchesLatest entries return it inside an array.
      getPath: ({ username }) => pathOf(username, '/qna_questions'),
      // Must point at the questions and not the answers, since both are held in the same slice and
      // are paged separately.
      selectHeld: (state: WithPublicProfile) => selectPublicProfile(state).publicQuestionsData,
      success: getPublicQuestionsSuccess,
      end: getPublicQuestionsError,
    }),
  ),
  until(
    clearPublicProfileInfo,
    fetchesPages(getPublicAnswers, {
      getPath: ({ username }) => pathOf(username, '/qna_answers'),
      // The answers already held, read from whatever state is passed in, so nothing about earlier
      // pages is remembered in this list of workers.
      selectHeld: (state: WithPublicProfile) => selectPublicProfile(state).publicAnswersData,
      success: getPublicAnswersSuccess,
      end: getPublicAnswersError,
    }),
  ),
  until(
    clearPublicProfileInfo,
    fetchesLatest(
      getAchievements,
      ({ username }) => [pathOf(username, '/achievements')],
      (reply: { achievement_categories: AchievementCategory[] }) =>
        getAchievementsSuccess(reply.achievement_categories),
      shows('content-blocking', getAchievementsError),
    ),
  ),
];
