import { isApiFailure, statusOf } from '../requests/api.ts';
import { handOverEvent } from './handOver.ts';

/** After a request that has not reached the server. */
const noServerPauseMs = 5000;
/** After faults of the server. There are only two: the request itself may cause the fault. */
const faultPausesMs = [1000, 5000];

/** Tells after each failure how long to wait before the next try. Undefined when others are to go first. */
export function createPauses() {
  const faultPauses = [...faultPausesMs];
  return (failure: unknown) => (hasMetNoServer(failure) ? noServerPauseMs : faultPauses.shift());
}

/** The server has understood the request, and will not take it later either. A 401 is about the session, not about it. */
export function isRefusal(failure: unknown) {
  const status = statusOf(failure) ?? 0;
  return status >= 400 && status < 500 && ![401, 408, 429].includes(status);
}

/** Whether the server may have done what it was asked, although nobody was told so. */
export const mayHaveArrived = (failure: unknown) => hasMetNoServer(failure) || Number(statusOf(failure)) >= 500;

const hasMetNoServer = (failure: unknown) =>
  isApiFailure(failure) && [undefined, 502, 503, 504].includes(failure.response?.status);

/** Ends early when the device is online again, when somebody waits for what is still to be sent, or with this event. */
export const pause = (ms: number, event?: string) => wait(ms, ['online', handOverEvent, ...(event ? [event] : [])]);

/** Ends early with one of these events. */
export function wait(ms: number, names: string[]) {
  return new Promise<void>((resolve) => {
    const end = () => {
      clearTimeout(timer);
      for (const name of names) globalThis.removeEventListener?.(name, end);
      resolve();
    };
    const timer = setTimeout(end, ms);
    for (const name of names) globalThis.addEventListener?.(name, end);
  });
}
