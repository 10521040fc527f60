import { useEffect, useEffectEvent, useRef, useState } from 'react';

/**
 * Lets something fade in and out: it is drawn hidden at once, shown a moment later, and stays drawn while it leaves.
 * `onGone` is called once after each leaving, and never when it was opened again meanwhile.
 */
export function usePresence(
  isOpen: boolean,
  { showAfterMs, removeAfterMs, onGone }: { showAfterMs: number; removeAfterMs: number; onGone?: () => void },
) {
  const [isMounted, setIsMounted] = useState(isOpen);
  const [hasEntered, setHasEntered] = useState(false);
  if (isOpen && !isMounted) setIsMounted(true);
  if (!isOpen && hasEntered) setHasEntered(false);

  const isLeaving = useRef(false);
  const leave = useEffectEvent(() => {
    isLeaving.current = false;
    onGone?.();
  });
  useEffect(() => {
    isLeaving.current = !isOpen && isMounted;
    if (!isMounted) return;
    const timer = isOpen
      ? setTimeout(() => setHasEntered(true), showAfterMs)
      : setTimeout(() => {
          setIsMounted(false);
          leave();
        }, removeAfterMs);
    return () => clearTimeout(timer);
  }, [isOpen, isMounted, showAfterMs, removeAfterMs]);
  // The screen may go while the dialog is still leaving; its owner is told all the same.
  useEffect(
    () => () => {
      if (isLeaving.current) leave();
    },
    [],
  );
  return { isMounted, isShown: isOpen && hasEntered };
}
