import { isApiFailure } from '../../core/requests/api.ts';
import { getLiveBattleRoomToken } from '../../core/session/liveBattleTokens.ts';
import type { WorkerTools } from '../../core/workers.ts';
import { refuseBattleAnswer } from '../actions.ts';
import { selectLiveBattle } from '../room/selectors.ts';
import { limitTry } from './limitTry.ts';

const pauseMs = 1000;

/**
 * Sends a player's answer, again and again for as long as the question can be answered. The servers count the first one that
 * arrives. Without a reply until then the room's record knows what has become of it.
 */
export async function sendBattleAnswer<R>(
  path: string,
  body: Record<string, unknown>,
  questionId: number,
  code: string | number,
  { apiRequest, put, select }: Pick<WorkerTools, 'apiRequest' | 'put' | 'select'>,
): Promise<R | undefined> {
  const token = getLiveBattleRoomToken(code);
  const headers: Record<string, string> = token ? { 'X-Live-Battle-Room-Token': token } : {};
  const isOpen = () => {
    const { question } = select(selectLiveBattle);
    return question.isOpen && question.id === questionId;
  };
  do {
    try {
      return (await apiRequest<R>(path, 'POST', body, { headers, outlivesPage: true, ...limitTry() })).data;
    } catch (failure) {
      if (!isPassing(failure)) {
        put(refuseBattleAnswer());
        throw failure;
      }
      await new Promise((resolve) => setTimeout(resolve, pauseMs));
    }
  } while (isOpen());
}

/** No answer came, or a fault of the server. */
const isPassing = (failure: unknown) =>
  isApiFailure(failure) && (failure.response === undefined || failure.response.status >= 500);
