import type { LiveBattleAnswerSummary } from '../records.ts';

/** "waiting": the answer is given, and nobody knows yet what the server makes of it. */
export type AnswerPhase = 'asked' | 'waiting' | 'right' | 'wrong';

/** The verdict is the server's. What this device makes of an answer never shows as right by itself. */
export function getAnswerPhase(
  isOver: boolean,
  given: { isCorrect: boolean } | undefined,
  verdict: LiveBattleAnswerSummary | undefined,
): AnswerPhase {
  if (!isOver) return given ? 'waiting' : 'asked';
  if (verdict) return verdict.info?.icon_type === 'correct' ? 'right' : 'wrong';
  return given?.isCorrect ? 'waiting' : 'wrong';
}
