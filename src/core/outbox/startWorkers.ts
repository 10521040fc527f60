import { getUserDataSuccess } from '../user/actions.ts';
import { every, latest, shows, type WorkerTools } from '../workers.ts';
import { listSubjects, removeOldParcels } from './folders.ts';
import { pause } from './pauses.ts';
import { parcelsSetAside } from './reducer.ts';

const retryMs = 60_000;

/** Each kind of parcel has workers that load with this action. So nothing has to be registered here. */
function sendKept({ put }: WorkerTools) {
  for (const { type, subject } of listSubjects()) put({ type, payload: { subject } });
}

/** Whatever page the application opens on, it sends what an earlier visit has left on the device. */
export const outboxWatchers = [
  every(
    getUserDataSuccess,
    async (_user, tools) => {
      removeOldParcels();
      sendKept(tools);
    },
    shows('ignore'),
  ),
  latest(
    parcelsSetAside,
    async (_none, tools) => {
      await pause(retryMs);
      sendKept(tools);
    },
    shows('ignore'),
  ),
];
