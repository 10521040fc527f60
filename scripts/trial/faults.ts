/*
 * Disturbs an exercise by cutting the connection, by having the sandbox spoil requests that carry
 * answers, or by moving the user to another place or tab. A drawn fault does nothing until its
 * `cause` is called, and the exercise has to go on in the page that this returns. Faults can
 * outlast the call, so `heal` ends them.
 */
import type { BrowserContext, Page } from 'playwright';
import { type Exercise, pick, type Random, type Sandbox } from './exercise.ts';

interface Trial {
  context: BrowserContext;
  sandbox: Sandbox;
  exercise: Exercise;
  random: Random;
}
interface Fault {
  name: string;
  /** Returns the tab in which the user goes on. */
  cause: (page: Page) => Promise<Page>;
}

/** What can happen to somebody who practises on the train, just after an answer. */
export function createFaults({ context, sandbox, exercise, random }: Trial) {
  // Both ends can come up: from 1 to 2, a random number below 0.5 gives 1, any other 2.
  const draw = (from: number, to: number) => Math.floor(from + random() * (to - from + 1));
  const serverFault = (name: string, fault: object): Fault => ({
    name: `${name} ${JSON.stringify(fault)}`,
    cause: async (page) => {
      await sandbox.post('/sandbox/faults', { path: exercise.answerPath, method: 'POST', ...fault });
      return page;
    },
  });
  const connect = () => context.setOffline(false);
  const visit = (name: string, go: (page: Page) => Promise<Page | unknown>): Fault => ({
    name,
    cause: async (page) => {
      // An earlier fault may still keep the context offline, and then no page would load.
      await connect();
      const next = await go(page);
      // A reload gives a response or null, going back gives nothing; only a new tab has `goto`.
      return next && typeof next === 'object' && 'goto' in next ? (next as Page) : page;
    },
  });

  const kinds: (() => Fault)[] = [
    () => {
      const ms = draw(200, 8000);
      return {
        name: `no line for ${ms} ms`,
        cause: async (page) => {
          await context.setOffline(true);
          // Not awaited, so that the user goes on while offline. The context may be closed by
          // then, hence the empty catch.
          setTimeout(() => connect().catch(() => {}), ms);
          return page;
        },
      };
    },
    () => serverFault('slow', { delayMs: draw(200, 5000), times: 1 }),
    () => serverFault('failing', { status: 500, times: draw(1, 5) }),
    () => serverFault('absent', { status: 503, times: draw(1, 2) }),
    () => serverFault('reply lost', { status: pick([500, 504], random), isCarriedOut: true, times: 1 }),
    () => visit('reload', (page) => page.reload()),
    () =>
      visit('back, and again', async (page) => {
        await page.goto('/en/learn/recent');
        await page.goBack();
      }),
    () =>
      visit('another tab', async () => {
        const other = await context.newPage();
        await other.goto(exercise.page);
        return other;
      }),
  ];

  return {
    /** After three answers out of five something goes wrong. */
    draw: () => (random() < 0.6 ? pick(kinds, random)() : undefined),
    heal: async () => {
      await connect();
      await sandbox.remove('/sandbox/faults');
    },
  };
}
