/*
 * Ties the learning path actions to their API requests and puts the actions that lower the loading
 * flags. Callbacks from the payload carry the outcome to the topic, which lives outside this
 * slice. They run after the request has succeeded, so a failed one leaves the topic unchanged.
 */
import { every, fetchesLatest, shows, until } from '../../../core/workers.ts';
import {
  type CreatedPath,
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
} from './actions.ts';

export const learningPathWatchers = [
  until(
    clearModalState,
    fetchesLatest(
      getLearningPathOptions,
      ({ data }) => ['learning_paths/new', 'GET', { ...data }],
      getLearningPathOptionsSuccess,
      shows('notification', getLearningPathOptionsError),
    ),
  ),

  every(
    createLearningPath,
    async ({ data, callback }, { apiRequest, put }) => {
      const { data: created } = await apiRequest<CreatedPath>('learning_paths', 'POST', data);
      // The topic receives its new path before the success action closes the dialog. The callback
      // is optional, as the dialog can be opened without one.
      callback?.(created);
      put(createLearningPathSuccess());
    },
    shows('notification', createLearningPathError),
  ),

  every(
    manageLearningPathStep,
    async ({ id, data, callback }, { apiRequest, put }) => {
      await apiRequest(`learning_path_topic_steps/${id}`, 'PUT', data);
      // Lowers the flag before the path changes, so the step that becomes active does not start
      // with loading buttons.
      put(manageLearningPathStepFinal());
      callback();
    },
    shows('notification', manageLearningPathStepFinal),
  ),

  every(
    closeLearningPath,
    async ({ id, callback }, { apiRequest, put }) => {
      await apiRequest(`learning_paths/${id}`, 'PUT', { closed: true });
      // The path is taken off the topic while the close button is still loading, so the button
      // does not become ready again in between.
      callback();
      put(closeLearningPathFinal());
    },
    shows('notification', closeLearningPathFinal),
  ),
];
