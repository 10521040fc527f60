/**
 * Waits until nobody else does work of this name, in whatever tab, and then does it. Whoever asks first comes first; a tab
 * that closes lets the next one in.
 */
export const inTurn = <T>(name: string, work: () => Promise<T>): Promise<T> => navigator.locks.request(name, work);
