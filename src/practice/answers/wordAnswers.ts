import type { Kind } from '../../core/outbox/kind.ts';
import { hasParcels, readNote, writeNote } from '../../core/outbox/parcels.ts';
import { sendKeptAnswers } from '../actions.ts';
import type { AnswerReply, AnswerReport, WordListExercise, WordQueue } from '../records.ts';

type ExerciseId = number | string;
type Order = Partial<WordQueue>;

/** The answers of a run. Each takes along the newest order, whatever has been answered since. */
export const wordAnswers: Kind<Omit<AnswerReport, 'word_queue'>, AnswerReply | undefined> = {
  resend: sendKeptAnswers,
  async send({ content, givenAt }, exerciseId, { apiRequest }) {
    const word_queue = { ...getKeptOrder(exerciseId), answered_at: givenAt };
    const path = `exercises/${exerciseId}/answer`;
    const { data } = await apiRequest<AnswerReply | undefined>(path, 'POST', { ...content, word_queue });
    return data;
  },
  /** The servers' copy of the order contains the time of the answer that arrived last. */
  async find({ givenAt }, exerciseId, { apiRequest }) {
    const { data: run } = await apiRequest<WordListExercise>(`exercises/${exerciseId}`);
    if (run.word_queue?.answered_at === givenAt) return {};
    keepOrder(exerciseId, run.word_queue);
  },
  isLast: ({ is_exercise_finished }) => is_exercise_finished,
};

const placeOf = (subject: ExerciseId) => ({ type: sendKeptAnswers.type, subject });

export const hasKeptAnswers = (exerciseId: ExerciseId) => hasParcels(placeOf(exerciseId));

/** The order after the newest answer that is kept. */
export const getKeptOrder = (exerciseId: ExerciseId) => readNote<Order>(placeOf(exerciseId));

/** The order may be older: the run can be open in another tab, or on another device. */
export function keepOrder(exerciseId: ExerciseId, order: Order | undefined) {
  if (order && getNewerOrder(order, getKeptOrder(exerciseId)) === order) writeNote(placeOf(exerciseId), order);
}

/** Of two orders of a run, the one with more answers is the newer one. */
export const getNewerOrder = (one: Order = {}, other: Order = {}) =>
  (other.answer_count ?? 0) > (one.answer_count ?? 0) ? other : one;
