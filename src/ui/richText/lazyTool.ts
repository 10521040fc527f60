/*
 * Shares one load among all components that use the same `LazyTool`, because the promise and the
 * result are kept on that object. `fetchTool` does the loading, and the hook adds the retries and
 * redraws its component when the tool is there.
 */
import { useEffect, useReducer } from 'react';

export interface LazyTool<T> {
  load: () => Promise<T>;
  loading?: Promise<void>;
  loaded?: T;
}

const retryDelayMs = 5000;

/** A module that loads when a component first needs it, and is asked for until it is there. */
export function useLazyTool<T>(tool: LazyTool<T>, isNeeded: boolean): T | undefined {
  const [, drawAgain] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (!isNeeded || tool.loaded) return;
    let timer = 0;
    let isLeft = false;
    const load = async () => {
      await fetchTool(tool);
      if (isLeft) return;
      // `fetchTool` does not reject, so only `loaded` tells whether it worked.
      if (tool.loaded) drawAgain();
      else timer = window.setTimeout(load, retryDelayMs);
    };
    void load();
    return () => {
      isLeft = true;
      clearTimeout(timer);
    };
  }, [tool, isNeeded]);
  // Undefined also for a tool that has loaded, as long as this component does not need it.
  return isNeeded ? tool.loaded : undefined;
}

export function fetchTool<T>(tool: LazyTool<T>) {
  tool.loading ??= tool.load().then(
    (loaded) => {
      tool.loaded = loaded;
    },
    () => {
      // Forgetting the failed promise lets the next call try again. After a success it stays, so
      // `load` does not run twice.
      tool.loading = undefined;
    },
  );
  return tool.loading;
}
