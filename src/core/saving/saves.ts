import { createPauses, mayHaveArrived, pause } from '../outbox/pauses.ts';
import { every, type Fail, type Trigger, type Watcher, type WorkerTools } from '../workers.ts';
import { savingMoved, selectSaveQueue } from './reducer.ts';
import { isUnsaved, type SaveEvent } from './saveQueue.ts';

interface Saving<P, S> {
  /** What names the document from its first change to its last. */
  getDocument: (payload: P) => string;
  /** Whether this publishes or deletes the document, for example. */
  isStep?: (payload: P) => boolean;
  /**
   * Nothing else of the document is on its way meanwhile. It is told what the save before it has returned, and returns
   * what the next one has to know. It sends with `outlivesPage`.
   */
  send: (payload: P, tools: WorkerTools, saved: S | undefined) => Promise<S>;
  /** Looks for the document that a first save may have created, and returns what that save would have returned. */
  find?: (payload: P, tools: WorkerTools) => Promise<S | undefined>;
  /** Hears when a save fails for the first time, and when it is given up. */
  fail: Fail<P>;
}

/** Runs for every action of the type, one at a time for each document, as the picture in `saveQueue.ts` shows. */
export function saves<P extends object, S>(trigger: Trigger<P>, saving: Saving<P, S>): Watcher {
  const { getDocument, isStep = () => false, fail } = saving;
  const connect = (payload: P, tools: WorkerTools) => {
    const document = getDocument(payload);
    const move = (event: SaveEvent) => tools.put(savingMoved({ document, event }));
    return { move, getQueue: () => tools.select(selectSaveQueue(document)) };
  };

  async function deliver(payload: P, tools: WorkerTools) {
    const { move, getQueue } = connect(payload, tools);
    const { doubt } = getQueue();
    if (doubt) move({ type: 'look', saved: await saving.find?.(doubt as P, tools) });
    try {
      const saved = await saving.send(payload, tools, getQueue().saved as S | undefined);
      move({ type: 'accept', content: payload, saved });
    } catch (failure) {
      if (mayHaveArrived(failure)) move({ type: 'doubt', content: payload });
      throw failure;
    }
  }

  return every(
    trigger,
    async (payload, tools) => {
      const { move, getQueue } = connect(payload, tools);
      const getPauseMs = createPauses();
      move({ type: 'change', save: { content: payload, isStep: isStep(payload) } });
      for (let isFirstTry = true; isUnsaved(getQueue(), payload); )
        if (getQueue().sending !== payload) await tools.take(savingMoved);
        else
          try {
            await deliver(payload, tools);
          } catch (failure) {
            const pauseMs = isStep(payload) || !mayHaveArrived(failure) ? undefined : getPauseMs(failure);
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
}
