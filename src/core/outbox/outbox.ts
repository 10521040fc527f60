import { handleError } from '../failures/errors.ts';
import { isApiFailure, responseOf } from '../requests/api.ts';
import { inTurn } from '../session/inTurn.ts';
import type { WorkerTools } from '../workers.ts';
import { handOverEvent } from './handOver.ts';
import {
  addParcel,
  changeParcel,
  isKept,
  listParcels,
  type Parcel,
  type Place,
  putBack,
  removeParcel,
} from './parcels.ts';
import { createPauses, endPauses, isRefusal, pause, wait } from './pauses.ts';
import { parcelGiven, parcelSettled, parcelsSetAside } from './reducer.ts';

/*
 * Whatever somebody writes is a parcel. It lies on the device from the moment it is given until the servers have it. The
 * parcels of one subject (an exercise, a document) leave one after another, whatever tab they were given in.
 *
 *      ┌──────────── no: once more, after a pause ─────────────┐
 *      ▼                                                       │
 *     sent ── no reply, or a fault of the server ──► has it arrived? ── yes ──► arrived
 *      │                                                       │
 *      ├── reply ──► arrived                                   └── no, after three faults ──► set aside
 *      └── refusal ──► refused
 *
 * What is set aside lets the next parcels pass. It is sent again whenever one of them has arrived, before the last one of
 * its subject, after a minute, and on the next visit.
 *
 * Of a document only the newest state counts. So its parcels are joined while they wait, and none is set aside: an older
 * state must never follow a newer one.
 */

/** What a feature says about the parcels that it posts. */
export interface Kind<C, R = unknown> {
  /** Sends what an earlier page has left. Its type stands in the keys on the device, and so must never change. */
  resend: { type: string };
  /** All its requests have a time limit, and outlive the page. */
  send: (parcel: Parcel<C>, subject: Place['subject'], tools: WorkerTools) => Promise<R>;
  /** Looks for what a request without a reply may have brought. Undefined at once: to send it twice does no harm. */
  find?: (parcel: Parcel<C>, subject: Place['subject'], tools: WorkerTools) => Promise<Found<R>> | undefined;
  /** Comes before anybody who waits goes on. Without a reply when that got lost. */
  accept?: (reply: R | undefined, parcel: Parcel<C>, tools: WorkerTools) => void;
  refuse?: (parcel: Parcel<C>, tools: WorkerTools) => void;
  /** Nothing of the subject comes after it. */
  isLast?: (content: C) => boolean;
  /** Only documents have it: makes one state of two. Undefined when both have to be sent. */
  join?: (older: C, newer: C) => C | undefined;
  /** What is sent in place of something that was refused. */
  soften?: (content: C) => C | undefined;
}
/** Undefined when there is nothing. */
type Found<R> = { reply?: R } | undefined;

export type Delivery<R> =
  { state: 'arrived'; reply?: R } | { state: 'refused' | 'setAside'; failure: unknown; reply?: undefined };

/** The verdict on an answer shows before the browser has the work of a request. */
const breathMs = 50;
const requestLimitMs = 30_000;
/** How long a request may still be on its way whose page has closed. */
const orphanMs = 10_000;
const askAgainMs = 1500;
/** While the servers fail. */
const askServerMs = 5000;

const nameOf = ({ type, subject }: Place) => `outbox/${type}/${subject}`;

/** Does what must neither overtake the parcels of a subject nor be overtaken by them. */
export const afterParcels = <T>(place: Place, tools: WorkerTools, work: (tools: WorkerTools) => Promise<T>) =>
  inTurn(nameOf(place), () => work(limitRequests(tools)));

/**
 * The same for what undoes or deletes a document. Nothing of it is sent any more, unless that fails.
 */
