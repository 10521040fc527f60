/*
 * Holds the state of the creation dialog and the loading flags of the learning path requests. An
 * action that starts a request raises its flag, and the success, error or final action put by the
 * workers lowers it. A request that ended without one of these would leave its button loading.
 */
import { createReducer } from '@reduxjs/toolkit';
import type { LearningPathOption } from '../../records.ts';
import {
  clearModalState,
  closeLearningPath,
  closeLearningPathFinal,
  createLearningPath,
  createLearningPathError,
  createLearningPathSuccess,
  getLearningPathOptions,
  getLearningPathOptionsError,
  getLearningPathOptionsSuccess,
  manageLearningPathStep,
  manageLearningPathStepFinal,
  type PathDialog,
  toggleLearningPathCreateModal,
} from './actions.ts';

interface LearningPathState extends PathDialog {
  /** True until the first reply, so that the dialog opens on placeholders. */
  loadingOptions: boolean;
  /**
   * Null before loading and after clearing; an empty list is a reply without suggestions.
   */
  options: LearningPathOption[] | null;
  loadingCreate: boolean;
  /**
   * One flag for the whole path, not one per step: the buttons of all rows that read it load
   * together.
   */
  loadingManageStep: boolean;
  loadingClose: boolean;
}
export interface WithLearningPath {
  learningPathReducer: LearningPathState;
}

const initialState: LearningPathState = {
  modalOpen: false,
  loadingOptions: true,
  options: null,
  loadingCreate: false,
  loadingManageStep: false,
  loadingClose: false,
};

export const learningPathReducer = createReducer(initialState, (on) => {
  // For cases that need nothing from the payload. Fields not named in `change` keep their values.
  const sets = ({ type }: { type: string }, change: Partial<LearningPathState>) =>
    on.addCase(type, (state) => ({ ...state, ...change }));

  // Merged, not replaced: closing with just `modalOpen: false` leaves `requestParams` and
  // `callback` in place.
  on.addCase(toggleLearningPathCreateModal, (state, { payload: { data } }) => ({ ...state, ...data }));
  // Loading goes back to true so that the next opening starts with placeholders and not with an
  // empty dialog.
  sets(clearModalState, { modalOpen: false, loadingOptions: true, options: null });

  sets(getLearningPathOptions, { loadingOptions: true });
  on.addCase(getLearningPathOptionsSuccess, (state, { payload: { data } }) => ({
    ...state,
    options: data,
    loadingOptions: false,
  }));
  // Without options there is nothing to choose, so a failed load closes the dialog.
  sets(getLearningPathOptionsError, { loadingOptions: false, modalOpen: false });

  sets(createLearningPath, { loadingCreate: true });
  sets(createLearningPathSuccess, { loadingCreate: false, modalOpen: false });
  // The dialog stays open here, so the user keeps the choice and can submit again.
  sets(createLearningPathError, { loadingCreate: false });

  sets(manageLearningPathStep, { loadingManageStep: true });
  sets(manageLearningPathStepFinal, { loadingManageStep: false });
  sets(closeLearningPath, { loadingClose: true });
  sets(closeLearningPathFinal, { loadingClose: false });
});

export const selectLearningPath = (state: WithLearningPath) => state.learningPathReducer;
