import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

export interface AnswerClock {
  /** From which it runs: less than the question's whole time for whoever has come in later. */
  seconds: number;
  deadline: number;
}

interface Times {
  /** The room's record, which may tell the remaining time, is on its way. */
  isLoading: boolean;
  wholeSeconds?: number;
  /** For whoever has come in during the question. */
  remainingSeconds?: number | null;
  /** The remaining time is told once: it must not start the clock a second time. */
  onStart: () => void;
}

/** Starts anew with every question. A question without a time has no clock. */
export function useAnswerClock(questionId: number | undefined, times: Times) {
  const { isLoading, wholeSeconds, remainingSeconds } = times;
  const [clock, setClock] = useState<AnswerClock & { questionId: number }>();
  const started = useRef<number>(undefined);
  const noteStart = useEffectEvent(times.onStart);
  useLayoutEffect(() => {
    if (questionId === undefined || isLoading || (questionId === started.current && !remainingSeconds)) return;
    started.current = questionId;
    const seconds = remainingSeconds || wholeSeconds;
    setClock(seconds ? { questionId, seconds, deadline: Date.now() + seconds * 1000 } : undefined);
    noteStart();
  }, [questionId, isLoading, wholeSeconds, remainingSeconds]);
  // The clock of the former question has run out, which ends nothing now.
  return clock?.questionId === questionId ? clock : undefined;
}

/** More often than the seconds change, so that none is skipped. */
const tickMs = 250;

/** Reckoned from the deadline: a page in the background has late ticks, and is right all the same. */
export function useSecondsLeft(clock: AnswerClock | undefined, onTimeUp: () => void) {
  const [secondsLeft, setSecondsLeft] = useState(0);
  const endTime = useEffectEvent(onTimeUp);
  useLayoutEffect(() => {
    if (!clock) return;
    const tick = () => {
      const left = Math.max(0, Math.ceil((clock.deadline - Date.now()) / 1000));
      setSecondsLeft(left);
      if (left > 0) return;
      clearInterval(timer);
      endTime();
    };
    const timer = setInterval(tick, tickMs);
    tick();
    return () => clearInterval(timer);
  }, [clock]);
  return secondsLeft;
}
