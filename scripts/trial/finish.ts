import type { Page } from 'playwright';
import type { LoggedRequest } from '../../sandbox/server/world.ts';
import type { Scene } from './scene.ts';
import { closeTab, turn } from './tabs.ts';
import type { Report, Troubles } from './troubles.ts';
import { pause, waitUntil } from './waitUntil.ts';
import { enter, home, open, type World } from './world.ts';

/** What the servers lack when the troubles are over, they get by themselves, and at the latest after the next visit. */
const arrivalMs = 10_000;
/** What is sent once too often comes by then. */
const echoMs = 1500;
/** Who has been away for so long is shown what was written elsewhere. */
const absenceMs = 15_000;

/** The troubles are over. Open editors show all that was written, another visit sends what is left, and Emma signs out. */
export async function finish({ devices, sandbox }: World, scene: Scene, troubles: Troubles, report: Report) {
  const { complain, note, isComplete } = report;
  await troubles.heal();
  await waitUntil(isComplete, arrivalMs);
  const tabs = devices.flatMap((device) => device.pages());
  for (const tab of tabs) await lookAgain(tab);
  await Promise.all(tabs.map(closeTab));
  note('all tabs are closed, and the application is opened once more');
  const pages = await Promise.all(devices.map(enter));
  await pause(echoMs);
  // At the first look, something that was written may be sent once more because its reply got lost.
  if ((await waitUntil(isComplete, arrivalMs)) && (await savesOnLooking()) && (await savesOnLooking()))
    complain('twice', 'who only looked at it has saved it again');
  for (const page of pages)
    await troubles.logOut(page).catch((failure) => complain('stuck', `on signing out: ${failure}`));

  async function lookAgain(tab: Page) {
    const { findOutdated } = scene;
    if (!findOutdated) return;
    // Whose session has ended meanwhile is led to signing in, at any moment.
    await turn(tab, 'hidden').catch(() => {});
    await tab.context().clock.fastForward(absenceMs);
    await turn(tab, 'visible').catch(() => {});
    // Other languages show only once the open cell is left.
    await tab.evaluate(() => (document.activeElement as HTMLElement | null)?.blur()).catch(() => {});
    const look = () => findOutdated(tab).catch((failure) => [String(failure)]);
    if (await waitUntil(async () => !(await look()).length, arrivalMs)) return;
    for (const text of await look()) complain('out of date', text);
  }

  /** Whether opening the work and leaving it again saves something. */
  async function savesOnLooking() {
    const { method, path } = scene.getRequest();
    const countSaves = async () => {
      const requests = await sandbox.get<LoggedRequest[]>('/sandbox/requests');
      return requests.filter((request) => request.method === method && request.path === path).length;
    };
    const count = await countSaves();
    const [device] = devices;
    const tab = await open(device, (await scene.findAddress()) ?? home);
    await pause(echoMs);
    await closeTab(tab);
    return (await countSaves()) > count;
  }
}
