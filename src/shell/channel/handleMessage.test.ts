/*
 * Runs handleMessage on pushed messages against a fixed state and compares the actions it
 * dispatches. No store is involved: `handle` only collects actions in order, so one message cannot
 * change the state that the next one sees.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { expect, test } from 'vitest';
import { getAiExplanationSuccess } from '../../content/questions/actions.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { toggleAchievementsModal } from '../../streaks/actions.ts';
import { handleMessage } from './handleMessage.ts';
import type { UserChannelMessage } from './userChannel.ts';

const state = {
  sidebarReducer: {
    loading: false,
    isSigningOut: false,
    userData: { username: 'emma' },
    loadingMadeList: false,
    madeList: [],
  },
  exerciseNextReducer: { currentRequestId: 'second' },
};

/**
 * The returned array is the one that `dispatch` keeps filling. An action dispatched later, by a
 * toast's press, therefore still turns up at its end.
 */
function handle(...messages: UserChannelMessage[]) {
  const actions: UnknownAction[] = [];
  const dispatch = <A extends UnknownAction>(action: A) => {
    actions.push(action);
    return action;
  };
  for (const message of messages) handleMessage(message, state, dispatch);
  return actions;
}

test('a pushed notification shows for seven seconds, and an achievement opens with a press', () => {
  const data = { text: 'Early bird', achievement_id: 7 };
  // Both messages share the text, but only the second has the type 'achievement', so only its
  // toast gets a press handler.
  const actions = handle(
    { type: 'notification', data },
    { type: 'notification', data: { ...data, type: 'achievement' } },
  );
  const toasts = actions.filter(createNotification.match).map(({ payload }) => payload);
  expect(toasts).toMatchObject([{ title: 'Early bird', timeout: 7000, onClick: undefined }, { title: 'Early bird' }]);
  toasts[1]?.onClick?.();
  expect(actions.at(-1)).toEqual(toggleAchievementsModal({ open: true, data: { id: 7, username: 'emma' } }));
});

test('an explanation counts only for the request that is waited for', () => {
  const explain = (request_id: string) =>
    ({ type: 'ai_explanation', data: { request_id, ai_response: 'So' } }) as const;
  // The state awaits 'second', so the answer to 'first' dispatches nothing and one action remains.
  expect(handle(explain('first'), explain('second'))).toEqual([getAiExplanationSuccess('second', 'So')]);
});
