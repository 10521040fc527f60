import type { UnknownAction } from '@reduxjs/toolkit';

/** Lets the few functions outside screens and workers dispatch actions. */
let dispatchToStore: (action: UnknownAction) => void = () => {};

export const connectDispatch = (dispatch: typeof dispatchToStore) => {
  dispatchToStore = dispatch;
};
export const dispatch = (action: UnknownAction) => dispatchToStore(action);
