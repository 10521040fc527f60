/**
 * Waits until nobody else does work of this name, in whatever tab, and then does it. Whoever asks first comes first; a tab
 * that closes lets the next one in.
 */
export async function inTurn<T>(name: string, work: () => Promise<T>): Promise<T> {
  let hasBegun = false;
  const begin = () => {
    hasBegun = true;
    return work();
  };
  try {
    return await navigator.locks.request(name, begin);
  } catch (failure) {
    if (hasBegun) throw failure;
    return inTurnOfTab(name, work);
  }
}

const turns = new Map<string, Promise<unknown>>();

/** Some browsers refuse locks to a page. Then it does not wait for other tabs, but its own work still keeps its order. */
function inTurnOfTab<T>(name: string, work: () => Promise<T>): Promise<T> {
  const turn = (turns.get(name) ?? Promise.resolve()).then(work, work);
  turns.set(name, turn);
  return turn;
}
