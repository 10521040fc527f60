/**
 * What one document still owes to the server.
 *
 *                 change                     the server has it, nothing is newer
 *      saved ─────────────────► sending ──────────────────────────────────────────► saved
 *                               │  ▲ │ ▲
 *                     no answer │  │ │ └── something newer has waited: that is sent next
 *                               ▼  │ │
 *                            pausing │      after a pause, when online again, or with the next change
 *                                    │ refused
 *                                    ▼
 *                                 refused   only a change is sent again
 *
 * One save is on its way at a time. Each contains the whole document, so only the newest state waits. A step (to publish,
 * to delete) is never replaced by a state. It goes next, and takes the states before it along: none of them is sent
 * after it. When a step fails, the newest state is sent after all; the step itself is the user's to repeat.
 *
 * The first save of a new document creates it. When it gets no answer, nobody knows whether the document exists. So the
 * next save begins by looking for it.
 */
export interface SaveQueue {
  /** Oldest first: at most one state beside the one that is on its way. */
  unsaved: readonly Save[];
  /** Is on its way. */
  sending?: object;
  /** Got no answer, and will be sent again. */
  pausing?: object;
  /** The server does not want the newest state. */
  isRefused: boolean;
  /** What is known since the last save, such as the id that the first one has brought. */
  saved?: unknown;
  /** A first save that may have arrived. */
  doubt?: object;
}
interface Save {
  /** Tells one save from another. */
  content: object;
  isStep: boolean;
}
export type SaveEvent =
  | { type: 'change'; save: Save }
  | { type: 'accept'; content: object; saved: unknown }
  | { type: 'refuse'; content: object }
  | { type: 'pause'; content: object }
  /** Got no answer, and may have arrived all the same. */
  | { type: 'doubt'; content: object }
  /** Somebody has looked for the document. `saved` is absent when there is none. */
  | { type: 'look'; saved: unknown }
  | { type: 'repeat'; content: object };

export const emptyQueue: SaveQueue = { unsaved: [], isRefused: false };

export function advance(queue: SaveQueue, event: SaveEvent): SaveQueue {
  const { unsaved, sending } = queue;
  switch (event.type) {
    case 'change': {
      const kept = event.save.isStep ? unsaved : unsaved.filter(({ content, isStep }) => isStep || content === sending);
      return sendNext({ ...queue, unsaved: [...kept, event.save] });
    }
    case 'accept': {
      const place = unsaved.findIndex(({ content }) => content === event.content);
      const newer = unsaved.slice(place + 1);
      return sendNext({ unsaved: newer, isRefused: false, saved: event.saved });
    }
    case 'refuse': {
      const isStep = unsaved.some((save) => save.isStep && save.content === event.content);
      const others = without(unsaved, event.content);
      const isRefused = queue.isRefused || !isStep;
      return sendNext({ ...queue, sending: undefined, unsaved: others, isRefused });
    }
    case 'pause': {
      const isReplaced = unsaved.some((save) => !save.isStep && save.content !== event.content);
      const kept = isReplaced ? without(unsaved, event.content) : unsaved;
      return sendNext({ ...queue, sending: undefined, pausing: event.content, unsaved: kept });
    }
    case 'doubt':
      return queue.saved === undefined ? { ...queue, doubt: event.content } : queue;
    case 'look':
      return { ...queue, saved: event.saved, doubt: undefined };
    case 'repeat':
      return queue.pausing === event.content ? sendNext({ ...queue, pausing: undefined }) : queue;
  }
}

function sendNext(queue: SaveQueue): SaveQueue {
  const next = queue.unsaved.find(({ isStep }) => isStep) ?? queue.unsaved.at(-1);
  return queue.sending || !next || next.content === queue.pausing ? queue : { ...queue, sending: next.content };
}

const without = (saves: readonly Save[], content: object) => saves.filter((save) => save.content !== content);

export const isUnsaved = ({ unsaved }: SaveQueue, content: object) => unsaved.some((save) => save.content === content);