export async function inPlaceOfParcels<T>(
  place: Place,
  tools: WorkerTools,
  work: (tools: WorkerTools) => Promise<T>,
): Promise<T> {
  const kept: Parcel<unknown>[] = [];
  const takeAway = () => {
    for (const parcel of listParcels(place)) {
      kept.push(parcel);
      removeParcel(place, parcel);
    }
  };
  takeAway();
  // Whoever waits to send one of them once more gives way.
  endPauses(nameOf(place));
  try {
    const result = await afterParcels(place, tools, work);
    takeAway();
    return result;
  } catch (failure) {
    kept.forEach(putBack);
    tools.put({ type: place.type, payload: { subject: place.subject } });
    throw failure;
  }
}

/**
 * Keeps the content on the device and sends it, after whatever was given before. Tells what has become of it; undefined when
 * it has left with a newer state, or another tab has sent it.
 */
export function post<C, R>(
  kind: Kind<C, R>,
  subject: Place['subject'],
  content: C,
  tools: WorkerTools,
): Promise<Delivery<R> | undefined> {
  const place = { type: kind.resend.type, subject };
  if (kind.isLast?.(content)) {
    // The servers have failed with the last one, and its user sends it again.
    const isReplaced = (parcel: Parcel<C>) => parcel.isSetAside && kind.isLast?.(parcel.content);
    for (const parcel of listParcels<C>(place).filter(isReplaced)) removeParcel(place, parcel);
  }
  const parcel = addParcel(place, content);
  if (kind.join) {
    // The first one may be on its way.
    const [, next] = listParcels<C>(place);
    if (next) joinNewer(kind, place, next);
    // The new state takes along what waits for its next try.
    endPauses(nameOf(place));
  }
  return sendParcels(kind, place, tools, parcel);
}

/** Sends all that is kept of a subject, and tells what has become of the last parcel. */
export const deliver = <C, R>(kind: Kind<C, R>, subject: Place['subject'], tools: WorkerTools) =>
  sendParcels(kind, { type: kind.resend.type, subject }, tools);

async function sendParcels<C, R>(kind: Kind<C, R>, place: Place, tools: WorkerTools, wanted?: Parcel<C>) {
  let last: Delivery<R> | undefined;
  tools.put(parcelGiven(place));
  try {
    await afterParcels(place, tools, async (limited) => {
      if (!wanted) for (const parcel of listParcels(place)) changeParcel(parcel, { isSetAside: undefined });
      else if (!kind.join) await wait(breathMs, [globalThis, 'visibilitychange']);
      for (;;) {
        const waiting = listParcels<C>(place).filter(({ isSetAside }) => !isSetAside);
        // Whether one has arrived can only be told as long as no other one has followed it.
        const next =
          waiting.find(({ sentAt }) => sentAt !== undefined) ??
          waiting.find(({ givenAt }) => !wanted || givenAt <= wanted.givenAt);
        if (!next) return;
        const isLast = kind.isLast?.(next.content);
        if (isLast) await retrySetAside(kind, place, limited, () => createPauses(false));
        last = await sendParcel(kind, place, next, limited, createPauses(Boolean(kind.join)), next.key === wanted?.key);
        if (last?.state === 'arrived' && !isLast) await retrySetAside(kind, place, limited, () => () => undefined);
      }
    });
  } finally {
    tools.put(parcelSettled({ ...place, isRefused: last && last.state === 'refused' }));
    if (listParcels(place).some(({ isSetAside }) => isSetAside)) tools.put(parcelsSetAside());
  }
  return last;
}

async function retrySetAside<C, R>(
  kind: Kind<C, R>,
  place: Place,
  tools: WorkerTools,
  getPauses: () => ReturnType<typeof createPauses>,
) {
  for (const parcel of listParcels<C>(place).filter(({ isSetAside }) => isSetAside))
    await sendParcel(kind, place, parcel, tools, getPauses(), false);
}

