const quietMs = 1000;

/**
 * Another question has taken the place of the one on the screen. Calls `act` when everybody has seen that: once nobody has
 * pressed a key for a while, since whoever goes on typing means the question before.
 */
export function whenNoticed(act: () => void) {
  const end = new AbortController();
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      end.abort();
      act();
    }, quietMs);
  };
  addEventListener('keydown', wait, { signal: end.signal, capture: true });
  wait();
}
