import { every, type Fail, type Trigger, type Watcher, type WorkerTools } from '../workers.ts';
import { createPauses, pause } from './pauses.ts';
import { savingMoved, selectIsAllSaved, selectSaveQueue } from './reducer.ts';
import { isUnsaved, type SaveEvent } from './saveQueue.ts';

interface Purpose {
  /** What is being written: whatever names it from the first change to the last. */
  document: string;
  /** Publishes or deletes the document, for example. */
  isStep?: boolean;
}

/**
 * Runs the worker for every action of the type, one at a time for each document, as the picture in `saveQueue.ts` shows.
 * `send` may rely on it that nothing else of the document is on its way, is told what the save before it has returned,
 * and returns what the next one has to know. `fail` hears when a save fails for the first time, and when it is given up.
 */
export const saves = <P extends object, S>(
  trigger: Trigger<P>,
  describe: (payload: P) => Purpose,
  send: (payload: P, tools: WorkerTools, saved: S | undefined) => Promise<S>,
  fail: Fail<P>,
): Watcher => {
  const connect = (payload: P, tools: WorkerTools) => {
    const { document, isStep = false } = describe(payload);
    const move = (event: SaveEvent) => tools.put(savingMoved({ document, event }));
    return { isStep, move, getQueue: () => tools.select(selectSaveQueue(document)) };
  };
  return every(
    trigger,
    async (payload, tools) => {
      const { isStep, move, getQueue } = connect(payload, tools);
      const getPauseMs = createPauses();
      move({ type: 'change', save: { content: payload, isStep } });
      for (let isFirstTry = true; isUnsaved(getQueue(), payload); )
        if (getQueue().sending !== payload) await tools.take(savingMoved);
        else
          try {
            const saved = await send(payload, tools, getQueue().saved as S | undefined);
            move({ type: 'accept', content: payload, saved });
          } catch (failure) {
            const pauseMs = isStep ? undefined : getPauseMs(failure);
            if (!pauseMs) throw failure;
            if (isFirstTry) await fail(failure, payload, tools);
            isFirstTry = false;
            move({ type: 'pause', content: payload });
            await pause(pauseMs);
            move({ type: 'repeat', content: payload });
          }
    },
    async (failure, payload, tools) => {
      try {
        await fail(failure, payload, tools);
      } finally {
        connect(payload, tools).move({ type: 'refuse', content: payload });
      }
    },
  );
};

/** A step of a worker that loads what an editor may just have written. */
export async function waitUntilSaved(tools: WorkerTools) {
  while (!tools.select(selectIsAllSaved)) await tools.take(savingMoved);
}
