import {
  createListenerMiddleware,
  type Dispatch,
  type ListenerEffectAPI,
  type Middleware,
  type MiddlewareAPI,
  type PayloadAction,
  TaskAbortError,
  type UnknownAction,
} from '@reduxjs/toolkit';
import { isSamePage } from './addresses/address.ts';
import { history } from './addresses/history.ts';
import { reportFailure } from './failures/errorReporting.ts';
import { handleError } from './failures/errors.ts';
import { ExpectedFailure } from './failures/expectedFailure.ts';
import { clearNotifications } from './failures/toasts.ts';
import { fetchPart } from './lazy.tsx';
import { apiRequest, isApiFailure } from './requests/api.ts';
import { clearUserData } from './session/session.ts';
import type { Watcher, WorkerTools } from './workers.ts';

/** Workers that load when one of their actions is first dispatched. */
export interface LateWorkers {
  /** The module of their actions (`import * as`), or several modules spread into one record. */
  actions: Record<string, unknown>;
  /** `() => import('./…/workers.ts')` */
  load: () => Promise<Record<string, unknown>>;
}
type Handle = (action: UnknownAction) => void;

/** The page on which an action was dispatched whose workers had still to load. */
const pagesOfWaiting = new WeakMap<UnknownAction, string>();

/** Runs the workers, after the reducers have seen the action: the first ones from the start, the others once loaded. */
export function createWorkerMiddleware(watchers: Watcher[], lateWorkers: LateWorkers[] = []) {
  const owned = new Set<string>();
  const handles: Handle[] = [];
  let api: MiddlewareAPI;
  const start = (added: Watcher[]) => {
    for (const { type } of added) {
      if (owned.has(type)) throw new Error(`The action type ${type} has two workers`);
      owned.add(type);
    }
    return startWorkers(added, api);
  };
  /** These workers answer what has happened, too. */
  const add = (added: Watcher[], late: LateWorkers[], past: UnknownAction[] = []) => {
    const latecomers = [start(added), ...late.map((workers) => startWhenNeeded(workers, start, api))];
    handles.push(...latecomers);
    for (const action of past) for (const handle of latecomers) handle(action);
  };
  const middleware: Middleware = (given) => {
    api = given;
    add(watchers, lateWorkers);
    return (next) => (action) => {
      const result = next(action);
      for (const handle of handles) handle(action as UnknownAction);
      return result;
    };
  };
  return Object.assign(middleware, { add });
}

/**
 * From the first action on, all that is dispatched waits for the workers, who then meet it in its order: also the news
 * that the page which asked has closed. When they do not load, it waits on: the next action tries again, and so does
 * the device when it is online.
 */
function startWhenNeeded(
  { actions, load }: LateWorkers,
  start: (watchers: Watcher[]) => Handle,
  api: MiddlewareAPI,
): Handle {
  const types = listTypes(actions);
  let handle: Handle | undefined;
  let waiting: UnknownAction[] = [];
  let isLoading = false;

  const fetchWorkers = async () => {
    if (handle || isLoading) return;
    isLoading = true;
    try {
      handle = start(listWatchers(await fetchPart(load)));
      for (const action of waiting) handle(action);
      waiting = [];
    } catch (failure) {
      reportMistake(failure);
      api.dispatch(handleError(failure, 'notification'));
      globalThis.addEventListener?.('online', fetchWorkers, { once: true });
    }
    isLoading = false;
  };

  return (action) => {
    if (handle) return handle(action);
    if (clearUserData.match(action)) waiting = [];
    const isOwn = types.has(action.type);
    if (isOwn || waiting.length) {
      waiting.push(action);
      pagesOfWaiting.set(action, history.location.pathname);
    }
    if (isOwn) void fetchWorkers();
  };
}

/** Several features share the type of `clearNotifications`. Closing one of them needs no workers of the others. */
export const listTypes = (actions: LateWorkers['actions']) =>
  new Set(
    Object.values(actions)
      .map((action) => (action as { type?: string } | undefined)?.type)
      .filter((type) => type !== undefined && type !== clearNotifications.type),
  );
export const listWatchers = (module: Record<string, unknown>) => Object.values(module).filter(Array.isArray).flat();

function startWorkers(watchers: Watcher[], api: MiddlewareAPI): Handle {
  const listener = createListenerMiddleware();
  let session = 0;
  listener.startListening({ type: clearUserData.type, effect: () => void session++ });
  for (const { type, isLatest, endedBy, work, fail } of watchers)
    listener.startListening({
      predicate: (action) => action.type === type || action.type === endedBy,
      effect: async (action, run) => {
        if (isLatest || action.type === endedBy) run.cancelActiveListeners();
        if (action.type === endedBy) return;
        const { payload } = action as PayloadAction<never>;
        const ownSession = session;
        const endIfReplaced = () => {
          run.throwIfCancelled();
          if (session !== ownSession) throw new FormerUser();
        };
        const page = pagesOfWaiting.get(action) ?? history.location.pathname;
        const tools = createTools(run, page, endIfReplaced);
        try {
          await work(payload, tools).catch((failure) => {
            reportMistake(failure);
            endIfReplaced();
            return fail(failure, payload, tools);
          });
        } catch (end) {
          reportMistake(end);
        }
      },
    });
  // The reducers have seen the action already.
  return listener.middleware(api as never)((action) => action);
}

const createTools = (
  run: ListenerEffectAPI<unknown, Dispatch>,
  page: string,
  endIfReplaced: () => void,
): WorkerTools => ({
  apiRequest: async (...request) => {
    endIfReplaced();
    try {
      return (await run.pause(apiRequest(...request))) as never;
    } finally {
      endIfReplaced();
    }
  },
  put: (next) => {
    endIfReplaced();
    run.dispatch(next);
  },
  select: (selector) => selector(run.getState() as never),
  take: async (...triggers) => {
    const [taken] = await run.take((next) => triggers.some((trigger) => trigger.type === next.type));
    endIfReplaced();
    return taken;
  },
  isHere: () => isSamePage(page, history.location.pathname),
  signal: run.signal,
});

/** Ends a run that was started by a user who has signed out since. */
class FormerUser extends ExpectedFailure {}

/** The browsers' words for a file of the application that did not load. */
const missingPiece = /imported module|module script|preload CSS/;
const isExpected = (thrown: unknown) =>
  isApiFailure(thrown) ||
  thrown instanceof ExpectedFailure ||
  thrown instanceof TaskAbortError ||
  (thrown instanceof Error && missingPiece.test(thrown.message));

/** However the failure is shown, even not at all, our own mistakes are seen. */
function reportMistake(thrown: unknown) {
  if (isExpected(thrown)) return;
  console.error(thrown);
  reportFailure(thrown);
}
