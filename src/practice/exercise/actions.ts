import { createAction } from '@reduxjs/toolkit';
import type { PracticeSelection } from '../../core/shared/openPages.ts';

/** What the practice set-up starts from. */
export const setSelectedWords = createAction('SET_SELECTED_ITEMS', (data: PracticeSelection) => ({
  payload: { data },
}));
