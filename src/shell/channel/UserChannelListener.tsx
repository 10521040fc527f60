import { useEffect } from 'react';
import { useStore } from 'react-redux';
import type { WithUser } from '../../core/user/reducer.ts';
import { handleMessage } from './handleMessage.ts';
import { openUserChannel } from './userChannel.ts';

/** Hears the server for as long as it is mounted. It draws nothing. */
export function UserChannelListener() {
  const { dispatch, getState } = useStore<WithUser>();
  useEffect(() => openUserChannel((message) => handleMessage(message, getState(), dispatch)), [dispatch, getState]);
  return null;
}
