/** Something that was written: a pair of words, an answer, a title. */
export interface Entry {
  /** Tells it apart from all others of its scene. */
  name: string;
  /** Nothing is left of what has been removed. */
  text: string;
  /** Takes the place of what was written under this name before. */
  isChange?: boolean;
  /** How many texts were typed for it; one unless given. */
  textCount?: number;
}
export interface Written extends Entry {
  step: number;
}
export interface Problem {
  kind: 'lost' | 'twice' | 'back again' | 'out of date' | 'asked again' | 'stuck' | 'led astray' | 'left on the device';
  step: number;
  text: string;
}

/** How texts end, so that each tells its step. Half of a number is never another one. */
export const numberOf = (step: number) => String(step).padStart(2, '0');

/**
 * Sets what was written against what the servers have. Of the doubtful steps nobody knows how much was written; their
 * texts end in their number.
 */
export function compare(
  written: readonly Written[],
  stored: readonly Entry[],
  doubtfulSteps: readonly number[],
): Problem[] {
  const isDoubtful = (text: string) => doubtfulSteps.some((step) => text.endsWith(` ${numberOf(step)}`));
  const newest = new Map(written.map((entry) => [entry.name, entry]));
  const missing = [...newest.values()].flatMap(({ name, text, step }): Problem[] => {
    const found = stored.filter((entry) => entry.name === name).map((entry) => entry.text);
    const has = found.length ? found.map((other) => `"${other}"`).join(' and ') : 'nothing';
    const report = `${name}: written "${text}", the server has ${has}`;
    if (found.some(isDoubtful)) return [];
    if (!text) return found.length ? [{ kind: 'back again', step, text: report }] : [];
    if (!found.includes(text)) return [{ kind: 'lost', step, text: report }];
    return found.length > 1 ? [{ kind: 'twice', step, text: report }] : [];
  });
  const unknown = stored
    .filter(({ name }) => !newest.has(name) && !doubtfulSteps.length)
    .map(({ name, text }): Problem => ({ kind: 'twice', step: 0, text: `${name}: nobody wrote "${text}"` }));
  return [...missing, ...unknown];
}

/** Who has answered is not asked for the same again. */
export const findRepeated = (written: readonly Written[]): Problem[] =>
  written.flatMap(({ name, step, isChange }, index) => {
    const former = written.slice(0, index).find((entry) => entry.name === name);
    if (!former || isChange) return [];
    return [{ kind: 'asked again', step, text: `${name}: was answered in step ${former.step}` }];
  });
