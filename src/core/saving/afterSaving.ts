import { type Watcher, type WorkerTools, within } from '../workers.ts';
import { savingMoved, selectIsAllSaved, type WithSaving } from './reducer.ts';
import type { SaveQueue } from './saveQueue.ts';

/** Enough for a line that was gone for a moment. One document that no server accepts must not hold up every page. */
const longestWaitMs = 8000;

/**
 * A worker that loads what an editor may just have written: it waits until the server has that. For what `isOwn` names
 * it waits as long as it takes, because whoever goes on writing from an older state would undo the newer one.
 */
export const afterSaving = <P>(watcher: Watcher, isOwn?: (queue: SaveQueue, payload: P) => boolean): Watcher => ({
  ...watcher,
  async work(payload: never, tools: WorkerTools) {
    if (!tools.select(selectIsAllSaved)) {
      await within(longestWaitMs, waitUntil(selectIsAllSaved, tools), undefined);
      const isOwnSaved = ({ savingReducer }: WithSaving) =>
        !Object.values(savingReducer).some((queue) => queue.unsaved.length > 0 && isOwn?.(queue, payload));
      await waitUntil(isOwnSaved, tools);
    }
    await watcher.work(payload, tools);
  },
});

async function waitUntil(isSaved: (state: WithSaving) => boolean, { select, take }: WorkerTools) {
  while (!select(isSaved)) await take(savingMoved);
}
