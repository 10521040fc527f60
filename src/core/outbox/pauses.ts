import { isApiFailure, statusOf } from '../requests/api.ts';
import { handOverEvent } from './handOver.ts';

/** After a request that has not reached the server. */
const noServerPauseMs = 5000;
/** After faults of the server. There are only two: the request itself may cause the fault, and others are to go first. */
const faultPausesMs = [1000, 5000];
/** Nothing goes before a document, and its user may be waiting for it. */
const documentPausesMs = [1000, 1000, 2000, 3000];

/** Tells after each failure how long to wait before the next try. Undefined when others are to go first. */
export function createPauses(isDocument: boolean) {
  const faultPauses = [...(isDocument ? documentPausesMs : faultPausesMs)];
  return (failure: unknown) =>
    hasMetNoServer(failure) ? noServerPauseMs : (faultPauses.shift() ?? (isDocument ? noServerPauseMs : undefined));
}

/** The server has understood the request, and will not take it later either. A 401 is about the session, not about it. */
export function isRefusal(failure: unknown) {
  const status = statusOf(failure) ?? 0;
  return status >= 400 && status < 500 && ![401, 408, 429].includes(status);
}

const hasMetNoServer = (failure: unknown) =>
  isApiFailure(failure) && [undefined, 502, 503, 504].includes(failure.response?.status);

const alarms = new EventTarget();
/** Ends the pauses of this name. */
export const endPauses = (name: string) => void alarms.dispatchEvent(new Event(name));

/**
 * Ends early when the device is online again, when somebody waits for what is still to be sent, or when the pauses of this
 * name are ended.
 */
export const pause = (ms: number, name = '') =>
  wait(ms, [globalThis, 'online'], [globalThis, handOverEvent], [alarms, name]);

/** Ends early with one of these events. */
export const wait = (ms: number, ...events: [target: Partial<EventTarget>, name: string][]) =>
  new Promise<void>((resolve) => {
    const end = () => {
      clearTimeout(timer);
      for (const [target, name] of events) target.removeEventListener?.(name, end);
      resolve();
    };
    const timer = setTimeout(end, ms);
    for (const [target, name] of events) target.addEventListener?.(name, end);
  });
