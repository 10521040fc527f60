import type { Page } from 'playwright';
import type { Entry } from './comparison.ts';
import type { Random } from './random.ts';
import type { Sandbox } from './world.ts';

/** One kind of work, as somebody does it step by step. */
export interface Scene {
  /** Where it begins. */
  start: string;
  /** Where the work goes on after the tab has gone; nothing while the servers do not know of it. */
  findAddress: () => Promise<string | undefined>;
  /** The request that carries what is written next. */
  getRequest: () => { method: string; path: string };
  /** Waits until the next step can be done. False when nothing is left to do. */
  prepare: (page: Page) => Promise<boolean>;
  /** One step. Tells what the servers must have from then on. */
  work: (page: Page, step: number, random: Random) => Promise<Entry[]>;
  /** What the servers have. */
  read: () => Promise<Entry[]>;
  /** What an open editor shows otherwise than the servers have it. */
  findOutdated?: (page: Page) => Promise<string[]>;
  /**
   * What is written on two devices that do not hear of each other is joined, as soon as this page has heard that the servers
   * have the work.
   */
  isJoined?: (page: Page) => Promise<boolean>;
}

export type SceneMaker = (sandbox: Sandbox, random: Random) => Promise<Scene>;
