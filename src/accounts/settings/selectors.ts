/*
 * Picks the user's details out of the settings state; they are undefined until loaded.
 */
import type { WithProfileSettings } from './reducer.ts';

export const selectUserDetails = (state: WithProfileSettings) => state.profileSettingsReducer.userDetails;
