import type { BrowserContext, Page } from 'playwright';
import type { Problem } from './comparison.ts';
import { draw, pick, type Random } from './random.ts';
import type { Scene } from './scene.ts';
import { closeTab, crash, listLeft, turn } from './tabs.ts';
import { pause, waitUntil } from './waitUntil.ts';
import { enter, getAccountButton, home, open, patienceMs, signIn, type World } from './world.ts';

/** What can go wrong around one step of the work. */
export interface Trouble {
  name: string;
  /** Begins before the step, so that its request meets it. */
  begin?: (page: Page) => Promise<unknown>;
  /** Comes just after the step. Returns the tab in which the work goes on. */
  follow?: (page: Page) => Promise<Page>;
}

/** Hears what a user would complain about, and what helps to understand it. */
export interface Report {
  complain: (kind: Problem['kind'], text: string) => void;
  note: (text: string) => void;
  /** Whether the servers have all that was written. */
  isComplete: () => Promise<boolean>;
}

export type Troubles = ReturnType<typeof createTroubles>;

export function createTroubles({ devices, sandbox }: World, scene: Scene, { complain, note, isComplete }: Report) {
  /** In place of the former one. Otherwise they would add up until nobody could wait any longer. */
  const setFault = async (fault: object) => {
    await sandbox.remove('/sandbox/faults');
    await sandbox.post('/sandbox/faults', { ...scene.getRequest(), times: 1, ...fault });
  };
  const connect = (device: BrowserContext) => device.setOffline(false).catch(() => {});
  const heal = async () => {
    await Promise.all(devices.map(connect));
    await sandbox.remove('/sandbox/faults');
  };

  const serverFault = (name: string, fault: object): Trouble => ({
    name: `${name} ${JSON.stringify(fault)}`,
    begin: () => setFault(fault),
  });
  const faults: ((random: Random) => Trouble)[] = [
    (random) => {
      const ms = draw(200, 4000, random);
      return {
        name: `no line for ${ms} ms`,
        begin: async (page) => {
          await page.context().setOffline(true);
          setTimeout(connect, ms, page.context());
        },
      };
    },
    (random) => serverFault('slow', { delayMs: draw(200, 3000, random) }),
    (random) => serverFault('failing', { status: 500, times: draw(1, 4, random) }),
    (random) => serverFault('absent', { status: 503, times: draw(1, 2, random) }),
    (random) => serverFault('reply lost', { status: pick([0, 0, 500, 504], random), isCarriedOut: true }),
    () => ({ name: 'tokens expired', begin: () => sandbox.post('/sandbox/expire-tokens') }),
    () => ({
      name: 'session ended by the server',
      begin: async (page) => {
        await connect(page.context());
        await setFault({ endsSessions: true });
      },
      follow: async (page) => {
        const noticed = await page.waitForURL(/sign-in/, { timeout: 12_000 }).then(
          () => true,
          () => false,
        );
        if (noticed) return comeBack(page, true);
        note('no request has noticed it');
        await heal();
        return page;
      },
    }),
  ];

  /** What was begun last may reach the servers only once the application is open again. */
  async function goToWork(page: Page) {
    let address = await scene.findAddress();
    if (!address) {
      await page.goto(home);
      address = await waitUntil(scene.findAddress, patienceMs);
    }
    if (!address) throw new Error('There is nothing to go on with');
    await page.goto(address);
    return page;
  }
  /** A new tab for one that is gone. */
  const reopen = async (device: BrowserContext) => {
    await connect(device);
    return goToWork(await device.newPage());
  };
  /** In the tab where it is open, if there is another one than `former`. */
  async function takeUp(device: BrowserContext, former?: Page) {
    const places = [scene.start, await scene.findAddress()];
    const isAtWork = (tab: Page) => places.some((place) => place && new URL(tab.url()).pathname.startsWith(place));
    const tab = device.pages().find((other) => other !== former && isAtWork(other));
    if (!tab) return;
    await turn(tab, 'visible');
    // One that was left open in front hears of its user only now.
    await tab.keyboard.press('Shift');
    await pause(momentMs);
    // Where somebody has signed in anew, the other tabs go home.
    return isAtWork(tab) ? tab : undefined;
  }
  /** Signs in where the work was. Whom the servers have signed out is led back to it. */
  async function comeBack(page: Page, isLedBack: boolean) {
    await connect(page.context());
    await signIn(page);
    const address = await scene.findAddress();
    const { pathname } = new URL(page.url());
    // A new list keeps the address of its editor, which finds it again.
    if (address && [address, scene.start].some((place) => pathname.startsWith(place))) return page;
    if (address && isLedBack) complain('led astray', `signing in has led to ${pathname} instead of ${address}`);
    return goToWork(page);
  }
  /** In a new tab, since whatever was going on in this one may not have ended. */
  async function beginAgain(page: Page) {
    await heal();
    await closeTab(page);
    return goToWork(await enter(page.context()));
  }
  /** Who is asked whether to throw something away says no, and goes on. */
  async function logOut(page: Page) {
    const question = page.getByRole('dialog').getByRole('button', { name: 'Cancel' });
    const account = getAccountButton(page);
    const isAsked = async (next: Promise<unknown>) =>
      Promise.race([question.waitFor().then(() => true), next.then(() => false)]);
    const steps = [
      () => account.waitFor(),
      async () => {
        await account.click();
        await page.getByRole('button', { name: 'Logout' }).click();
        await page.waitForURL(/sign-in/);
      },
    ];
    for (const go of steps)
      if (await isAsked(go())) {
        note('asked before signing out');
        await question.click();
        return false;
      }
    const left = await page.evaluate(listLeft);
    if (left.length) complain('left on the device', left.join('\n'));
    return true;
  }

  const visits: ((random: Random) => Trouble)[] = [
    () => ({
      name: 'reload',
      follow: async (page) => {
        await connect(page.context());
        await page.reload();
        return page;
      },
    }),
    () => ({
      name: 'away and back',
      follow: async (page) => {
        await connect(page.context());
        await page.goto(home);
        await page.goBack();
        return page;
      },
    }),
    () => ({
      name: 'tab closed, opened anew',
      follow: async (page) => {
        await closeTab(page);
        return reopen(page.context());
      },
    }),
    () => ({
      name: 'tab thrown away by the phone, opened anew',
      follow: async (page) => {
        await turn(page, 'hidden');
        // After a crash without a line, Playwright cannot bring it back.
        await connect(page.context());
        await crash(page);
        return reopen(page.context());
      },
    }),
    () => ({
      name: 'on in a new tab',
      follow: async (page) => {
        await turn(page, 'hidden');
        return reopen(page.context());
      },
    }),
    (random) => {
      const isHere = random() < 0.5;
      const isAbsent = random() < 0.5;
      let returning: NodeJS.Timeout;
      return {
        name: `"Logout" ${isHere ? 'here' : 'in another tab'}${isAbsent ? ', while nothing can be sent' : ''}`,
        begin: async () => {
          if (!isAbsent) return;
          await setFault({ status: 503, times: undefined });
          // Whoever publishes waits for the servers, and does not sign out before.
          returning = setTimeout(heal, absenceMs);
        },
        follow: async (page) => {
          clearTimeout(returning);
          if (isHere) await page.locator(wayOut).first().click();
          else await turn(page, 'hidden');
          const place = isHere ? page : await connect(page.context()).then(() => open(page.context(), home));
          const isOut = await logOut(place);
          await heal();
          if (!isHere) {
            await place.close();
            // The tab may just be on its way to signing in.
            await turn(page, 'visible').catch(() => {});
          }
          if (isOut) return comeBack(page, false);
          return isHere ? goToWork(page) : page;
        },
      };
    },
  ];
  const toOtherTab: Trouble = {
    name: 'on in the other tab',
    follow: async (page) => {
      await turn(page, 'hidden');
      return (await takeUp(page.context(), page)) ?? reopen(page.context());
    },
  };
  /** This one is put away or stays open, and may be without a line until it is taken up again. */
  const toOtherDevice = (random: Random): Trouble => {
    const seconds = pick([5, 15, 90], random);
    const isPutAway = random() < 0.5;
    const isCutOff = scene.isJoined && random() < 0.3;
    const state = `${isPutAway ? 'put away' : 'left open'}${isCutOff ? ' without a line' : ''}`;
    return {
      name: `on on the other device after ${seconds} s, this one is ${state}`,
      follow: async (page) => {
        const other = page.context() === devices[0] ? devices[1] : devices[0];
        if (!(await waitUntil(() => scene.isJoined?.(page) ?? isComplete(), arrivalMs))) {
          note('stays here: the servers do not have it yet');
          return page;
        }
        if (isCutOff) await page.context().setOffline(true);
        if (isPutAway) await turn(page, 'hidden');
        await pause(momentMs);
        await Promise.all(devices.map((device) => device.clock.fastForward(seconds * 1000)));
        await connect(other);
        const tab = (await takeUp(other)) ?? (await goToWork(await enter(other)));
        await pause(lookMs);
        return tab;
      },
    };
  };
  visits.push(...Array(6).fill(toOtherDevice));
  visits.push(...Array(4).fill(() => toOtherTab));

  return {
    draw: (random: Random): Trouble[] => [
      ...(random() < 0.45 ? [pick(faults, random)(random)] : []),
      ...(random() < 0.25 ? [pick(visits, random)(random)] : []),
    ],
    heal,
    beginAgain,
    logOut,
  };
}

/** So long at most servers are absent for somebody who waits for them. */
const absenceMs = 10_000;
/** Who sees that something has not been saved yet waits a little before taking the other device. */
const arrivalMs = 8000;
/** What two devices do at the same moment, nobody expects to be saved whole. */
const momentMs = 1500;
/** Who comes back looks first, and sees what has changed meanwhile. */
const lookMs = 3000;
/** The arrow or cross at the top of an editor or an exercise. */
const wayOut = '.create-list-header button, .questions-panel header button, .exercise-header [data-name=back-btn]';
