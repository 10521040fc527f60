/*
 * Hands out the sign-in slice of the store's state.
 */
import type { WithSignIn } from './reducer.ts';

export const selectSignIn = (state: WithSignIn) => state.signInReducer;
