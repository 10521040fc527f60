import type { UnknownAction } from '@reduxjs/toolkit';
import { shows, type WorkerTools } from '../core/workers.ts';

/** A toast, and what was pressed can be pressed again. */
export const showsToast =
  (end: () => UnknownAction) =>
  (failure: unknown, { errorCallback }: { errorCallback?: () => void }, tools: WorkerTools) => {
    shows('notification', end)(failure, undefined, tools);
    errorCallback?.();
  };
