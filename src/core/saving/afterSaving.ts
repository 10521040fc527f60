import type { Watcher, WorkerTools } from '../workers.ts';
import { savingMoved, selectIsAllSaved } from './reducer.ts';

/** A worker that loads what an editor may just have written: it waits until the server has that. */
export const afterSaving = (watcher: Watcher): Watcher => ({
  ...watcher,
  async work(payload: never, tools: WorkerTools) {
    while (!tools.select(selectIsAllSaved)) await tools.take(savingMoved);
    await watcher.work(payload, tools);
  },
});
