import { useEffect } from 'react';
import { useStore } from 'react-redux';
import type { WithAwaitedExplanation } from '../../content/questions/selectors.ts';
import type { WithUser } from '../../core/user/reducer.ts';
import { handleMessage } from './handleMessage.ts';
import { openUserChannel } from './userChannel.ts';

/** Receives the messages of the user's channel while it is mounted. It renders nothing. */
export function UserChannelListener() {
  const { dispatch, getState } = useStore<WithUser & WithAwaitedExplanation>();
  useEffect(() => openUserChannel((message) => handleMessage(message, getState(), dispatch)), [dispatch, getState]);
  return null;
}
