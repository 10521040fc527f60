import { createAction } from '@reduxjs/toolkit';

/** What is shared, by its kind. */
export type SharedItem =
  | { type: 'video'; sharedObject: { id: number | string; subType: 'topic' | 'chapter' } }
  | { type: 'song'; sharedObject: { id: number | string; title?: string; cover?: string } }
  /** "results" of word lists, "exercises" of questions. */
  | { type: 'results'; sharedObject: { id: number | string; subType: 'results' | 'exercises' } };

/** Opens the dialog that offers a link to something. */
export const toggleShareModal = createAction('TOGGLE_SHARE_MODAL', (data: { open: boolean } & Partial<SharedItem>) => ({
  payload: { data },
}));
