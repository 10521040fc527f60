/** A connection can die without a word. Whoever waits for its reply is told after this time. */
export const patienceMs = 30_000;
