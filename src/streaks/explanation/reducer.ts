import { createReducer } from '@reduxjs/toolkit';
import { toggleStreaksModal } from '../actions.ts';

export interface WithStreaksModal {
  streaksModalReducer: { open: boolean; type: 'streak' | 'freeze' | '' };
}
const initialState: WithStreaksModal['streaksModalReducer'] = { open: false, type: '' };

/** Closing keeps `type`: the text stands until the dialog has faded out. */
export const streaksModalReducer = createReducer(initialState, (on) => {
  on.addCase(toggleStreaksModal, (state, { payload }) => ({ ...state, ...payload.data }));
});

export const selectStreaksModal = (state: WithStreaksModal) => state.streaksModalReducer;
