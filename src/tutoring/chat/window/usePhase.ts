import { useEffect, useLayoutEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { setAiChatModal } from '../../actions.ts';
import { selectAiChat } from '../reducer.ts';

/**
 * Every page closes the chat when it goes; the chat itself stays open until the user closes it:
 *
 *              ┌──────────── the next page has it ◄──────────┐
 *              ▼                                             │
 *   closed ─► open ── the page goes ─► between ── it has not ─► away
 *     ▲        │                                              ▲
 *     │        └── closed by an exercise ─────────────────────┘
 *     └─ closing ◄── by the user
 */
type Phase = 'closed' | 'open' | 'between' | 'away' | 'closing';

/** So long the window waits for the next page, once that has loaded. */
const pageChangeMs = 500;
const isPageLoading = () => document.querySelector('main.waits') !== null;
const closingMs = 250;

export function usePhase(isOnExercise: boolean) {
  const dispatch = useDispatch();
  const { open, visible } = useSelector(selectAiChat);
  const [phase, setPhase] = useState<Phase>('closed');
  const [isReturning, setIsReturning] = useState(false);
  const next = followPage(phase, open, isOnExercise);
  const comesBack = (phase === 'between' || phase === 'away') && visible && !isOnExercise;
  if (next !== phase) {
    setPhase(next);
    // On an exercise it only opens when somebody asks for it.
    if (next === 'open') setIsReturning(comesBack);
  }

  // Before the browser paints, so that the window stays where it is.
  useLayoutEffect(() => {
    if (comesBack) dispatch(setAiChatModal({ open: true }));
  }, [dispatch, comesBack]);

  useEffect(() => {
    if (phase !== 'between' && phase !== 'closing') return;
    const goOn = () => {
      if (phase === 'between') {
        if (!isPageLoading()) setPhase('away');
        return;
      }
      setPhase('closed');
      dispatch(setAiChatModal({ open: false }));
    };
    const timer = setInterval(goOn, phase === 'between' ? pageChangeMs : closingMs);
    return () => clearInterval(timer);
  }, [dispatch, phase]);

  return {
    isShown: phase !== 'closed' && phase !== 'away',
    isClosing: phase === 'closing',
    /** It was open on the page before, and comes without a movement. */
    isReturning,
    close: () => setPhase(phase === 'open' || phase === 'between' ? 'closing' : 'closed'),
    /** At once, and for good. */
    leave: () => {
      setPhase('closed');
      dispatch(setAiChatModal({ open: false }));
    },
  };
}

function followPage(phase: Phase, isOpen: boolean, isOnExercise: boolean): Phase {
  if (phase === 'closing') return phase;
  if (isOpen) return 'open';
  if (phase === 'open' || phase === 'between') return isOnExercise ? 'away' : 'between';
  return phase;
}
