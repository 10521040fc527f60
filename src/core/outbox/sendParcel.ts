import { handleError } from '../failures/errors.ts';
import { isApiFailure, RequestFailure, responseOf } from '../requests/api.ts';
import { patienceMs } from '../requests/patience.ts';
import type { WorkerTools } from '../workers.ts';
import { nameOf, type Place } from './folders.ts';
import { handOverEvent } from './handOver.ts';
import type { Delivery, Found, Kind } from './kind.ts';
import { changeParcel, isKept, listParcels, type Parcel, removeParcel } from './parcels.ts';
import { isRefusal, pause, wait } from './pauses.ts';

/*
 *      ┌──────────── no: once more, after a pause ─────────────┐
 *      ▼                                                       │
 *     sent ── no reply, or a fault of the server ──► has it arrived? ── yes ──► arrived
 *      │                                                       │
 *      ├── reply ──► arrived                                   └── no, after three faults ──► set aside
 *      └── refusal ──► refused
 */

/** So long a closed page's request holds back what somebody may be waiting for: the end of an exercise, or a document. */
const orphanMs = 10_000;
const askAgainMs = 1500;
/** While the servers fail. */
const askServerMs = 5000;

/** Undefined when it has left with a newer state, or was thrown away. `isNew`: nobody has been told yet when it fails. */
export async function sendParcel<C, R>(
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
  if (kind.join) await untilOrphansEnd(place);
  for (let isFirstTry = isNew; isKept(parcel); isFirstTry = false) {
    const found = await findArrived(kind, place, parcel, tools);
    if (found === 'perhaps later') {
      changeParcel(parcel, { isSetAside: true });
      return { state: 'setAside', failure: undefined };
    }
    if (found) {
      // A newer state may have brought it, and be undone by this one.
      if (kind.join && listParcels(place).some(({ key, sentAt }) => sentAt && key !== parcel.key))
        noteOrphan(place, parcel);
      return accept(found);
    }
    if (kind.join && !noteOrphan(place, parcel)) parcel = joinNewer(kind, place, parcel);
    let reply: R;
    try {
      reply = await kind.send(parcel, place.subject, noteSending(place, parcel, tools));
    } catch (failure) {
      if (!isApiFailure(failure)) {
        // The session has ended meanwhile. The parcel waits for its user.
        noteEnd(parcel);
        throw failure;
      }
      const isRefused = isRefusal(failure);
      if (isFirstTry || isRefused) tools.put(handleError(failure, 'notification'));
      if (isRefused) {
        const content = kind.soften?.(parcel.content);
        if (content === undefined) removeParcel(place, parcel);
        else changeParcel(parcel, { content, sentAt: undefined });
        kind.refuse?.(parcel, tools);
        if (content !== undefined) continue;
        return { state: 'refused', failure };
      }
      // A request fails when its page closes too, and may go on without it. Only who is still there later knows better.
      if (responseOf(failure)) noteEnd(parcel);
      const pauseMs = getPauseMs(failure);
      if (pauseMs === undefined) {
        const isUnanswered = Boolean(parcel.sentAt);
        // A slow server may still be at it.
        if (isUnanswered) await pause(askAgainMs);
        noteEnd(parcel);
        const late = await findArrived(kind, place, parcel, tools);
        if (late && late !== 'perhaps later') return accept(late);
        // Who tries it again then looks once more first.
        changeParcel(parcel, { sentAt: isUnanswered ? 0 : undefined, isSetAside: true });
        return { state: 'setAside', failure };
      }
      await pause(pauseMs, nameOf(place));
      noteEnd(parcel);
      continue;
    }
    return accept({ reply });
  }
}

/** Who only looks first has not sent anything yet. */
const noteSending = (place: Place, parcel: Parcel<unknown>, tools: WorkerTools): WorkerTools => ({
  ...tools,
  apiRequest: async (path, method, ...rest) => {
    if (method && method !== 'GET') {
      // Twice, it might arrive after what is written on the next page.
      if (sentOnLeaving.has(nameOf(place))) throw new RequestFailure();
      changeParcel(parcel, { sentAt: Date.now() });
    }
    return tools.apiRequest(path, method, ...rest);
  },
});

/** The documents that a closing page has sent at once, by their place. It may come back. */
const sentOnLeaving = new Set<string>();
export const noteSentOnLeaving = (place: Place) => void sentOnLeaving.add(nameOf(place));
globalThis.addEventListener?.('pageshow', () => sentOnLeaving.clear());

function noteEnd(parcel: Parcel<unknown>) {
  if (parcel.sentAt !== undefined) changeParcel(parcel, { sentAt: 0 });
}

/** Asks about a parcel that was sent before, for as long as its request may still be on its way. */
async function findArrived<C, R>(
  kind: Kind<C, R>,
  place: Place,
  parcel: Parcel<C>,
  tools: WorkerTools,
): Promise<Found<R> | 'perhaps later'> {
  if (parcel.sentAt === undefined) return;
  for (;;) {
    let pauseMs = askAgainMs;
    try {
      const looking = kind.find?.(parcel, place.subject, tools);
      if (!looking) return;
      const found = await looking;
      if (found) return found;
      const ageMs = Date.now() - parcel.sentAt;
      if (ageMs > patienceMs) return;
      if (ageMs > orphanMs) {
        if (kind.isFoundLater) return 'perhaps later';
        if (kind.join || listParcels<C>(place).some(({ content }) => kind.isLast?.(content))) return;
      }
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

async function untilOrphansEnd(place: Place) {
  const restMs = (orphanEnds.get(nameOf(place)) ?? 0) - Date.now();
  if (restMs > 0) await wait(restMs, [globalThis, handOverEvent]);
}

/** A closed page has sent this state, which may still be on its way. Once more it does no harm, but a newer one has to wait. */
function noteOrphan(place: Place, { sentAt = 0 }: Parcel<unknown>) {
  const end = sentAt + orphanMs;
  if (end < Date.now()) return false;
  orphanEnds.set(nameOf(place), end);
  return true;
}

/** Joins a state with those that were given after it. Returns the parcel that holds them all. */
export function joinNewer<C>(kind: Pick<Kind<C>, 'join'>, place: Place, parcel: Parcel<C>): Parcel<C> {
  let joined = parcel;
  for (const newer of listParcels<C>(place, parcel.givenAt)) {
    const content = kind.join?.(joined.content, newer.content, joined.sentAt !== undefined);
    if (content === undefined) break;
    changeParcel(newer, { content });
    removeParcel(place, joined);
    joined = newer;
  }
  return joined;
}
