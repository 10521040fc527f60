import type { Page } from 'playwright';

/** A number from 0 to 1, as `Math.random` gives it. */
export type Random = () => number;

/** The sandbox of one exercise, as its user talks to it. */
export interface Sandbox {
  get: <T>(path: string) => Promise<T>;
  post: <T>(path: string, data?: object) => Promise<T>;
  remove: (path: string) => Promise<unknown>;
}

/** One exercise, as a user goes through it. */
export interface Exercise {
  /** The address of its page. */
  page: string;
  /** Where its answers go. */
  answerPath: string;
  /** Waits for the next question and answers it. Tells what the servers have to record; undefined when nothing is asked. */
  answerNext: (page: Page) => Promise<string | undefined>;
  /** What the servers have recorded, and how many results it came to. */
  readRecords: () => Promise<{ answers: string[]; resultCount: number }>;
}

/** Begins an exercise for the user of the sandbox. */
export type Player = (sandbox: Sandbox, random: Random) => Promise<Exercise>;

export const pick = <T>(choices: readonly T[], random: Random) => choices[Math.floor(random() * choices.length)] as T;
