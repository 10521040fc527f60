import { useCallback, useEffect, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import { selectBattleRoom, type WithLiveBattle } from '../room/selectors.ts';
import { createChannel } from './channelDriver.ts';
import { atEntrance, isMember } from './channelState.ts';

/** Where the viewer is in the room of this code. The overview of answers comes after the game, and needs no line. */
export function useBattleChannel(code: string, isOverview: boolean) {
  const store = useStore<WithLiveBattle>();
  const [state, setState] = useState(atEntrance);
  const [{ hear, listen, setIncomingData }] = useState(() => createChannel(store, setState));
  const room = useSelector(selectBattleRoom);

  useEffect(() => listen(), [listen]);
  useEffect(() => hear({ type: 'address', code, isOverview }), [hear, code, isOverview]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the channel reads the record itself
  useEffect(() => hear({ type: 'record' }), [hear, room]);
  useEffect(() => {
    // Whoever has not played has no answers to see, and may still join.
    if (isOverview && room && !isMember(room)) navigateReplace(`/live/${room.code}`);
  }, [room, isOverview]);
  const join = useCallback((nickname: string) => hear({ type: 'name', nickname }), [hear]);
  return { ...state, room, join, setIncomingData };
}
