import { useEffect, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import { selectBattleRoom, type WithLiveBattle } from '../room/selectors.ts';
import { createChannel, isMember } from './channelDriver.ts';
import { atEntrance } from './channelState.ts';

/** Where the viewer is in the room of this code. The overview of answers comes after the game, and needs no line. */
export function useBattleChannel(code: string, isOverview: boolean) {
  const store = useStore<WithLiveBattle>();
  const [state, setState] = useState({ ...atEntrance, loading: code !== '' });
  const [channel] = useState(() => createChannel(store, setState));
  const room = useSelector(selectBattleRoom);

  useEffect(() => channel.listen(), [channel]);
  useEffect(() => channel.enter(code), [channel, code]);
  useEffect(() => {
    if (!isOverview) channel.follow(room);
    // Whoever has not played has no answers to see, and may still join.
    else if (room && !isMember(room)) navigateReplace(`/live/${room.code}`);
  }, [channel, room, isOverview]);
  return { ...state, room, join: channel.join, setIncomingData: channel.setIncomingData };
}
