import { type Watcher, type WorkerTools, within } from '../workers.ts';
import { savingMoved, type WithSaving } from './reducer.ts';
import type { SaveQueue } from './saveQueue.ts';

/** Enough for a line that was gone for a moment. One document that no server accepts must not hold up every page. */
const longestWaitMs = 8000;
/** The saves that a page has waited for in vain. The next page does not. */
const stuck = new WeakSet<object>();

/**
 * A worker that loads what an editor may just have written: it waits until the server has that. For what `isOwn` names
 * it waits as long as it takes, because whoever goes on writing from an older state would undo the newer one.
 */
export const afterSaving = <P>(
  watcher: Watcher,
  isOwn: (queue: SaveQueue, payload: P) => boolean = () => false,
): Watcher => ({
  ...watcher,
  async work(payload: never, tools: WorkerTools) {
    const listSaves = () => listQueues(tools).flatMap(({ unsaved }) => unsaved.map(({ content }) => content));
    const isWaiting = () => listSaves().some((content) => !stuck.has(content));
    const isOwnWaiting = () => listQueues(tools).some((queue) => queue.unsaved.length > 0 && isOwn(queue, payload));
    if (isWaiting()) {
      await within(longestWaitMs, waitWhile(isWaiting, tools), undefined);
      for (const content of listSaves()) stuck.add(content);
    }
    if (isOwnWaiting()) await waitWhile(isOwnWaiting, tools);
    await watcher.work(payload, tools);
  },
});

const listQueues = ({ select }: WorkerTools) => Object.values(select(({ savingReducer }: WithSaving) => savingReducer));

async function waitWhile(isWaiting: () => boolean, { take }: WorkerTools) {
  while (isWaiting()) await take(savingMoved);
}
