import { hasParcels, listParcels, readNote, writeNote } from '../../core/outbox/parcels.ts';
import { sendKeptAnswers } from '../actions.ts';
import type { WordQueue } from '../records.ts';

/*
 * A run can be open in several places, and the servers keep the order that was sent last. So each order carries the times
 * of what it was made from. Who finds a time there that the own order lacks knows that somebody has gone on elsewhere.
 */

export type ExerciseId = number | string;
type Order = Partial<WordQueue>;

/** Enough for all that is on its way, and little beside the order itself. */
const longestHistory = 50;
/** For so long after the servers were heard, nobody has gone on in another place … */
const silenceMs = 10_000;
/** … unless somebody may just have come from there: what was answered without a line can follow at any time. */
const followingMs = 300_000;

const placeOf = (subject: ExerciseId) => ({ type: sendKeptAnswers.type, subject });

export const hasKeptAnswers = (exerciseId: ExerciseId) => hasParcels(placeOf(exerciseId));
export const listKeptAnswers = <C>(exerciseId: ExerciseId) => listParcels<C>(placeOf(exerciseId));

/** What this tab knows of a run. */
interface Knowledge {
  /** What the order on the screen was made from. */
  history: number[];
  /** When this tab has gone on with a run from elsewhere; 0 when the run has begun here. */
  takenOverAt: number;
  isNew?: boolean;
  /** When the servers were last heard, and the newest time in their order. */
  heardAt: number;
  newest?: number;
  /** The answers in it that the servers are still to get. */
  underWay?: number[];
}
const knowledge = new Map<string, Knowledge>();
const getKnowledge = (exerciseId: ExerciseId): Knowledge =>
  knowledge.get(String(exerciseId)) ?? { history: [], takenOverAt: 0, heardAt: 0 };
const know = (exerciseId: ExerciseId, news: Partial<Knowledge>) =>
  void knowledge.set(String(exerciseId), { ...getKnowledge(exerciseId), ...news });

// Another tab sends answers.
globalThis.addEventListener?.('storage', ({ key }) => {
  if (!key?.includes(`/${sendKeptAnswers.type}/`)) return;
  for (const exerciseId of knowledge.keys()) know(exerciseId, { heardAt: 0 });
});

const getHistory = ({ history, answered_at }: Order = {}) => history ?? (answered_at ? [answered_at] : []);

/** An order with the times of what is new in it. */
export function sign<O extends Order>(order: O, ...times: number[]): O {
  const others = getHistory(order).filter((time) => !times.includes(time));
  const history = [...others, ...times].slice(-longestHistory);
  return { ...order, history, answered_at: history.at(-1) };
}

/** An order as it leaves with an answer or with settings. It may contain answers that come later. */
export function seal<O extends Order>(exerciseId: ExerciseId, order: O, time: number): O {
  const { underWay = [] } = getKnowledge(exerciseId);
  const toCome = [...underWay, ...listKeptAnswers(exerciseId).map(({ givenAt }) => givenAt)];
  return { ...order, under_way: order.history?.filter((other) => other !== time && toCome.includes(other)) };
}

/** A run begins here, and nobody else has it. */
export const noteNewRun = (exerciseId: ExerciseId) => know(exerciseId, { isNew: true });
/** The run goes on from this order on the screen. */
export const noteShownOrder = (exerciseId: ExerciseId, order: Order = {}) =>
  know(exerciseId, {
    history: getHistory(order),
    takenOverAt: getKnowledge(exerciseId).isNew ? 0 : Date.now(),
    isNew: false,
  });
/** The order after what was done on the screen. */
export function signShownOrder(exerciseId: ExerciseId, order: WordQueue, time: number) {
  const { history } = getKnowledge(exerciseId);
  const signed = sign({ ...order, history }, time);
  know(exerciseId, { history: signed.history });
  return signed;
}

/** The servers have this order now. */
export const noteServerOrder = (exerciseId: ExerciseId, order?: Order) =>
  know(exerciseId, { heardAt: Date.now(), newest: order?.answered_at, underWay: order?.under_way });
export const getHeardAt = (exerciseId: ExerciseId) => getKnowledge(exerciseId).heardAt;
export function isSilent(exerciseId: ExerciseId) {
  const { heardAt, takenOverAt } = getKnowledge(exerciseId);
  return Date.now() - heardAt > silenceMs || Date.now() - takenOverAt < followingMs;
}

/** Whether the servers have something that an order lacks: the one on the screen, unless another history is given. */
export function isBehind(exerciseId: ExerciseId, history = getKnowledge(exerciseId).history) {
  const { newest } = getKnowledge(exerciseId);
  return newest !== undefined && !history.includes(newest);
}

/** The order after the newest answer that is kept. */
export const getKeptOrder = (exerciseId: ExerciseId) => readNote<WordQueue>(placeOf(exerciseId));
export const keepOrder = (exerciseId: ExerciseId, order: WordQueue) => writeNote(placeOf(exerciseId), order);

/** Of two orders, the second if it was made from the first. */
export const getNewerOrder = (one: Order = {}, other?: Order) =>
  other && (!one.answered_at || !other.history || other.history.includes(one.answered_at)) ? other : one;

/** The order that another tab has left, if it was made from the one on the screen. */
export function findNewerOrder(exerciseId: ExerciseId) {
  const { history } = getKnowledge(exerciseId);
  const order = getKeptOrder(exerciseId);
  const isNews = order?.answered_at && !history.includes(order.answered_at);
  return isNews && getNewerOrder({ answered_at: history.at(-1) }, order) === order ? order : undefined;
}
