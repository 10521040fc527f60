import { handleError } from '../failures/errors.ts';
import { isApiFailure, responseOf } from '../requests/api.ts';
import { inTurn } from '../session/inTurn.ts';
import type { WorkerTools } from '../workers.ts';
import { addParcel, changeParcel, isKept, listParcels, type Parcel, type Place, removeParcel } from './parcels.ts';
import { createPauses, isRefusal, pause } from './pauses.ts';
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
 */

/** What a feature says about the parcels that it posts. */
export interface Kind<C, R = unknown> {
  /** Sends what an earlier page has left. Its type stands in the keys on the device, and so must never change. */
  resend: { type: string };
  /** All its requests have a time limit, and outlive the page. */
  send: (parcel: Parcel<C>, subject: Place['subject'], tools: WorkerTools) => Promise<R>;
  /** Asks the servers, when a request got no reply. Left out where sending something twice does no harm. */
  hasArrived?: (parcel: Parcel<C>, subject: Place['subject'], tools: WorkerTools) => Promise<boolean>;
  /** Comes before anybody who waits goes on. Without a reply when that got lost. */
  accept?: (reply: R | undefined, parcel: Parcel<C>, tools: WorkerTools) => void;
  /** Nothing of the subject comes after it. */
  isLast?: (content: C) => boolean;
}

export type Delivery<R> =
  { state: 'arrived'; reply?: R } | { state: 'refused' | 'setAside'; failure: unknown; reply?: undefined };

/** The verdict on an answer shows before the browser has the work of a request. */
const breathMs = 50;
const requestLimitMs = 30_000;
/** How long a request may still be on its way whose page has closed. */
const orphanMs = 15_000;
const askAgainMs = 1500;
const noServerPauseMs = 5000;

/** Does what must neither overtake the parcels of a subject nor be overtaken by them. */
export const afterParcels = <T>(
  { type, subject }: Place,
  tools: WorkerTools,
  work: (tools: WorkerTools) => Promise<T>,
) => inTurn(`outbox/${type}/${subject}`, () => work(limitRequests(tools)));

/**
 * Keeps the content on the device and sends it, after whatever was given before. Tells what has become of it; undefined when
 * another tab has sent it.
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
  return sendParcels(kind, place, tools, addParcel(place, content));
}

/** Sends all that is kept of a subject, and tells what has become of the last parcel. */
export const deliver = <C, R>(kind: Kind<C, R>, subject: Place['subject'], tools: WorkerTools) =>
  sendParcels(kind, { type: kind.resend.type, subject }, tools);

async function sendParcels<C, R>(kind: Kind<C, R>, place: Place, tools: WorkerTools, wanted?: Parcel<C>) {
  let last: Delivery<R> | undefined;
  tools.put(parcelGiven(place));
  try {
    await afterParcels(place, tools, async (limited) => {
      if (wanted) await pause(breathMs, 'visibilitychange');
      else for (const parcel of listParcels(place)) changeParcel(parcel, { isSetAside: undefined });
      for (;;) {
        const next = listParcels<C>(place).find(({ isSetAside }) => !isSetAside);
        if (!next || (wanted && next.givenAt > wanted.givenAt)) return;
        const isLast = kind.isLast?.(next.content);
        if (isLast) await retrySetAside(kind, place, limited, createPauses);
        last = await sendParcel(kind, place, next, limited, createPauses(), next.key === wanted?.key);
        if (last?.state === 'arrived' && !isLast) await retrySetAside(kind, place, limited, () => () => undefined);
      }
    });
  } finally {
    tools.put(parcelSettled({ ...place, isRefused: last?.state === 'refused' }));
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
  parcel: Parcel<C>,
  tools: WorkerTools,
  getPauseMs: (failure: unknown) => number | undefined,
  isNew: boolean,
): Promise<Delivery<R> | undefined> {
  const { subject } = place;
  const accept = (reply?: R): Delivery<R> => {
    removeParcel(place, parcel);
    kind.accept?.(reply, parcel, tools);
    return { state: 'arrived', reply };
  };
  for (let isFirstTry = isNew; isKept(parcel); isFirstTry = false) {
    if (await hasArrived(kind, subject, parcel, tools)) return accept();
    changeParcel(parcel, { sentAt: Date.now() });
    let reply: R;
    try {
      reply = await kind.send(parcel, subject, tools);
    } catch (failure) {
      if (!isApiFailure(failure)) {
        // The session has ended meanwhile. The parcel waits for its user.
        changeParcel(parcel, { sentAt: 0 });
        throw failure;
      }
      const isRefused = isRefusal(failure);
      if (isFirstTry || isRefused) tools.put(handleError(failure, 'notification'));
      if (isRefused) {
        removeParcel(place, parcel);
        return { state: 'refused', failure };
      }
      // A request fails when its page closes too, and may go on without it. Only who is still there later knows better.
      if (responseOf(failure)) changeParcel(parcel, { sentAt: 0 });
      const pauseMs = getPauseMs(failure);
      if (pauseMs === undefined) {
        if (await hasArrived(kind, subject, parcel, tools)) return accept();
        changeParcel(parcel, { sentAt: undefined, isSetAside: true });
        return { state: 'setAside', failure };
      }
      await pause(pauseMs);
      changeParcel(parcel, { sentAt: 0 });
      continue;
    }
    return accept(reply);
  }
}

/** Asked about a parcel that was sent before, for as long as its request may still be on its way. */
async function hasArrived<C, R>(
  kind: Kind<C, R>,
  subject: Place['subject'],
  parcel: Parcel<C>,
  tools: WorkerTools,
): Promise<boolean> {
  if (!kind.hasArrived || parcel.sentAt === undefined) return false;
  for (;;) {
    let pauseMs = askAgainMs;
    try {
      if (await kind.hasArrived(parcel, subject, tools)) return true;
      if (Date.now() > parcel.sentAt + orphanMs) return false;
    } catch (failure) {
      if (!isApiFailure(failure)) throw failure;
      // An exercise that is over, and that the servers have put away.
      if (isRefusal(failure)) return true;
      pauseMs = noServerPauseMs;
    }
    await pause(pauseMs);
  }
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
