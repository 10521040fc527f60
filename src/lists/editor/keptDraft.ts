/*
 * The address of a new list does not name its draft. The entry in the browser's history does, so that the draft is there
 * again after a reload, and after going back and forth.
 */
export const getKeptDraft = (): number | undefined => window.history.state?.draftId;

export const keepDraft = (draftId: number) => window.history.replaceState({ ...window.history.state, draftId }, '');
