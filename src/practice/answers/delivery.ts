import { handleError } from '../../core/failures/errors.ts';
import { isApiFailure, responseOf, statusOf } from '../../core/requests/api.ts';
import { createPauses, pause } from '../../core/saving/pauses.ts';
import { inTurn } from '../../core/session/inTurn.ts';
import type { WorkerTools } from '../../core/workers.ts';
import type { AnswerReply, WordListExercise } from '../records.ts';
import { dropAnswer, getKeptOrder, type KeptAnswer, keepOrder, listKeptAnswers, updateAnswer } from './keptAnswers.ts';

/*
 * Every answer reaches the servers once. The answers of a run leave one after another, whatever tab they were given in.
 * A request without a reply may have arrived all the same. So before anything else is sent, the servers' copy of the run
 * is asked for: it contains the time of the answer that arrived last.
 *
 *      ┌──────────── no: once more, after a pause ─────────────┐
 *      ▼                                                       │
 *     sent ── no reply, or a fault of the server ──► has it arrived? ── yes ──► arrived
 *      │                                                       │
 *      ├── reply ──► arrived                                   └── no, after three faults ──► set aside
 *      └── refusal ──► refused
 *
 * What is set aside lets the next answers pass. It is sent again whenever one of them has arrived, and for the last time
 * before the answer that ends the run.
 */

type ExerciseId = number | string;
export type Delivery =
  /** Without a reply when that got lost. */
  { state: 'arrived'; reply?: AnswerReply } | { state: 'refused' | 'setAside'; failure: unknown; reply?: undefined };

const requestLimitMs = 30_000;
/** How long a request may still be on its way whose page has closed. */
const orphanMs = 15_000;
const askAgainMs = 1500;
const noServerPauseMs = 5000;

/** Does what must neither overtake the answers of a run nor be overtaken by them. */
export const afterAnswers = <T>(exerciseId: ExerciseId, work: () => Promise<T>) =>
  inTurn(`answers/${exerciseId}`, work);

/**
 * Sends the kept answers of a run, up to `wanted` or all, and tells what has become of the last. Undefined when another tab
 * has sent them. `warn` hears when `wanted` has failed for the first time.
 */
export const deliverAnswers = (
  exerciseId: ExerciseId,
  tools: WorkerTools,
  wanted?: KeptAnswer,
  warn?: (failure: unknown) => void,
) =>
  afterAnswers(exerciseId, async () => {
    let last: Delivery | undefined;
    for (;;) {
      const next = listKeptAnswers(exerciseId).find(({ isSetAside }) => !isSetAside);
      if (!next || (wanted && next.answered_at > wanted.answered_at)) return last;
      const isWanted = next.answered_at === wanted?.answered_at;
      const { is_exercise_finished } = next.answer;
      if (is_exercise_finished) await retrySetAside(exerciseId, tools, true);
      last = await deliver(exerciseId, next, tools, createPauses(), isWanted ? warn : undefined);
      if (last.state === 'refused' && !isWanted) tools.put(handleError(last.failure, 'notification'));
      if (last.state === 'arrived' && !is_exercise_finished) await retrySetAside(exerciseId, tools, false);
    }
  });

async function retrySetAside(exerciseId: ExerciseId, tools: WorkerTools, isLastTime: boolean) {
  for (const kept of listKeptAnswers(exerciseId).filter(({ isSetAside }) => isSetAside)) {
    const delivery = await deliver(exerciseId, kept, tools, isLastTime ? createPauses() : () => undefined);
    if (delivery.state === 'arrived' || (delivery.state === 'setAside' && !isLastTime)) continue;
    dropAnswer(exerciseId, kept);
    tools.put(handleError(delivery.failure, 'notification'));
  }
}

async function deliver(
  exerciseId: ExerciseId,
  kept: KeptAnswer,
  tools: WorkerTools,
  getPauseMs: (failure: unknown) => number | undefined,
  warn: (failure: unknown) => void = () => {},
): Promise<Delivery> {
  const settle = (delivery: Delivery) => {
    dropAnswer(exerciseId, kept);
    return delivery;
  };
  for (let isFirstTry = true; ; isFirstTry = false) {
    if (kept.sentAt !== undefined && (await hasArrived(exerciseId, kept, tools))) return settle({ state: 'arrived' });
    try {
      return settle({ state: 'arrived', reply: await send(exerciseId, kept, tools) });
    } catch (failure) {
      // Whoever is not signed in any more sends nothing.
      if (!isApiFailure(failure)) throw failure;
      if (isRefusal(failure)) return settle({ state: 'refused', failure });
      if (isFirstTry) warn(failure);
      const end = () => updateAnswer(Object.assign(kept, { sentAt: 0 }));
      // A request fails when its page closes too, and may go on without it. Only who is still there later knows better.
      if (responseOf(failure)) end();
      const pauseMs = getPauseMs(failure);
      if (pauseMs) await pause(pauseMs).then(end);
      else if (await hasArrived(exerciseId, kept, tools)) return settle({ state: 'arrived' });
      else {
        updateAnswer(Object.assign(kept, { sentAt: undefined, isSetAside: true }));
        return { state: 'setAside', failure };
      }
    }
  }
}

/** The newest order goes along, whatever has been answered since. */
async function send(exerciseId: ExerciseId, kept: KeptAnswer, { apiRequest }: WorkerTools) {
  updateAnswer(Object.assign(kept, { sentAt: Date.now() }));
  const word_queue = { ...getKeptOrder(exerciseId), answered_at: kept.answered_at };
  const { data } = await apiRequest<AnswerReply | undefined>(
    `exercises/${exerciseId}/answer`,
    'POST',
    { ...kept.answer, word_queue },
    { outlivesPage: true, signal: AbortSignal.timeout(requestLimitMs) },
  );
  return data;
}

async function hasArrived(
  exerciseId: ExerciseId,
  { answered_at, sentAt = 0 }: KeptAnswer,
  { apiRequest }: WorkerTools,
) {
  for (;;) {
    let pauseMs = askAgainMs;
    try {
      const { data: run } = await apiRequest<WordListExercise>(`exercises/${exerciseId}`);
      if (run.word_queue?.answered_at === answered_at) return true;
      keepOrder(exerciseId, run.word_queue);
      if (Date.now() > sentAt + orphanMs) return false;
    } catch (failure) {
      if (!isApiFailure(failure)) throw failure;
      // A run that is over, and that the servers have put away.
      if (isRefusal(failure)) return true;
      pauseMs = noServerPauseMs;
    }
    await pause(pauseMs);
  }
}

/** The server has understood the request, and will not take it later either. */
function isRefusal(failure: unknown) {
  const status = statusOf(failure) ?? 0;
  return status >= 400 && status < 500 && status !== 408 && status !== 429;
}
