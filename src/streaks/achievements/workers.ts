/*
 * Does the requests of the achievement dialog. Loading is tied to `clearAchievementModalState`;
 * featuring stands outside of that, so its message and its `callback` do not depend on the dialog.
 * Failures of both show as toasts and dispatch their error action.
 */
import { createNotification } from '../../core/failures/toasts.ts';
import { t } from '../../core/translation/translation.ts';
import { every, fetchesLatest, shows, until } from '../../core/workers.ts';
import {
  clearAchievementModalState,
  getAchievement,
  getAchievementError,
  getAchievementSuccess,
  highlightAchievement,
  highlightAchievementError,
  highlightAchievementSuccess,
} from './actions.ts';

export const achievementWatchers = [
  until(
    clearAchievementModalState,
    fetchesLatest(
      getAchievement,
      // The name may come out of an address, where it can be anything.
      ({ username = '', achievementId }) => [
        `public/users/${encodeURIComponent(username)}/achievements/${achievementId}`,
      ],
      getAchievementSuccess,
      shows('notification', getAchievementError),
    ),
  ),

  every(
    highlightAchievement,
    async ({ achievementId, achievementTitle, callback }, { apiRequest, put }) => {
      // Awaited first: if the request fails, neither the message nor the success action nor the
      // `callback` follows, and the profile keeps its former highlight.
      await apiRequest(`users/achievements/${achievementId}`, 'PUT', { highlighted: true });
      put(
        createNotification({
          title: t('modals.achievement_modal.highlight_notification', { title: achievementTitle }),
        }),
      );
      put(highlightAchievementSuccess());
      callback?.(achievementId);
    },
    shows('notification', highlightAchievementError),
  ),
];
