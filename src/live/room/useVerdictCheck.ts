import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { getBattleRoomData } from '../actions.ts';
import { selectBattleRoom } from './selectors.ts';

/** The reply to the last answer may come after the results. */
const replyMs = 500;

/** Asks the room's record, once, what has become of the viewer's answer. */
export function useVerdictCheck(isDoubtful: boolean) {
  const dispatch = useDispatch();
  const code = useSelector(selectBattleRoom)?.code;
  useEffect(() => {
    if (!isDoubtful || !code) return;
    const timer = setTimeout(() => dispatch(getBattleRoomData(code)), replyMs);
    return () => clearTimeout(timer);
  }, [isDoubtful, code, dispatch]);
}
