import { isApiFailure, statusOf } from '../requests/api.ts';

/** After a request that has not reached the server. */
const noServerPauseMs = 5000;
/** After faults of the server. There are only two: the request itself may cause the fault. */
const faultPausesMs = [1000, 5000];

/**
 * For what people have written, and what is therefore sent until a server has accepted or refused it: tells after each
 * failure how long to wait before the next try. Undefined when there is to be none.
 */
export function createPauses() {
  const faultPauses = [...faultPausesMs];
  return (failure: unknown) => {
    if (hasMetNoServer(failure)) return noServerPauseMs;
    return isServerFault(failure) ? faultPauses.shift() : undefined;
  };
}

/** Whether the server may have done what it was asked, although nobody was told so. */
export const mayHaveArrived = (failure: unknown) => hasMetNoServer(failure) || isServerFault(failure);

const isServerFault = (failure: unknown) => Number(statusOf(failure)) >= 500;

const hasMetNoServer = (failure: unknown) =>
  isApiFailure(failure) && [undefined, 502, 503, 504].includes(failure.response?.status);

/** Ends early when the device is online again. */
export const pause = (ms: number) =>
  new Promise<void>((resolve) => {
    const end = () => {
      clearTimeout(timer);
      globalThis.removeEventListener?.('online', end);
      resolve();
    };
    const timer = setTimeout(end, ms);
    globalThis.addEventListener?.('online', end);
  });
