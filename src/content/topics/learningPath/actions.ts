import { createAction } from '@reduxjs/toolkit';
import { createDataAction } from '../../../core/createDataAction.ts';
import type { LearningPathOption, Topic } from '../../records.ts';

type Id = number | string;

/** For which topic, at which level of the book, a path is looked for. */
export interface PathQuery {
  topic_id: Id;
  stream_id?: number;
}
/** The topic as it has changed: it has a path now. */
export type CreatedPath = Pick<Topic, 'learning_path'> & Partial<Topic>;

/** The dialog in which a path is chosen. `callback` receives what the new path changes in the topic. */
export interface PathDialog {
  modalOpen: boolean;
  requestParams?: PathQuery;
  callback?: (changes: CreatedPath) => void;
}
export const toggleLearningPathCreateModal = createDataAction<PathDialog>('TOGGLE_LEARNING_PATH_CREATE_MODAL');
/** The dialog has closed. */
export const clearModalState = createAction('CLEAR_LEARNING_PATH_MODAL_STATE');

export const getLearningPathOptions = createDataAction<PathQuery>('GET_LEARNING_PATH_OPTIONS');
export const getLearningPathOptionsSuccess = createDataAction<LearningPathOption[]>(
  'GET_LEARNING_PATH_OPTIONS_SUCCESS',
);
export const getLearningPathOptionsError = createAction('GET_LEARNING_PATH_OPTIONS_ERROR');

export const createLearningPath = createAction(
  'CREATE_LEARNING_PATH',
  (data: { learning_path_recommendation_id: number }, callback?: PathDialog['callback']) => ({
    payload: { data, callback },
  }),
);
export const createLearningPathSuccess = createAction('CREATE_LEARNING_PATH_SUCCESS');
export const createLearningPathError = createAction('CREATE_LEARNING_PATH_ERROR');

export type StepChange = 'finished' | 'skipped' | 'viewed';
/** Tells the server of a step; `callback` runs once it has taken the change. */
export const manageLearningPathStep = createAction<{
  id: number;
  data: { [Change in StepChange]?: true };
  callback: () => void;
}>('MANAGE_LEARNING_PATH_STEP');
export const manageLearningPathStepFinal = createAction('MANAGE_LEARNING_PATH_STEP_FINAL');

export const closeLearningPath = createAction('CLOSE_LEARNING_PATH', (id: number, callback: () => void) => ({
  payload: { id, callback },
}));
export const closeLearningPathFinal = createAction('CLOSE_LEARNING_PATH_FINAL');
