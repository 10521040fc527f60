import { createAction } from '@reduxjs/toolkit';

export interface AchievementsDialog {
  open: boolean;
  /** Which achievement of whom, by the name in the address of the profile. */
  data?: { id?: number; username?: string; fromOverview?: boolean };
}
export const toggleAchievementsModal = createAction('TOGGLE_ACHIEVEMENTS_MODAL', (data: AchievementsDialog) => ({
  payload: { data },
}));
