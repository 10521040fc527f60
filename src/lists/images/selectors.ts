/*
 * Reads the picture dialog's slice from the state.
 */
import type { WithAddImage } from './reducer.ts';

export const selectAddImage = (state: WithAddImage) => state.addImageModalReducer;
