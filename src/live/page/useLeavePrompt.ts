import { useEffect, useEffectEvent, useRef } from 'react';
import { useSelector, useStore } from 'react-redux';
import { history } from '../../core/addresses/history.ts';
import { IS_MOBILE_DEVICE } from '../../core/device/platform.ts';
import { hasUserLeft } from '../../core/session/knownUser.ts';
import { toggleCloseRoomModal } from '../actions.ts';
import { selectLiveBattle, type WithLiveBattle } from '../room/selectors.ts';

/**
 * Asks before the page of a running game is left, closed or reloaded, in the dialog that its own buttons open too. Phones do
 * not ask: they close pages without a word. Returns what leaves the page once the viewer has said yes: to where the viewer
 * was going or, when a button was pressed, by calling `go`.
 */
export function useLeavePrompt(isPlaying: boolean, isHost: boolean) {
  const { dispatch, getState } = useStore<WithLiveBattle>();
  const { open } = useSelector(selectLiveBattle).closeRoomModalData;
  const unblock = useRef<() => void>(undefined);
  const stoppedMove = useRef<() => void>(undefined);
  useEffect(() => {
    if (!open) stoppedMove.current = undefined;
  }, [open]);
  const leave = (go: () => void) => {
    unblock.current?.();
    // By then the dialog has closed, which a step back would else close first.
    setTimeout(stoppedMove.current ?? go);
  };
  const ask = useEffectEvent((move: () => void) => {
    const { enterCodeError, battleRoomData } = selectLiveBattle(getState());
    // The server has ended the game for this viewer, or the session, or the user has ended it in another tab.
    if (enterCodeError || !battleRoomData || hasUserLeft()) {
      unblock.current?.();
      return move();
    }
    stoppedMove.current = move;
    dispatch(toggleCloseRoomModal({ open: true, type: isHost ? 'host' : 'student' }));
  });
  useEffect(() => {
    if (!isPlaying || IS_MOBILE_DEVICE) return;
    unblock.current = history.block(({ retry }) => ask(retry));
    return () => unblock.current?.();
  }, [isPlaying]);
  return leave;
}
