import type { UserData } from '../records.ts';
import { getUserOfTab, isUserNamed, setKnownUserId } from '../session/knownUser.ts';
import { getUserDataSuccess } from '../user/actions.ts';
import { selectSidebar } from '../user/selectors.ts';
import { type Watcher, type WorkerTools, within } from '../workers.ts';
import { parcelSettled, type WithOutbox, waitedInVain } from './reducer.ts';

/** Enough for a line that was gone for a moment. What no server accepts must not hold up every page. */
const longestWaitMs = 8000;

const isWaiting = ({ outboxReducer }: WithOutbox) =>
  Object.values(outboxReducer).some(({ underWay, isStuck }) => underWay > 0 && !isStuck);

/** Only then can anybody tell what an earlier page has left on the device. After signing in that takes a moment. */
export async function untilUserIsNamed(tools: WorkerTools) {
  if (!getUserOfTab()) await askForUser(tools);
}

/** Also where the device knows the user: only the servers' word makes the open page theirs. */
export async function askForUser({ apiRequest, select, take }: WorkerTools) {
  if (isUserNamed()) return;
  if (select(selectSidebar).loading) {
    await within(longestWaitMs, take(getUserDataSuccess), undefined);
    return;
  }
  // Some pages show nothing of the user.
  const { data } = await apiRequest<UserData>('get_user_data');
  if (data.id) setKnownUserId(data.id);
}

/** Waits until the servers have what was written in this tab. When that takes too long, nobody waits for it again. */
export async function untilSent({ select, take, put }: WorkerTools) {
  const wait = async () => {
    while (select(isWaiting)) await take(parcelSettled);
  };
  await within(longestWaitMs, wait(), undefined);
  if (select(isWaiting)) put(waitedInVain());
}

/** A worker that loads what somebody may just have written in this tab: it waits until the servers have that. */
export const afterSending = (watcher: Watcher): Watcher => ({
  ...watcher,
  async work(payload: never, tools: WorkerTools) {
    // Who waits for nothing does not wait a moment, since the page may be left at once.
    if (tools.select(isWaiting)) await untilSent(tools);
    await watcher.work(payload, tools);
  },
});
