import { useEffect, useReducer } from 'react';

export interface LazyTool<T> {
  load: () => Promise<T>;
  loading?: Promise<void>;
  loaded?: T;
}

/**
 * A module that loads when a component first needs it. After a failure, the next component that needs it tries again.
 */
export function useLazyTool<T>(tool: LazyTool<T>, isNeeded: boolean): T | undefined {
  const [, drawAgain] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (isNeeded && !tool.loaded) void fetchTool(tool).then(drawAgain);
  }, [tool, isNeeded]);
  return isNeeded ? tool.loaded : undefined;
}

function fetchTool<T>(tool: LazyTool<T>) {
  tool.loading ??= tool.load().then(
    (loaded) => {
      tool.loaded = loaded;
    },
    () => {
      tool.loading = undefined;
    },
  );
  return tool.loading;
}
