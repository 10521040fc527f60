import { createAction } from '@reduxjs/toolkit';

/** Loads the topics that a chapter test has left to practise. */
export const getToDoTopics = createAction('GET_TO_DO_TOPICS', (exerciseId: number) => ({ payload: { exerciseId } }));
