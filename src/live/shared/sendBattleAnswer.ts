import { mayHaveArrived, pause } from '../../core/saving/pauses.ts';
import { getLiveBattleRoomToken } from '../../core/session/liveBattleTokens.ts';
import type { WorkerTools } from '../../core/workers.ts';

/** Together they take less time than the scores between two questions: no verdict comes with the next question. */
const tries = 4;
const pauseMs = 1000;

/**
 * Sends a player's answer. A phone that is without a line for a moment tries again: the question waits for nobody. The servers
 * count the first answer that arrives.
 */
export async function sendBattleAnswer<R>(
  path: string,
  body: Record<string, unknown>,
  code: string | number,
  { apiRequest }: Pick<WorkerTools, 'apiRequest'>,
): Promise<R> {
  const token = getLiveBattleRoomToken(code);
  const headers: Record<string, string> = token ? { 'X-Live-Battle-Room-Token': token } : {};
  for (let tried = 1; ; tried++) {
    try {
      return (await apiRequest<R>(path, 'POST', body, { headers, outlivesPage: true })).data;
    } catch (failure) {
      if (tried === tries || !mayHaveArrived(failure)) throw failure;
      await pause(pauseMs);
    }
  }
}
