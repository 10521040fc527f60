import { createAction, type UnknownAction } from '@reduxjs/toolkit';
import { advance, emptyQueue, type SaveEvent, type SaveQueue } from './saveQueue.ts';

/** What is not on the server yet, by document. It stays when its editor closes. */
export interface WithSaving {
  savingReducer: Record<string, SaveQueue>;
}

export const savingMoved = createAction<{ document: string; event: SaveEvent }>('SAVING_MOVED');

/** Not made by `createReducer`: saves are told apart by their identity, which its drafts do not have. */
export function savingReducer(state: WithSaving['savingReducer'] = {}, action: UnknownAction) {
  if (!savingMoved.match(action)) return state;
  const { document, event } = action.payload;
  return { ...state, [document]: advance(state[document] ?? emptyQueue, event) };
}

export const selectSaveQueue =
  (document: string) =>
  ({ savingReducer }: WithSaving): SaveQueue =>
    savingReducer[document] ?? emptyQueue;

export const selectIsAllSaved = ({ savingReducer }: WithSaving) =>
  Object.values(savingReducer).every(({ unsaved }) => !unsaved.length);
