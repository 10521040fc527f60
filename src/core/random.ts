/** A whole number from `min` to `max`, both included. */
export const randomInt = (min: number, max: number, random = Math.random) =>
  min + Math.floor(random() * (max - min + 1));

/** For tests: as `Math.random`, but the same numbers for the same seed. */
export function seedRandom(seed: number) {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}
