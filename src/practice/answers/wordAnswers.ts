import type { Kind } from '../../core/outbox/kind.ts';
import type { WorkerTools } from '../../core/workers.ts';
import { sendKeptAnswers } from '../actions.ts';
import type { AnswerReply, WordListExercise, WordQueue } from '../records.ts';
import { type ExerciseId, getKeptOrder, isBehind, isSilent, noteServerOrder, seal, sign } from './orders.ts';
import { type GivenAnswer, playAnswer } from './playAnswer.ts';

/**
 * The answers of a run. Each takes along the newest order, whatever has been answered since. When somebody has gone on
 * elsewhere, it is played into the order of the servers instead.
 */
export const wordAnswers: Kind<GivenAnswer, AnswerReply | undefined> = {
  resend: sendKeptAnswers,
  async send({ content, givenAt }, exerciseId, tools) {
    const send = async (changes: { word_queue: Partial<WordQueue>; is_exercise_finished?: boolean }) => {
      const body = { ...content, ...changes, word_queue: seal(exerciseId, changes.word_queue, givenAt) };
      const { data } = await tools.apiRequest<AnswerReply | undefined>(`exercises/${exerciseId}/answer`, 'POST', body);
      noteServerOrder(exerciseId, body.word_queue);
      // Only of the answer that has ended the run.
      return body.is_exercise_finished ? (data ?? {}) : undefined;
    };
    const ownOrder = await findOwnOrder(exerciseId, givenAt, tools);
    if (ownOrder) return send({ word_queue: ownOrder });

    const run = await loadRun(exerciseId, tools);
    const played = playAnswer(run, content, givenAt);
    if (!played) return;
    const { history } = run.word_queue ?? {};
    // With a time of its own: the order on the screen contains this answer, but not those from elsewhere.
    return send({ ...played, word_queue: sign({ ...played.word_queue, history }, givenAt, Date.now()) });
  },
  async find({ givenAt }, exerciseId, tools) {
    const { word_queue: { history, under_way, answered_at } = {} } = await loadRun(exerciseId, tools);
    const hasArrived = history ? history.includes(givenAt) && !under_way?.includes(givenAt) : answered_at === givenAt;
    if (hasArrived) return {};
  },
  isLast: ({ is_exercise_finished }) => is_exercise_finished,
};

export async function loadRun(exerciseId: ExerciseId, { apiRequest }: Pick<WorkerTools, 'apiRequest'>) {
  const { data: run } = await apiRequest<WordListExercise>(`exercises/${exerciseId}`);
  noteServerOrder(exerciseId, run.word_queue);
  return run;
}

/** The order of this device with an answer; undefined when it lacks that, or what was answered elsewhere. */
async function findOwnOrder(exerciseId: ExerciseId, givenAt: number, tools: WorkerTools) {
  const order = getKeptOrder(exerciseId);
  if (!order?.history?.includes(givenAt)) return;
  if (isSilent(exerciseId)) await loadRun(exerciseId, tools);
  return isBehind(exerciseId, order.history) ? undefined : order;
}
