/** Fields whose text is not posted yet post it now, and whatever waits for its next try is sent at once. */
export const handOverEvent = 'handover';

export const askToHandOver = () => void globalThis.dispatchEvent?.(new Event(handOverEvent));

/** Shared by all pages on which something can be typed. */
const lockName = 'typing';

/** Holds the lock until `signal`. It is let go for a moment whenever the page has handed over what was typed. */
export async function holdWhileTyping(signal: AbortSignal) {
  const handOver = () =>
    new Promise<void>((resolve) => {
      for (const [target, type] of [[globalThis, handOverEvent] as const, [signal, 'abort'] as const])
        target.addEventListener(type, () => resolve(), { once: true });
    });
  try {
    while (!signal.aborted) await navigator.locks.request(lockName, { mode: 'shared', signal }, handOver);
  } catch {
    // The page was left before it had the lock, or the browser refuses locks. To ask again would never end.
  }
}

/** Settles when every tab that was asked has handed over, however busy it is. */
export async function untilHandedOver() {
  try {
    await navigator.locks.request(lockName, () => {});
  } catch {
    // Signing out works without locks, too.
  }
}
