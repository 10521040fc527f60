import { useSelector, useStore } from 'react-redux';
import { createLiveBattle } from '../actions.ts';
import type { LiveBattleSetUp } from '../records.ts';
import { selectLiveBattle, type WithLiveBattle } from '../room/selectors.ts';

/** Opens a room for a list or a quiz. A second press, while the room is being made, does not make another. */
export function useStartBattle() {
  const { dispatch, getState } = useStore<WithLiveBattle>();
  const isStarting = useSelector(selectLiveBattle).loading;
  const startBattle = (setUp: LiveBattleSetUp) => {
    if (!selectLiveBattle(getState()).loading) dispatch(createLiveBattle(setUp));
  };
  return { startBattle, isStarting };
}
