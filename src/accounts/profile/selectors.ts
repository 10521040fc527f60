/*
 * Gives access to the public profile's part of the state.
 */
import type { WithPublicProfile } from './reducer.ts';

export type { WithPublicProfile };

export const selectPublicProfile = (state: WithPublicProfile) => state.publicProfileReducer;