async function sendParcel<C, R>(
  kind: Kind<C, R>,
  place: Place,
  given: Parcel<C>,
  tools: WorkerTools,
  getPauseMs: (failure: unknown) => number | undefined,
  isNew: boolean,
): Promise<Delivery<R> | undefined> {
  let parcel = given;
  const accept = ({ reply }: { reply?: R }): Delivery<R> => {
    removeParcel(place, parcel);
    kind.accept?.(reply, parcel, tools);
    return { state: 'arrived', reply };
  };
  for (let isFirstTry = isNew; isKept(parcel); isFirstTry = false) {
    const found = await findArrived(kind, place.subject, parcel, tools);
    if (found) return accept(found);
    if (kind.join && !isOrphan(place, parcel)) {
      const restMs = (orphanEnds.get(nameOf(place)) ?? 0) - Date.now();
      if (restMs > 0) await wait(restMs, [globalThis, handOverEvent]);
      parcel = joinNewer(kind, place, parcel);
    }
    changeParcel(parcel, { sentAt: Date.now() });
    let reply: R;
    try {
      reply = await kind.send(parcel, place.subject, tools);
    } catch (failure) {
      if (!isApiFailure(failure)) {
        // The session has ended meanwhile. The parcel waits for its user.
        changeParcel(parcel, { sentAt: 0 });
        throw failure;
      }
      const isRefused = isRefusal(failure);
      if (isFirstTry || isRefused) tools.put(handleError(failure, 'notification'));
      if (isRefused) {
        kind.refuse?.(parcel, tools);
        const content = kind.soften?.(parcel.content);
        if (content !== undefined) {
          changeParcel(parcel, { content, sentAt: undefined });
          continue;
        }
        removeParcel(place, parcel);
        return { state: 'refused', failure };
      }
      // A request fails when its page closes too, and may go on without it. Only who is still there later knows better.
      if (responseOf(failure)) changeParcel(parcel, { sentAt: 0 });
      const pauseMs = getPauseMs(failure);
      if (pauseMs === undefined) {
        const late = await findArrived(kind, place.subject, parcel, tools);
        if (late) return accept(late);
        changeParcel(parcel, { sentAt: undefined, isSetAside: true });
        return { state: 'setAside', failure };
      }
      await pause(pauseMs, nameOf(place));
      changeParcel(parcel, { sentAt: 0 });
      continue;
    }
    return accept({ reply });
  }
}

/** Asks about a parcel that was sent before, for as long as its request may still be on its way. */
async function findArrived<C, R>(
  kind: Kind<C, R>,
  subject: Place['subject'],
  parcel: Parcel<C>,
  tools: WorkerTools,
): Promise<Found<R>> {
  if (parcel.sentAt === undefined) return;
  for (;;) {
    let pauseMs = askAgainMs;
    try {
      const looking = kind.find?.(parcel, subject, tools);
      if (!looking) return;
      const found = await looking;
      if (found) return found;
      if (Date.now() > parcel.sentAt + orphanMs) return;
    } catch (failure) {
      if (!isApiFailure(failure)) throw failure;
      // An exercise that is over, and that the servers have put away.
      if (isRefusal(failure)) return {};
      pauseMs = askServerMs;
    }
    await pause(pauseMs);
  }
}

/** Until when a former page may still bring back an older state of a document. */
const orphanEnds = new Map<string, number>();

/** A closed page has sent this state, which may still be on its way. Once more it does no harm, but a newer one has to wait. */
function isOrphan(place: Place, { sentAt = 0 }: Parcel<unknown>) {
  const end = sentAt + orphanMs;
  if (end < Date.now()) return false;
  orphanEnds.set(nameOf(place), end);
  return true;
}

/** Joins a state with those that were given after it. Returns the parcel that holds them all. */
function joinNewer<C>(kind: Pick<Kind<C>, 'join'>, place: Place, parcel: Parcel<C>): Parcel<C> {
  let joined = parcel;
  for (const newer of listParcels<C>(place).filter(({ givenAt }) => givenAt > parcel.givenAt)) {
    const content = kind.join?.(joined.content, newer.content);
    if (content === undefined) break;
    changeParcel(newer, { content });
    removeParcel(place, joined);
    joined = newer;
  }
  return joined;
}

/** A connection that has died without a word would hold back everything after it. */
const limitRequests = (tools: WorkerTools): WorkerTools => ({
  ...tools,
  apiRequest: (path, method, data, options) =>
    tools.apiRequest(path, method, data, {
      outlivesPage: true,
      signal: AbortSignal.timeout(requestLimitMs),
      ...options,
    }),
});
