import { inTurn } from '../session/inTurn.ts';
import { every, shows, type Watcher, type WorkerTools } from '../workers.ts';
import { nameOf, type Place } from './folders.ts';
import type { Delivery, Kind } from './kind.ts';
import { addParcel, changeParcel, listParcels, type Parcel, putBack, removeParcel } from './parcels.ts';
import { createPauses, endPauses, wait } from './pauses.ts';
import { parcelGiven, parcelSettled, parcelsSetAside } from './reducer.ts';
import { joinNewer, noteSentOnLeaving, sendParcel } from './sendParcel.ts';

/*
 * Whatever somebody writes is a parcel. It lies on the device from the moment it is given until the servers have it. The
 * parcels of one subject (an exercise, a document) leave one after another, whatever tab they were given in.
 *
 * One that the servers keep failing with is set aside and lets the next ones pass. It is sent again whenever one of them has
 * arrived, before the last one of its subject, after a minute, and on the next visit.
 *
 * Of a document only the newest state counts. So its parcels are joined while they wait, and none is set aside: an older
 * state must never follow a newer one.
 */

/** The verdict on an answer shows before the browser has the work of a request. */
const breathMs = 50;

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
  // What a closing page still sends belongs to the tab that has posted it.
  const leave = () => sendAtOnce(kind, place, outlivePage(tools));
  if (kind.join) globalThis.addEventListener?.('pagehide', leave);
  return counted(place, tools, () =>
    afterParcels(place, tools, async (limited) => {
      if (!kind.join) await wait(breathMs, [globalThis, 'visibilitychange']);
      return sendUpTo(kind, place, parcel.givenAt, limited, parcel);
    }).finally(() => globalThis.removeEventListener?.('pagehide', leave)),
  );
}

/**
 * Sends what earlier pages have left of a subject, and tells what has become of the last parcel. An open tab asks for its turn
 * as soon as it has posted something, and so has sent that itself before this turn comes. What it posts later is left to it,
 * too, unless it closes.
 */
export function deliver<C, R>(kind: Kind<C, R>, subject: Place['subject'], tools: WorkerTools) {
  const place = { type: kind.resend.type, subject };
  return counted(place, tools, async () => {
    let last: Delivery<R> | undefined;
    let newest = listParcels<C>(place).at(-1);
    while (newest) {
      const { givenAt } = newest;
      await wait(breathMs);
      last = await afterParcels(place, tools, (limited) => {
        for (const parcel of listParcels(place)) changeParcel(parcel, { isSetAside: undefined });
        return sendUpTo(kind, place, givenAt, limited);
      });
      newest = listParcels<C>(place).findLast(({ isSetAside }) => !isSetAside);
    }
    return last;
  });
}

/** The worker that sends what an earlier page has left. */
export const resends = <C, R>(kind: Kind<C, R>): Watcher =>
  every(
    kind.resend,
    async ({ subject }, tools) => {
      await deliver(kind, subject, tools);
    },
    shows('ignore'),
  );

/** Does what must neither overtake the parcels of a subject nor be overtaken by them. */
export const afterParcels = <T>(place: Place, tools: WorkerTools, work: (tools: WorkerTools) => Promise<T>) =>
  inTurn(nameOf(place), () => work(outlivePage(tools)));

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

/** Screens know of the subject that something is on its way for as long as the work lasts. */
async function counted<R>(place: Place, tools: WorkerTools, work: () => Promise<Delivery<R> | undefined>) {
  let last: Delivery<R> | undefined;
  tools.put(parcelGiven(place));
  try {
    last = await work();
  } finally {
    tools.put(parcelSettled({ ...place, isRefused: last && last.state === 'refused' }));
    if (listParcels(place).some(({ isSetAside }) => isSetAside)) tools.put(parcelsSetAside());
  }
  return last;
}

/** Tells what has become of the last one. `own` was posted just now, and takes along what has been posted since. */
async function sendUpTo<C, R>(kind: Kind<C, R>, place: Place, end: number, tools: WorkerTools, own?: Parcel<C>) {
  let last: Delivery<R> | undefined;
  for (;;) {
    const waiting = listParcels<C>(place).filter(({ isSetAside }) => !isSetAside);
    // Whether one has arrived can only be told as long as no other one has followed it.
    const next = waiting.find(({ sentAt }) => sentAt !== undefined) ?? waiting.find(({ givenAt }) => givenAt <= end);
    if (!next) return last;
    const isLast = kind.isLast?.(next.content);
    if (isLast) await retrySetAside(kind, place, tools, () => createPauses(false));
    last = await sendParcel(kind, place, next, tools, createPauses(Boolean(kind.join)), next.key === own?.key);
    if (last?.state === 'arrived' && !isLast) await retrySetAside(kind, place, tools, () => () => undefined);
  }
}

/**
 * The page closes before the newest state of a document had its turn. Perhaps nobody opens another one on this device; who
 * does finds out whether it has arrived.
 */
function sendAtOnce<C, R>(kind: Kind<C, R>, place: Place, tools: WorkerTools) {
  const unsent = listParcels<C>(place).find(({ sentAt }) => sentAt === undefined);
  if (!unsent || !navigator.onLine) return;
  const newest = joinNewer(kind, place, unsent);
  const sending = (kind.sendAtOnce ?? kind.send)(newest, place.subject, tools);
  if (!sending) return;
  changeParcel(newest, { sentAt: Date.now() });
  noteSentOnLeaving(place);
  sending.catch(() => {});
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

/** Requests that go on when the page closes. A look that others wait for may have less patience than they. */
export const outlivePage = (tools: WorkerTools, limitMs?: number): WorkerTools => ({
  ...tools,
  apiRequest: (path, method, data, options) =>
    tools.apiRequest(path, method, data, {
      outlivesPage: true,
      signal: limitMs === undefined ? undefined : AbortSignal.timeout(limitMs),
      ...options,
    }),
});
