import type { UnknownAction } from '@reduxjs/toolkit';

/** The way to the store for the few functions that stand outside screens and workers. */
let dispatchToStore: (action: UnknownAction) => void = () => {};

export const connectDispatch = (dispatch: typeof dispatchToStore) => {
  dispatchToStore = dispatch;
};
export const dispatch = (action: UnknownAction) => dispatchToStore(action);
