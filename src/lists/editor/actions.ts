import { createAction } from '@reduxjs/toolkit';

/** Empties the list editor, so that a new list starts blank. */
export const cleanCreateListState = createAction('DELETE_DRAFT_LIST_SUCCESS');
