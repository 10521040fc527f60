import { keepDraft as keepOnDevice, readDraft } from '../../core/outbox/drafts.ts';
import type { Edits } from './listForm.ts';

/*
 * The address of a new list does not name its draft. The entry in the browser's history does, so that the draft is there
 * again after a reload, after going back and forth, and after signing in anew.
 */

interface Kept {
  draftId?: number;
  /** The same draft by its own address. Once it is removed, Back passes over this entry, too. */
  page?: string;
  /** Of the editor that has posted a list, before anybody knew its id. */
  visit?: string;
}

const read = (): Kept => window.history.state?.usr ?? {};
const write = (kept: Kept) => window.history.replaceState({ ...window.history.state, usr: { ...read(), ...kept } }, '');

export const getKeptDraft = () => read().draftId;
export const keepDraft = (draftId: number) => write({ draftId, page: `/edit-lists/${draftId}` });

export const getKeptVisit = () => read().visit;
export const keepVisit = (visit: string) => write({ visit });

/* A list without a title or a language cannot be saved. It lies on the device until it can. */
const nameEdits = (visit: string) => `list of ${visit}`;
export const keepEdits = (visit: string, edits: Edits | undefined) => keepOnDevice(nameEdits(visit), edits);
export const readEdits = (visit: string) => readDraft<Edits>(nameEdits(visit));
