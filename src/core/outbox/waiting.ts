import { getKnownUserId, getUserOfTab } from '../session/knownUser.ts';
import { getUserDataSuccess } from '../user/actions.ts';
import { type WorkerTools, within } from '../workers.ts';
import { parcelSettled, type WithOutbox, waitedInVain } from './reducer.ts';

/** Enough for a line that was gone for a moment. What no server accepts must not hold up every page. */
const longestWaitMs = 8000;

const isWaiting = ({ outboxReducer }: WithOutbox) =>
  Object.values(outboxReducer).some(({ underWay, isStuck }) => underWay > 0 && !isStuck);

/** Only then can anybody tell what an earlier page has left on the device. After signing in that takes a moment. */
export async function untilUserIsNamed({ take }: WorkerTools) {
  if (!getUserOfTab() && !getKnownUserId()) await within(longestWaitMs, take(getUserDataSuccess), undefined);
}

/** Waits until the servers have what was written in this tab. When that takes too long, nobody waits for it again. */
export async function untilSent({ select, take, put }: WorkerTools) {
  const wait = async () => {
    while (select(isWaiting)) await take(parcelSettled);
  };
  await within(longestWaitMs, wait(), undefined);
  if (select(isWaiting)) put(waitedInVain());
}
