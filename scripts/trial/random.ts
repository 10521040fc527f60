/** A number from 0 to 1, as `Math.random` gives it. */
export type Random = () => number;

/** The same numbers for the same name, whatever has happened before. */
export function createRandom(name: string): Random {
  let state = 0;
  for (const letter of name) state = Math.imul(state ^ letter.charCodeAt(0), 0x9e3779b1) ^ (state >>> 15);
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

export const pick = <T>(choices: readonly T[], random: Random) => choices[Math.floor(random() * choices.length)] as T;
export const draw = (from: number, to: number, random: Random) => Math.floor(from + random() * (to - from + 1));
