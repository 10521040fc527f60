const pauseMs = 250;

export const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Looks again and again until there is something, and returns it. */
export async function waitUntil<T>(look: () => Promise<T>, timeoutMs: number): Promise<T> {
  const end = Date.now() + timeoutMs;
  for (;;) {
    const found = await look();
    if (found || Date.now() > end) return found;
    await pause(pauseMs);
  }
}
