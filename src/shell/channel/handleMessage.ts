/*
 * Turns a pushed message into at most one action, chosen by the message's type and dispatched at
 * once. The state is a snapshot, read for the user's name and for the awaited request. A toast can
 * also carry a callback that dispatches a second action when it is pressed.
 */
import type { Dispatch } from '@reduxjs/toolkit';
import { getAiExplanationSuccess } from '../../content/questions/actions.ts';
import { selectAwaitedExplanation, type WithAwaitedExplanation } from '../../content/questions/selectors.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { setNotificationCount } from '../../core/user/actions.ts';
import type { WithUser } from '../../core/user/reducer.ts';
import { selectUser } from '../../core/user/selectors.ts';
import { toggleAchievementsModal } from '../../streaks/actions.ts';
import type { UserChannelMessage } from './userChannel.ts';

const toastMs = 7000;

/** Turns what the server pushes into toasts, the count on the bell and explanations. */
export function handleMessage(
  message: UserChannelMessage,
  state: WithUser & WithAwaitedExplanation,
  dispatch: Dispatch,
) {
  switch (message.type) {
    case 'notification': {
      const { text, image_url, link, type, achievement_id } = message.data;
      const { username } = selectUser(state);
      // The name is taken when the message arrives, not at the press, so a later change of user
      // does not alter what this toast opens.
      const showAchievement = () =>
        dispatch(toggleAchievementsModal({ open: true, data: { id: achievement_id, username } }));
      const onClick = type === 'achievement' ? showAchievement : undefined;
      dispatch(createNotification({ title: text, isNews: true, timeout: toastMs, image: image_url, link, onClick }));
      break;
    }
    case 'notification_count':
      dispatch(setNotificationCount(message.data.new_notifications_count));
      break;
    case 'ai_explanation': {
      const { request_id, ai_response } = message.data;
      // An answer to any other request is dropped: while 'second' is awaited, 'first' changes
      // nothing.
      if (request_id === selectAwaitedExplanation(state)) dispatch(getAiExplanationSuccess(request_id, ai_response));
    }
  }
}
