import { initialState, type WithResultTab } from './reducer.ts';

/** What is held of an exercise. As long as that is another one, it is loading. */
export const selectResultTab =
  (exerciseId: number | string | undefined) =>
  ({ resultTabReducer: held }: WithResultTab) =>
    held.exerciseId === String(exerciseId) ? held : initialState;
