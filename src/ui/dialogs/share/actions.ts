import { createAction } from '@reduxjs/toolkit';
import type { ShareLink } from './records.ts';

type Id = number | string;
/** What is shared, by its kind. */
export type SharedItem =
  | { type: 'video'; sharedObject: { id: Id; subType: 'topic' | 'chapter' } }
  | { type: 'song'; sharedObject: { id: Id; title?: string; cover?: string } }
  /** "results" of word lists, "exercises" of questions. */
  | { type: 'results'; sharedObject: { id: Id; subType: 'results' | 'exercises' } };

/** Opens the dialog that offers a link to something: `{ open: true, type, sharedObject }`. It closes by itself. */
export const toggleShareModal = createAction('TOGGLE_SHARE_MODAL', (data: { open: boolean } & Partial<SharedItem>) => ({
  payload: { data },
}));
export const clearShareModalState = createAction('CLEAR_SHARE_MODAL_STATE');

export const getShareLink = createAction('GET_SHARE_LINK', ({ type, sharedObject }: SharedItem) => ({
  payload: {
    data: { id: sharedObject.id, type, subType: 'subType' in sharedObject ? sharedObject.subType : undefined },
  },
}));
export const getShareLinkSuccess = createAction('GET_SHARE_LINK_SUCCESS', (data: ShareLink) => ({ payload: { data } }));
export const getShareLinkError = createAction('GET_SHARE_LINK_ERROR');
