export const tryMs = 4000;

/**
 * For a request that a whole class waits for. A connection that has died without a word is given up early: the next try
 * takes another one.
 */
export const limitTry = (limitMs = tryMs) => ({ signal: AbortSignal.timeout(limitMs) });
